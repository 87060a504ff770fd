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
  'components',
  'screens',
  'app',
];
/** The same holds inside these two. */
const INNER_ORDER = {
  components: [
    'openers',
    'factions',
    'cardList',
    'cardDetail',
    'investigators',
    'decks',
    'chaosBag',
    'campaigns',
    'guide',
  ],
  screens: ['cards', 'card', 'decks', 'chaosbag', 'campaigns', 'guide', 'settings'],
};
/** The kit knows no game. Its list of screens names what they are opened with, and so types of any lower folder. */
const CLOSED_TO_KIT = /^(deck|guide|backend|carddb|state(?!\/(settings|account)\/))\//;
const SCREEN_LIST = 'ui/navigation/screens.ts';
/** What lies behind the hooks and actions of `state`, and who may reach it all the same. */
const BEHIND = { 'state/store': ['state', 'app'], sync: ['sync', 'state', 'app'] };

/** React calls of the account backend, which throw without a client. */
const GENERATED = 'backend/api.generated.ts';
const generated = readFileSync(`src/${GENERATED}`, 'utf8');
const reactCalls = new Set(Array.from(generated.matchAll(/^export const (use\w+) =/gm), ([, name]) => name));
const MAY_CALL = ['state', 'app'];

const height = (path) => {
  const [folder, part] = path.split('/');
  return ORDER.indexOf(folder) * 100 + (INNER_ORDER[folder]?.indexOf(part) ?? 0);
};
const faults = [];
for (const own of readdirSync('src', { recursive: true })) {
  if (!/(?<!\.test|\.d)\.tsx?$/.test(own)) continue;
  const folder = own.split('/')[0];
  if (INNER_ORDER[folder]?.includes(own.split('/')[1]) === false)
    faults.push(`${own}: its folder has no place in the order`);
  const text = readFileSync(`src/${own}`, 'utf8');
  for (const [, from] of text.matchAll(/(?:\bfrom|\bimport\s*\(?|\brequire\()\s*['"]([@.]\.?\/[^'"]*)['"]/g)) {
    const to = from.startsWith('@') ? from.slice(2) : join(dirname(own), from);
    if (to.startsWith('../assets/')) continue;
    const behind = Object.keys(BEHIND).find((area) => `${to}/`.startsWith(`${area}/`));
    if (height(to) > height(own)) faults.push(`${own}: ${from} lies higher`);
    else if (from.startsWith('.') && to.split('/')[0] !== folder) faults.push(`${own}: write ${from} as @/${to}`);
    else if (folder === 'ui' && own !== SCREEN_LIST && CLOSED_TO_KIT.test(to))
      faults.push(`${own}: ${from} is game data, which belongs in components`);
    else if (behind && !BEHIND[behind].includes(folder))
      faults.push(`${own}: ${from} is for the hooks and actions of state`);
  }
  if (own === GENERATED || MAY_CALL.includes(folder)) continue;
  for (const name of new Set(text.match(/\buse[A-Z]\w+/g)))
    if (reactCalls.has(name)) faults.push(`${own}: only ${MAY_CALL.join(' and ')} have a client for ${name}`);
}
if (faults.length) {
  console.error(faults.join('\n'));
  process.exit(1);
}
