/** The codes by which cards are told apart: classes, skills and slots, in the order in which they are shown. */

export const CORE_FACTION_CODES = ['mystic', 'seeker', 'guardian', 'rogue', 'survivor'] as const;
export type CoreFactionCode = (typeof CORE_FACTION_CODES)[number];

export const PLAYER_FACTION_CODES = [...CORE_FACTION_CODES, 'neutral'] as const;
export type PlayerFactionCode = (typeof PLAYER_FACTION_CODES)[number];

export const CARD_FACTION_CODES = [...PLAYER_FACTION_CODES, 'mythos'] as const;

/** With the mark that stands for a card of several classes. */
const FACTION_CODES = [...PLAYER_FACTION_CODES, 'dual'] as const;
type FactionCode = (typeof FACTION_CODES)[number];

/** English names, for codes and addresses; interface texts use `factionCodeToName`. */
export const FACTION_CODE_TO_STRING: Readonly<Record<FactionCode, string>> = {
  mystic: 'Mystic',
  seeker: 'Seeker',
  guardian: 'Guardian',
  rogue: 'Rogue',
  survivor: 'Survivor',
  neutral: 'Neutral',
  dual: 'Dual',
};

export const BASIC_SKILLS = ['willpower', 'intellect', 'combat', 'agility'] as const;

export const SKILLS = [...BASIC_SKILLS, 'wild'] as const;
export type Skill = (typeof SKILLS)[number];

export const SLOTS = ['hand', 'hand x2', 'arcane', 'arcane x2', 'accessory', 'body', 'ally', 'tarot'] as const;
export type SlotCode = (typeof SLOTS)[number];

export const asSlotCodeType = (value: string | undefined): SlotCode | undefined => SLOTS.find((slot) => slot === value);
