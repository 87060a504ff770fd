/*
 * Lays the same places out in two ways: as a list of buttons that open a card elsewhere, or as a
 * grid in which the cards are turned directly. Both wrap each place in a slide animation keyed by
 * the place, so a new key moves the old card out to the right and brings the new one in from the
 * left. A place without a card is still shown, to keep its scenario visible.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { SlideInLeft, SlideOutRight } from 'react-native-reanimated';
import { translate } from '@/content/i18n/translate';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import { MAX_WIDTH, TAROT_CARD_RATIO } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import type { DrawnCard } from './spread';
import { shownTitle, TarotCardComponent, type TarotMoves } from './TarotCardComponent';

/** One place of the spread. */
export interface TarotPlace {
  /** Another for each card that is drawn anew. */
  key: string;
  /**
   * Missing when the scenario has no card; scenario in turn is set only for destiny readings.
   */
  drawn?: DrawnCard;
  scenario?: { id: string; name?: string };
}

/** Scenarios that are named after their place on a map have the symbol of their story. */
const STORY_SYMBOLS: Record<string, string> = {
  marrakesh: 'dead_heat',
  buenos_aires: 'sanguine_shadows',
  istanbul: 'dealings_in_the_dark',
  havana: 'dancing_mad',
  anchorage: 'on_thin_ice',
  alexandria: 'dogs_of_war',
  kuala_lampur: 'shades_of_suffering',
  bermuda_triangle: 'without_a_trace',
  tunguska: 'congress_of_the_keys',
};

/**
 * Runs on mount and unmount, so flipping a card, which keeps its key, doesn't slide it.
 */
const Sliding = ({ children }: { children: ReactNode }) => (
  <Animated.View entering={SlideInLeft} exiting={SlideOutRight}>
    {children}
  </Animated.View>
);

export function TarotList({ places, showTarotCard }: { places: TarotPlace[]; showTarotCard: (id: string) => void }) {
  return (
    <View style={styles.list}>
      {places.map(({ key, ...place }, i) => (
        <Sliding key={key}>
          <TarotCardButton {...place} first={i === 0} last={i === places.length - 1} showTarotCard={showTarotCard} />
        </Sliding>
      ))}
    </View>
  );
}

/**
 * first and last tell the button its position in the list.
 */
interface TarotCardButtonProps extends Omit<TarotPlace, 'key'> {
  first: boolean;
  last: boolean;
  showTarotCard: (id: string) => void;
}

function TarotCardButton({ drawn, scenario, first, last, showTarotCard }: TarotCardButtonProps) {
  const { colors } = useStyle();
  // a card that is face down doesn't tell how it lies
  const inverted = !!drawn?.flipped && drawn.inverted;
  const color = inverted ? colors.L10 : colors.M;
  // With a scenario the title names it and the value tells the card; without one the title tells
  // the orientation and the value the card. A face-down card shows "Reveal" in both cases.
  const look = () => {
    if (scenario) {
      return {
        icon: <EncounterIcon encounter_code={STORY_SYMBOLS[scenario.id] ?? scenario.id} size={24} color={color} />,
        title: scenario.name ?? scenario.id,
        valueLabel: drawn ? (drawn.flipped ? shownTitle(drawn) : translate`Reveal`) : translate`No card drawn`,
      };
    }
    // Past this line the card is known to be there and face up.
    if (!drawn?.flipped) return { icon: 'special_cards', title: translate`Reveal` };
    return {
      icon: <AppIcon name="up" size={24} color={color} style={inverted && styles.turned} />,
      title: inverted ? translate`Inverted` : translate`Upright`,
      valueLabel: drawn.card.title,
    };
  };
  return (
    <DeckPickerStyleButton
      {...look()}
      {...{ first, last }}
      editable={!!drawn}
      editIcon="show"
      theme={inverted ? 'dark' : 'light'}
      onPress={drawn && (() => showTarotCard(drawn.card.id))}
    />
  );
}

/** `columns`: how many cards should share the screen's width. */
export function TarotGrid({ places, columns, ...moves }: TarotMoves & { places: TarotPlace[]; columns: number }) {
  const { borderStyle, colors, fontScale, typography, width: room } = useStyle();
  // a mouse can't swipe, and a wide window has the room for rows of three
  const inRows = room >= MAX_WIDTH;
  // Each card has a gap s beside it and the row one more, hence the two subtractions. If s were 8,
  // a room of 400 with three columns would give 392 / 3 - 8, rounded down to 122, which is raised
  // to 200 and makes the row scroll; a single column would give 384, cut to 300.
  const width = Math.max(200, Math.min(300, Math.floor((room - s) / (inRows ? Math.min(3, columns) : columns) - s)));
  return (
    <ScrollView horizontal contentContainerStyle={[styles.grid, inRows && { width: room, flexWrap: 'wrap' }]}>
      {places.map(({ key, drawn, scenario }) => (
        <Sliding key={key}>
          {scenario ? (
            <View style={[styles.scenario, { width, minHeight: 48 * fontScale }]}>
              <EncounterIcon encounter_code={scenario.id} size={32} color={colors.D20} />
              <Text numberOfLines={2} style={[typography.large, styles.name]}>
                {scenario.name ?? scenario.id}
              </Text>
            </View>
          ) : null}
          {drawn ? (
            <TarotCardComponent {...drawn} {...moves} width={width} />
          ) : (
            <View style={[styles.gap, borderStyle, { height: width * TAROT_CARD_RATIO }]}>
              <Text style={typography.cardTraits}>{translate`No card drawn`}</Text>
            </View>
          )}
        </Sliding>
      ))}
    </ScrollView>
  );
}

/**
 * In the grid, flexGrow lets a short row fill the scroll view, without which justifyContent would
 * have no room to centre it.
 */
const styles = StyleSheet.create({
  list: { padding: s, overflow: 'hidden' },
  turned: { transform: [{ rotate: '180deg' }] },
  grid: { flexGrow: 1, justifyContent: 'center', gap: s, paddingHorizontal: s, paddingVertical: m },
  scenario: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: s, marginBottom: s },
  name: { flexShrink: 1 },
  gap: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderStyle: 'dashed', borderRadius: 16 },
});
