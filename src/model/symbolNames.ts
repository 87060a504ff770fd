/*
 * Turns the codes of factions, skills and other symbols into names in the user's language. The
 * tables hold functions instead of strings, so that `translate` runs at each lookup and not once
 * on loading. The faction and skill tables also feed the larger map behind `symbolName`.
 */
import { translate } from '@/content/i18n/translate';
import type { PlayerFactionCode, Skill } from './cardTerms';
import { chaosTokenName } from './chaosBag';

const FACTION_NAMES: Record<PlayerFactionCode, () => string> = {
  guardian: () => translate`Guardian`,
  seeker: () => translate`Seeker`,
  rogue: () => translate`Rogue`,
  mystic: () => translate`Mystic`,
  survivor: () => translate`Survivor`,
  neutral: () => translate`Neutral`,
};

const SKILL_NAMES: Record<Skill, () => string> = {
  willpower: () => translate`Willpower`,
  intellect: () => translate`Intellect`,
  combat: () => translate`Combat`,
  agility: () => translate`Agility`,
  wild: () => translate`Wild`,
};

/**
 * The empty names are answers too: `??` in `symbolName` stops at them, where `||` would go on to
 * read out "guide bullet".
 */
const NAMES: ReadonlyMap<string, () => string> = new Map([
  ...Object.entries(FACTION_NAMES),
  ...Object.entries(SKILL_NAMES),
  ['action', () => translate`Action`],
  ['reaction', () => translate`Reaction`],
  ['free', () => translate`Fast`],
  ['per_investigator', () => translate`Per Investigator`],
  ['weakness', () => translate`Weakness`],
  ['day', () => translate`Day`],
  ['night', () => translate`Night`],
  ['bullet', () => ''],
  ['guide_bullet', () => ''],
]);

/**
 * The check of own keys makes the cast hold, and keeps inherited names such as `toString` from
 * being called.
 */
export const factionCodeToName = (code: string, fallback: string): string =>
  Object.hasOwn(FACTION_NAMES, code) ? FACTION_NAMES[code as PlayerFactionCode]() : fallback;

export const skillName = (skill: Skill): string => SKILL_NAMES[skill]();

/** What a screen reader says for a symbol of the game: nothing for a bullet. */
export const symbolName = (symbol: string): string =>
  NAMES.get(symbol)?.() ?? chaosTokenName(symbol) ?? symbol.replaceAll('_', ' ');
