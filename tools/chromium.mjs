// Finds the browser for the tests; installs Debian's where the user may.
import { execFileSync, execSync } from 'node:child_process';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/**
 * The setting comes first and isn't checked. A name that the shell doesn't know makes execSync
 * throw, and the loop goes on to the next; undefined means that none was found.
 */
function find() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of NAMES) {
    try {
      return execSync(`command -v ${name}`, { stdio: ['ignore', 'pipe', 'ignore'] })
        .toString()
        .trim();
    } catch {}
  }
}

export function chromium() {
  const there = find();
  if (there) return there;
  if (process.getuid?.() === 0 && process.platform === 'linux') {
    console.log('Installing Chromium for the browser tests …');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    try {
      execFileSync('apt-get', ['update', '-qq'], { env, stdio: ['ignore', 'ignore', 'inherit'] });
      execFileSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium'], {
        env,
        stdio: ['ignore', 'ignore', 'inherit'],
      });
    } catch {}
  }
  // Searches again whether or not an install was tried or went well, so a failed apt-get ends in
  // the same error as a missing browser without root.
  const now = find();
  if (!now) throw new Error('The browser tests need Chromium: install it, or name it in the setting CHROMIUM.');
  return now;
}
