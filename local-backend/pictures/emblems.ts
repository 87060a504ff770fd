import { createHash } from 'node:crypto';
import { createRequire } from 'node:module';
import type { Row } from '../graphql/tables';

type Icons = Readonly<Record<string, { body: string }>>;

let loaded: Icons | undefined;
/** Six megabytes: read when the first picture is asked for. */
function icons(): Icons {
  loaded ??= createRequire(import.meta.url)('@iconify-json/game-icons/icons.json').icons as Icons;
  return loaded;
}

const WOMEN = ['woman-elf-face', 'nun-face', 'swordwoman', 'egyptian-profile', 'witch-face', 'cowled'];
const MEN = ['captain-hat-profile', 'monk-face', 'philosopher-bust', 'farmer', 'miner', 'doctor-face', 'wizard-face'];
const OTHERS = ['spy', 'hood', 'hooded-figure', 'invisible-face'];

/** For cards whose names suggest nothing. */
const BY_TYPE: Readonly<Record<string, readonly string[]>> = {
  asset: ['pocket-watch', 'lantern', 'swap-bag', 'gem-pendant', 'quill-ink', 'spyglass', 'potion-ball', 'skeleton-key'],
  event: ['sands-of-time', 'run', 'whirlwind', 'lightning-helix', 'footsteps', 'sunrise', 'shaking-hands'],
  skill: ['brain', 'fist', 'eye-target', 'acrobatic', 'muscle-up', 'light-bulb'],
  enemy: ['spectre', 'hooded-figure', 'wolf-head', 'evil-bat', 'shadow-follower', 'gargoyle'],
  treachery: ['spider-web', 'broken-skull', 'screaming', 'crow-dive', 'shattered-glass', 'shadow-grasp'],
  location: ['spooky-house', 'lighthouse', 'stone-bridge', 'wooden-door', 'church', 'village'],
};
const STORY = ['scroll-unfurled', 'open-book', 'candle-light', 'moon', 'hourglass'];

/** Things in the names of cards whose icon has another name. */
const THINGS: Readonly<Record<string, string>> = {
  almanac: 'open-book',
  armour: 'breastplate',
  bell: 'ringing-bell',
  blade: 'bowie-knife',
  bookmaker: 'rolling-dices',
  candle: 'candle-light',
  case: 'briefcase',
  cataloguer: 'bookshelf',
  champion: 'boxing-glove',
  circle: 'magic-swirl',
  coat: 'pirate-coat',
  coin: 'two-coins',
  constable: 'police-officer-head',
  door: 'wooden-door',
  dressing: 'bandage-roll',
  flintlock: 'blunderbuss',
  folio: 'book-cover',
  gun: 'revolver',
  kennel: 'sitting-dog',
  keg: 'barrel',
  lamp: 'old-lantern',
  ledger: 'notebook',
  letter: 'envelope',
  library: 'bookshelf',
  loupe: 'magnifying-glass',
  luck: 'clover',
  map: 'treasure-map',
  mirror: 'mirror-mirror',
  pen: 'quill',
  pistol: 'revolver',
  porter: 'house-keys',
  rats: 'rat',
  reading: 'read',
  rifle: 'winchester-rifle',
  rope: 'rope-coil',
  staff: 'wizard-staff',
  stair: 'stairs',
  stowaway: 'sailboat',
  sword: 'broadsword',
  tide: 'big-wave',
  train: 'steam-locomotive',
};

/** The same for the same name, so that all levels of a card look alike. */
function pick(names: readonly string[], seed: string): string {
  return names[createHash('sha1').update(seed).digest().readUInt16BE() % names.length] as string;
}

function iconName({ real_name, real_subname, type_code, gender }: Row): string {
  const name = String(real_name);
  const isPerson = type_code === 'investigator';
  const faces = gender === 'f' ? WOMEN : gender === 'm' ? MEN : OTHERS;
  // an investigator is known by their trade
  const title = isPerson ? String(real_subname ?? '') : name;
  const words: string[] = title.toLowerCase().match(/[a-z]{3,}/g) ?? [];
  const things = words.map((word) => (Object.hasOwn(THINGS, word) ? (THINGS[word] as string) : word));
  return (
    things.findLast((thing) => Object.hasOwn(icons(), thing)) ??
    pick(isPerson ? faces : (BY_TYPE[String(type_code)] ?? STORY), name)
  );
}

/** The side of the square that an emblem is drawn in. */
export const EMBLEM_SIZE = 512;

/** SVG shapes in the current colour that stand for a card. */
export function emblemOf(card: Row): string {
  const name = iconName(card);
  const icon = icons()[name];
  if (!icon) throw new Error(`There is no icon "${name}".`);
  return icon.body;
}
