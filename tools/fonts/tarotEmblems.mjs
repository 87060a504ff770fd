// Writes the outlines of the tarot cards' emblems, on a square of 512, from the icon package (licence: NOTICES.md).
import { writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

/** In the order of the cards. */
const NAMES = `jester-hat magick-trick crystal-ball wheat imperial-crown pope-crown lovers chariot lion old-lantern ship-wheel
  scales hanging-spider grim-reaper pouring-chalice devil-mask tower-fall polar-star moon heraldic-sun hunting-horn ouroboros`;

const { icons } = createRequire(import.meta.url)('@iconify-json/game-icons/icons.json');
const outlines = NAMES.split(/\s+/).map((name) => / d="([^"]+)"/.exec(icons[name].body)[1]);
writeFileSync(
  new URL('../../src/content/tarotEmblems.json', import.meta.url),
  `${JSON.stringify(outlines, null, 2)}\n`,
);
