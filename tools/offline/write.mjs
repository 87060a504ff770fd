import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, sep } from 'node:path';

/** Adds the service worker to an exported app. Its text changes with every build, which makes browsers install it anew. */
export function writeServiceWorker(folder) {
  const files = readdirSync(folder, { recursive: true })
    .filter((file) => statSync(join(folder, file)).isFile())
    .map((file) => `/${file.split(sep).join('/')}`)
    .filter((path) => /^\/(_expo|assets)\//.test(path))
    .sort();
  const page = readFileSync(join(folder, 'index.html'));
  const build = createHash('sha1').update(page).update(files.join()).digest('hex');
  const code = readFileSync(join(import.meta.dirname, 'worker.js'), 'utf8');
  const list = `const BUILD = '${build}';\nconst FILES = ${JSON.stringify(files)};\n`;
  writeFileSync(join(folder, 'service-worker.js'), list + code);
}
