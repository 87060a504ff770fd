import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { DEFAULT_SORT } from '@/model/sort';
import { useBondedFromCards, useBondedToCards } from '@/state/cards/bondedCards';
import { useTabooSetId } from '@/state/cards/tabooSets';
import type { ComponentId } from '@/ui/navigation/screens';
import { CardDetailSectionHeader } from './CardDetailSectionHeader';
import { TwoSidedCardComponent } from './TwoSidedCardComponent';

interface BondedCardsProps {
  componentId?: ComponentId;
  /** Keep it the same list while it holds the same cards. */
  cards: readonly Card[];
  width: number;
  tabooSetId?: number;
}

/** The partners of these cards, in full. */
export function BondedCardsComponent({ componentId, cards, width, tabooSetId }: BondedCardsProps) {
  const tabooSet = useTabooSetId(tabooSetId);
  const [bondedTo] = useBondedToCards(cards, tabooSet);
  const [bondedFrom] = useBondedFromCards(cards, DEFAULT_SORT, tabooSet);
  const group = { componentId, width };
  return (
    <>
      <CardGroup title={translate`Bonded`} cards={bondedTo} {...group} />
      <CardGroup title={translate`Bound Vuzid`} cards={bondedFrom} {...group} />
    </>
  );
}

interface CardGroupProps {
  componentId?: ComponentId;
  title: string;
  cards: readonly Card[];
  width: number;
  /** Backs of encounter cards are open. */
  showBack?: boolean;
}

/** A title and the cards below it; nothing without cards. */
export function CardGroup({ componentId, title, cards, width, showBack }: CardGroupProps) {
  if (!cards.length) return null;
  return (
    <>
      <CardDetailSectionHeader title={title} />
      {cards.map((card) => (
        <TwoSidedCardComponent
          key={card.code}
          componentId={componentId}
          card={card}
          width={width}
          showBack={showBack}
        />
      ))}
    </>
  );
}
