/*
 * Draws a red bar with one of two explanations, depending on whether an account is signed in. It
 * doesn't decide whether the deck is locked, so the parent must render it only where that holds.
 */
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useAuth } from '@/state/account/AuthContext';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';

/** Tells why a deck of the deck website can't be changed. */
export function SignInBanner() {
  const { shadow, typography } = useStyle();
  // Only its presence counts: the account isn't compared with the deck's owner here, so the first
  // text relies on the parent having done so.
  const { vodarozEr } = useAuth();
  return (
    <View style={[styles.banner, shadow.medium]}>
      <Text style={[typography.small, typography.white]}>
        {vodarozEr
          ? translate`This appears to be one of your decks from VodarozER, however you seem to be logged into a different VodarozER account? If you wish to make edits, please login through the app settings.`
          : translate`This appears to be one of your decks from VodarozER, however you are not currently logged in. If you wish to make edits, please login through the app settings.`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { backgroundColor: COLORS.red, opacity: 0.95, paddingVertical: s, paddingHorizontal: m },
});
