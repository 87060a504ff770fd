/*
 * Shows the hand on offer as a grid or as a list, depending on a setting, and reports the card
 * that is taken together with its hand item. It keeps no state of its own. The history of the
 * draft is a shared value that is passed through to the grid or to each row, where the fading of
 * cards is worked out from it. Sliding in and out comes from the animations that each item
 * carries.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { LayoutAnimationConfig, type SharedValue } from 'react-native-reanimated';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { FOOTER_SPACE } from '@/components/decks/DeckNavFooter';
import { showCard } from '@/components/openers/cards';
import { translate } from '@/content/i18n/translate';
import type { Card, CardsMap } from '@/model/card';
import { useSettingValue } from '@/state/settings/settings';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import { CardGridComponent } from '../shared/CardGridComponent';
import type { GridItem } from '../shared/CardGridItem';
import type { DraftHistory } from '../shared/gridLayout';
import { useDraftFade } from '../shared/useDraftFade';

interface DraftHandProps {
  componentId: ComponentId;
  hand: readonly GridItem[];
  /**
   * Looked up by the code of an item. In the list, an item without a card here gets no row.
   */
  cards: CardsMap;
  /**
   * Writing to a shared value doesn't render the hand again; the animated styles follow it by
   * themselves.
   */
  history: SharedValue<DraftHistory>;
  /**
   * The item goes along because it holds the number of its hand, by which useDraftHands turns down
   * a press on a card of an earlier hand.
   */
  onTake: (card: Card, item: GridItem) => void;
}

/**
 * One value for grid and list, so that the last card can be scrolled above the footer in both.
 */
const BOTTOM_SPACE = FOOTER_SPACE;

/** The cards of which one may be taken, as pictures or as a list. */
export function DraftHand({ componentId, hand, cards, history, onTake }: DraftHandProps) {
  const { colors } = useStyle();
  // This hook runs at each render, but the grid returns early, so no further hook may be added
  // below this point.
  if (useSettingValue('draft_grid')) {
    // The cards in a row follow the hand within 3 and 5: a hand of 2 allows 3, one of 4 allows 4,
    // one of 10 allows 5.
    return (
      <CardGridComponent
        componentId={componentId}
        items={hand}
        cards={cards}
        controlHeight={60}
        controlPosition="below"
        maxCardsPerRow={Math.min(Math.max(hand.length, 3), 5)}
        controlForCard={(item, card, cardWidth) => (
          <TakeButton card={card} width={cardWidth} onPress={() => onTake(card, item)} />
        )}
        draftHistory={history}
        bottomSpace={BOTTOM_SPACE}
      />
    );
  }
  const open = (card: Card) => showCard(componentId, card.code, card, colors, { showSpoilers: true });
  // With skipEntering the rows present at the first mount appear at once; those of later hands
  // slide in. Item keys begin with the number of the hand, so a card that turns up again, as 1_x
  // and then 2_x, gets a new row and its animation.
  return (
    <ScrollView contentContainerStyle={styles.list}>
      <LayoutAnimationConfig skipEntering>
        {hand.map((item) => {
          const card = cards[item.code];
          return card ? (
            <FadingCardSearchResult
              key={item.key}
              item={item}
              card={card}
              history={history}
              onPress={open}
              onTake={onTake}
            />
          ) : null;
        })}
      </LayoutAnimationConfig>
    </ScrollView>
  );
}

/**
 * The label names the card, since the icon says nothing to a screen reader and the buttons would
 * otherwise sound alike. The hit area adds 6 above and below the height of 32, which makes 44.
 */
function TakeButton({ card, width, onPress }: { card: Card; width: number; onPress: () => void }) {
  const { colors, shadow } = useStyle();
  return (
    <ScaleTouchable
      activeScale={1.05}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={usePressCallback(onPress, 500)}
      accessibilityLabel={`${translate`Take`} ${card.name}`}
      style={[styles.take, shadow.medium, { width, backgroundColor: colors.L15 }]}
    >
      <AppIcon name="plus-button" size={24} color={colors.D10} />
    </ScaleTouchable>
  );
}

interface FadingCardSearchResultProps {
  item: GridItem;
  card: Card;
  history: SharedValue<DraftHistory>;
  onPress: (card: Card) => void;
  onTake: (card: Card, item: GridItem) => void;
}

/**
 * A component of its own because each row needs its own fade hook, and hooks can't be called in a
 * loop over hands of varying length.
 */
function FadingCardSearchResult({ item, card, history, onPress, onTake }: FadingCardSearchResultProps) {
  const { borderStyle } = useStyle();
  const fade = useDraftFade(item, history);
  // Two nested views keep the animations apart: the outer one slides in and out, the inner one
  // fades. On a single view, the layout animation could overwrite the fade's style.
  return (
    <Animated.View entering={item.enterAnimation} exiting={item.exitAnimation}>
      <Animated.View style={fade}>
        <View style={[styles.rule, borderStyle]}>
          <CardSearchResult
            card={card}
            onPress={onPress}
            control={{ type: 'draft', onDraft: () => onTake(card, item) }}
            noBorder
          />
        </View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: BOTTOM_SPACE },
  rule: { borderTopWidth: StyleSheet.hairlineWidth },
  take: { height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
