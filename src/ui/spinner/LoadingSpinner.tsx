import { ActivityIndicator, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { KelmoraLoadingSpinner } from './KelmoraLoadingSpinner';

interface LoadingSpinnerProps {
  large?: boolean;
  /** The app's own animation instead of the platform's small one; `large` always takes it. */
  kelmora?: boolean;
  /** A row by itself instead of a whole screen; it shows no message. */
  inline?: boolean;
  message?: string;
}

export function LoadingSpinner({ large, kelmora, inline, message }: LoadingSpinnerProps) {
  const { backgroundStyle, colors, typography, width } = useStyle();
  const { height } = useWindowDimensions();
  const spinner =
    large || kelmora ? (
      <KelmoraLoadingSpinner autoPlay loop size={large ? 'large' : 'default'} />
    ) : (
      <ActivityIndicator size="small" color={colors.lightText} aria-label={translate`Loading`} />
    );
  if (inline) return <View style={styles.inline}>{spinner}</View>;
  return (
    <View style={[styles.screen, backgroundStyle, { width, height }]}>
      {message ? <Text style={[typography.text, typography.light, styles.message]}>{message}</Text> : null}
      {spinner}
    </View>
  );
}

const styles = StyleSheet.create({
  inline: { flexDirection: 'row', justifyContent: 'center', padding: m },
  // The second click of a double one lands here, and browsers would select the whole page.
  screen: { alignItems: 'center', justifyContent: 'center', userSelect: 'none' },
  message: { marginBottom: s, marginHorizontal: m, textAlign: 'center' },
});
