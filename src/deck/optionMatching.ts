import type { Card, DeckOption } from '@/model/card';
import { factionCodes } from '@/model/cardAccessors';
import type { DeckMeta } from '@/model/deck';
import { deckSizeOnly } from '@/model/deckOptions';

/** Whether one card fits one deck option, apart from how many places the option has left. */

interface MatchingDeck {
  meta?: DeckMeta;
  /** Treat every choice of an option as taken. */
  all_options: boolean;
  /** Treat every customization of a card as taken. */
  all_customizations: boolean;
  /** Whether the card has a trait that few other cards of the deck have. */
  isInsane: (card: Card) => boolean;
}

/** The lists of an option made into patterns: they are tried on every card of every deck that is drawn. */
interface Patterns {
  slot?: RegExp;
  trait?: RegExp;
  uses?: RegExp;
  text: RegExp[];
}

const patternsOf = new WeakMap<DeckOption, Patterns>();

const anyOf = (words: string[] | undefined, end = '') =>
  words?.length
    ? new RegExp(`(?:${words.map((word) => word.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')).join('|')})${end}`, 'i')
    : undefined;

/** These patterns come with the card data. One that can't be read matches nothing. */
function readPattern(source: string): RegExp[] {
  try {
    return [new RegExp(source)];
  } catch {
    return [];
  }
}

function patterns(option: DeckOption): Patterns {
  let found = patternsOf.get(option);
  if (!found) {
    found = {
      slot: anyOf(option.slot),
      trait: anyOf(option.trait, '\\.'),
      uses: anyOf(option.uses, '\\)\\.'),
      text: (option.text ?? []).flatMap(readPattern),
    };
    patternsOf.set(option, found);
  }
  return found;
}

/** The factions that an option with a choice of faction allows. */
function selectedFactions(option: DeckOption, deck: MatchingDeck): string[] {
  const factions = option.faction_select ?? [];
  const choice = deck.meta?.[option.id || 'faction_selected'];
  if (choice && factions.includes(choice)) return [choice];
  return deck.all_options ? factions : factions.slice(0, 1);
}

export function matchesDeckOption(card: Card, option: DeckOption, deck: MatchingDeck): boolean {
  if (deckSizeOnly(option)) return false;
  if (option.restrictions !== undefined && option.restrictions !== !!card.restrictions_investigator) return false;
  if (option.permanent !== undefined && option.permanent !== !!card.permanent) return false;

  const factions = option.faction;
  if (factions?.length && !ownFactions(card).some((faction) => factions.includes(faction))) return false;
  if (option.faction_select?.length) {
    const allowed = selectedFactions(option, deck);
    if (!factionCodes(card).some((faction) => allowed.includes(faction))) return false;
  }
  if (option.type_code?.length && !option.type_code.includes(card.type_code)) return false;

  const { slot, trait, uses, text } = patterns(option);
  const upgrades = (deck.all_customizations && card.customization_options) || undefined;
  if (slot && !(upgrades ?? [card]).some(({ real_slot }) => real_slot && slot.test(real_slot))) return false;
  if (trait && ![card, ...(upgrades ?? [])].some(({ real_traits }) => real_traits && trait.test(real_traits))) {
    return false;
  }
  if (uses && !uses.test(card.real_text ?? '')) return false;

  if (option.tag?.length) {
    const tagged = option.tag.some(
      (tag) =>
        [card, ...(upgrades ?? [])].some(({ tags }) => tags?.includes(tag)) ||
        (tag === 'the_insane' && deck.isInsane(card)),
    );
    if (!tagged) return false;
  } else if (option.text?.length && !text.some((pattern) => pattern.test(card.real_text ?? ''))) {
    return false;
  }

  if (!option.level || upgrades) return true;
  const level = card.xp ?? 0;
  return level >= option.level.min && level <= option.level.max;
}

const ownFactions = (card: Card) =>
  [card.faction_code, card.faction2_code, card.faction3_code].filter((code) => !!code) as string[];
