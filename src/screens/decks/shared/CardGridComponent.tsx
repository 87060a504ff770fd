import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LayoutAnimationConfig, type SharedValue } from 'react-native-reanimated';
import { showCard } from '@/components/openers/cards';
import type { Card, CardsMap } from '@/model/card';
import type { ComponentId } from '@/ui/navigation/screens';
import { isTablet } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { CardGridItem, type GridItem } from './CardGridItem';
import { type DraftHistory, gridCardWidth } from './gridLayout';

interface CardGridProps<T extends GridItem> {
  /** With it a press opens the card. */
  componentId?: ComponentId;
  items: readonly T[];
  /** Items whose card is missing take no place. */
  cards?: CardsMap;
  controlForCard: (item: T, card: Card, cardWidth: number) => ReactNode;
  controlHeight: number;
  controlPosition?: 'above' | 'below';
  maxCardsPerRow?: number;
  draftHistory?: SharedValue<DraftHistory>;
  /** Room under the last row for what floats over the grid. */
  bottomSpace?: number;
}

/** Cards as pictures in as many columns as the window has room for, each with a control. */
export function CardGridComponent<T extends GridItem>(props: CardGridProps<T>) {
  const { componentId, items, cards, controlForCard, maxCardsPerRow = 8, bottomSpace } = props;
  const { backgroundStyle, colors, width } = useStyle();
  const { height } = useWindowDimensions();
  const cardWidth = gridCardWidth(width, s, maxCardsPerRow, isTablet);
  const open = (card: Card) => {
    if (componentId) showCard(componentId, card.code, card, colors, { showSpoilers: true });
  };
  return (
    <ScrollView style={[styles.list, backgroundStyle]}>
      <View style={[styles.grid, { width, minHeight: 0.75 * height, paddingBottom: bottomSpace }]}>
        {/* cards that come later slide in, not those that are there already */}
        <LayoutAnimationConfig skipEntering>
          {items.map((item) => {
            const card = cards?.[item.code];
            return card ? (
              <CardGridItem
                key={item.key}
                item={item}
                card={card}
                cardWidth={cardWidth}
                control={controlForCard(item, card, cardWidth)}
                controlHeight={props.controlHeight}
                controlPosition={props.controlPosition}
                onCardPress={componentId ? open : undefined}
                draftHistory={props.draftHistory}
              />
            ) : null;
          })}
        </LayoutAnimationConfig>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', paddingLeft: s, paddingTop: s },
});
