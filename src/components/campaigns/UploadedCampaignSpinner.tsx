/*
 * Chooses by network state between a large spinner and a full-page text that explains why nothing
 * appears. It keeps no state, so a change of connection swaps one for the other on the next
 * render.
 */
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useNetworkStatus } from '@/ui/network/useNetworkStatus';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';

/** Fills a screen until its campaign has come from the account backend. Offline that would be a wait without end. */
export function UploadedCampaignSpinner({ uploading }: { uploading?: boolean }) {
  const { backgroundStyle, typography } = useStyle();
  const [{ isConnected }] = useNetworkStatus();
  // Any falsy `isConnected` leads to the text below. The spinner carries a message only during an
  // upload.
  if (isConnected) return <LoadingSpinner large message={uploading ? translate`Uploading campaign` : undefined} />;
  return (
    <View style={[styles.page, backgroundStyle]}>
      <AlertText style={[typography.text, typography.center]}>
        {translate`This campaign has not been opened on this device yet. It will appear as soon as you are online.`}
      </AlertText>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', padding: m } });
