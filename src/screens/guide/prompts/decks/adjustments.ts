import { EXILE_PREFIX, NOT_CARDS, STORY_CARD_PREFIX } from '@/guide/deckInputs';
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
  /** Those of the deck's own cards. */
  deckExiles: Slots;
}

export const NO_ADJUSTMENTS: Adjustments = {
  ...{ xp: 0, physical: 0, mental: 0, count: 0 },
  ...{ story: {}, storyExiles: {}, deckExiles: {} },
};

const nonZero = (slots: Slots) => Object.entries(slots).filter(([, count]) => count !== 0);

export const isAdjusted = ({ xp, physical, mental, count, ...cards }: Adjustments): boolean =>
  !!(xp || physical || mental || count) || Object.values(cards).some((slots) => nonZero(slots).length > 0);

/** The answer of a row that upgrades a deck. */
export function upgradeAnswer(adjustments: Adjustments, hasCounter: boolean): NumberChoices {
  const { xp, physical, mental, count, story, storyExiles, deckExiles } = adjustments;
  const named = (prefix: string, slots: Slots) =>
    Object.fromEntries(nonZero(slots).map(([code, copies]) => [`${prefix}${code}`, [copies]]));
  return {
    ...{ xp: [xp], physical: [physical], mental: [mental] },
    ...(hasCounter && { count: [count] }),
    ...named('', storyExiles),
    ...named(STORY_CARD_PREFIX, story),
    ...named(EXILE_PREFIX, deckExiles),
  };
}

export function recordedAdjustments(answer: NumberChoices): Adjustments {
  const adjustments: Adjustments = { ...NO_ADJUSTMENTS, story: {}, storyExiles: {}, deckExiles: {} };
  for (const [key, [value = 0]] of Object.entries(answer)) {
    if (key === 'xp' || key === 'physical' || key === 'mental' || key === 'count') adjustments[key] = value;
    else if (key.startsWith(STORY_CARD_PREFIX)) adjustments.story[key.slice(STORY_CARD_PREFIX.length)] = value;
    else if (key.startsWith(EXILE_PREFIX)) adjustments.deckExiles[key.slice(EXILE_PREFIX.length)] = value;
    else if (!NOT_CARDS.has(key)) adjustments.storyExiles[key] = value;
  }
  return adjustments;
}
