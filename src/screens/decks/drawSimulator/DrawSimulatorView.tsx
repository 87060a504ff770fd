/*
 * Shuffles a deck out of the given slots and lets cards be drawn, selected, redrawn and put back.
 * One state value holds the piles together with the slots and cards that they were made from,
 * which shows when a new deck is due. Presses go through the functions of drawState, each of which
 * gives the next state; its drawn keys are then turned into items for a grid or a list. The slots
 * themselves are only read.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { SlideInLeft, SlideOutRight } from 'react-native-reanimated';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { showCard } from '@/components/openers/cards';
import type { Customizations } from '@/deck/customizations';
import type { Card } from '@/model/card';
import { withCustomizations } from '@/model/customizations';
import { random } from '@/platform/random';
import { usePlayerCardsFunc } from '@/state/cards/playerCards';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSettingValue } from '@/state/settings/settings';
import { announce } from '@/ui/focus/announce';
import { rowHeight } from '@/ui/metrics';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { listToggle } from '@/ui/topBar/toggles';
import { CardGridComponent } from '../shared/CardGridComponent';
import type { GridItem } from '../shared/CardGridItem';
import { DrawControls } from './DrawControls';
import { codeOf, draw, redraw, reshuffle, shuffledDeck, toggle } from './drawState';

/**
 * Selection is part of the item, so selecting a card yields a new data array. FlatList renders its
 * rows again only when its props change.
 */
interface DrawnCard extends GridItem {
  selected: boolean;
}

const MOTION = { enterAnimation: SlideInLeft.duration(500), exitAnimation: SlideOutRight.duration(250) };

/** The screen "Deck.DrawSimulator": opening hands of a deck, tried out. */
export function DrawSimulatorView({ componentId, slots, customizations }: PropsOf<'Deck.DrawSimulator'>) {
  const { backgroundStyle, colors, fontScale } = useStyle();
  // The cards may be absent, which is why they are looked up with ?. further down.
  const [cards] = usePlayerCardsFunc(() => Object.keys(slots), [slots], 0);
  const grid = useSettingValue('card_grid');
  // Rows of the list have to be exactly this high, because getItemLayout computes positions from
  // it: at a height of 60, the row with index 3 starts at 180.
  const height = rowHeight(fontScale);

  // Stores the inputs beside the shuffled piles, so that a later render can compare them with the
  // current ones.
  const shuffled = () => ({ slots, cards, state: shuffledDeck(slots, cards, random) });
  // The function is passed uncalled, so React shuffles only for the first state. The setCurrent
  // during render below makes React start the render over before it goes on to the children; by
  // then the stored inputs match and it doesn't repeat.
  const [current, setCurrent] = useState(shuffled);
  // other cards make another deck
  if (current.slots !== slots || current.cards !== cards) setCurrent(shuffled());
  const { state } = current;
  const { listSeperator } = useLanguage();
  const change = (next: typeof state) => {
    // Finds the keys that weren't drawn before: from [a, b] to [c, a, b] only c is announced.
    // After a redraw these are the replacements; after a reshuffle there are none and nothing is
    // said.
    const drawn = next.drawn.filter((key) => !state.drawn.includes(key));
    if (drawn.length) announce(drawn.map((key) => cards?.[codeOf(key)]?.name).join(listSeperator));
    // The spread keeps the slots and cards of the current deck. Without them the comparison during
    // render would fail and shuffle a new deck after each draw.
    setCurrent({ ...current, state: next });
  };

  // The key stands for one copy and the code for its card, so two copies of a card are separate
  // items that can be selected one by one. The undrawn pile has no part in this and is left out of
  // the dependencies.
  const items = useMemo(
    () =>
      state.drawn.map(
        (key): DrawnCard => ({
          ...MOTION,
          key,
          code: codeOf(key),
          selected: state.selected.includes(key),
        }),
      ),
    [state.drawn, state.selected],
  );
  // Works on the latest state through the updater and so needs no dependencies. Its identity never
  // changes, which lets the memoised rows skip renders.
  const select = useCallback(
    (key: string) => setCurrent((before) => ({ ...before, state: toggle(before.state, key) })),
    [],
  );
  // The id is ignored, since all copies open the same card, shown with the customizations of this
  // deck.
  const open = useCallback(
    (_: string, card: Card) =>
      showCard(componentId, card.code, card, colors, { showSpoilers: true, initialCustomizations: customizations }),
    [componentId, colors, customizations],
  );
  // Reset starts from a fresh shuffle and bypasses change, so it announces nothing. Draw, redraw
  // and reshuffle go through change.
  return (
    <View style={[styles.screen, backgroundStyle]}>
      <DrawControls
        deckEmpty={!state.deck.length}
        nothingDrawn={!state.drawn.length}
        nothingSelected={!state.selected.length}
        onDraw={(count) => change(draw(state, count))}
        onReset={() => setCurrent(shuffled())}
        onRedraw={() => change(redraw(state, random))}
        onReshuffle={() => change(reshuffle(state, random))}
      />
      {grid ? (
        <CardGridComponent
          componentId={componentId}
          items={items}
          cards={cards}
          controlHeight={40}
          controlForCard={({ key, selected }, card) => (
            <KelmoraSwitch accessibilityLabel={card.name} value={selected} onValueChange={() => select(key)} />
          )}
        />
      ) : (
        <FlatList
          data={items}
          renderItem={({ item: { key, code, selected } }) => (
            <CardItem
              id={key}
              card={cards?.[code]}
              choices={customizations[code]}
              selected={selected}
              onSelect={select}
              onPress={open}
            />
          )}
          getItemLayout={(_, index) => ({ index, length: height, offset: index * height })}
        />
      )}
    </View>
  );
}
// Toggles the setting that is read above to choose between grid and list.
DrawSimulatorView.options = (): ScreenOptions => ({ topBar: { rightButtons: [listToggle('card_grid')] } });

interface CardItemProps {
  /**
   * The key of a drawn copy, not the code of the card.
   */
  id: string;
  card: Card | undefined;
  choices: Customizations[string];
  selected: boolean;
  onSelect: (id: string) => void;
  onPress: (id: string, card: Card) => void;
}

/**
 * Rows are compared by their props, so selecting one card renders only its row again. This depends
 * on onSelect and onPress keeping their identity between renders.
 */
const CardItem = memo(function CardItem({ id, card, choices, selected, onSelect, onPress }: CardItemProps) {
  const { colors } = useStyle();
  const { listSeperator } = useLanguage();
  // The new value of the toggle isn't used: onSelect flips whatever the state holds. A card that
  // wasn't found is passed on as undefined.
  return (
    <CardSearchResult
      id={id}
      card={card && withCustomizations(card, listSeperator, choices)}
      backgroundColor={selected ? colors.L20 : undefined}
      control={{ type: 'toggle', value: selected, toggleValue: () => onSelect(id) }}
      onPressId={onPress}
    />
  );
});

const styles = StyleSheet.create({ screen: { flex: 1 } });
