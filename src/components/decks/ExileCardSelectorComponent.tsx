import type { ReactNode } from 'react';
import type { Card } from '@/model/card';
import type { Slots } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import type { ComponentId } from '@/ui/navigation/screens';
import { CardSelectorComponent } from './CardSelectorComponent';

interface ExileCardSelectorProps {
  componentId: ComponentId;
  deck?: LatestDeckModel;
  exileCounts: Slots;
  /** Copies that are exiled in any case. */
  fixedExileCounts?: Slots;
  updateExileCount: (card: Card, count: number) => void;
  label?: ReactNode;
  /** What the story gave can't be exiled here. */
  storyCards?: Slots;
  disabled?: boolean;
  /** The label stands there without a card to choose too. */
  alwaysShow?: boolean;
  children?: ReactNode;
}

const NO_SLOTS: Slots = {};

/** The choice of the copies that leave a deck for good. */
export function ExileCardSelectorComponent(props: ExileCardSelectorProps) {
  const { deck, storyCards, disabled, children } = props;
  return (
    <>
      {deck ? (
        <CardSelectorComponent
          componentId={props.componentId}
          slots={deck.deck.slots ?? NO_SLOTS}
          fixedSlots={props.fixedExileCounts}
          counts={props.exileCounts}
          updateCount={props.updateExileCount}
          filterCard={({ exile, code }) => !!exile && !storyCards?.[code]}
          header={props.label}
          forceHeader={!!children || (props.alwaysShow && !disabled)}
          locked={disabled}
        />
      ) : null}
      {children}
    </>
  );
}
