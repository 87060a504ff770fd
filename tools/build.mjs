// Builds the web app, unless the last build was made from the same files and settings.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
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
  'babel.config.js',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
];

function fingerprint(env) {
  const hash = createHash('sha1');
  for (const name of Object.keys(env)
    .filter((key) => key.startsWith('EXPO_PUBLIC_'))
    .sort())
    hash.update(`${name}=${env[name]}\n`);
  for (const input of INPUTS) {
    const path = join(root, input);
    if (!existsSync(path)) continue;
    const files = statSync(path).isDirectory() ? readdirSync(path, { recursive: true }).sort() : [''];
    for (const file of files) {
      const own = join(path, file);
      const { size, mtimeMs } = statSync(own);
      if (!statSync(own).isDirectory()) hash.update(`${input}/${file} ${size} ${mtimeMs}\n`);
    }
  }
  return hash.digest('hex');
}

/** Exports the app to `folder`; rejects with what the bundler said when that fails. */
export async function exportApp(folder, platforms, settings = {}, project = root) {
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...settings };
  const args = ['expo', 'export', ...platforms.flatMap((name) => ['-p', name]), '--output-dir', folder];
  const child = spawn('npx', args, { cwd: project, env, stdio: ['ignore', 'pipe', 'pipe'] });
  let said = '';
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => (said += data));
  const code = await new Promise((done) => child.on('close', done));
  if (code !== 0) throw new Error(`The app could not be built:\n${said}`);
}

/** The local backend's cards are invented, and so is the campaign that goes with them. */
const trialSetting = () =>
  process.env.EXPO_PUBLIC_BACKEND_URL || process.env.EXPO_PUBLIC_GRAPHQL_SERVER
    ? {}
    : { EXPO_PUBLIC_TRIAL_CAMPAIGN: 'on' };

export async function buildWeb(folder, given = {}) {
  const settings = { ...trialSetting(), ...given };
  const stamp = join(root, folder, '.stamp');
  const now = fingerprint({ ...process.env, ...settings });
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return;
  console.log('Building the app …');
  const bundled = join(mkdtempSync(join(tmpdir(), 'build-')), 'files');
  await exportApp(folder, ['web'], { ...settings, BUNDLED_FILES: bundled });
  writeLicences(join(root, folder), readFileSync(bundled, 'utf8').split('\n'));
  rmSync(dirname(bundled), { recursive: true });
  writeServiceWorker(join(root, folder));
  writeFileSync(stamp, now);
}
