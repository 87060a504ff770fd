import { useRef } from 'react';
import { inDeckId } from '@/guide/stepIds';
import type { NumberChoices } from '@/model/campaign';
import type { ShareRequest } from '@/state/decks/deckShares';
import { useDeckSaving } from '@/state/decks/useDeckSaving';
import { useAnswers } from '../useAnswers';
import type { DeckRow } from './useDeckRows';

type Change = Pick<ShareRequest, 'upgrade' | 'exiles' | 'ignored' | 'spentXp'>;

/** What a row's "Save" does. A deck that isn't the user's own waits for its owner. */
export function useRowSaving(row: DeckRow, choices: NumberChoices, change: Change, namesDeck = true) {
  const { id, deck, ownerId, answer, earningsWith } = row;
  const answers = useAnswers();
  const latest = useRef(answers);
  latest.current = answers;
  const { saving, error, save, settleShare } = useDeckSaving();
  const saveRow = () =>
    save(async () => {
      const recorded = answer?.choices ?? choices;
      // First, so that whatever comes in between, the deck's debt is known.
      if (!answer) await answers.setNumberChoices(id, recorded);
      if (!deck || ownerId) return;
      const version = await settleShare(deck, { ...earningsWith(recorded), ...change });
      // while nothing was drawn since, nobody can have pressed "Undo"
      const isUndone = latest.current !== answers && !latest.current.numberAndDeckChoices(id)[0];
      if (namesDeck && !isUndone) await latest.current.setNumberChoices(inDeckId(id), recorded, version);
    });
  return { saving, error, save: () => void saveRow() };
}
