/*
 * Closes the deck list with one of three things, depending on the sign-in state and the platform.
 * Signed out, it shows a block that explains the website and offers to connect. Signed in, the web
 * gets a refresh button and other platforms get nothing. The refresh itself belongs to the parent,
 * which passes in both the handler and the loading flag.
 */
import { StyleSheet, Text, View } from 'react-native';
import { DeckSectionHeader } from '@/components/factions/DeckSectionHeader';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { RoundedFooterButton } from '@/components/factions/RoundedFooterButton';
import { translate } from '@/content/i18n/translate';
import { platform } from '@/platform/platform';
import { useDeckSiteSignIn } from '@/state/account/deckSiteSignIn';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { aboutWebsite } from '../shared/website';

/** The end of the deck list: the way to the deck website's decks. */
export function WebsiteBlock({ refreshing, onRefresh }: { refreshing: boolean; onRefresh: () => void }) {
  const { typography } = useStyle();
  // An error left from an earlier attempt stays hidden while signingIn is true, so a retry shows
  // the spinner icon without the old message.
  const { login, signedIn, signingIn, signInError } = useDeckSiteSignIn();
  // Both props matter in this branch alone; the signed-out block ignores them.
  if (signedIn) {
    // browsers can't pull the list
    return platform === 'web' ? (
      <View style={[styles.block, styles.row]}>
        <DeckButton
          thin
          shrink
          icon="world"
          color="light_gray"
          title={translate`Refresh VodarozER decks`}
          loading={refreshing}
          onPress={onRefresh}
        />
      </View>
    ) : null;
  }
  return (
    <View style={styles.block}>
      <RoundedFactionBlock
        faction="neutral"
        header={<DeckSectionHeader faction="neutral" title={translate`VodarozER Account`} />}
        footer={
          <RoundedFooterButton
            icon={signingIn ? 'spinner' : 'world'}
            title={translate`Connect to VodarozER`}
            onPress={login}
          />
        }
      >
        <Text style={[typography.text, styles.text]}>{aboutWebsite()}</Text>
        {signInError && !signingIn ? (
          <AlertText style={[typography.text, typography.error, styles.text]}>{signInError}</AlertText>
        ) : null}
      </RoundedFactionBlock>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: m, marginHorizontal: s },
  row: { flexDirection: 'row', justifyContent: 'center' },
  text: { padding: s },
});
