/*
 * Lays its children in a row over a band in a class's colour, with that class's pattern behind
 * them. While no class is given, a pulsing placeholder takes the place of colour and pattern, and
 * the children are still drawn over it. The owner passes the width, because pattern and
 * placeholder are drawn to sizes in numbers; their height follows the font scale.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FACTION_HEADER_HEIGHT, factionBandHeight } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { knownFaction } from '@/ui/style/theme';
import { FactionPattern } from './FactionPattern';
import { Placeholder } from './Placeholder';

interface RoundedFactionHeaderProps {
  /** Without it the header shows that it is loading. */
  faction?: string;
  width: number;
  /** Of a card of two classes. */
  dualFaction?: boolean;
  /** "dark" for the deeper shade of the class. */
  color?: string;
  /** Nothing is attached below. */
  fullRound?: boolean;
  /**
   * Fades the whole band to 0.6, children included, but not while it is loading.
   */
  eliminated?: boolean;
  /**
   * Leaves out the ground colour; the pattern is then black instead of white, unless its drawing
   * has a colour of its own.
   */
  transparent?: boolean;
  children?: ReactNode;
}

/** A band in the colour and with the pattern of a class. */
export function RoundedFactionHeader(props: RoundedFactionHeaderProps) {
  const { width, dualFaction, color, fullRound, eliminated, transparent, children } = props;
  const { colors, fontScale } = useStyle();
  // Only for the pattern and the placeholder: the band itself has just a minimum height and grows
  // with its children.
  const height = factionBandHeight(fontScale);
  const round = fullRound && styles.fullRound;
  if (!props.faction) {
    return (
      <View style={styles.header}>
        <Placeholder
          shade={colors.M}
          style={[styles.bar, styles.round, round, { width: width - 2, height, backgroundColor: colors.D10 }]}
        />
        {children}
      </View>
    );
  }
  // "dual" replaces the class for both colour and pattern: "seeker" with `dualFaction` is drawn
  // wholly as "dual".
  const faction = dualFaction ? 'dual' : props.faction;
  const { background, darkBackground } = colors.faction[knownFaction(faction)];
  // The pattern must come before the children, since what is drawn later lies on top.
  return (
    <View
      style={[
        styles.header,
        styles.round,
        round,
        !transparent && { backgroundColor: color === 'dark' ? darkBackground : background },
        eliminated && styles.eliminated,
      ]}
    >
      <FactionPattern width={width} height={height} faction={faction} transparent={transparent} fullRound={fullRound} />
      {children}
    </View>
  );
}

RoundedFactionHeader.HEIGHT = FACTION_HEADER_HEIGHT;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: FACTION_HEADER_HEIGHT,
    paddingVertical: xs,
    paddingRight: s,
  },
  round: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  fullRound: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  eliminated: { opacity: 0.6 },
  bar: { position: 'absolute', top: -xs, left: 0 },
});
