// Plays the fault simulation of the account backend. `npm run simulate -- 1000` plays so many seeds, and
// `npm run simulate -- 1 37` only seed 37.
import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { install } from './install.mjs';

const root = join(import.meta.dirname, '..');
install({ tests: true });
const [count = 100, first = 1] = process.argv.slice(2).map(Number);
const workers = Number(process.env.SIMULATION_WORKERS) || Math.ceil(availableParallelism() / 2);
// Each process ends after a few seeds: the libraries' caches keep much of every device that ever ran.
const BATCH = 25;

let next = first;
let failed = false;
async function work() {
  while (next < first + count) {
    const seeds = `${next}-${Math.min(next + BATCH, first + count) - 1}`;
    next += BATCH;
    const vitest = ['run', '--project', 'logic', 'test/sync/simulation.test.ts'];
    const child = spawn(join(root, 'node_modules/.bin/vitest'), vitest, {
      cwd: root,
      env: { ...process.env, SIMULATION_SEEDS: seeds },
    });
    let said = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => (said += data));
    const code = await new Promise((done) => child.on('close', done));
    failed ||= code !== 0;
    console.log(code === 0 ? `ok     seeds ${seeds}` : `FAILED seeds ${seeds}\n${said}`);
  }
}
await Promise.all(Array.from({ length: workers }, work));
console.log(failed ? 'The simulation failed.' : `${count} seeds passed.`);
process.exitCode = failed ? 1 : 0;
