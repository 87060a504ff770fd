import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { PlaceholderShade } from './PlaceholderShade';

interface PlaceholderProps {
  /** Its size, form and ground. */
  style: StyleProp<ViewStyle>;
  /** Comes and goes over the ground. */
  shade: ColorValue;
}

/** Stands in the place of something that is loading. */
export function Placeholder({ style, shade }: PlaceholderProps) {
  return (
    <View style={[style, styles.clip]}>
      <PlaceholderShade color={shade} />
    </View>
  );
}

const styles = StyleSheet.create({ clip: { overflow: 'hidden' } });
