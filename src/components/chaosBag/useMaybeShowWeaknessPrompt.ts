/*
 * Queues decks and asks about the weaknesses of the first one in an alert. The effect calls `ask`
 * when the head of the queue changes and the cards are read. Either answer runs `done`, which
 * removes the deck, and the new head triggers the next question.
 */
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { translate } from '@/content/i18n/translate';
import type { WeaknessSet } from '@/model/campaign';
import { type Deck, getDeckId } from '@/model/deck';
import type { WeaknessCards } from '@/model/weaknessSet';
import { useWeaknessCards } from '@/state/cards/playerCards';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useComponentVisible } from '@/ui/navigation/hooks';
import type { ComponentId } from '@/ui/navigation/screens';

export type WeaknessSetChange = (set: WeaknessSet) => WeaknessSet;

/**
 * For decks that join a campaign: asks whether their basic weaknesses count as dealt. One deck at a time, once the
 * screen is in front. `updateWeaknessSet` gets the change to make to the newest set.
 */
export function useMaybeShowWeaknessPrompt(
  componentId: ComponentId,
  updateWeaknessSet: (change: WeaknessSetChange, deck: Deck) => void,
): DialogAndOpener<[deck: Deck]> {
  const [dialog, showAlert] = useAlertDialog();
  const weaknessCards = useWeaknessCards(false);
  const visible = useComponentVisible(componentId);
  // The deck being asked about stays at the head until it is answered.
  const [queue, setQueue] = useState<Deck[]>([]);

  // An effect event sees the newest `updateWeaknessSet` without being a dependency, so a new
  // callback from the owner doesn't raise the alert again.
  const ask = useEffectEvent((deck: Deck, cards: WeaknessCards) => {
    const done = () => setQueue((decks) => decks.filter((other) => other !== deck));
    const held = Object.entries(deck.slots ?? {}).flatMap(([code, count]) => {
      const card = cards[code];
      return card && count > 0 ? { card, count } : [];
    });
    // Nothing to ask: the deck leaves the queue and the next one gets its turn.
    if (!held.length) return done();
    const assign: WeaknessSetChange = (set) => {
      const assignedCards = { ...set.assignedCards };
      for (const { card, count } of held) {
        // Never counts more copies than the card has: with 1 assigned, 2 in the deck and a
        // quantity of 2, the result is min(3, 2) = 2.
        assignedCards[card.code] = Math.min((assignedCards[card.code] ?? 0) + count, card.quantity ?? 0);
      }
      return { ...set, assignedCards };
    };
    // Counts copies, not different cards, so one weakness held twice is already "several".
    const several = held.reduce((sum, { count }) => sum + count, 0) > 1;
    const text = [
      several ? translate`This deck contains several basic weaknesses` : translate`This deck contains a basic weakness`,
      held.map(({ card, count }) => `${count}x - ${card.name}`).join('\n'),
      several
        ? translate`Do you want to remove them from the campaign’s Basic Weakness set?`
        : translate`Do you want to remove it from the campaign’s Basic Weakness set?`,
    ];
    showAlert(translate`Adjust Weakness Set`, text.join('\n\n'), [
      { text: translate`Not Now`, style: 'cancel', onPress: done },
      {
        text: translate`Okay`,
        onPress: () => {
          updateWeaknessSet(assign, deck);
          done();
        },
      },
    ]);
  });
  // Leaving the screen before an answer makes this undefined; on return the same deck is asked
  // about again.
  const next = visible ? queue[0] : undefined;
  useEffect(() => {
    if (next && weaknessCards) ask(next, weaknessCards);
  }, [next, weaknessCards]);

  const queueDeck = useCallback((deck: Deck) => {
    const { uuid } = getDeckId(deck);
    // Compares inside the updater, so that calls in one batch see each other's decks. Only waiting
    // decks count: one already answered can be queued again.
    setQueue((decks) => (decks.some((other) => getDeckId(other).uuid === uuid) ? decks : [...decks, deck]));
  }, []);
  return [dialog, queueDeck];
}
