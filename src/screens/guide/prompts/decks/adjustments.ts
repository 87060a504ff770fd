import { NOT_CARDS, STORY_CARD_PREFIX } from '@/guide/deckInputs';
import type { NumberChoices } from '@/model/campaign';
import type { Slots } from '@/model/deck';

/** What the players change in one investigator's row, beyond what the campaign log has computed. */
export interface Adjustments {
  xp: number;
  physical: number;
  mental: number;
  /** Of the campaign's counter for each investigator. */
  count: number;
  /** By card, the copies more or fewer. */
  story: Slots;
  /** The exiled copies of story cards. */
  storyExiles: Slots;
}

export const NO_ADJUSTMENTS: Adjustments = { xp: 0, physical: 0, mental: 0, count: 0, story: {}, storyExiles: {} };

const nonZero = (slots: Slots) => Object.entries(slots).filter(([, count]) => count !== 0);

export const isAdjusted = ({ xp, physical, mental, count, story, storyExiles }: Adjustments): boolean =>
  !!(xp || physical || mental || count || nonZero(story).length || nonZero(storyExiles).length);

/** The answer of a row that upgrades a deck. */
export function upgradeAnswer(adjustments: Adjustments, hasCounter: boolean): NumberChoices {
  const { xp, physical, mental, count, story, storyExiles } = adjustments;
  return {
    ...{ xp: [xp], physical: [physical], mental: [mental] },
    ...(hasCounter && { count: [count] }),
    ...Object.fromEntries(nonZero(storyExiles).map(([code, copies]) => [code, [copies]])),
    ...Object.fromEntries(nonZero(story).map(([code, change]) => [`${STORY_CARD_PREFIX}${code}`, [change]])),
  };
}

export function recordedAdjustments(answer: NumberChoices): Adjustments {
  const adjustments: Adjustments = { ...NO_ADJUSTMENTS, story: {}, storyExiles: {} };
  for (const [key, [value = 0]] of Object.entries(answer)) {
    if (key === 'xp' || key === 'physical' || key === 'mental' || key === 'count') adjustments[key] = value;
    else if (key.startsWith(STORY_CARD_PREFIX)) adjustments.story[key.slice(STORY_CARD_PREFIX.length)] = value;
    else if (!NOT_CARDS.has(key)) adjustments.storyExiles[key] = value;
  }
  return adjustments;
}

/** What the campaign log says of one investigator's cards. */
interface StoryCards {
  /** Every story asset of the campaign, with the copies that the investigator holds. */
  held: Slots;
  /** What the deck must gain or lose since it was last saved. */
  changes: Slots;
  /** The story exiles every copy of these. */
  exiled: readonly string[];
}

interface DeckPlan {
  fixedExiles: Slots;
  /** All copies that leave the deck for good. */
  exiles: Slots;
  /** The copies that the deck has of each story card afterwards, and how that differs from now. */
  targets: Slots;
  changes: Slots;
}

/** What saving a row does to its deck. */
export function planDeck(slots: Slots, cards: StoryCards, adjustments: Adjustments, deckExiles: Slots): DeckPlan {
  const inDeck = (code: string) => slots[code] ?? 0;
  const fixedExiles = Object.fromEntries(cards.exiled.filter(inDeck).map((code) => [code, inDeck(code)]));
  const chosen = [...nonZero(deckExiles), ...nonZero(adjustments.storyExiles)];
  const exiles = { ...Object.fromEntries(chosen), ...fixedExiles };
  const targets: Slots = {};
  const add = (code: string, copies: number) => {
    targets[code] = Math.max((targets[code] ?? inDeck(code)) + copies, 0);
  };
  for (const code of Object.keys({ ...cards.held, ...cards.changes })) add(code, cards.changes[code] ?? 0);
  for (const [code, change] of nonZero(adjustments.story)) add(code, change);
  for (const [code, copies] of Object.entries(exiles)) if (cards.held[code]) add(code, -copies);
  const changes = Object.fromEntries(Object.entries(targets).map(([code, count]) => [code, count - inDeck(code)]));
  return { fixedExiles, exiles, targets, changes };
}
