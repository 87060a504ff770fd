/*
 * Offers the same two providers with the app's own buttons, or nothing when the account project
 * has no authDomain. It shares its props with the native variant, so a caller can use either one
 * unchanged.
 */
import { translate } from '@/content/i18n/translate';
import { ACCOUNT_SERVICE } from '@/platform/buildSettings';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ProviderButtonsProps } from './ProviderButtons';

/** A browser reaches Apple and Google only through the window of a real account service. */
export function ProviderButtons({ create, onPress }: ProviderButtonsProps) {
  if (!ACCOUNT_SERVICE.project.authDomain) return null;
  const apple = create ? translate`Sign up with Apple` : translate`Sign in with Apple`;
  const google = create ? translate`Sign up with Google` : translate`Sign in with Google`;
  return (
    <>
      <DeckButton thin icon="login" title={apple} onPress={() => onPress('apple')} />
      <DeckButton thin icon="login" title={google} onPress={() => onPress('google')} />
    </>
  );
}
