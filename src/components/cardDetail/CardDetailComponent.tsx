import { useDeferredValue, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Card } from '@/model/card';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { useOwnWidth } from '@/ui/style/useOwnWidth';
import { BondedCardsComponent } from './BondedCardsComponent';
import { InvestigatorInfoComponent } from './InvestigatorInfoComponent';
import { SpoilersComponent } from './SpoilersComponent';
import { TwoSidedCardComponent } from './TwoSidedCardComponent';

interface CardDetailProps {
  componentId?: ComponentId;
  card: Card;
  /** Gives an investigator another back. */
  backCard?: Card;
  width: number;
  /** Without it, encounter cards are covered by a warning. */
  showSpoilers: boolean;
  tabooSetId?: number;
  /** The card alone. */
  simple?: boolean;
  /** What belongs to the card isn't shown yet. */
  othersWait?: boolean;
  noImage?: boolean;
  /** Asks for the covered card, by its code. */
  toggleShowSpoilers?: (code: string) => void;
  showInvestigatorCards?: (code: string) => void;
}

/** One card in full, with all that belongs to it. */
export function CardDetailComponent(props: CardDetailProps) {
  const { componentId, card, simple = false } = props;
  const [width, onLayout] = useOwnWidth(props.width);
  const { backgroundStyle } = useStyle();
  const cards = useMemo(() => [card], [card]);
  // The card shows at once; all the others, which may be many, are drawn while the user looks at it.
  const showsOthers = useDeferredValue(!simple && !props.othersWait, false);
  if (card.mythos_card && !props.showSpoilers) {
    return (
      <SpoilersComponent
        componentId={componentId}
        card={card}
        width={width}
        toggleShowSpoilers={props.toggleShowSpoilers}
      />
    );
  }
  return (
    <View onLayout={onLayout} style={[styles.column, backgroundStyle]}>
      <View style={{ width }}>
        <TwoSidedCardComponent
          componentId={componentId}
          card={card}
          backCard={props.backCard}
          width={width}
          simple={simple}
          noImage={props.noImage}
        />
        {showsOthers ? (
          <BondedCardsComponent componentId={componentId} cards={cards} width={width} tabooSetId={props.tabooSetId} />
        ) : null}
      </View>
      {card.type_code === 'investigator' && showsOthers ? (
        <InvestigatorInfoComponent
          componentId={componentId}
          card={card}
          width={width}
          showInvestigatorCards={props.showInvestigatorCards}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ column: { alignItems: 'center' } });
