// Installs the packages that are missing: those of the app, with `tests` also those that only checks and tests need.
import { execFileSync, execSync } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, readFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { dirname, join } from 'node:path';

const root = join(import.meta.dirname, '..');
const read = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;

/** Whether node_modules holds what the lock file asks for. */
function installed(tests) {
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return false;
  const there = read('node_modules/.package-lock.json');
  return Object.entries(read('package-lock.json')).every(
    ([path, wanted]) =>
      !path ||
      wanted.optional ||
      wanted.peer ||
      (!tests && (wanted.dev || wanted.devOptional)) ||
      there[path]?.version === wanted.version,
  );
}

/** The SQL engine of the tests is compiled once per machine; the result is kept for the next fresh copy of the project. */
function compileSqlite() {
  const folder = join(root, 'node_modules/better-sqlite3');
  const addon = join(folder, 'build/Release/better_sqlite3.node');
  if (existsSync(addon)) return;
  const { version } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
  const kept = join(homedir(), `.cache/better-sqlite3-${version}-${process.versions.modules}-${process.arch}.node`);
  if (!existsSync(kept)) {
    console.log('Compiling the SQL engine for the tests (once, about a minute and a half) …');
    execSync('npm rebuild better-sqlite3', { cwd: root, stdio: ['ignore', 'ignore', 'inherit'] });
    mkdirSync(dirname(kept), { recursive: true });
    copyFileSync(addon, kept);
    return;
  }
  mkdirSync(dirname(addon), { recursive: true });
  copyFileSync(kept, addon);
}

export function install({ tests = false } = {}) {
  if (!installed(tests)) {
    console.log('Installing packages …');
    const only = tests ? [] : ['--omit=dev'];
    execFileSync('npm', ['ci', '--ignore-scripts', '--loglevel=error', ...only], { cwd: root, stdio: 'inherit' });
  }
  if (tests) compileSqlite();
}

if (process.argv[1] === import.meta.filename) install({ tests: process.argv.includes('--tests') });
