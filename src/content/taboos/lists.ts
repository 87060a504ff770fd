/*
 * Holds the data that the taboo lists are built from: dated lists of short entries, and the deck
 * rules and customization options that are too long to stand in an entry. The marks in an entry
 * decide what is joined to it: `deck` brings in the result of `investigatorRules`, and `sheet` the
 * card's options from `CUSTOMIZATIONS`. A list's place in `LISTS` becomes its number, which
 * wording rules elsewhere depend on, so a new list belongs at the end.
 */
import type { CustomizationRecord } from './types';

/**
 * Each list's first day and its entries. A card's code is followed by its change of experience, or by what it has
 * beside the change in words.
 */
export const LISTS: [string, string][] = [
  [
    '2019-04-20',
    `
      01020:+2 01050:+2 02152:+1 02187:+5 02189:+5 02193:+2 01033 02002 02111 02229 02266 03029 03315:exceptional
    `,
  ],
  [
    '2019-09-27',
    `
      01020:+2 01050:+2 02026:+3 02152:+1 02187:+5 02189:+5 02193:+2 02226:-1 05159:+3 01033 02002 02111 02229 02266
      03029 03315:exceptional
    `,
  ],
  [
    '2020-10-15',
    `
      01020:+1 01050:+2 02108:+2 02152:+1 02187:+3 02189:+3 02193:+1 02226:-1 04305:+1 05153:+4 05159:+3 05231:+2
      06021:+3 60233:+3 01033 02002 02111 02229 02266 03029 03315:exceptional 04309 05116 05188 05189 06195
      02026:forbidden
    `,
  ],
  [
    '2021-06-28',
    `
      01020:+1 01050 02108:+2 02152:+1 02187:+3 02189:+3 02193:+1 02226 04305:+1 05153:+4 05159:+3 05230 05231:+2
      05324 06022 06199 60233:+3 07269 07301 01033 02002 02111 02229 02266 03029 03315:exceptional 04309 05116 05188
      05189 06195 02026:forbidden
    `,
  ],
  [
    '2022-08-26',
    `
      01050 02108:+2 02152:+1 02187:+3 02189:+3 02193:+1 02226 04305:+1 05153 05159:+3 05230 05231:+2 05324 06022
      06199 60233:+3 03112:+3 07197:-2 07308:-2 08032:+2 08099:+2 07269 07301 01033 02002 02111 02229 02266 03029
      03315:exceptional 04309 05116 05188 05189 06195 02026:forbidden 02029 02269 60416 02263 03006 03019 04032
      04110 06002:deck 07268:single 08045 08055 08098 08100 08093
    `,
  ],
  [
    '2023-08-30',
    `
      01050:front 02108:+1 02226:front 04305:+1 05153:front 05159:+3 05230:front 05231:+2 05324:front 06022:front
      06199:front 60318:front 07003:front 07122:front 60233:+3 07197:-2 03112:front 07308:-2 60327:-1 08099:+2
      09022:sheet 09108:+2 07269:front 07301:front 08019:front 08032:front 01033:front 02002:front 02111:front
      02229:front 02266:front 03029:front 03315:exceptional:front 04309:front 05116:front 05188:front 05189:front
      05020:front 06195:front 02026:forbidden:front 02029:front 02153:front 02269:front 60416:front 05113:front
      02263:front 03006:front:back 03019:front 04032:front 04105:front 04110:front 06002:back:deck
      07268:single:front 08045:front 08055:front 08076:front 08098:front 08100:front 08093:front 09045:front
      09081:front:sheet:changes
    `,
  ],
];

/**
 * The result is spread straight into a card's change, so its two keys must be named as in
 * `TabooCardChange`. Only the name of the secondary class depends on the language; factions, types
 * and card codes are the same in all of them.
 */
export const investigatorRules = (secondaryClass: string) => ({
  deck_options: [
    { faction: ['seeker', 'neutral'], level: { min: 0, max: 5 } },
    {
      name: secondaryClass,
      faction_select: ['mystic', 'rogue', 'survivor'],
      level: { min: 0, max: 1 },
      type: ['event', 'skill'],
      limit: 10,
    },
  ],
  deck_requirements: {
    size: 50,
    card: { '06008': { '06008': '06008' }, '06009': { '06009': '06009' } },
    random: [{ target: 'subtype', value: 'basicweakness' }],
  },
});

/**
 * `more` is spread before `text_change`, so it can't override it. `append(2)` gives `{ xp: 2,
 * text_change: 'append' }`, without a position.
 */
const append = (xp: number, more?: object) => ({ xp, ...more, text_change: 'append' });
/**
 * `position` counts from 0 among the four lines that `change` writes for a card with options, so
 * it must stay between 0 and 3.
 */
const at = (xp: number, text_change: string, position: number, more?: object) => ({
  xp,
  ...more,
  text_change,
  position,
});
/**
 * Named like the field it fills, for the shorthand in the records below. It stays English in every
 * language, because options don't pass through `Words`.
 */
const real_text = 'See the published list.';

/**
 * The order of the records matters: a record's index plus one is printed as the option's number,
 * and its `xp` as that many boxes. The fourth record of `09022` has `xp` 2 and so becomes option 4
 * with two boxes. Lists in all languages refer to these same arrays, so a change made to one at
 * run time would show in all of them.
 */
export const CUSTOMIZATIONS: Record<string, CustomizationRecord[]> = {
  '09022': [
    { xp: 1, cost: -1, real_traits: 'Item. Weapon. Melee. Relic.', text_change: 'trait' },
    append(1, { real_text, tags: 'hd.hh.' }),
    append(1),
    append(2),
    append(1),
    at(3, 'insert', 1),
    at(3, 'replace', 0),
    at(4, 'replace', 1),
  ],
  '09081': [
    append(1),
    append(1, { real_text }),
    append(1),
    append(1),
    at(2, 'insert', 1),
    at(3, 'insert', 1),
    at(3, 'replace', 2),
    at(3, 'insert', 1, { deck_limit: 3 }),
  ],
};
