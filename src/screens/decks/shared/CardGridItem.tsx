/*
 * Draws one cell of the card grid: a picture, with its control above or below. The cell has a
 * fixed size worked out from the card width and the control height, so cells line up in wrapped
 * rows whatever the control draws. Two nested animated views keep entering and leaving apart from
 * the fade that useDraftFade derives from the item and the draft history.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { CardImage, TouchableCardImage } from '@/components/cardDetail/CardImage';
import type { Card } from '@/model/card';
import { CARD_RATIO } from '@/ui/style/device';
import { m, s, xs } from '@/ui/style/space';
import type { DraftHistory } from './gridLayout';
import { useDraftFade } from './useDraftFade';

type AnimatedViewProps = ComponentProps<typeof Animated.View>;

export interface GridItem {
  /** Its own among the items. */
  key: string;
  /**
   * CardGridComponent finds the card by this code. Items may share a code as long as their keys
   * differ.
   */
  code: string;
  enterAnimation?: AnimatedViewProps['entering'];
  exitAnimation?: AnimatedViewProps['exiting'];
  /** The draft cycle in which the card was offered, from 1. */
  draftCycle?: number;
}

interface CardGridItemProps {
  item: GridItem;
  card: Card;
  cardWidth: number;
  control: ReactNode;
  controlHeight: number;
  controlPosition?: 'above' | 'below';
  /**
   * Without it the picture is a plain image that takes no presses.
   */
  onCardPress?: (card: Card) => void;
  draftHistory?: SharedValue<DraftHistory>;
}

/** A card with its control. */
export function CardGridItem(props: CardGridItemProps) {
  const { item, card, cardWidth, control, controlHeight, controlPosition = 'above', onCardPress, draftHistory } = props;
  const fade = useDraftFade(item, draftHistory);
  // The padding of the cell lies within this size. For a card width of 100 and a control height of
  // 40, the cell is 100 + s wide, of which s is the gap to the right, and CARD_RATIO * 100 + m +
  // 40 high.
  const size = { width: cardWidth + s, height: CARD_RATIO * cardWidth + m + controlHeight };
  return (
    // the fade has a view of its own: enter and exit animations set the opacity too
    <Animated.View entering={item.enterAnimation} exiting={item.exitAnimation}>
      <Animated.View style={[styles.cell, size, fade]}>
        {controlPosition === 'above' ? control : null}
        <View style={styles.picture}>
          {onCardPress ? (
            <TouchableCardImage card={card} width={cardWidth} superCompact onPress={onCardPress} />
          ) : (
            <CardImage card={card} width={cardWidth} superCompact />
          )}
        </View>
        {controlPosition === 'below' ? control : null}
      </Animated.View>
    </Animated.View>
  );
}

/**
 * Gaps sit only to the right and below; the grid itself adds those at the left and top edges.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', paddingRight: s, paddingBottom: m },
  picture: { paddingVertical: xs / 2 },
});
