/*
 * Draws the symbol of a location connector on a white disc, with shape and colour looked up by the
 * connector's name.
 */
import { StyleSheet, View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';

/** The symbols that tell which locations are connected; each has its colour in both themes. */
const CONNECTORS = new Map([
  ['blue_triangle', ['triangle', 'rgb(37,63,95)']],
  ['orange_heart', ['heart', 'rgb(173,88,39)']],
  ['green_diamond', ['diamond', 'rgb(66,114,50)']],
  ['green_clover', ['clover', 'rgb(83,116,90)']],
  ['red_square', ['square', 'rgb(136,22,36)']],
  ['purple_moon', ['moon', 'rgb(89,39,61)']],
]);

export function LocationConnectorIcon({ connector, size }: { connector: string; size: number }) {
  // An unknown connector gives an empty list, so `name` is undefined and the disc stands alone.
  const [name, color] = CONNECTORS.get(connector) ?? [];
  // With the offset of 1 in `styles.disc`, a size of 20 gives a disc of 18 with one pixel free on
  // each side.
  const disc = size - 2;
  return (
    <View style={{ width: size, height: size }}>
      <View style={[styles.disc, { width: disc, height: disc, borderRadius: disc / 2 }]} />
      {name ? <AppIcon name={name} size={size} color={color} style={styles.symbol} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { position: 'absolute', top: 1, left: 1, backgroundColor: '#FFFFFF' },
  symbol: { position: 'absolute', top: 0, left: 0 },
});
