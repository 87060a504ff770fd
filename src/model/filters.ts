import { CARD_FACTION_CODES } from './cardTerms';

/** What a user has chosen to filter a card list by, and what that list can be filtered by. */

/** Minimum and maximum, both included. */
export type FilterRange = [number, number];

export interface SkillModifierFilters {
  willpower: boolean;
  intellect: boolean;
  combat: boolean;
  agility: boolean;
}

export interface SkillIconFilters extends SkillModifierFilters {
  wild: boolean;
  /** Asks for two or more of the chosen icons. */
  doubleIcons: boolean;
}

/** The choices of one filter set. A range counts only while the flag named after it is on. */
export interface FilterState {
  factions: string[];
  uses: string[];
  types: string[];
  subTypes: string[];
  /** Nothing reads it. */
  xpLevels: number[];
  /** Keys such as "fight"; see the filter builder for their texts. */
  actions: string[];
  /** In the card language or in English, as the language settings say. */
  traits: string[];
  /** 0 is none. */
  taboo_set: number;
  skillModifiers: SkillModifierFilters;
  skillModifiersEnabled: boolean;
  packCodes: string[];
  /** For display only. */
  packNames: string[];
  /** Nothing reads it. */
  cycleNames: string[];
  /** Slot codes, and "none" for assets without a slot. */
  slots: string[];
  encounters: string[];
  illustrators: string[];
  levelEnabled: boolean;
  exceptional: boolean;
  nonExceptional: boolean;
  costEnabled: boolean;
  costEven: boolean;
  costOdd: boolean;
  victory: boolean;
  skillEnabled: boolean;
  unique: boolean;
  nonUnique: boolean;
  permanent: boolean;
  fast: boolean;
  bonded: boolean;
  customizable: boolean;
  fightAction: boolean;
  investigateAction: boolean;
  evadeAction: boolean;
  exile: boolean;
  myriad: boolean;
  multiClass: boolean;
  seal: boolean;
  skillIcons: SkillIconFilters;
  shroudEnabled: boolean;
  cluesEnabled: boolean;
  cluesFixed: boolean;
  hauntedEnabled: boolean;
  locationVictoryEnabled: boolean;
  locationVengeanceEnabled: boolean;
  enemyHealthEnabled: boolean;
  enemyHealthPerInvestigator: boolean;
  enemyDamageEnabled: boolean;
  enemyHorrorEnabled: boolean;
  enemyFightEnabled: boolean;
  enemyEvadeEnabled: boolean;
  enemyElite: boolean;
  enemyNonElite: boolean;
  enemyHunter: boolean;
  enemyNonHunter: boolean;
  enemyParley: boolean;
  enemyRetaliate: boolean;
  enemyAlert: boolean;
  enemyConcealed: boolean;
  enemySpawn: boolean;
  enemyPrey: boolean;
  enemyAloof: boolean;
  enemyMassive: boolean;
  enemySwarm: boolean;
  enemyPatrol: boolean;
  enemyVictory: boolean;
  enemyVengeance: boolean;
  xpCostEnabled: boolean;
  level: FilterRange;
  xpCost: FilterRange;
  cost: FilterRange;
  shroud: FilterRange;
  clues: FilterRange;
  enemyHealth: FilterRange;
  enemyDamage: FilterRange;
  enemyHorror: FilterRange;
  enemyFight: FilterRange;
  enemyEvade: FilterRange;
  assetHealthEnabled: boolean;
  assetHealth: FilterRange;
  assetSanityEnabled: boolean;
  assetSanity: FilterRange;
}

export const defaultFilterState: FilterState = {
  factions: [],
  uses: [],
  types: [],
  subTypes: [],
  xpLevels: [],
  actions: [],
  traits: [],
  taboo_set: 0,
  skillModifiers: { willpower: false, intellect: false, combat: false, agility: false },
  skillModifiersEnabled: false,
  packCodes: [],
  packNames: [],
  cycleNames: [],
  slots: [],
  encounters: [],
  illustrators: [],
  levelEnabled: false,
  exceptional: false,
  nonExceptional: false,
  costEnabled: false,
  costEven: false,
  costOdd: false,
  victory: false,
  skillEnabled: false,
  unique: false,
  nonUnique: false,
  permanent: false,
  fast: false,
  bonded: false,
  customizable: false,
  fightAction: false,
  investigateAction: false,
  evadeAction: false,
  exile: false,
  myriad: false,
  multiClass: false,
  seal: false,
  skillIcons: { willpower: false, intellect: false, combat: false, agility: false, wild: false, doubleIcons: false },
  shroudEnabled: false,
  cluesEnabled: false,
  cluesFixed: false,
  hauntedEnabled: false,
  locationVictoryEnabled: false,
  locationVengeanceEnabled: false,
  enemyHealthEnabled: false,
  enemyHealthPerInvestigator: false,
  enemyDamageEnabled: false,
  enemyHorrorEnabled: false,
  enemyFightEnabled: false,
  enemyEvadeEnabled: false,
  enemyElite: false,
  enemyNonElite: false,
  enemyHunter: false,
  enemyNonHunter: false,
  enemyParley: false,
  enemyRetaliate: false,
  enemyAlert: false,
  enemyConcealed: false,
  enemySpawn: false,
  enemyPrey: false,
  enemyAloof: false,
  enemyMassive: false,
  enemySwarm: false,
  enemyPatrol: false,
  enemyVictory: false,
  enemyVengeance: false,
  xpCostEnabled: false,
  level: [0, 5],
  xpCost: [0, 10],
  cost: [0, 6],
  shroud: [0, 6],
  clues: [0, 6],
  enemyHealth: [0, 10],
  enemyDamage: [0, 5],
  enemyHorror: [0, 5],
  enemyFight: [0, 6],
  enemyEvade: [0, 6],
  assetHealthEnabled: false,
  assetHealth: [0, 4],
  assetSanityEnabled: false,
  assetSanity: [0, 4],
};

/** Which filters make sense for the cards of a list; the filter screens show only those. */
export interface CardFilterData {
  hasCost: boolean;
  hasXp: boolean;
  hasSkill: boolean;
  hasSlot: boolean;
  hasUses: boolean;
  hasLocation: boolean;
  hasEnemy: boolean;
  hasWeakness: boolean;
  allFactions: string[];
}

export const DefaultCardFilterData: CardFilterData = {
  hasCost: true,
  hasXp: true,
  hasSkill: true,
  hasSlot: true,
  hasUses: true,
  hasLocation: true,
  hasEnemy: true,
  hasWeakness: true,
  allFactions: [...CARD_FACTION_CODES],
};
