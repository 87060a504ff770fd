import { useEffect } from 'react';
import type { Card } from '@/model/card';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { rightButtonsForCard } from './cardButtons';

/** Gives the screen the buttons of its card; without a card it keeps those that it has. */
export function useCardTopBar(componentId: ComponentId, card: Card | undefined, color: string): void {
  useEffect(() => {
    if (card) {
      shell.mergeOptions(componentId, { topBar: { rightButtons: rightButtonsForCard(card, color), backColor: color } });
    }
  }, [componentId, card, color]);
}
