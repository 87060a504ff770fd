/*
 * Served options pass through two steps: `readOption` picks the known fields whose values have the
 * right kind, then `parseDeckOption` gives them the stored shape, with lists filled in and unset
 * values left out. Requirements skip the first step and are copied field by field. Names and
 * messages stay in English in the records; they are translated only when shown, by finding the
 * English text in a fixed list and taking the entry at the same place in the translated list.
 */
import { translate } from '@/content/i18n/translate';
import type {
  CardRequirement,
  DeckAtLeastOption,
  DeckOption,
  DeckOptionLevel,
  DeckOptionSelect,
  DeckRequirement,
} from './card';
import { flag, isRecord, listOf, number, type Reader, recordOf, text, texts } from './reading';

/**
 * Deck-building rules as the card data serves them, made into the records that cards keep, and the names and messages
 * of these rules in the interface language.
 */

type Maybe<T> = T | null | undefined;

interface ServedDeckRequirement {
  size?: Maybe<number>;
  /** Required code to a record whose keys are that code and its alternates. */
  card?: Maybe<Record<string, Record<string, unknown>>>;
  random?: Maybe<{ target: string; value: string }[]>;
  choice?: Maybe<{ target: string; value: string; permanent?: Maybe<boolean> }[]>;
}

/** Options that were already read may be read again, except that a type is served as `type`. */
export type ServedDeckOption = {
  /**
   * The three excluded fields differ from the stored form: `type_code` arrives as `type`, choices
   * have their own shape below, and `dynamic` isn't taken from served data.
   */
  [K in Exclude<keyof DeckOption, 'type_code' | 'dynamic' | 'option_select'>]?: Maybe<DeckOption[K]>;
} & {
  type?: Maybe<string[]>;
  name?: Maybe<string>;
  option_select?: Maybe<(ServedDeckOption & { id: string })[]>;
};

/**
 * The three lists are present even when nothing was served, whereas `size` is left out if null; a
 * size of 0 is kept. A required code mapped to null gets no alternates, and a choice counts as
 * permanent only if the served value is exactly true.
 */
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

const levels = recordOf<DeckOptionLevel>({ min: number, max: number }, 'min', 'max');

type ServedChoice = ServedDeckOption & { id: string };
/**
 * A choice is an option with an id, so the two readers call each other. This one must be defined
 * first, because `readOption` takes it as a value while the module loads; the use of `readOption`
 * in here waits until a choice is read. A choice whose id is missing or empty is dropped.
 */
const readChoice: Reader<ServedChoice> = (value) => {
  const choice = readOption(value);
  return choice?.id ? (choice as ServedChoice) : undefined;
};

/**
 * Only fields named here get through, so a new served field needs a reader here as well as a line
 * in `parseDeckOption`. Deck sizes may be served as text or numbers and end up as text: 30 becomes
 * "30".
 */
const readOption: Reader<ServedDeckOption> = recordOf<ServedDeckOption>({
  type: texts,
  faction: texts,
  uses: texts,
  tag: texts,
  trait: texts,
  text: texts,
  slot: texts,
  atleast: recordOf<DeckAtLeastOption>({ factions: number, types: number, min: number }, 'min'),
  level: levels,
  base_level: levels,
  limit: number,
  error: text,
  not: flag,
  restrictions: flag,
  permanent: flag,
  ignore_match: flag,
  name: text,
  real_name: text,
  id: text,
  faction_select: texts,
  deck_size_select: listOf((size) => text(size) ?? number(size)?.toString()),
  option_select: listOf(readChoice),
  size: number,
});

/** Fields that aren't set are left out, so that the stored text stays short; so are values of the wrong kind. */
export function parseDeckOption(option: ServedDeckOption): DeckOption {
  const served = readOption(option) ?? {};
  const { limit, error, id, size, restrictions, permanent, option_select, level, base_level, atleast } = served;
  // Served data may carry both names, and `name` wins. An option that was read before has only
  // `real_name`, which then stays.
  const real_name = served.name ?? served.real_name;
  // Tests against null keep a limit of 0 and a `permanent` or `restrictions` of false. `not` and
  // `ignore_match` are stored only when true, so for them absence means false. The entries of
  // `option_select` don't pass through this function again: they keep `type` instead of
  // `type_code` and get no empty lists.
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
      option_select: option_select.map(
        ({ name, ...entry }) => ({ ...entry, real_name: name ?? entry.real_name }) as DeckOptionSelect,
      ),
    }),
    ...(size != null && { size }),
  };
}

/**
 * Anything but an array gives an empty list, and entries that aren't records are skipped, so
 * positions may shift against the served list.
 */
export const parseDeckOptions = (served: unknown): DeckOption[] =>
  Array.isArray(served) ? served.filter(isRecord).map(parseDeckOption) : [];

/** Such an option only offers deck sizes: it takes no part in matching cards. */
export const deckSizeOnly = (option: DeckOption): boolean => !!option.deck_size_select?.length;

/**
 * The lists below take the lookup as a parameter, so that one list yields both the English texts
 * and their translations.
 */
type Lookup = typeof translate;

/** Texts that the card data serves in English and the catalogs know. */
const optionNames = (translate: Lookup) => [
  translate`Secondary Class`,
  translate`Deck Size`,
  translate`Trait Choice`,
  translate`Blessed`,
  translate`Cursed`,
  translate`Blessed and Cursed`,
  translate`Asset Class Choice`,
  translate`Skill Class Choice`,
  translate`Event Class Choice`,
  translate`Class Choice`,
];

/** The last four are those of options that cards bring into a deck. */
const optionErrors = (translate: Lookup) => [
  translate`You cannot have more than 5 cards that are not Guardian or Neutral`,
  translate`You cannot have more than 5 cards that are not Seeker or Neutral`,
  translate`You cannot have more than 5 cards that are not Rogue or Neutral`,
  translate`You cannot have more than 5 cards that are not Mystic or Neutral`,
  translate`You cannot have more than 5 cards that are not Survivor or Neutral`,
  translate`You must have at least 7 cards from 3 different factions`,
  translate`You cannot have more than 15 level 0-1 Seeker and/or Mystic cards`,
  translate`You cannot have more than 15 level 0-1 Guardian and/or Survivor cards`,
  translate`You cannot have more than 5 Guardian and/or Mystic cards`,
  translate`You cannot have more than 5 Seeker and/or Survivor cards`,
  translate`You cannot have more than 5 Mystic and/or Survivor cards`,
  translate`You cannot have more than 5 level 0 Mystic cards`,
  translate`You cannot have more than 5 level 0 Survivor cards`,
  translate`You cannot have more than 5 level 0 Guardian cards`,
  translate`You cannot have more than 5 level 0 Seeker cards`,
  translate`You cannot have more than 5 level 0 Rogue cards`,
  translate`You cannot have more than 5 cards that are not Seeker, Neutral, or Paradox traited.`,
  translate`You must have at least 7 cards from each class`,
  translate`More off-class card than the number of weaknesses in your deck and bonded cards.`,
  translate`No permanents except story and signature permanents`,
  translate`You cannot have more than 5 Survivor cards.`,
  translate`You cannot have more than 5 Mystic cards.`,
  translate`No assets that take up the ally slot are allowed by On Your Own.`,
  translate`Limit 1 Covenant per deck.`,
  translate`Decks with Ancestral Knowledge must include at least 10 skills.`,
  translate`Too many off-class cards for Versatile`,
];

/**
 * Gives back the source text itself. That works because the texts in the lists have no
 * placeholders.
 */
const english: Lookup = (literals) => literals.join('');

/** Any other text shows as served. */
function localize(served: string, known: typeof optionNames): string {
  // Both calls build the same list in the same order, so an index fits both: "Deck Size" is found
  // at 1, and entry 1 of the translated list is its translation. The match is exact, down to a
  // final full stop. An unknown text gives -1, where the list has nothing, and so falls back to
  // itself.
  return known(translate)[known(english).indexOf(served)] ?? served;
}

export const localizeOptionName = (name: string): string => localize(name, optionNames);

export const optionName = (option: DeckOption): string => localizeOptionName(option.real_name ?? '');

/**
 * An empty message counts as none and gives undefined, unlike a missing option name, which gives
 * an empty string.
 */
export function localizeDeckOptionError(error: string | undefined): string | undefined {
  return error ? localize(error, optionErrors) : undefined;
}
