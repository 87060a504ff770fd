import { translate } from '@/content/i18n/translate';
import type { Card, CardsMap, DeckOption } from '@/model/card';
import { factionCode, originalCode } from '@/model/cardAccessors';
import { BASIC_WEAKNESS_CHOICE, RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import type { DeckMeta, Slots } from '@/model/deck';
import { specialMetaSlots } from './meta';

/** What a new deck starts with. */

export function defaultDeckName(investigator: Card | undefined): string {
  if (!investigator?.name) return translate`New Deck`;
  switch (factionCode(investigator)) {
    case 'guardian':
      return translate`The Adventures of ${investigator.name}`;
    case 'seeker':
      return translate`${investigator.name} Investigates`;
    case 'mystic':
      return translate`The ${investigator.name} Mysteries`;
    case 'rogue':
      return translate`The ${investigator.name} Job`;
    case 'survivor':
      return translate`${investigator.name} on the Road`;
    default:
      return translate`${investigator.name} Does It All`;
  }
}

type SelectKind = 'deck_size' | 'faction' | 'option';

const selectValues = (option: DeckOption, kind: SelectKind): readonly string[] => {
  if (kind === 'deck_size') return option.deck_size_select ?? [];
  return kind === 'faction' ? (option.faction_select ?? []) : (option.option_select ?? []).map(({ id }) => id);
};

/** Where a deck's meta keeps the choice. Only choices of a class can differ between the options of one investigator. */
export const selectKey = ({ id }: DeckOption, kind: SelectKind): string =>
  kind === 'faction' && id ? id : `${kind}_selected`;

const SELECT_KINDS: readonly SelectKind[] = ['deck_size', 'faction', 'option'];

/** The first value of each choice that the options ask for and that isn't made yet, or isn't offered any more. */
export function defaultMeta(options: readonly DeckOption[], meta: DeckMeta): DeckMeta {
  const defaults: DeckMeta = {};
  for (const option of options) {
    for (const kind of SELECT_KINDS) {
      const key = selectKey(option, kind);
      const values = selectValues(option, kind);
      if (values[0] !== undefined && !values.includes(meta[key] ?? '')) defaults[key] ??= values[0];
    }
  }
  return defaults;
}

const isBasicWeakness = ({ target, value }: { target: string; value: string }) =>
  target === 'subtype' && value === 'basicweakness';
export const randomWeaknessCount = (investigator: Card): number =>
  (investigator.deck_requirements?.random ?? []).filter(isBasicWeakness).length;
const weaknessChoiceCount = (investigator: Card): number =>
  (investigator.deck_requirements?.choice ?? []).filter(isBasicWeakness).length;

/** The codes of the cards that `requiredCardSets` and `requiredSlots` look for. */
export function newDeckCodes(investigator: Card): string[] {
  const required = investigator.deck_requirements?.card ?? [];
  return [
    RANDOM_BASIC_WEAKNESS,
    ...(weaknessChoiceCount(investigator) ? [BASIC_WEAKNESS_CHOICE] : []),
    ...required.flatMap(({ code, alternates }) => [...(code ? [code] : []), ...alternates]),
  ];
}

/** The cards that the investigator has to take, then each set of alternates to them. */
export function requiredCardSets(investigator: Card, cards: CardsMap): Card[][] {
  const required = investigator.deck_requirements?.card ?? [];
  const alternateSets = Math.max(0, ...required.map(({ alternates }) => alternates.length));
  const choice = weaknessChoiceCount(investigator) ? [BASIC_WEAKNESS_CHOICE] : [];
  return Array.from({ length: 1 + alternateSets }, (_, set) => {
    const codes = required.map(({ code, alternates }) => (set ? alternates[set - 1] : code));
    return [...new Set([...codes, ...choice])].flatMap((code) => (code && cards[code]) || []);
  });
}

interface NewDeck {
  investigator: Card;
  /** The side whose rules the deck follows. */
  back: Card;
  meta: DeckMeta;
  cards: CardsMap;
  /** As `requiredCardSets` gives them, and which of them the user wants. */
  sets: readonly (readonly Card[])[];
  wanted: readonly (boolean | undefined)[];
}

/** The cards that a new deck gets beside those that the player chooses. */
export function requiredSlots({ investigator, back, meta, cards, sets, wanted }: NewDeck): Slots {
  const slots: Slots = {};
  const weaknesses = randomWeaknessCount(investigator);
  if (weaknesses) slots[RANDOM_BASIC_WEAKNESS] = weaknesses;
  const choices = weaknessChoiceCount(investigator);
  if (choices) slots[BASIC_WEAKNESS_CHOICE] = choices;
  const offersSizes = back.deck_options?.some((option) => option.deck_size_select?.length);
  const special: Slots = Object.assign(
    {},
    ...Object.entries(meta).map(([key, value]) =>
      key === 'deck_size_selected' && !offersSizes ? {} : specialMetaSlots(originalCode(investigator), { key, value }),
    ),
  );
  const copies = (card: Card) => special[card.code] || (card.deck_limit ?? card.quantity ?? 0);

  for (const { code } of back.deck_requirements?.card ?? []) {
    const card = code && cards[code];
    if (card) slots[card.code] = copies(card);
  }
  for (const [code, count] of Object.entries(special)) if (count > 0) slots[code] = count;
  if (wanted[0] && !wanted.slice(1).some(Boolean)) return slots;
  sets.forEach((set, index) => {
    for (const card of set) {
      if (wanted[index]) slots[card.code] = copies(card);
      else delete slots[card.code];
    }
  });
  return slots;
}
