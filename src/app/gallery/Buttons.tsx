/*
 * Draws sample buttons, counters and switches in their colours, sizes and states, to be compared
 * on one page. Only two things are live: a count that all the counters share, so a press on one
 * changes them all, and the selection of the button group. The other samples have fixed values and
 * handlers that do nothing, so a switch keeps the value it was given.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BasicButton } from '@/ui/buttons/BasicButton';
import { DeckBubbleHeader } from '@/ui/buttons/DeckBubbleHeader';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { KelmoraButtonGroup } from '@/ui/buttons/KelmoraButtonGroup';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useStyle } from '@/ui/style/StyleContext';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';

/**
 * Gives the samples a handler, so that they are drawn as usable without leading anywhere.
 */
const noop = () => {};
/**
 * The const assertion keeps the literal names as types; a plain array would widen to string and
 * lose the check against the button's colours. Each entry gives a row of two buttons, one of them
 * with a detail line.
 */
const COLORS = ['default', 'red', 'red_outline', 'gold', 'light_gray', 'dark_gray', 'light_gray_outline'] as const;
/**
 * Undefined stands for leaving the colour out. It has to become the text "undefined" for the key,
 * since React takes an undefined key for a missing one. Light and white get a coloured ground
 * behind them, the other two stay on that of the page.
 */
const GROUNDS = [undefined, 'dark', 'light', 'white'] as const;

/** Buttons, counters and switches in all their forms. */
export function Buttons() {
  const { colors, typography } = useStyle();
  // Starting at 2 shows both cases at once: the samples with a max of 2 are at their limit, those
  // with a max of 4 are not.
  const [count, setCount] = useState(2);
  // Holds positions, not names: 1 is "Level 0", the second of the three. The setter is handed to
  // the group as it is, so the group has to pass the whole new list and not just the position
  // pressed.
  const [segments, setSegments] = useState([1]);
  // Spread first into each counter, so props written after it win, as max={2} does over the 4
  // here. The handlers check no limits themselves: at 4 an increment would set 5, so stopping
  // there is up to the component.
  const counter = { count, max: 4, onIncrement: () => setCount(count + 1), onDecrement: () => setCount(count - 1) };
  return (
    <View style={styles.page}>
      <KelmoraButton icon="search" title="Search for cards" onPress={noop} />
      <View style={styles.row}>
        <KelmoraButton icon="deck" title="New deck" grow onPress={noop} />
        <KelmoraButton icon="edit" title="Edit" grow variant="outline" onPress={noop} />
      </View>
      {COLORS.map((color) => (
        <View key={color} style={styles.row}>
          <DeckButton title="Upgrade" icon="upgrade" color={color} onPress={noop} />
          <DeckButton title="Trauma" detail="2 physical, 1 mental" icon="trauma" color={color} onPress={noop} />
        </View>
      ))}
      <View style={styles.row}>
        <DeckButton thin title="Cancel" icon="dismiss" color="red_outline" onPress={noop} />
        <DeckButton thin title="Done" icon="check-thin" onPress={noop} />
      </View>
      <View style={styles.row}>
        <DeckButton title="Saving" icon="upgrade" loading onPress={noop} />
        <DeckButton title="Disabled" icon="upgrade" disabled onPress={noop} />
      </View>
      <DeckButton title="A scenario with a long name that no line holds" encounterIcon="core" color="dark_gray" />
      <KelmoraButtonGroup
        buttons={['Any', 'Level 0', 'Level 1 to 5'].map((name) => ({
          // The label comes as a function that returns an element, so its typography is chosen
          // here and not by the group.
          element: () => <Text style={typography.small}>{name}</Text>,
        }))}
        selectedIndexes={segments}
        onPress={setSegments}
      />
      <DeckBubbleHeader title="Investigators" />
      <DeckBubbleHeader title="Crossed out" inverted crossedOut />
      <BasicButton title="Try again" onPress={noop} />
      <BasicButton title="Not now" disabled onPress={noop} grow />
      {GROUNDS.map((color) => (
        <View
          key={`${color}`}
          style={[
            styles.row,
            { backgroundColor: color && color !== 'dark' ? colors.faction.seeker.background : undefined },
          ]}
        >
          <PlusMinusButtons {...counter} color={color} />
          <PlusMinusButtons {...counter} color={color} max={2} noFill />
          <PlusMinusButtons {...counter} color={color} dialogStyle showMax />
          <PlusMinusButtons {...counter} color={color} dialogStyle rounded />
        </View>
      ))}
      <View style={styles.row}>
        <PlusMinusButtons {...counter} dialogStyle allowNegative large />
        <PlusMinusButtons {...counter} dialogStyle disabled />
      </View>
      <Text style={typography.header}>Switches</Text>
      {([undefined, 'dark', 'light'] as const).map((color) => (
        <View
          key={`${color}`}
          style={[styles.row, { backgroundColor: color === 'light' ? colors.faction.mystic.background : undefined }]}
        >
          {[false, true].map((value) =>
            [false, true].map((large) => (
              <KelmoraSwitch key={`${value}${large}`} value={value} large={large} color={color} onValueChange={noop} />
            )),
          )}
          <KelmoraSwitch value disabled color={color} onValueChange={noop} />
          <KelmoraSwitch value={false} circleColor="light" color={color} onValueChange={noop} />
        </View>
      ))}
    </View>
  );
}

/**
 * Rows wrap, so the four counters of one ground move onto further lines where the width runs out.
 */
const styles = StyleSheet.create({
  page: { gap: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, alignItems: 'center' },
});
