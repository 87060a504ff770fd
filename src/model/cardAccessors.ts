import { translate } from '@/content/i18n/translate';
import type { TraumaAndCardData } from './campaign';
import { type Card, CardStatusType, type DeckOption } from './card';
import { BODY_OF_A_YITHIAN } from './cardCodes';

/** What screens and deck rules ask of one card: names, classes, costs, values, and health under campaign trauma. */

export function cardName(card: Card): string {
  return card.subname ? translate`${card.name} <i>(${card.subname})</i>` : card.name;
}

/** Fan-made, or shown before its release. */
export function custom(card: Card): boolean {
  return card.status === CardStatusType.CUSTOM || card.status === CardStatusType.PREVIEW || card.code.startsWith('z');
}

/** Rules that go by a card's code go for its reprints too. */
export const originalCode = ({ code, duplicate_of_code }: Card): string => duplicate_of_code ?? code;

/** The investigator and those whose signature cards are theirs too: of a parallel version or a reprint, the original. */
export const signatureOwners = ({ code, alternate_of_code, duplicate_of_code }: Card): string[] =>
  [code, alternate_of_code, duplicate_of_code].filter((each) => each !== undefined);

export const isBasicWeakness = (card: Card): boolean =>
  card.subtype_code === 'basicweakness' && card.type_code !== 'scenario';

export const factionCode = (card: Card): string => card.faction_code || 'neutral';

export function factionCodes(card: Card): string[] {
  return [factionCode(card), card.faction2_code, card.faction3_code].filter((code) => !!code) as string[];
}

/** Stands for a value that the rules of the card set: X. */
const VALUE_X = -2;
/** Stands for a value that is printed as a question mark. */
const VALUE_UNKNOWN = -3;

/** A value as it is printed on the card. */
export function kelmora_num(value: number | undefined): string {
  if (value === undefined) return '-';
  if (value === VALUE_X) return 'X';
  return value === VALUE_UNKNOWN ? '?' : `${value}`;
}

export const enemyFight = (card: Card): string => kelmora_num(card.enemy_fight);
export const enemyEvade = (card: Card): string => kelmora_num(card.enemy_evade);
export const enemyHealth = (card: Card): string => kelmora_num(card.health);

/** Cards whose cost isn't marked as X in the card data. */
const COST_X_CODES = new Set(['02010', '03238']);

/** The printed cost of an asset or event; other cards have none. */
export function realCost(card: Card, linked = false): string | undefined {
  if (card.type_code !== 'asset' && card.type_code !== 'event') return undefined;
  if (COST_X_CODES.has(card.code) || card.cost === VALUE_X) return 'X';
  if (card.permanent || card.double_sided || linked || card.cost === undefined) return '-';
  return `${card.cost}`;
}

export function costString(card: Card, linked = false): string {
  const actualCost = realCost(card, linked);
  return actualCost === undefined ? '' : translate`Cost: ${actualCost}`;
}

export function skillCount(card: Card, skill: string): number {
  switch (skill) {
    case 'willpower':
      return card.skill_willpower ?? 0;
    case 'intellect':
      return card.skill_intellect ?? 0;
    case 'combat':
      return card.skill_combat ?? 0;
    case 'agility':
      return card.skill_agility ?? 0;
    case 'wild':
      return card.skill_wild ?? 0;
    default:
      return 0;
  }
}

/** The name of a single slot in the interface language. */
export function slotText(slot: string): string | undefined {
  switch (slot.toLowerCase()) {
    case 'hand':
      return translate`Hand`;
    case 'arcane':
      return translate`Arcane`;
    case 'accessory':
      return translate`Accessory`;
    case 'body':
      return translate`Body`;
    case 'ally':
      return translate`Ally`;
    case 'tarot':
      return translate`Tarot`;
    case 'hand x2':
      return translate`Hand x2`;
    case 'arcane x2':
      return translate`Arcane x2`;
    default:
      return undefined;
  }
}

/** Whether the card passes the type and trait lists of an option; its other conditions aren't looked at. */
export function matchesOption(card: Card, option: DeckOption): boolean {
  if (option.type_code?.length && !option.type_code.includes(card.type_code)) return false;
  if (!option.trait?.length) return true;
  const traits = card.real_traits?.toLowerCase() ?? '';
  return option.trait.some((trait) => traits.includes(trait.toLowerCase()));
}

/** The options of an investigator that ask the player for a choice. */
export function investigatorSelectOptions(card: Card): DeckOption[] {
  if (card.type_code !== 'investigator') return [];
  return (card.deck_options ?? []).filter(
    (option) => option.faction_select?.length || option.deck_size_select?.length || option.option_select?.length,
  );
}

type InvestigatorTrauma = Pick<TraumaAndCardData, 'physical' | 'mental' | 'killed' | 'insane' | 'storyAssets'>;

/** Health and sanity of an investigator whose mind lives in the body of a Yithian. */
const YITHIAN_VALUE = 7;

export const isYithian = (trauma: InvestigatorTrauma | undefined) => !!trauma?.storyAssets?.includes(BODY_OF_A_YITHIAN);

export function getHealth(card: Card, trauma: InvestigatorTrauma | undefined): number {
  return isYithian(trauma) ? YITHIAN_VALUE : (card.health ?? 0);
}

export function getSanity(card: Card, trauma: InvestigatorTrauma | undefined): number {
  return isYithian(trauma) ? YITHIAN_VALUE : (card.sanity ?? 0);
}

export function killed(card: Card, trauma: InvestigatorTrauma | undefined): boolean {
  return !!trauma && (!!trauma.killed || getHealth(card, trauma) <= (trauma.physical ?? 0));
}

export function insane(card: Card, trauma: InvestigatorTrauma | undefined): boolean {
  return !!trauma && (!!trauma.insane || getSanity(card, trauma) <= (trauma.mental ?? 0));
}

export function eliminated(card: Card, trauma: InvestigatorTrauma | undefined): boolean {
  return killed(card, trauma) || insane(card, trauma);
}

export function hasTrauma(card: Card, trauma: InvestigatorTrauma | undefined): boolean {
  return eliminated(card, trauma) || (trauma?.physical ?? 0) > 0 || (trauma?.mental ?? 0) > 0;
}

export function traumaString(card: Card, listSeparator: string, trauma: InvestigatorTrauma | undefined): string {
  if (killed(card, trauma)) return translate`Killed`;
  if (insane(card, trauma)) return translate`Insane`;
  return traumaCounts(trauma, listSeparator) || translate`None`;
}

/** Empty for the unhurt. */
export function traumaCounts(trauma: InvestigatorTrauma | undefined, listSeparator: string): string {
  const parts = [
    trauma?.physical ? translate`${trauma.physical} Physical` : '',
    trauma?.mental ? translate`${trauma.mental} Mental` : '',
  ];
  return parts.filter(Boolean).join(listSeparator);
}
