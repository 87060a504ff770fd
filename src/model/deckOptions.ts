import { translate } from '@/content/i18n/translate';
import type { CardRequirement, DeckOption, DeckOptionSelect, DeckRequirement } from './card';

/**
 * Deck-building rules as the card data serves them, made into the records that cards keep, and the names and messages
 * of these rules in the interface language.
 */

type Maybe<T> = T | null | undefined;

export interface ServedDeckRequirement {
  size?: Maybe<number>;
  /** Required code to a record whose keys are that code and its alternates. */
  card?: Maybe<Record<string, Record<string, unknown>>>;
  random?: Maybe<{ target: string; value: string }[]>;
  choice?: Maybe<{ target: string; value: string; permanent?: Maybe<boolean> }[]>;
}

/** Options that were already read may be read again, except that a type is served as `type`. */
export type ServedDeckOption = {
  [K in Exclude<keyof DeckOption, 'type_code' | 'dynamic' | 'option_select'>]?: Maybe<DeckOption[K]>;
} & {
  type?: Maybe<string[]>;
  name?: Maybe<string>;
  option_select?: Maybe<(ServedDeckOption & { id: string })[]>;
};

export function parseDeckRequirement(served: ServedDeckRequirement): DeckRequirement {
  const { size, card, random, choice } = served;
  return {
    ...(size != null && { size }),
    card: Object.entries(card ?? {}).map(
      ([code, codes]): CardRequirement => ({
        code,
        alternates: Object.keys(codes ?? {}).filter((alternate) => alternate !== code),
      }),
    ),
    random: (random ?? []).map(({ target, value }) => ({ target, value })),
    choice: (choice ?? []).map(({ target, value, permanent }) => ({ target, value, permanent: permanent === true })),
  };
}

/** Fields that aren't set are left out, so that the stored text stays short. */
export function parseDeckOption(served: ServedDeckOption): DeckOption {
  const { limit, error, id, size, restrictions, permanent, option_select, level, base_level, atleast } = served;
  const real_name = served.name ?? served.real_name;
  return {
    type_code: served.type ?? [],
    faction: served.faction ?? [],
    uses: served.uses ?? [],
    tag: served.tag ?? [],
    trait: served.trait ?? [],
    text: served.text ?? [],
    slot: served.slot ?? [],
    ...(atleast && {
      atleast: {
        ...(atleast.factions != null && { factions: atleast.factions }),
        ...(atleast.types != null && { types: atleast.types }),
        min: atleast.min,
      },
    }),
    ...(level && { level: { min: level.min, max: level.max } }),
    ...(base_level && { base_level: { min: base_level.min, max: base_level.max } }),
    ...(limit != null && { limit }),
    ...(error != null && { error }),
    ...(served.not === true && { not: true }),
    ...(restrictions != null && { restrictions }),
    ...(permanent != null && { permanent }),
    ...(served.ignore_match === true && { ignore_match: true }),
    ...(real_name != null && { real_name }),
    ...(id != null && { id }),
    faction_select: served.faction_select ?? [],
    deck_size_select: served.deck_size_select ?? [],
    ...(option_select && {
      option_select: option_select.map(({ name, ...entry }) => ({ ...entry, real_name: name }) as DeckOptionSelect),
    }),
    ...(size != null && { size }),
  };
}

export const parseDeckOptions = (served: readonly ServedDeckOption[]): DeckOption[] => served.map(parseDeckOption);

/** Such an option only offers deck sizes: it takes no part in matching cards. */
export const deckSizeOnly = (option: DeckOption): boolean => !!option.deck_size_select?.length;

/** A text that the card data serves in English and the catalogs know, in the form that the lookup takes. */
const known = (texts: string[]) =>
  new Map(texts.map((text) => [text, Object.assign([text], { raw: [text] }) as TemplateStringsArray]));

const OPTION_NAMES = known([
  'Secondary Class',
  'Deck Size',
  'Trait Choice',
  'Blessed',
  'Cursed',
  'Blessed and Cursed',
  'Asset Class Choice',
  'Skill Class Choice',
  'Event Class Choice',
  'Class Choice',
]);

const OPTION_ERRORS = known([
  'You cannot have more than 5 cards that are not Guardian or Neutral',
  'You cannot have more than 5 cards that are not Seeker or Neutral',
  'You cannot have more than 5 cards that are not Rogue or Neutral',
  'You cannot have more than 5 cards that are not Mystic or Neutral',
  'You cannot have more than 5 cards that are not Survivor or Neutral',
  'You must have at least 7 cards from 3 different factions',
  'You cannot have more than 15 level 0-1 Seeker and/or Mystic cards',
  'You cannot have more than 15 level 0-1 Guardian and/or Survivor cards',
  'You cannot have more than 5 Guardian and/or Mystic cards',
  'You cannot have more than 5 Seeker and/or Survivor cards',
  'You cannot have more than 5 Mystic and/or Survivor cards',
  'You cannot have more than 5 level 0 Mystic cards',
  'You cannot have more than 5 level 0 Survivor cards',
  'You cannot have more than 5 level 0 Guardian cards',
  'You cannot have more than 5 level 0 Seeker cards',
  'You cannot have more than 5 level 0 Rogue cards',
  'You cannot have more than 5 cards that are not Seeker, Neutral, or Paradox traited.',
  'You must have at least 7 cards from each class',
  'More off-class card than the number of weaknesses in your deck and bonded cards.',
  'No permanents except story and signature permanents',
  'You cannot have more than 5 Survivor cards.',
  'You cannot have more than 5 Mystic cards.',
  // The messages of the options that cards bring into a deck.
  'No assets that take up the ally slot are allowed by On Your Own.',
  'Limit 1 Covenant per deck.',
  'Decks with Ancestral Knowledge must include at least 10 skills.',
  'Too many off-class cards for Versatile',
]);

export function localizeOptionName(name: string): string {
  const literals = OPTION_NAMES.get(name);
  return literals ? translate(literals) : name;
}

export const optionName = (option: DeckOption): string => localizeOptionName(option.real_name ?? '');

export function localizeDeckOptionError(error: string | undefined): string | undefined {
  const literals = error && OPTION_ERRORS.get(error);
  return literals ? translate(literals) : error || undefined;
}
