import { translate } from '@/content/i18n/translate';
import { FIXED_CHAOS_BAG_ID } from '@/model/campaign';
import { keepStorage } from '@/platform/keepStorage';
import { keyValue } from '@/platform/keyValue';
import { storageRefused } from '@/platform/storageRefused';
import { account } from '@/state/account/account';
import { reportFailure } from '@/state/failures';
import { store } from '@/state/store/store';
import { isTabInFront } from '@/ui/navigation/openScreens';
import { shell } from '@/ui/navigation/shell';

/** Browsers may throw away what the user has made. Whoever it can happen to is told so, once. */

const ASKED = 'storageNotice';

function hasMadeSomething(): boolean {
  const { campaigns_2, decks } = store.getState();
  return (
    Object.values(decks.all).some(({ local }) => local) ||
    Object.keys(campaigns_2.all).some((uuid) => uuid !== FIXED_CHAOS_BAG_ID)
  );
}

/** Not over a deck or campaign that has just been begun. */
const betweenTwoThings = () =>
  new Promise<void>((done) => {
    if (isTabInFront()) return done();
    const stop = shell.on('appeared', () => {
      if (!isTabInFront()) return;
      stop();
      done();
    });
  });

async function askToKeep(): Promise<void> {
  const answer = await keyValue.get(ASKED);
  if (!answer) {
    // noted first: some browsers ask the user, who may close the page instead
    await keyValue.set(ASKED, 'refused');
    if (await keepStorage()) return keyValue.set(ASKED, 'kept');
  } else if (answer !== 'refused') return;
  await betweenTwoThings();
  await account.restore();
  if (account.userId()) return;
  await keyValue.set(ASKED, 'told');
  reportFailure({
    title: translate`Keep what you make`,
    message: translate`Your browser may delete your decks and campaigns when it needs room or when you don't open the app for a while. To keep them, sign in on the Settings tab, add the app to your home screen or export a backup now and then.`,
  });
}

export async function watchOverStorage(): Promise<void> {
  if (await storageRefused()) {
    // a private window forgets this note too
    if (await keyValue.get(ASKED)) return;
    await keyValue.set(ASKED, 'told');
    reportFailure({
      title: translate`Private window`,
      message: translate`This is a private window. Your decks and campaigns are gone when you close it: sign in or export a backup to keep them.`,
    });
    return;
  }
  if (hasMadeSomething()) return askToKeep();
  const stop = store.subscribe(() => {
    if (!hasMadeSomething()) return;
    stop();
    askToKeep().catch((error: unknown) => console.warn(error));
  });
}
