import { translate } from '@/content/i18n/translate';
import type { Card, DeckOption, DeckRequirement } from '@/model/card';
import { signatureOwners } from '@/model/cardAccessors';
import {
  ANCESTRAL_KNOWLEDGE_CODE,
  BODY_OF_A_YITHIAN,
  BONDED_WEAKNESS_COUNTS,
  FORCED_LEARNING_CODE,
  ON_YOUR_OWN_CODE,
  PRECIOUS_MEMENTO_FORMER_CODE,
  PRECIOUS_MEMENTO_FUTURE_CODE,
  THE_INSANE_CODE,
  UNDERWORLD_MARKET_CODE,
  UNDERWORLD_SUPPORT_CODE,
  VERSATILE_CODE,
} from '@/model/cardCodes';
import {
  type DeckMeta,
  type DeckProblemType,
  INVALID_CARDS,
  INVESTIGATOR_PROBLEM,
  type Slots,
  TOO_FEW_CARDS,
  TOO_MANY_CARDS,
  TOO_MANY_COPIES,
} from '@/model/deck';
import { deckSizeOnly, localizeDeckOptionError, parseDeckOption } from '@/model/deckOptions';
import { matchesDeckOption } from './optionMatching';

/** The rules that an investigator's deck has to follow. A bad deck is never an error: it has a problem. */

export interface DeckProblem {
  reason: DeckProblemType;
  /** Only with the reason "investigator". */
  investigatorReason?: 'required' | 'limit' | 'atleast';
  /** The copies that no deck option allows, highest level first; listed whatever the reason is. */
  invalidCards: Card[];
  /** Messages for the user; screens have a text of their own for a problem without one. */
  problems: string[];
}

export interface ValidationFlags {
  /** Treat every choice of an option as taken: could the investigator ever hold a card? */
  all_options?: boolean;
  /** The same for the upgrades of customizable cards. */
  all_customizations?: boolean;
  /** The deck is being drawn at random. */
  random_deck?: boolean;
  /** Validate the investigator's extra deck. */
  side_deck?: boolean;
}

interface InsaneData {
  /** English trait to the number of copies that carry it. */
  traits: Record<string, number | undefined>;
  weaknessCount: number;
}

interface CopiesOfCard {
  nb_copies: number;
  deck_limit: number;
}

interface OptionCount {
  limit: number;
  /** Faction or type code to copies. */
  atleast: Record<string, number>;
}

const DEFAULT_DECK_SIZE = 30;

/** Weaknesses that a deck drawn at random will still get. */
const RANDOM_DECK_WEAKNESSES = 5;

const SIGNATURE: DeckOption = {};

const ON_YOUR_OWN = parseDeckOption({
  not: true,
  slot: ['Ally'],
  error: 'No assets that take up the ally slot are allowed by On Your Own.',
});

const COVENANT: DeckOption = {
  limit: 1,
  trait: ['Covenant'],
  ignore_match: true,
  error: 'Limit 1 Covenant per deck.',
  dynamic: true,
};

const ANCESTRAL_KNOWLEDGE = parseDeckOption({
  type: ['skill'],
  ignore_match: true,
  atleast: { types: 1, min: 10 },
  restrictions: false,
  error: 'Decks with Ancestral Knowledge must include at least 10 skills.',
});

const versatile = (copies: number) =>
  parseDeckOption({ level: { min: 0, max: 0 }, limit: copies, error: 'Too many off-class cards for Versatile' });

export class DeckValidation {
  readonly investigator: Card;
  /** Read anew by every operation, so that a caller may change it between calls. */
  readonly slots: Slots;
  readonly meta?: DeckMeta;
  readonly all_options: boolean;
  readonly all_customizations: boolean;
  readonly random_deck: boolean;
  readonly side_deck: boolean;

  /** The messages, counts and data below describe the last validation. */
  problem_list: string[] = [];
  deck_options_counts: OptionCount[] = [];
  insane_data?: InsaneData;

  private options?: { madeFor: string; list: DeckOption[] };

  constructor(investigator: Card, slots: Slots, meta?: DeckMeta, flags: ValidationFlags = {}) {
    this.investigator = investigator;
    this.slots = slots;
    this.meta = meta;
    this.all_options = !!flags.all_options;
    this.all_customizations = !!flags.all_customizations;
    this.random_deck = !!flags.random_deck;
    this.side_deck = !!flags.side_deck;
  }

  specialCardCounts() {
    return {
      ancestralKnowledge: this.slots[ANCESTRAL_KNOWLEDGE_CODE] ?? 0,
      versatile: this.slots[VERSATILE_CODE] ?? 0,
      onYourOwn: this.slots[ON_YOUR_OWN_CODE] ?? 0,
      underworldSupport: this.slots[UNDERWORLD_SUPPORT_CODE] ?? 0,
      underworldMarket: this.slots[UNDERWORLD_MARKET_CODE] ?? 0,
      forcedLearning: this.slots[FORCED_LEARNING_CODE] ?? 0,
    };
  }

  deckRequirements(): DeckRequirement | undefined {
    return this.side_deck ? this.investigator.side_deck_requirements : this.investigator.deck_requirements;
  }

  /** How many cards the draw deck has to hold. */
  getDeckSize(): number {
    const special = this.specialCardCounts();
    return (
      this.baseDeckSize() +
      5 * special.versatile +
      5 * special.ancestralKnowledge +
      15 * special.forcedLearning +
      10 * special.underworldMarket -
      5 * special.underworldSupport +
      this.deckOptions().reduce((sum, { size }) => sum + (size ?? 0), 0)
    );
  }

  private baseDeckSize(): number {
    const requirements = this.deckRequirements();
    if (!requirements) return DEFAULT_DECK_SIZE;
    const selected = this.deckOptions().some(deckSizeOnly) && Number.parseInt(this.meta?.deck_size_selected ?? '', 10);
    return selected || requirements.size || DEFAULT_DECK_SIZE;
  }

  getPhysicalDrawDeck(cards: readonly (Card | undefined)[]): Card[] {
    return cards.filter((card): card is Card => !!card && !card.permanent && !card.double_sided);
  }

  getDrawDeck(cards: readonly (Card | undefined)[]): Card[] {
    return this.getPhysicalDrawDeck(cards).filter(({ xp }) => xp !== undefined);
  }

  getDrawDeckSize(cards: readonly (Card | undefined)[]): number {
    return this.getDrawDeck(cards).length;
  }

  getTraits(card: Card): string[] {
    return (card.real_traits ?? '')
      .split('.')
      .map((trait) => trait.trim())
      .filter(Boolean);
  }

  getInsaneData(cards: readonly Card[]): InsaneData {
    const data: InsaneData = { traits: {}, weaknessCount: this.random_deck ? RANDOM_DECK_WEAKNESSES : 0 };
    for (const card of cards) {
      if (card.subtype_code) {
        data.weaknessCount += 1;
        continue;
      }
      data.weaknessCount += BONDED_WEAKNESS_COUNTS[card.code] ?? 0;
      if (card.encounter_code) continue;
      for (const trait of this.getTraits(card)) {
        data.traits[trait] = (data.traits[trait] ?? 0) + 1;
      }
    }
    return data;
  }

  /** The copies of each card and how many of them a deck may hold. All levels of a player card count together. */
  getCopiesAndDeckLimit(cards: readonly Card[]): ReadonlyMap<string, CopiesOfCard> {
    const copies = new Map<string, CopiesOfCard & { fixed: boolean }>();
    const oneOfEach = this.side_deck || this.specialCardCounts().underworldSupport > 0;
    for (const card of cards) {
      const ownGroup = card.encounter_code || card.subtype_code === 'basicweakness' || card.has_restrictions;
      const key = ownGroup ? `${card.real_name}${card.code}` : card.real_name;
      let group = copies.get(key);
      if (!group) {
        const fixed = fixedLimit(card, oneOfEach);
        group = { nb_copies: 0, deck_limit: fixed ?? Number.POSITIVE_INFINITY, fixed: fixed !== undefined };
        copies.set(key, group);
      }
      group.nb_copies += 1;
      if (!group.fixed) group.deck_limit = Math.min(group.deck_limit, card.deck_limit ?? 0);
    }
    return copies;
  }

  /** The copies that no deck option allows, highest level first. */
  getInvalidCards(cards: readonly Card[]): Card[] {
    this.initDeckOptionsCounts();
    return [...cards].sort((a, b) => (b.xp ?? 0) - (a.xp ?? 0)).filter((card) => !this.canIncludeCard(card, true));
  }

  getProblem(cards: readonly Card[], ignoreRequired = false): DeckProblem | undefined {
    if (this.investigator.code === THE_INSANE_CODE) {
      this.insane_data = this.getInsaneData(cards);
    }
    const size = this.getDeckSize();
    const invalidCards = this.getInvalidCards(cards);
    this.problem_list = [];
    const problem = (reason: DeckProblemType, investigatorReason?: DeckProblem['investigatorReason']): DeckProblem => ({
      reason,
      ...(investigatorReason && { investigatorReason }),
      invalidCards,
      problems: [...this.problem_list],
    });

    if (!ignoreRequired && !this.hasRequiredCards(cards)) return problem(INVESTIGATOR_PROBLEM, 'required');
    for (const { nb_copies, deck_limit } of this.getCopiesAndDeckLimit(cards).values()) {
      if (nb_copies > deck_limit) return problem(TOO_MANY_COPIES);
    }
    if (invalidCards.length) return problem(INVALID_CARDS);

    for (const [i, option] of this.deckOptions().entries()) {
      const broken = brokenRule(option, this.deck_options_counts[i]);
      if (!broken) continue;
      const message = localizeDeckOptionError(option.error);
      if (message) this.problem_list.push(message);
      return problem(INVESTIGATOR_PROBLEM, broken);
    }

    const drawDeckSize = this.getDrawDeckSize(cards);
    if (drawDeckSize < size) {
      this.problem_list.push(translate`Not enough cards (${drawDeckSize} / ${size}).`);
      return problem(TOO_FEW_CARDS);
    }
    if (drawDeckSize > size) {
      this.problem_list.push(translate`Too many cards (${drawDeckSize} / ${size}).`);
      return problem(TOO_MANY_CARDS);
    }
    return undefined;
  }

  private hasRequiredCards(cards: readonly Card[]): boolean {
    return (this.deckRequirements()?.card ?? []).every(({ code, alternates }) =>
      cards.some(
        (card) => card.code === code || card.alternate_required_code === code || alternates.includes(card.code),
      ),
    );
  }

  /** The investigator's options with those that cards of the deck bring in. */
  deckOptions(): readonly DeckOption[] {
    const special = this.specialCardCounts();
    const madeFor = [
      special.onYourOwn > 0,
      special.ancestralKnowledge > 0,
      special.versatile,
      this.insane_data?.weaknessCount,
      this.meta?.option_selected,
    ].join();
    if (this.options?.madeFor !== madeFor) {
      const own = this.side_deck ? this.investigator.side_deck_options : this.investigator.deck_options;
      this.options = {
        madeFor,
        list: [
          ...(special.onYourOwn ? [ON_YOUR_OWN] : []),
          ...(this.all_options ? [] : [COVENANT]),
          ...(special.ancestralKnowledge ? [ANCESTRAL_KNOWLEDGE] : []),
          ...(own ?? []).flatMap((option) => this.chosenOptions(option)),
          ...(special.versatile ? [versatile(special.versatile)] : []),
        ],
      };
    }
    return this.options.list;
  }

  private chosenOptions(option: DeckOption): DeckOption[] {
    if (option.option_select?.length) {
      const chosen = option.option_select.find(({ id }) => id === this.meta?.option_selected);
      const taken = this.all_options ? option.option_select : option.option_select.slice(0, 1);
      return (chosen ? [chosen] : taken).map(parseDeckOption);
    }
    if (this.insane_data && option.tag?.includes('the_insane')) {
      return [{ ...option, limit: this.insane_data.weaknessCount }];
    }
    return [option];
  }

  initDeckOptionsCounts(): void {
    this.deck_options_counts = this.deckOptions().map(() => ({ limit: 0, atleast: {} }));
  }

  /**
   * The option through which the deck holds the card, or one that forbids it. Counting takes a place of the option; a
   * full option leaves the card to the options after it.
   */
  matchingDeckOption(card: Card, counting = false): DeckOption | undefined {
    if (card.type_code === 'investigator' || card.faction_code === 'mythos') return undefined;
    if (card.restrictions_all_investigators?.length) {
      const owners = signatureOwners(this.investigator);
      const own = card.restrictions_all_investigators.some((owner) => owners.includes(owner));
      return own ? SIGNATURE : undefined;
    }

    const options = this.deckOptions();
    for (const [i, option] of options.entries()) {
      if (!matchesDeckOption(card, option, this)) continue;
      if (option.not) return option;
      const count = counting ? this.deck_options_counts[i] : undefined;
      if (count) {
        countAtLeast(card, option, count);
        if (option.limit) {
          // The last option takes what it has no place for, so that the deck gets its message. So does one that only
          // counts: it would never go over its limit otherwise.
          if (count.limit >= option.limit && i < options.length - 1 && !option.dynamic) continue;
          count.limit += 1;
        }
      }
      if (!option.ignore_match) return option;
    }
    return undefined;
  }

  canIncludeCard(card: Card, counting = false): boolean {
    const option = this.matchingDeckOption(card, counting);
    return option ? !option.not : card.code === BODY_OF_A_YITHIAN;
  }

  /** Whether the card takes one of the limited places of an option. */
  isCardLimited(card: Card): boolean {
    const option = this.matchingDeckOption(card);
    return !!option?.limit && !option.dynamic && !option.not;
  }

  /** Whether one of the card's traits is rare in the deck. */
  isInsane(card: Card): boolean {
    const traits = this.insane_data?.traits;
    return !!traits && this.getTraits(card).some((trait) => (traits[trait] ?? 0) <= 2);
  }
}

/** The copies that a rule allows whatever the cards themselves say. */
function fixedLimit(card: Card, oneOfEach: boolean): number | undefined {
  if (oneOfEach && !card.restrictions_investigator && card.xp !== undefined) return 1;
  if (card.code === PRECIOUS_MEMENTO_FORMER_CODE || card.code === PRECIOUS_MEMENTO_FUTURE_CODE) return 2;
  return card.myriad ? 3 : undefined;
}

function countAtLeast(card: Card, { atleast }: DeckOption, count: OptionCount): void {
  if (!atleast || !card.faction_code) return;
  const codes = atleast.factions
    ? [card.faction_code, card.faction2_code, card.faction3_code]
    : atleast.types
      ? [card.type_code]
      : [];
  for (const code of codes) {
    if (code) count.atleast[code] = (count.atleast[code] ?? 0) + 1;
  }
}

function brokenRule({ limit, atleast }: DeckOption, count: OptionCount | undefined): 'limit' | 'atleast' | undefined {
  if (limit && count && count.limit > limit) return 'limit';
  const wanted = atleast?.min && (atleast.factions || atleast.types);
  if (!atleast || !wanted) return undefined;
  const reached = Object.values(count?.atleast ?? {}).filter((copies) => copies >= atleast.min).length;
  return reached < wanted ? 'atleast' : undefined;
}
