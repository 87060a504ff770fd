import { useCallback, useRef } from 'react';
import type { Card } from '@/model/card';
import { useSettingValue } from '@/state/settings/settings';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { type ShowCardSwipeOptions, showCard, showCardSwipe } from './cards';

/**
 * For the rows of a list, which hand back their place in it: opens a card among all of them, or alone when the user
 * prefers that. Always the same function.
 */
export function useCardOpener(
  componentId: ComponentId,
  cards: readonly Card[],
  options: ShowCardSwipeOptions,
): (place: string) => void {
  const { colors } = useStyle();
  const single = useSettingValue('single_card');
  const latest = useRef({ componentId, cards, options, colors, single });
  latest.current = { componentId, cards, options, colors, single };
  return useCallback((place) => {
    const { componentId, cards, options, colors, single } = latest.current;
    const index = Number(place);
    const card = cards[index];
    if (!card) return;
    if (single) {
      const { deckId, initialCustomizations, tabooSetId } = options;
      showCard(componentId, card.code, card, colors, { showSpoilers: true, deckId, initialCustomizations, tabooSetId });
      return;
    }
    const codes = cards.map(({ code }) => code);
    showCardSwipe(componentId, codes, index, colors, { initialCards: cards, ...options });
  }, []);
}
