// Finds the browsers for the tests; installs Debian's where the user may.
import { execFileSync, execSync } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

const CHROMIUM = {
  setting: 'CHROMIUM',
  package: 'chromium',
  programs: ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'],
};
const FIREFOX = { setting: 'FIREFOX', package: 'firefox-esr', programs: ['firefox-esr', 'firefox'] };

/**
 * A value in the setting wins unchecked. Otherwise the names are tried in order: `command -v`
 * prints the path of the first that the shell knows, and for an unknown one execSync throws, which
 * the empty catch turns into a step to the next. With no hit the result is undefined.
 */
function find({ setting, programs }) {
  if (process.env[setting]) return process.env[setting];
  for (const name of programs) {
    try {
      return execSync(`command -v ${name}`, { stdio: ['ignore', 'pipe', 'ignore'] })
        .toString()
        .trim();
    } catch {}
  }
}

function findOrInstall(browser) {
  const there = find(browser);
  // Only root on Linux goes on to install. Where the platform has no `getuid`, the optional call
  // gives undefined, which isn't 0 either.
  if (there || process.getuid?.() !== 0 || process.platform !== 'linux') return there;
  console.log(`Installing ${browser.package} for the browser tests …`);
  const options = {
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    stdio: ['ignore', 'ignore', 'inherit'],
  };
  // A failed apt-get isn't reported as an error here: the second search decides, and its undefined
  // tells the callers that there is still no browser.
  try {
    execFileSync('apt-get', ['update', '-qq'], options);
    execFileSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', browser.package], options);
  } catch {}
  return find(browser);
}

export function chromium() {
  const program = findOrInstall(CHROMIUM);
  if (!program) throw new Error('The browser tests need Chromium: install it, or name it in the setting CHROMIUM.');
  return program;
}

/** Newer releases of the driver send Debian's Firefox a command that it doesn't know, so it has one of its own. */
const DRIVER = join(import.meta.dirname, '../.cache/firefox');

function installDriver() {
  const source = join(import.meta.dirname, 'firefox');
  const [there, wanted] = [DRIVER, source].map((folder) => join(folder, 'package-lock.json'));
  // The copied lock file tells which driver was installed last. It is compared byte for byte, so
  // any change to the wanted one brings a new install.
  const same = existsSync(there) && readFileSync(there).equals(readFileSync(wanted));
  // The lock file is copied before `npm ci` runs, so after a failed install it can match while the
  // package is missing. This second check makes the next run try again.
  if (same && existsSync(join(DRIVER, 'node_modules/playwright-core'))) return;
  mkdirSync(DRIVER, { recursive: true });
  for (const file of ['package.json', 'package-lock.json']) copyFileSync(join(source, file), join(DRIVER, file));
  execFileSync('npm', ['ci', '--ignore-scripts', '--loglevel=error'], { cwd: DRIVER, stdio: 'ignore' });
}

/** Nothing where it can't be had: the tests go on without it. */
export function firefox() {
  const program = findOrInstall(FIREFOX);
  if (!program) return undefined;
  try {
    installDriver();
    return program;
  } catch (error) {
    // After the warning the function returns undefined, just as when no Firefox was found, so
    // callers have one case to handle.
    console.warn(`Firefox can't be driven: ${error.message}`);
  }
}

/** Starts the Firefox that `firefox` found. */
export function launchFirefox(executablePath, firefoxUserPrefs = {}) {
  /** @type {typeof import('playwright-core')} */
  const driver = createRequire(join(DRIVER, 'package.json'))('playwright-core');
  return driver.firefox.launch({ channel: 'moz-firefox', executablePath, firefoxUserPrefs });
}
