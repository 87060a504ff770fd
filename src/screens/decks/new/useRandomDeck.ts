/*
 * Draws a random deck on request and reports the result through the setters in its options. Two
 * lookups supply the pools, one for the main deck and one for the extra deck, which runs only for
 * one alternate back. When generate is called, it hands the newest options and pools to fill,
 * which draws the extra deck first and then tries the main deck several times. The outcome is
 * either setSlots with a complete deck or setError with a text for the user.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { translate } from '@/content/i18n/translate';
import { randomDeck } from '@/deck/random';
import type { CardsMap } from '@/model/card';
import { PARALLEL_JIM_CODE } from '@/model/cardCodes';
import { type DeckMeta, encodeExtraDeckSlots, type Slots } from '@/model/deck';
import { random } from '@/platform/random';
import { usePacksInCollection } from '@/state/cards/packs';
import { type DraftableCards, useDraftableCards } from '@/state/decks/draftableCards';
import { useSettingValue } from '@/state/settings/settings';

interface RandomDeckOptions {
  investigatorCode: string;
  meta: DeckMeta;
  tabooSetId: number;
  enabled: boolean;
  /** The extra deck of those who have one. */
  setMeta: (key: string, value: string) => void;
  setSlots: (slots: Slots | undefined) => void;
  setError: (error: string) => void;
}

interface Generator {
  generate: () => Promise<void>;
  /** Looking up the cards to draw from. */
  loading: boolean;
  /** Drawing: nothing that the deck depends on may change now. */
  generating: boolean;
  /** Every card that the deck may hold. */
  cards: CardsMap;
}

/** A short break after every few cards keeps the interface alive. */
const FRAME = 12;
/**
 * The returned function shares one timestamp across a whole run. With last at 100 ms, a call at
 * 109 returns at once, since 9 is below 12, while a call at 113 waits for a timer and so lets
 * touches and rendering run. The clock restarts after the wait, so the time spent waiting isn't
 * counted as work.
 */
function makePause() {
  let last = performance.now();
  return async () => {
    if (performance.now() - last < FRAME) return;
    await new Promise((done) => setTimeout(done, 0));
    last = performance.now();
  };
}

/** Fills whole decks by chance out of what the user owns. */
export function useRandomDeck(options: RandomDeckOptions): Generator {
  const { investigatorCode, meta, tabooSetId, enabled } = options;
  const inCollection = usePacksInCollection();
  const ignoreCollection = useSettingValue('ignore_collection');
  const hasExtraDeck = meta.alternate_back === PARALLEL_JIM_CODE;
  const shared = { investigatorCode, meta, tabooSetId, inCollection, ignoreCollection };
  const main = useDraftableCards({ ...shared, disabled: !enabled });
  const extra = useDraftableCards({ ...shared, disabled: !enabled || !hasExtraDeck, mode: 'extra' });
  const [generating, setGenerating] = useState(false);

  // Written anew on every render, so that generate can keep one identity and still read current
  // values when it is called. A draw that has started keeps the values it was given.
  const latest = useRef({ options, main, extra });
  latest.current = { options, main, extra };
  const generate = useCallback(async () => {
    setGenerating(true);
    try {
      // The finally below resets the flag even when a draw throws; the error itself still reaches
      // whoever awaits generate.
      await fill(latest.current.options, latest.current.main, latest.current.extra);
    } finally {
      setGenerating(false);
    }
  }, []);
  // A code found in both pools takes its card from the extra one.
  const cards = useMemo(() => ({ ...main.cards, ...extra.cards }), [main.cards, extra.cards]);
  return { generate, loading: !main.pool, generating, cards };
}

async function fill(options: RandomDeckOptions, main: DraftableCards, extra: DraftableCards): Promise<void> {
  const { investigatorCode, meta, setMeta, setSlots, setError } = options;
  const { investigator, pool } = main;
  // A pool that isn't there yet and an empty one both end here, before any earlier deck is
  // cleared.
  if (!investigator || !pool?.codes.length) {
    setError('Got no investigator or no cards, giving up');
    return;
  }
  const deck = { investigatorCode, investigator, meta, random, pause: makePause() };
  if (extra.pool?.codes.length) {
    const [slots, complete] = await randomDeck({ ...deck, pool: extra.pool, mode: 'extra' });
    if (complete) setMeta('extra_deck', encodeExtraDeckSlots(slots));
  }
  // Clears the former deck before the draws, so that it doesn't remain beside the error when all
  // attempts fail.
  setSlots(undefined);
  // The first complete draw ends the loop: if attempts 0 and 1 fail and 2 succeeds, its slots are
  // set and setError is never reached.
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const [slots, complete] = await randomDeck({ ...deck, pool });
    if (complete) return setSlots(slots);
  }
  setError(failureText(options));
}

/** An unlucky draw can leave no card that fits, which says nothing about the collection. */
const ATTEMPTS = 5;

/**
 * A missing side defaults to the investigator's own code, so empty meta counts as not parallel,
 * and one differing side is enough to count as parallel. Advice that doesn't apply becomes false
 * or 0 in the list, and the filter drops it before the lines are joined.
 */
function failureText({ investigatorCode, meta, tabooSetId }: RandomDeckOptions): string {
  const { alternate_front = investigatorCode, alternate_back = investigatorCode } = meta;
  const isParallel = alternate_front !== investigatorCode || alternate_back !== investigatorCode;
  return [
    translate`Unable to build a random deck for this investigator:`,
    translate`- Adjust your card collection in the app settings.`,
    isParallel && translate`- Remove the parallel investigator choice, which might require a larger card collection.`,
    tabooSetId && translate`- Remove the taboo list, which removes some card options.`,
  ]
    .filter(Boolean)
    .join('\n');
}
