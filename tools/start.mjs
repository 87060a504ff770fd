// Installs, builds and serves the app with its local backend on one address.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { buildWeb } from './build.mjs';
import { install } from './install.mjs';

const root = join(import.meta.dirname, '..');
// Browsers keep decks and campaigns per address, so the port must stay the same from one start to the next.
const port = process.env.PORT ?? '4600';
// Uploaded campaigns live only here.
const data = process.env.DATA_DIR ?? '.data';

try {
  install();
  await buildWeb('dist');
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
const server = spawn(process.execPath, ['--import', 'tsx', 'local-backend/main.ts', '--app', 'dist', '--data', data], {
  cwd: root,
  env: { ...process.env, PORT: port },
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('exit', (code) => process.exit(code ?? 0));
