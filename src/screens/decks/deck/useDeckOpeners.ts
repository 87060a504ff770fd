import { useMemo, useRef } from 'react';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { CampaignId } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { Deck, DeckId, OpenDeckEdits } from '@/model/deck';
import { useDeckEditActions } from '@/state/deckEdits';
import type { CardsByName } from '@/ui/decks/deckBlocks';
import type { DeckEditOpeners } from '@/ui/decks/useParsedDeckComponent';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { getDeckOptions } from '@/ui/openers/decks';
import { useStyle } from '@/ui/style/StyleContext';
import { knownFaction } from '@/ui/style/theme';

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
}

/** The screens that change a deck. An older version can only gain cards in its extra deck. */
export function useDeckOpeners(from: DeckToOpenFrom): DeckEditOpeners & { upgrade: () => void } {
  const { colors } = useStyle();
  const { updateDeckEdits } = useDeckEditActions();
  const latest = useRef({ ...from, colors });
  latest.current = { ...from, colors };
  const { deck } = from;
  const isLatest = !deck.nextDeckId;
  const isUpgraded = !!deck.previousDeckId;

  return useMemo(() => {
    const barOptions = (title: string): ScreenOptions => {
      const background =
        latest.current.colors.faction[knownFaction(latest.current.parsedDeck.investigator.faction_code)].background;
      const white = '#FFFFFF';
      return {
        statusBar: { style: 'light' },
        topBar: { title, titleColor: white, backTitle: translate`Back`, backColor: white, background },
      };
    };
    const editor = (title: () => string, deckType?: 'side' | 'extra') => () => {
      const { componentId, id, deckEdits, close } = latest.current;
      close();
      if (deckEdits.mode === 'view') updateDeckEdits(id, { mode: 'edit' });
      shell.push(componentId, 'Deck.EditAddCards', { id, deckType }, barOptions(title()));
    };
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
    return {
      showEditCards: editor(() => translate`Edit Deck`),
      showEditSide: isLatest ? editor(() => translate`Edit Side Deck`, 'side') : undefined,
      showEditExtra: editor(() => translate`Edit Spirit Deck`, 'extra'),
      showCardUpgradeDialog: isLatest && isUpgraded ? showCardUpgradeDialog : undefined,
      upgrade: () => {
        const { componentId, id, parsedDeck, campaignId, close } = latest.current;
        close();
        const options = barOptions(translate`Upgrade Deck`);
        shell.push(
          componentId,
          'Deck.Upgrade',
          { id, campaignId, showNewDeck: true },
          {
            ...options,
            topBar: { ...options.topBar, subtitle: parsedDeck.investigator.name, subtitleColor: '#FFFFFF' },
          },
        );
      },
    };
  }, [updateDeckEdits, isLatest, isUpgraded]);
}
