// Runs all benchmarks and prints each figure beside its goal. `npm run bench -- deck store` runs only those named.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { install } from './install.mjs';

const root = join(import.meta.dirname, '..');
install({ tests: true });
const wanted = process.argv.slice(2);
/**
 * Only files directly in the folder whose name is a single word count, so `support` is left out.
 * The argument `deck` selects `deck.ts`; without arguments all of them run.
 */
const names = readdirSync(join(root, 'tools/bench')).filter(
  (file) => /^\w+\.ts$/.test(file) && (!wanted.length || wanted.includes(file.slice(0, -3))),
);
let slow = 0;
for (const name of names) {
  // The default export may be wrapped in a second `default`, depending on how the module is
  // loaded. The line break before the JSON keeps the result on a line of its own, whatever the
  // benchmark printed earlier.
  const code = `import(${JSON.stringify(`./tools/bench/${name}`)}).then((m) => (m.default.default ?? m.default)()).then((r) => console.log('\\n' + JSON.stringify(r)))`;
  const { stdout, stderr, status } = spawnSync(process.execPath, ['--expose-gc', '--import', 'tsx', '-e', code], {
    cwd: root,
    env: { ...process.env, EXPO_PUBLIC_TRIAL_CAMPAIGN: 'on' },
    encoding: 'utf8',
    maxBuffer: 1 << 28,
  });
  if (status !== 0) {
    console.log(`${name}: failed\n${stderr}`);
    // A crash counts like a missed goal, and the remaining benchmarks still run.
    slow += 1;
    continue;
  }
  for (const { name: what, value, limit, unit } of JSON.parse(stdout.trim().split('\n').at(-1))) {
    const figure = `${what}: ${value.toFixed(2)} ${unit}`;
    // A figure without a limit is only information and can't fail the run.
    if (limit === undefined) {
      console.log(`     ${figure}`);
      continue;
    }
    const good = value <= limit;
    if (!good) slow += 1;
    console.log(`${good ? 'ok  ' : 'SLOW'} ${figure} (goal: at most ${limit} ${unit})`);
  }
}
process.exitCode = slow > 0 ? 1 : 0;
