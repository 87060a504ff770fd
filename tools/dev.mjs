// Live reload for work on the app: the bundler's own server, with the local backend beside it.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { install } from './install.mjs';

const root = join(import.meta.dirname, '..');
// Stays ahead of the two programs below, which need `tsx` and `expo` from the installed packages.
install({ tests: true });
const backendPort = process.env.BACKEND_PORT ?? '4601';
/**
 * Built from the same port that the backend gets as its `PORT`, so the app calls the right server.
 */
const settings = { EXPO_PUBLIC_BACKEND_URL: `http://localhost:${backendPort}`, EXPO_PUBLIC_TRIAL_CAMPAIGN: 'on' };
const backend = spawn(process.execPath, ['--import', 'tsx', 'local-backend/main.ts', '--data', '.data'], {
  cwd: root,
  env: { ...process.env, PORT: backendPort },
  stdio: 'inherit',
});
const bundler = spawn(join(root, 'node_modules/.bin/expo'), ['start', '--web', '--port', process.env.PORT ?? '4600'], {
  cwd: root,
  env: { ...process.env, ...settings },
  stdio: 'inherit',
});
/**
 * Also runs when the bundler ends by itself, so that the backend isn't left running.
 */
const end = () => {
  backend.kill();
  bundler.kill();
};
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, end);
bundler.on('exit', end);
