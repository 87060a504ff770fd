/*
 * Makes the function that starts the draw of a random basic weakness for a deck being edited. With
 * a campaign it goes straight to the campaign's draw; without one an alert first lets the user
 * choose the collection, a change to it, or nothing. Both draws get the same description of the
 * deck, and its `saveWeakness` writes the result into the deck's edits.
 */
import { useCallback, useRef } from 'react';
import { useDeckEditState } from '@/components/decks/useDeckEditState';
import type { ParsedDeckResults } from '@/components/decks/useParsedDeck';
import { getDeckEditOptions } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import type { CampaignId } from '@/model/campaign';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import type { DeckId } from '@/model/deck';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import type { ShowAlert } from '@/ui/dialogs/types';
import type { ComponentId, OpenDeckToDrawFor } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';

interface DeckToDrawFor {
  componentId: ComponentId;
  id: DeckId;
  campaignId: CampaignId | undefined;
  /**
   * May still be without edits or a parsed deck; until both are there, the draw does nothing.
   */
  parsedDeckObj: ParsedDeckResults;
  showAlert: ShowAlert;
}

/** Opens the draw of a random weakness for an open deck: from its campaign's set, or else from the collection. */
export function useShowDrawWeakness(deck: DeckToDrawFor): (alwaysReplaceRandomBasicWeakness?: boolean) => void {
  const { colors } = useStyle();
  const { incDeckSlot, decDeckSlot } = useDeckEditActions();
  const { addedBasicWeaknesses } = useDeckEditState(deck.parsedDeckObj);
  // Holds the values of the latest render, so the returned function needn't change with each edit
  // and rows that receive it aren't drawn again for that.
  const latest = useRef({ ...deck, colors, addedBasicWeaknesses });
  latest.current = { ...deck, colors, addedBasicWeaknesses };
  return useCallback(
    (alwaysReplaceRandomBasicWeakness) => {
      const { componentId, id, campaignId, parsedDeckObj, showAlert, colors, addedBasicWeaknesses } = latest.current;
      const { deckEdits, parsedDeck } = parsedDeckObj;
      if (!deckEdits || !parsedDeck) return;
      const { investigator } = parsedDeck;
      const openDeck: OpenDeckToDrawFor = {
        id,
        investigator,
        slots: deckEdits.slots,
        alwaysReplaceRandomBasicWeakness,
        // With `replace`, one placeholder leaves as the weakness comes in, so a deck with one
        // placeholder and no copy ends with none and one copy. Without it, the deck grows by a
        // card.
        saveWeakness: (code, replace) => {
          if (replace) decDeckSlot(id, RANDOM_BASIC_WEAKNESS);
          // The draw has seen to it that this copy exists, also when it is the deck's third.
          incDeckSlot(id, code, Number.MAX_SAFE_INTEGER);
        },
      };
      const options = getDeckEditOptions(colors, translate`Draw Weaknesses`, investigator);
      if (campaignId) {
        // The campaign's draw also learns which basic weaknesses were added in the edits but not
        // saved yet.
        const props = { campaignId, openDeck: { ...openDeck, unsavedAssignedCards: addedBasicWeaknesses } };
        return shell.push(componentId, 'Dialog.CampaignDrawWeakness', props, options);
      }
      showAlert(
        translate`Draw Basic Weakness`,
        translate`This deck does not seem to be part of a campaign yet.\n\nIf you add this deck to a campaign, the app can keep track of the available weaknesses between multiple decks.\n\nOtherwise, you can draw random weaknesses from your entire collection.`,
        [
          {
            text: translate`Draw From Collection`,
            icon: 'draw',
            // Uses the deck as it was when the alert opened, including its slots.
            onPress: () => shell.push(componentId, 'Weakness.Draw', openDeck, options),
          },
          { text: translate`Edit Collection`, icon: 'edit', onPress: () => shell.push(componentId, 'My.Collection') },
          { text: translate`Cancel`, style: 'cancel' },
        ],
      );
    },
    [incDeckSlot, decDeckSlot],
  );
}
