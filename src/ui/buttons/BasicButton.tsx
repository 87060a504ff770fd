import { type ButtonProps, StyleSheet, View } from 'react-native';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { PlainButton } from './PlainButton';

/** The platform's plain text button with some space around it; `grow` makes it as wide as its place. */
export function BasicButton({ grow, ...props }: ButtonProps & { grow?: boolean }) {
  const { colors } = useStyle();
  return (
    <View style={[styles.box, grow && styles.grow]}>
      <PlainButton color={isIOS ? colors.navButton : undefined} {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { padding: s }, grow: { width: '100%' } });
