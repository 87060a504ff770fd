import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { type SharedValue, SlideInLeft, SlideOutDown, useSharedValue } from 'react-native-reanimated';
import { editsToParse, type ParsedDeckResults } from '@/components/decks/useParsedDeck';
import { translate } from '@/content/i18n/translate';
import { drawHand } from '@/deck/draft';
import type { CardPool } from '@/deck/random';
import type { Card } from '@/model/card';
import type { DeckMeta } from '@/model/deck';
import { haptic } from '@/platform/haptics';
import { random } from '@/platform/random';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import { useDraft, useDraftPacks } from '@/state/decks/draft';
import { useDraftableCards } from '@/state/decks/draftableCards';
import { useLanguage } from '@/state/settings/LanguageContext';
import type { ShowAlert } from '@/ui/dialogs/types';
import { useCounter } from '@/ui/hooks/useCounter';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import type { GridItem } from '../shared/CardGridItem';
import type { DraftHistory } from '../shared/gridLayout';

/** The cards that are passed over fade for so long before the next hand comes. */
const FADE_MS = 250;
/** A hand comes in when the one before has gone. */
const SLIDE_MS = 500;
const MOTION = {
  enterAnimation: SlideInLeft.duration(SLIDE_MS).delay(SLIDE_MS),
  exitAnimation: SlideOutDown.duration(SLIDE_MS),
};
const NO_CHOICES: DeckMeta = {};

interface DraftedDeck extends PropsOf<'Deck.DraftCards'> {
  parsedDeckObj: ParsedDeckResults;
  showAlert: ShowAlert;
}

interface DraftHands {
  /** The cards to draw from; absent while they are looked up. */
  pool?: CardPool;
  /** On offer; empty when no card fits the deck. */
  hand?: readonly GridItem[];
  history: SharedValue<DraftHistory>;
  /** Cards of the next hand. */
  size: readonly [size: number, increment: () => void, decrement: () => void];
  draw: () => void;
  take: (card: Card, item: GridItem) => void;
}

/** Hands of cards for a deck: one card of each goes into the open deck, until that is full. */
export function useDraftHands(drafted: DraftedDeck): DraftHands {
  const { id, mode, parsedDeckObj } = drafted;
  const { listSeperator } = useLanguage();
  const { incDeckSlot } = useDeckEditActions();
  const [inCollection, ignoreCollection] = useDraftPacks();
  const { pool } = useDraftableCards({
    investigatorCode: parsedDeckObj.deckT?.investigator,
    meta: parsedDeckObj.deckEdits?.meta ?? NO_CHOICES,
    tabooSetId: parsedDeckObj.tabooSetId,
    inCollection,
    ignoreCollection,
    mode,
  });
  const draft = useDraft(id, mode);
  const { setHand } = draft;
  const [size, increment, decrement] = useCounter(draft.size, { min: 2, max: 10, hapticFeedback: true }, draft.setSize);

  // Each hand has a number, by which its cards know that they were passed over.
  const [shown, setShown] = useState({ codes: draft.hand, cycle: 1 });
  if (shown.codes !== draft.hand) setShown({ codes: draft.hand, cycle: shown.cycle + 1 });
  const history = useSharedValue<DraftHistory>({ cycle: -1 });
  const hand = useMemo(() => shown.codes?.map((code) => handItem(code, shown.cycle)), [shown]);

  const latest = useRef({ ...drafted, pool, size, cycle: shown.cycle, listSeperator });
  latest.current = { ...drafted, pool, size, cycle: shown.cycle, listSeperator };
  /** Set from the moment that a card is taken until the next hand is there. */
  const taken = useRef<ReturnType<typeof setTimeout>>(undefined);

  const draw = useCallback(() => {
    const { parsedDeckObj, pool, size, cycle, mode, componentId, showAlert, listSeperator } = latest.current;
    const { deckT, deckEditsRef, cards, visible } = parsedDeckObj;
    const edits = deckEditsRef.current;
    if (!deckT || !edits || !pool) return;
    const deck = editsToParse(deckT, edits, { ...pool.cards, ...cards }, listSeperator);
    const drawn = drawHand({ deck, pool, handSize: size, mode, random });
    if (drawn === 'full' && visible) {
      shell.pop(componentId);
      return;
    }
    if (!taken.current) history.value = { cycle };
    clearTimeout(taken.current);
    taken.current = undefined;
    setHand(typeof drawn === 'string' ? undefined : drawn);
    if (drawn === 'invalid') {
      showAlert(
        translate`Invalid deck`,
        translate`This deck is currently invalid in some way. Please address the issues before continuing the draft.`,
      );
    }
  }, [setHand]);

  const take = useCallback(
    ({ code, deck_limit = 0 }: Card, { draftCycle = 0 }: GridItem) => {
      // one card of each hand, also when two are pressed at once
      if (taken.current || draftCycle !== latest.current.cycle) return;
      haptic('medium');
      history.value = { cycle: draftCycle, code };
      incDeckSlot(id, code, deck_limit, mode);
      taken.current = setTimeout(draw, FADE_MS);
    },
    [incDeckSlot, id, mode, draw],
  );

  useEffect(
    () => () => {
      if (!taken.current) return;
      clearTimeout(taken.current);
      // a hand gives only one card, also to those who leave and come back
      setHand(undefined);
    },
    [setHand],
  );
  useEffectUpdate(() => setHand(undefined), [inCollection, ignoreCollection]);

  return { pool, hand, history, size: [size, increment, decrement], draw, take };
}

const handItem = (code: string, draftCycle: number): GridItem => ({
  ...MOTION,
  key: `${draftCycle}_${code}`,
  code,
  draftCycle,
});
