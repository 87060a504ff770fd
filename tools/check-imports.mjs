// From the bottom up: a folder of src imports only from itself and from folders before it.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const ORDER = [
  'content',
  'model',
  'deck',
  'guide',
  'platform',
  'backend',
  'carddb',
  'sync',
  'state',
  'ui',
  'screens',
  'app',
];
const SCREENS = ['cards', 'card', 'decks', 'chaosbag', 'campaigns', 'guide', 'settings'];
/** What lies behind the hooks and actions of `state`, and who may reach it all the same. */
const BEHIND = { 'state/store': ['state', 'app'], sync: ['sync', 'state', 'app'] };

const height = (path) => {
  const [folder, part] = path.split('/');
  return ORDER.indexOf(folder) * 100 + (folder === 'screens' ? SCREENS.indexOf(part) : 0);
};
const faults = [];
for (const own of readdirSync('src', { recursive: true })) {
  if (!/(?<!\.test|\.d)\.tsx?$/.test(own)) continue;
  const folder = own.split('/')[0];
  const text = readFileSync(`src/${own}`, 'utf8');
  for (const [, from] of text.matchAll(/(?:\bfrom|\bimport\s*\(?|\brequire\()\s*['"]([@.]\.?\/[^'"]*)['"]/g)) {
    const to = from.startsWith('@') ? from.slice(2) : join(dirname(own), from);
    if (to.startsWith('../assets/')) continue;
    const behind = Object.keys(BEHIND).find((area) => `${to}/`.startsWith(`${area}/`));
    if (height(to) > height(own)) faults.push(`${own}: ${from} lies higher`);
    else if (from.startsWith('.') && to.split('/')[0] !== folder) faults.push(`${own}: write ${from} as @/${to}`);
    else if (behind && !BEHIND[behind].includes(folder))
      faults.push(`${own}: ${from} is for the hooks and actions of state`);
  }
}
if (faults.length) {
  console.error(faults.join('\n'));
  process.exit(1);
}
