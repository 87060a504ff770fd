/*
 * Shows the native sign-in buttons of Apple and Google where the device and the build settings
 * allow them. A press only passes the provider's name to the caller; no sign-in is done here.
 * Which buttons exist is settled once, when the module loads.
 */
import { AppleButton, appleAuth, appleAuthAndroid } from '@invertase/react-native-apple-authentication';
import { GoogleSigninButton } from '@react-native-google-signin/google-signin';
import { StyleSheet } from 'react-native';
import type { SignInProvider } from '@/platform/account';
import { APPLE_SERVICE_ID, GOOGLE_IOS_CLIENT_ID, GOOGLE_WEB_CLIENT_ID } from '@/platform/buildSettings';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';

export interface ProviderButtonsProps {
  /** The user wants a new account. */
  create: boolean;
  onPress: (provider: SignInProvider) => void;
}

/**
 * Outside iOS the library's support isn't enough: without a service id the button is left out.
 */
const hasApple = isIOS ? appleAuth.isSupported : appleAuthAndroid.isSupported && !!APPLE_SERVICE_ID;
/**
 * Each platform reads its own client id, so one may have the Google button while the other lacks
 * it.
 */
const hasGoogle = !!(isIOS ? GOOGLE_IOS_CLIENT_ID : GOOGLE_WEB_CLIENT_ID);

/** On phones, Apple and Google ask for their own buttons. */
export function ProviderButtons({ create, onPress }: ProviderButtonsProps) {
  const { darkMode } = useStyle();
  // Where iOS has no sign-up variant of the button, a new user gets the sign-in one, which reports
  // the same provider.
  const signUp = create && (!isIOS || appleAuth.isSignUpButtonSupported);
  return (
    <>
      {hasApple ? (
        <AppleButton
          buttonStyle={darkMode ? AppleButton.Style.WHITE : AppleButton.Style.BLACK}
          buttonType={signUp ? AppleButton.Type.SIGN_UP : AppleButton.Type.SIGN_IN}
          style={styles.button}
          onPress={() => onPress('apple')}
        />
      ) : null}
      {hasGoogle ? (
        <GoogleSigninButton
          size={GoogleSigninButton.Size.Wide}
          color={darkMode ? GoogleSigninButton.Color.Light : GoogleSigninButton.Color.Dark}
          style={styles.button}
          onPress={() => onPress('google')}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ button: { width: '100%', height: 48 } });
