import { translate } from '@/content/i18n/translate';
import { keyValue } from '@/platform/keyValue';
import { reportFailure } from '../failures';
import { account } from './account';

/** Who is signing out by their own wish. */
let leaving: string | undefined;
/** Whom the backend doesn't have any more. */
let missing: string | undefined;
/** Holds whose sign-in was ended here. Their uploaded campaigns stay, since they may come back. */
const ENDED = 'account/ended';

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

/** The account service ends the sign-in of a deleted account once it is asked for a new token. */
export async function onAccountMissing(userId: string): Promise<void> {
  missing = userId;
  const token = await account.getToken(userId, true).catch(() => undefined);
  if (token) missing = undefined;
}

/** Whether the last user was somebody else who never signed out. */
export async function isAfterAnother(userId: string): Promise<boolean> {
  const ended = await keyValue.get(ENDED).catch(() => null);
  if (ended) await keyValue.remove(ENDED);
  return !!ended && ended !== userId;
}

const endedText = () => ({
  title: translate`You are signed out`,
  message: translate`Your account was signed out on this device, for example because its password was changed. Sign in again on the Settings tab: your campaigns come back, and what you have entered here is sent.`,
});
const missingText = () => ({
  title: translate`Your account was deleted`,
  message: translate`The campaigns that you had uploaded or joined went with your account. Your decks are still on this device.`,
});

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
      keyValue.set(ENDED, before).catch(console.error);
      reportFailure(before === missing ? missingText() : endedText());
    }
    leaving = undefined;
  });
}
