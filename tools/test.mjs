// Runs every check and every test; the last line tells the result.
import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, firefox } from './browsers.mjs';
import { buildPhones, buildWeb } from './build.mjs';
import { install } from './install.mjs';

const root = join(import.meta.dirname, '..');
const cache = join(root, '.cache');
/**
 * Shared by all checks and test runs; the exit code and the last line are made from it.
 */
const total = { passed: 0, failed: 0 };

/**
 * Resolves with `ok: false` on a failing exit code instead of rejecting. Output is gathered, not
 * printed, so that programs running side by side don't mix their lines.
 */
function run([name, ...args], env = {}) {
  const program = name === 'node' ? process.execPath : join(root, 'node_modules/.bin', name);
  return new Promise((done) => {
    const child = spawn(program, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let said = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => (said += data));
    // Unlike `exit`, `close` comes after both streams have ended, so `said` is complete.
    child.on('close', (code) => done({ ok: code === 0, said }));
  });
}

/** One check counts as one test. */
async function check(name, job) {
  const start = Date.now();
  const { ok, said } = await job();
  total[ok ? 'passed' : 'failed'] += 1;
  console.log(`${ok ? 'ok    ' : 'FAILED'} ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)`);
  if (!ok) console.log(said);
}
/**
 * Only prepares the call: the program starts when `check` runs the job, after it has noted the
 * time.
 */
const command =
  (...args) =>
  () =>
    run(args);

/**
 * Runs some of the Vitest projects in one go. The default reporter's text goes to `said`, while
 * the counts come from the JSON report.
 */
async function vitest(name, projects, env, ...options) {
  const report = join(cache, `${name}.json`);
  // Otherwise a run that dies early would be counted with the previous run's report.
  rmSync(report, { force: true });
  const start = Date.now();
  const wanted = projects.flatMap((project) => ['--project', project]);
  const { ok, said } = await run(
    ['vitest', 'run', ...wanted, ...options, '--reporter=default', '--reporter=json', `--outputFile.json=${report}`],
    env,
  );
  // Without a report nothing counts as passed, and a failing exit code still adds one failure
  // below.
  const result = existsSync(report)
    ? JSON.parse(readFileSync(report, 'utf8'))
    : { numPassedTests: 0, numFailedTests: 0 };
  total.passed += result.numPassedTests;
  // a file that doesn't load has no failed test, but is a failure
  total.failed += ok ? 0 : Math.max(1, result.numFailedTests);
  console.log(
    `${ok ? 'ok    ' : 'FAILED'} ${name}: ${result.numPassedTests} tests (${((Date.now() - start) / 1000).toFixed(1)} s)`,
  );
  if (!ok) console.log(said);
  else
    for (const line of said.split('\n'))
      if (line.includes('(retry x')) console.log(`UNSURE, passed at the second try: ${line.trim()}`);
}

try {
  install({ tests: true });
  const browsers = { CHROMIUM: chromium(), FIREFOX: firefox() };
  if (!browsers.FIREFOX)
    console.log('LEFT OUT: the tests in Firefox, which is missing. Install it, or name it in the setting FIREFOX.');
  mkdirSync(cache, { recursive: true });
  let built = false;
  // Turns an error into a result, because a rejection would end the `Promise.all` below and skip
  // the tests after it.
  const build = async () => {
    try {
      await Promise.all([buildWeb('dist'), buildPhones()]);
      built = true;
      return { ok: true };
    } catch (error) {
      return { ok: false, said: error.message };
    }
  };
  await Promise.all([
    check('builds for browsers and phones', build),
    check('types', command('tsc', '--noEmit')),
    check('lint and format', command('biome', 'check', '--error-on-warnings')),
    check('import order', command('node', 'tools/check-imports.mjs')),
    check('icon fonts', command('node', 'tools/fonts/check.mjs')),
    check('message catalogs', command('node', 'tools/i18n/extract.mjs', '--check')),
  ]);
  await vitest('unit tests', ['logic', 'ui']);
  // These names must match the projects in `vitest.config.mts`.
  const projects = ['phones', 'e2e', ...(browsers.FIREFOX ? ['firefox'] : [])];
  // They often wait for a page, so each core can have its own.
  if (built)
    await vitest('phones and browsers', projects, { ...browsers, RETRY_IN_BROWSERS: '1' }, '--maxWorkers=100%');
  else console.log('LEFT OUT: the tests on phones and in browsers, which need the builds.');
} catch (error) {
  // An error from `install`, for instance, counts as one failure, so the last line still appears.
  console.error(error.message);
  total.failed += 1;
}
// Tests left out for want of a build still end in 1, as the failed build was counted. A missing
// Firefox alone doesn't.
process.exitCode = total.failed > 0 ? 1 : 0;
console.log(`${total.passed} passed, ${total.failed} failed`);
