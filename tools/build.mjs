// Builds the app for browsers and for the simulated phones, unless the last build was made from the same files and settings.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { writeLicences } from './licences.mjs';
import { writeServiceWorker } from './offline/write.mjs';

const root = join(import.meta.dirname, '..');
const INPUTS = [
  'src',
  'assets',
  'public',
  'tools/offline',
  'index.ts',
  'app.json',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
];
/** What `licences.txt` is made from, beside the packages. */
const LICENCES = ['NOTICES.md', 'tools/licences.mjs'];

/**
 * Hashes names, sizes and modification times, not contents: merely touching a file causes a new
 * build. Of the environment only `EXPO_PUBLIC_` variables count, sorted so that their order
 * doesn't matter.
 */
function fingerprint(env, inputs) {
  const hash = createHash('sha1');
  for (const name of Object.keys(env)
    .filter((key) => key.startsWith('EXPO_PUBLIC_'))
    .sort())
    hash.update(`${name}=${env[name]}\n`);
  for (const input of inputs) {
    const path = join(root, input);
    if (!existsSync(path)) continue;
    // A plain file gets one empty name, so that the join below gives the file itself and its line
    // reads `app.json/ <size> <time>`. Folder listings are sorted to keep the hash steady.
    const files = statSync(path).isDirectory() ? readdirSync(path, { recursive: true }).sort() : [''];
    for (const file of files) {
      const own = join(path, file);
      const { size, mtimeMs } = statSync(own);
      if (!statSync(own).isDirectory()) hash.update(`${input}/${file} ${size} ${mtimeMs}\n`);
    }
  }
  return hash.digest('hex');
}

/** Rejects with what the bundler said when it fails. */
async function bundle(args, settings, project = root) {
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...settings };
  const child = spawn('npx', ['expo', ...args], { cwd: project, env, stdio: ['ignore', 'pipe', 'pipe'] });
  let said = '';
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => (said += data));
  // `close` comes after both output streams have ended, so `said` is complete by then. A child
  // killed by a signal gives null as its code, which counts as a failure too.
  const code = await new Promise((done) => child.on('close', done));
  if (code !== 0) throw new Error(`The app could not be built:\n${said}`);
}

export const exportApp = (folder, platforms, settings, project) =>
  bundle(['export', ...platforms.flatMap((name) => ['-p', name]), '--output-dir', folder], settings, project);

/**
 * The stamp is written only after the build has succeeded, so a failed one is tried again next
 * time. It holds the fingerprint from before the build, so a file edited meanwhile makes the next
 * call build again.
 */
async function unlessBuilt(stamp, settings, inputs, build) {
  const now = fingerprint({ ...process.env, ...settings }, inputs);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return;
  await build();
  writeFileSync(stamp, now);
}

/** The local backend's cards are invented, and so is the campaign that goes with them. */
const trialSetting = () =>
  process.env.EXPO_PUBLIC_BACKEND_URL || process.env.EXPO_PUBLIC_GRAPHQL_SERVER
    ? {}
    : { EXPO_PUBLIC_TRIAL_CAMPAIGN: 'on' };

export async function buildWeb(folder, given = {}) {
  // Later spreads win: what the caller gives replaces the trial setting.
  const settings = { ...trialSetting(), ...given };
  await unlessBuilt(join(root, folder, '.stamp'), settings, [...INPUTS, ...LICENCES], async () => {
    console.log('Building the app …');
    // Only the temporary folder exists at first. The bundler learns the path through
    // `BUNDLED_FILES`, and afterwards the file is read as a list with one entry a line. The path
    // is new in each run, so it stays out of the settings that are fingerprinted.
    const bundled = join(mkdtempSync(join(tmpdir(), 'build-')), 'files');
    await exportApp(folder, ['web'], { ...settings, BUNDLED_FILES: bundled });
    writeLicences(join(root, folder), readFileSync(bundled, 'utf8').split('\n'));
    rmSync(dirname(bundled), { recursive: true });
    // Comes last, when the folder already holds the export and the licences.
    writeServiceWorker(join(root, folder));
  });
}

const PHONES = join(root, '.cache/phones');
export const phoneBundle = (platform) => join(PHONES, `${platform}.js`);

/** What the platforms' own build tools make of the app, with a handle for the simulated phone. */
export async function buildPhones(platforms = ['android', 'ios']) {
  mkdirSync(PHONES, { recursive: true });
  const entry = 'phones/bundle/entry.ts';
  const settings = { EXPO_PUBLIC_TRIAL_CAMPAIGN: 'on' };
  await Promise.all(
    platforms.map((platform) => {
      // Each platform has its own bundle and its own stamp beside it, so they can be built at the
      // same time, and one can be skipped while the other is made anew.
      const file = phoneBundle(platform);
      const args = ['export:embed', '--platform', platform, '--entry-file', entry, '--bundle-output', file];
      return unlessBuilt(`${file}.stamp`, settings, [...INPUTS, 'phones/bundle'], () => bundle(args, settings));
    }),
  );
}
