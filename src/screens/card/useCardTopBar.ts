import { useEffect, useEffectEvent } from 'react';
import type { Card } from '@/model/card';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { rightButtonsForCard } from './cardButtons';

/** Gives the screen the buttons of its card; without a card it keeps those that it has. */
export function useCardTopBar(componentId: ComponentId, card: Card | undefined, color: string): void {
  const rightButtons = card && rightButtonsForCard(card, color);
  const show = useEffectEvent(() => {
    if (rightButtons) shell.mergeOptions(componentId, { topBar: { rightButtons, backColor: color } });
  });
  // Most cards have the same buttons, and a new top bar would disturb the swipe to the next one.
  const look = rightButtons && [color, ...rightButtons.map(({ id }) => id)].join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another look has to be shown
  useEffect(show, [componentId, look]);
}
