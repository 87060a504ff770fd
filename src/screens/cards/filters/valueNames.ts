/*
 * Supplies the translated labels for filter values and the rows of on/off filters, and splits card
 * texts into single values. The tables are functions because `translate` must run after a language
 * is chosen and again when it changes; a constant would keep the texts of the moment it was
 * loaded. Their keys are the raw values, while the texts are for display alone. In the toggle
 * lists `setting` names the filter that a row switches, and the summaries read the same lists, so
 * a new row appears there too.
 */
import { translate, translationContext } from '@/content/i18n/translate';
import type { ValueNames } from '@/ui/buttons/chooserLabels';
import type { ToggleItem } from './TwoColumnSort';

/** The names of the values that cards can be filtered by. */

export const slotsTranslations = (): ValueNames => ({
  none: translationContext('slots').translate`None`,
  hand: translate`Hand`,
  arcane: translate`Arcane`,
  accessory: translate`Accessory`,
  body: translate`Body`,
  ally: translate`Ally`,
  tarot: translate`Tarot`,
  'hand x2': translate`Hand x2`,
  'arcane x2': translate`Arcane x2`,
});

/**
 * The contexts keep apart entries whose English text is the same, so that a language can translate
 * "Supplies" as a use differently from the same word elsewhere. A new key must equal the raw value
 * of the filter, or its label won't be found.
 */
export function usesTranslations(): ValueNames {
  const uses = translationContext('uses');
  const fanMade = translationContext('fan-made-uses');
  return {
    aether: translate`Aether`,
    ammo: translate`Ammo`,
    blame: fanMade.translate`Blame`,
    bounties: translate`Bounties`,
    charges: translate`Charges`,
    durability: translate`Durability`,
    evidence: uses.translate`Evidence`,
    keys: translate`Keys`,
    leylines: translate`Leylines`,
    locks: translate`Locks`,
    offerings: translate`Offerings`,
    poems: fanMade.translate`Poems`,
    portions: fanMade.translate`Portions`,
    resources: translate`Resources`,
    secrets: translate`Secrets`,
    supplies: uses.translate`Supplies`,
    tickets: translate`Tickets`,
    time: uses.translate`Time`,
    treats: uses.translate`Treats`,
    tries: translate`Tries`,
    whistles: translate`Whistles`,
  };
}

/**
 * Just "Investigator" has a context here; dropping it would ask for a different entry of the
 * catalog.
 */
export const typeNames = (): ValueNames => ({
  asset: translate`Asset`,
  event: translate`Event`,
  skill: translate`Skill`,
  key: translate`Key`,
  act: translate`Act`,
  agenda: translate`Agenda`,
  story: translate`Story`,
  enemy: translate`Enemy`,
  treachery: translate`Treachery`,
  location: translate`Location`,
  investigator: translationContext('card-type').translate`Investigator`,
  scenario: translate`Scenario`,
});

/**
 * The key `basicweakness` is one word without a space; the readable form stands in the text alone.
 */
export const subTypeNames = (): ValueNames => ({
  weakness: translate`Weakness`,
  basicweakness: translate`Basic Weakness`,
});

/**
 * Words like "Draw" or "Play" can be a verb or a noun in other languages, hence the context.
 * Parley has one of its own, and the toggle for enemies uses the word without any.
 */
export function actionNames(): ValueNames {
  const action = translationContext('action');
  return {
    fight: action.translate`Fight`,
    engage: action.translate`Engage`,
    investigate: action.translate`Investigate`,
    play: action.translate`Play`,
    draw: action.translate`Draw`,
    move: action.translate`Move`,
    evade: action.translate`Evade`,
    resource: action.translate`Resource`,
    parley: translationContext('parley').translate`Parley`,
  };
}

/**
 * A switch that is off by default needs a row in one of the toggle lists or a place among the
 * exceptions in the summaries test. The symbol after "Unique" stays outside the translated text,
 * so translators don't have to carry it.
 */
export const cardToggles = (): ToggleItem[] => [
  { label: translate`Fast`, setting: 'fast' },
  { label: translate`Non-Unique`, setting: 'nonUnique' },
  { label: `${translate`Unique`} (✷)`, setting: 'unique' },
  { label: translate`Seal`, setting: 'seal' },
  { label: translate`Victory`, setting: 'victory' },
  { label: translate`Exile`, setting: 'exile' },
  { label: translate`Permanent`, setting: 'permanent' },
  { label: translate`Myriad`, setting: 'myriad' },
  { label: translate`Bonded`, setting: 'bonded' },
  { label: translate`Customizable`, setting: 'customizable' },
  { label: translate`Exceptional`, setting: 'exceptional' },
];

/** Opposites share a row at the top. */
export const enemyToggles = (): ToggleItem[] => [
  { label: translate`Elite`, setting: 'enemyElite', sort: '0' },
  { label: translate`Non-Elite`, setting: 'enemyNonElite', sort: '01' },
  { label: translate`Hunter`, setting: 'enemyHunter', sort: '1' },
  { label: translate`Non-Hunter`, setting: 'enemyNonHunter', sort: '11' },
  { label: translate`Parley`, setting: 'enemyParley' },
  { label: translate`Retaliate`, setting: 'enemyRetaliate' },
  { label: translate`Alert`, setting: 'enemyAlert' },
  { label: translate`Spawn`, setting: 'enemySpawn' },
  { label: translate`Prey`, setting: 'enemyPrey' },
  { label: translate`Aloof`, setting: 'enemyAloof' },
  { label: translate`Massive`, setting: 'enemyMassive' },
  { label: translate`Swarm`, setting: 'enemySwarm' },
  { label: translate`Patrol`, setting: 'enemyPatrol' },
  { label: translate`Victory`, setting: 'enemyVictory' },
  { label: translate`Vengeance`, setting: 'enemyVengeance' },
  { label: translate`Concealed`, setting: 'enemyConcealed' },
];

/**
 * These switches end in "Enabled" like the flags of ranges, but no range belongs to them. The test
 * for missing rows passes over such names, so it won't notice if one is removed here. The location
 * summary lists them in this order, after clues and shroud.
 */
export const locationToggles = (): ToggleItem[] => [
  { label: translate`Haunted`, setting: 'hauntedEnabled' },
  { label: translate`Victory`, setting: 'locationVictoryEnabled' },
  { label: translate`Vengeance`, setting: 'locationVengeanceEnabled' },
];

/** "Hand x2. Arcane." names two slots. */
export const splitSlot = (text: string): string[] => splitTraits(text.toLowerCase());

/**
 * The full stop ends each value, so "Hand x2. Arcane." splits into "Hand x2", " Arcane" and an
 * empty piece, and comes out as "Hand x2" and "Arcane". Text without a full stop gives one value,
 * and empty text gives an empty array. Case is kept here; `splitSlot` lowers it first, which
 * yields the keys of `slotsTranslations`.
 */
export const splitTraits = (text: string): string[] =>
  text
    .split('.')
    .map((piece) => piece.trim())
    .filter(Boolean);
