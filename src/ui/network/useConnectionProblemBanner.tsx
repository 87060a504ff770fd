/*
 * Chooses between no banner, an offline banner and an error banner, from the device's network
 * status and the error its caller passes in. The caller places the banner itself and gets a height
 * along with it, which is above 0 just for the offline one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { NetworkStateType } from '@/platform/network';
import { AppIcon } from '@/ui/icons/AppIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { Pressable } from '@/ui/touch/Pressable';
import { useNetworkStatus } from './useNetworkStatus';

interface VodarozErState {
  /** What the deck website last failed with. */
  error?: string;
  reLogin: () => void;
}

/** A banner while the device is offline or the deck website fails, and the height of the offline one. */
export function useConnectionProblemBanner(
  width: number,
  vodarozerState: VodarozErState | undefined,
): [banner: ReactNode, height: number] {
  const [{ networkType, isConnected }] = useNetworkStatus();
  const { fontScale } = useStyle();
  const error = vodarozerState?.error;
  // Without an error, only the network type `NONE` brings a banner; `isConnected` is looked at
  // further down, once one of the two is given.
  if (!error && networkType !== NetworkStateType.NONE) return [null, 0];
  // Being offline goes before an error: with both, the user isn't asked to reauthorize.
  if (!isConnected || networkType === NetworkStateType.NONE) {
    // Room for the content plus the padding `s` above and below: at a font scale of 1.5 that is 54
    // + 2 * `s`.
    const height = 36 * fontScale + 2 * s;
    return [<OfflineBanner key="offline" width={width} height={height} />, height];
  }
  const text =
    error === 'badAccessToken'
      ? translate`We're having trouble updating your decks at this time. If the problem persists tap here to reauthorize.`
      : translate`An unexpected error occurred (${error ?? ''}). If restarting the app doesn't fix the problem, tap here to reauthorize.`;
  // This banner has just a minimum height and grows with its text, so 0 is given in place of a
  // height.
  return [<ErrorBanner key="error" width={width} text={text} onPress={vodarozerState?.reLogin} />, 0];
}

/**
 * The height is fixed from outside, hence the limit of two lines.
 */
function OfflineBanner({ width, height }: { width: number; height: number }) {
  const { typography } = useStyle();
  return (
    <View style={[styles.banner, styles.offline, { width, height }]}>
      <AppIcon name="warning" size={32} color={COLORS.D30} />
      <AlertText numberOfLines={2} style={[typography.small, typography.black, styles.text]}>
        {translate`Unable to update: you appear to be offline.`}
      </AlertText>
    </View>
  );
}

function ErrorBanner({ width, text, onPress }: { width: number; text: string; onPress?: () => void }) {
  const { fontScale, typography } = useStyle();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.banner, styles.error, { width, minHeight: 72 * fontScale + 2 * s }]}
    >
      <AppIcon name="warning" size={32} color="white" />
      <Text style={[typography.small, typography.white, styles.text]}>{text}</Text>
    </Pressable>
  );
}

/**
 * The offline banner has nothing to press and lets touches through to what lies beneath it.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: s, paddingVertical: s, paddingHorizontal: s },
  offline: { backgroundColor: COLORS.yellow, pointerEvents: 'none' },
  error: { backgroundColor: COLORS.red },
  text: { flex: 1 },
});
