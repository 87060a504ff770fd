// Keeps the built files, so that the app opens without a network. The build puts `BUILD` and `FILES` in front of this.
// Nothing else passes through here: the services' answers have their own stores, which know whose they are.

const PAGE = '/';
const PREFIX = 'app-files-';
const OWN = PREFIX + BUILD;
/** The export writes a digest of the content into these names, so any build's copy is the right one. */
const NAMED_BY_CONTENT = /^\/(_expo|assets)\/.*[.-][0-9a-f]{32}[.@][^/]+$/;
/** With a server at hand these are left to the browser, which starts its own copies much sooner than kept ones. */
const FIRST_SCRIPTS = /\/(index|__common|__expo-metro-runtime)-[0-9a-f]{32}\.js$/;
/** A network that swallows requests is as good as none. */
const PAGE_WITHIN = 2000;

/** All or nothing: a build that lacks a file never takes over. */
async function keepFiles() {
  const cache = await caches.open(OWN);
  await cache.addAll([new Request(PAGE, { cache: 'no-cache' }), ...FILES]);
  await self.skipWaiting();
}

/** An open page still loads the screens of its own build, which the server no longer has. */
async function dropOldBuilds() {
  if ((await self.clients.matchAll({ includeUncontrolled: true })).length > 1) return;
  const others = (await caches.keys()).filter((name) => name.startsWith(PREFIX) && name !== OWN);
  let keptOne = false;
  for (const cacheName of others.reverse()) {
    if (!keptOne && (await caches.match(PAGE, { cacheName }))) keptOne = true;
    else await caches.delete(cacheName);
  }
}

/** The page that the server has just sent. */
let freshPage;

/** The server's page comes first: that is how a start finds a new build. */
async function page({ request, resultingClientId }) {
  const fresh = fetch(request);
  const late = new Promise((done) => setTimeout(done, PAGE_WITHIN));
  const answer = await Promise.race([fresh, late]).catch(() => undefined);
  if (answer && answer.status < 500) {
    freshPage = resultingClientId;
    return answer;
  }
  return (await caches.match(PAGE, { cacheName: OWN, ignoreVary: true })) ?? fresh;
}

async function file(request, path) {
  const kept = await caches.match(path, { ignoreVary: true }).catch(() => undefined);
  return kept ?? fetch(request);
}

self.addEventListener('install', (event) => event.waitUntil(keepFiles()));
self.addEventListener('activate', (event) => event.waitUntil(Promise.all([self.clients.claim(), dropOldBuilds()])));
self.addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (request.method !== 'GET' || origin !== self.location.origin) return;
  if (request.mode === 'navigate' && pathname === PAGE) event.respondWith(page(event));
  else if (event.clientId === freshPage && FIRST_SCRIPTS.test(pathname)) return;
  else if (NAMED_BY_CONTENT.test(pathname)) event.respondWith(file(request, pathname));
});
