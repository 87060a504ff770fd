/*
 * Shows a connection banner with a fixed error above the sign-in state. LoginStateComponent passes
 * the login function, the signed-in flag and an error to its child function, which picks between a
 * plain text and a button.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '@/state/store/store';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { LoginStateComponent } from '@/ui/network/LoginStateComponent';
import { useConnectionProblemBanner } from '@/ui/network/useConnectionProblemBanner';
import { useStyle } from '@/ui/style/StyleContext';

/** What the app says of the deck website: its problems, and whether the user is signed in. */
export function SignIn() {
  const { typography, width } = useStyle();
  // The error is given by hand, so the banner doesn't depend on a real request, and signing in
  // again from it does nothing.
  const [banner] = useConnectionProblemBanner(width - 32, { error: 'Not Found', reLogin: () => {} });
  return (
    <Provider store={store}>
      {banner}
      <View style={styles.screen}>
        <LoginStateComponent>
          {(login, signedIn, error) =>
            signedIn ? (
              <Text style={typography.text}>Signed in</Text>
            ) : (
              <>
                <Text style={typography.text}>{error ?? 'Signed out'}</Text>
                <DeckButton icon="login" title="Sign in" onPress={login} shrink />
              </>
            )
          }
        </LoginStateComponent>
      </View>
    </Provider>
  );
}

/**
 * Bounds the login part, whose content changes in size with its state.
 */
const styles = StyleSheet.create({ screen: { height: 240, marginTop: 16 } });
