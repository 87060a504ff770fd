/*
 * Builds the functions that open other screens from a deck. They read the deck from a ref when
 * pressed, so they can stay the same functions while the deck is edited and still open with
 * current values. Two wrappers hold the shared steps: opener shuts the overlay first, and editor
 * also moves a viewed deck into edit mode. Which editors exist depends on whether the deck has an
 * earlier or a later version.
 */
import { useMemo, useRef } from 'react';
import {
  getDeckEditOptions,
  getDeckOptions,
  showCardCharts,
  showDeckUpgrade,
  showDrawSimulator,
} from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import { type DraftObstacle, draftObstacle } from '@/deck/draft';
import type { ParsedDeck } from '@/deck/parse';
import type { CampaignId } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { Deck, DeckId, OpenDeckEdits } from '@/model/deck';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import type { ShowAlert } from '@/ui/dialogs/types';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import type { CardsByName } from '../shared/deckBlocks';
import type { DeckEditOpeners } from '../shared/useParsedDeckComponent';

interface DeckToOpenFrom {
  componentId: ComponentId;
  id: DeckId;
  deck: Deck;
  deckEdits: OpenDeckEdits;
  parsedDeck: ParsedDeck;
  cardsByName: CardsByName;
  campaignId: CampaignId | undefined;
  /** Shuts what lies open over the deck. */
  close: () => void;
  showAlert: ShowAlert;
  /** Always the same function. */
  showDrawWeakness: (alwaysReplace: boolean) => void;
}

interface DeckOpeners {
  /** An older version can only gain cards in its extra deck. */
  editors: DeckEditOpeners;
  showUpgrade: () => void;
  showDeckHistory: () => void;
  showNotes: () => void;
  showCharts: () => void;
  showDrawSimulator: () => void;
  showChecklist: () => void;
}

/** The screens that are opened from a deck. */
export function useDeckOpeners(from: DeckToOpenFrom): DeckOpeners {
  const { colors } = useStyle();
  const { updateDeckEdits } = useDeckEditActions();
  const latest = useRef({ ...from, colors });
  // Must run at every render, outside the memo. Without it the functions would go on using the
  // deck, edits and colours of the first render.
  latest.current = { ...from, colors };
  const { deck, showDrawWeakness } = from;
  // This flag and the next one are all that the set of editors depends on. Reducing the deck to
  // them spares the memo from running again whenever some other part of the deck changes.
  const isLatest = !deck.nextDeckId;
  const isUpgraded = !!deck.previousDeckId;

  return useMemo(() => {
    // Even close is read from the ref at the press, so the memo needn't depend on it. The
    // parameter of open is the whole record, from which each opener picks what it needs.
    const opener = (open: (deck: typeof latest.current) => void) => () => {
      latest.current.close();
      open(latest.current);
    };
    // The mode changes before the screen is pushed, so the editor opens on a deck that is already
    // being edited. In any mode other than 'view' it is left as it is.
    const editor = (open: (deck: typeof latest.current) => void) =>
      opener((deck) => {
        if (deck.deckEdits.mode === 'view') updateDeckEdits(deck.id, { mode: 'edit' });
        open(deck);
      });
    // The title is a function so that it is translated at the press. A plain string would be fixed
    // when the memo ran, and the memo doesn't run again for a change of language.
    const cardEditor = (title: () => string, deckType?: 'side' | 'extra') =>
      editor(({ componentId, id, colors, parsedDeck }) => {
        const options = getDeckEditOptions(colors, title(), parsedDeck.investigator);
        shell.push(componentId, 'Deck.EditAddCards', { id, deckType }, options);
      });
    const showEditSpecial = editor(({ componentId, id, campaignId, colors, parsedDeck }) => {
      const options = getDeckEditOptions(colors, translate`Edit Special Vuzid`, parsedDeck.investigator);
      shell.push(componentId, 'Deck.EditSpecial', { id, campaignId }, options);
    });
    // Returns a function that looks for an obstacle at each press, as the cards may have changed
    // since it was built. With an obstacle the deck doesn't enter edit mode: the overlay shuts and
    // an alert says why.
    const draft = (mode?: 'extra') => {
      const open = editor(({ componentId, id, colors, parsedDeck }) => {
        const options = getDeckEditOptions(colors, translate`Draft Vuzid`, parsedDeck.investigator);
        shell.push(componentId, 'Deck.DraftCards', { id, mode }, options);
      });
      return () => {
        const obstacle = draftObstacle(latest.current.parsedDeck, mode);
        if (!obstacle) return open();
        latest.current.close();
        latest.current.showAlert(...obstacleTexts(obstacle));
      };
    };
    // Built without the wrappers, so it neither shuts the overlay nor changes the mode. A card
    // with no entry under its lower-case name opens the dialog with an empty list.
    const showCardUpgradeDialog = (card: Card, mode?: 'extra') => {
      const { componentId, id, parsedDeck, cardsByName, colors } = latest.current;
      const { investigator } = parsedDeck;
      shell.push(
        componentId,
        'Dialog.CardUpgrade',
        { id, cardsByName: cardsByName[card.real_name.toLowerCase()] ?? [], investigator, mode },
        getDeckOptions(colors, { title: card.name }, investigator),
      );
    };
    // An editor that is undefined isn't available for this deck, and callers test for that before
    // offering it. The latest of several versions has everything except the two draft editors,
    // while a deck with no other versions has those two but no showCardUpgradeDialog.
    return {
      editors: {
        showEditCards: cardEditor(() => translate`Edit Deck`),
        showEditSpecial: isLatest ? showEditSpecial : undefined,
        showEditSide: isLatest ? cardEditor(() => translate`Edit Side Deck`, 'side') : undefined,
        showEditExtra: cardEditor(() => translate`Edit Spirit Deck`, 'extra'),
        showCardUpgradeDialog: isLatest && isUpgraded ? showCardUpgradeDialog : undefined,
        showDrawWeakness: isLatest ? showDrawWeakness : undefined,
        showDraftCards: isUpgraded ? undefined : draft(),
        showDraftExtraCards: isUpgraded ? undefined : draft('extra'),
      },
      showUpgrade: opener(({ componentId, id, campaignId, colors, parsedDeck: { investigator } }) =>
        showDeckUpgrade(componentId, id, campaignId, colors, investigator, true),
      ),
      showDeckHistory: opener(({ componentId, id, campaignId, colors, parsedDeck }) => {
        const options = getDeckOptions(colors, { title: translate`Upgrade History` }, parsedDeck.investigator);
        shell.push(componentId, 'Deck.History', { id, campaignId }, options);
      }),
      showNotes: opener(({ componentId, id, colors, parsedDeck }) => {
        const options = getDeckOptions(colors, { title: translate`Notes` }, parsedDeck.investigator);
        shell.push(componentId, 'Deck.Description', { id }, options);
      }),
      showCharts: opener(({ componentId, colors, parsedDeck }) => showCardCharts(componentId, parsedDeck, colors)),
      showDrawSimulator: opener(({ componentId, colors, parsedDeck }) =>
        showDrawSimulator(componentId, parsedDeck, colors),
      ),
      showChecklist: opener(({ componentId, id, colors, parsedDeck }) => {
        const options = getDeckOptions(colors, { noTitle: true }, parsedDeck.investigator);
        shell.push(componentId, 'Deck.Checklist', { id }, options);
      }),
    };
  }, [updateDeckEdits, showDrawWeakness, isLatest, isUpgraded]);
}

/**
 * Gives title and description in the order in which they are spread into showAlert. Any obstacle
 * other than 'full' gets the second pair, so a new kind would need its own branch here.
 */
const obstacleTexts = (obstacle: DraftObstacle): [title: string, description: string] =>
  obstacle === 'full'
    ? [
        translate`Deck is full`,
        translate`This deck is full.\n\nRemove some cards or create a new deck if you would like to draft.\n\nAt the moment it is only possible to draft level 0 cards using the app.`,
      ]
    : [
        translate`Please correct invalid deck issues`,
        translate`This deck currently contains one or more forbidden cards.\n\nPlease address these outstanding deck issues before drafting cards.`,
      ];
