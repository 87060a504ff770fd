import { translate } from '@/content/i18n/translate';
import { reportFailure } from '../failures';
import { account } from './account';

/** Who is signing out by their own wish. */
let leaving: string | undefined;

/** The sign-out that `signOut` brings is no news to its user. */
export async function expectSignOut(signOut: () => Promise<void>): Promise<void> {
  leaving = account.userId();
  try {
    await signOut();
  } catch (error) {
    leaving = undefined;
    throw error;
  }
}

/**
 * The account service ends sign-ins too, such as after a new password. Without a word, the uploaded campaigns would
 * just be gone. Call it once.
 */
export function tellOfEndedSignIns(): void {
  let userId = account.userId();
  account.subscribe(() => {
    const before = userId;
    userId = account.userId();
    if (!before || userId) return;
    if (before !== leaving) {
      reportFailure({
        title: translate`You are signed out`,
        message: translate`Your account was signed out on this device, for example because its password was changed. Sign in again on the Settings tab: your campaigns come back, and what you have entered here is sent.`,
      });
    }
    leaving = undefined;
  });
}
