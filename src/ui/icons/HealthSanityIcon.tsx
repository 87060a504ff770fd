import { StyleSheet, View } from 'react-native';
import { ownColors } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';
import { CardSymbolIcon } from './CardSymbolIcon';

/** A heart or a brain; without "health" it is sanity. The one with a number in it is `components/cardDetail/HealthSanityIcon`. */
export function HealthSanityIcon({ type, size = 24 }: { type?: string; size?: number }) {
  const { colors } = useStyle();
  const name = type === 'health' ? 'health' : 'sanity';
  return (
    <View style={[{ width: name === 'health' ? size : size * 1.25, height: size }, ownColors]}>
      <CardSymbolIcon name={`${name}_inverted`} size={size} color="#FFFFFF" style={styles.layer} />
      <CardSymbolIcon name={name} size={size} color={colors[name]} style={styles.layer} />
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', top: 0, left: 0 } });
