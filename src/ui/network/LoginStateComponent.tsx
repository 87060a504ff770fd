import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { type LoginState, useDeckSiteSignIn } from '@/state/account/deckSiteSignIn';
import { useStyle } from '@/ui/style/StyleContext';

interface LoginOptions {
  /** Nothing is drawn around the content, and nothing tells that a sign-in is running. */
  noWrapper?: boolean;
}

interface LoginStateComponentProps extends LoginOptions {
  children: (
    login: LoginState['login'],
    signedIn: LoginState['signedIn'],
    signInError: LoginState['signInError'],
  ) => ReactNode;
}

/** Tells its content whether the user is signed in to the deck website, and gives it what starts that. */
export function LoginStateComponent({ noWrapper, children }: LoginStateComponentProps) {
  const { backgroundStyle, colors } = useStyle();
  const { login, signedIn, signingIn, signInError } = useDeckSiteSignIn();
  const content = children(login, signedIn, signInError);
  if (noWrapper) return content;
  return (
    <View style={styles.fill}>
      {content}
      {signingIn ? (
        <View style={[styles.waiting, backgroundStyle]}>
          <ActivityIndicator
            size="small"
            color={colors.lightText}
            style={styles.spinner}
            aria-label={translate`Loading`}
          />
        </View>
      ) : null}
    </View>
  );
}

/** Gives a screen the sign-in of the deck website. */
export function withLoginState<P extends object>(Screen: (props: P & LoginState) => ReactNode, options?: LoginOptions) {
  const WithLoginState = (props: P) => (
    <LoginStateComponent {...options}>
      {(login, signedIn, signInError) => (
        <Screen {...props} login={login} signedIn={signedIn} signInError={signInError} />
      )}
    </LoginStateComponent>
  );
  // the shell reads a screen's own options from it
  return Object.assign(WithLoginState, Screen);
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  waiting: { flex: 1, alignItems: 'center' },
  spinner: { height: 80 },
});
