import { translate } from '@/content/i18n/translate';
import { FIXED_CHAOS_BAG_ID } from '@/model/campaign';
import { ENABLE_KELMORA_CARDS_ACCOUNT } from '@/platform/buildSettings';
import { keepStorage } from '@/platform/keepStorage';
import { keyValue } from '@/platform/keyValue';
import { storageRefused } from '@/platform/storageRefused';
import { reportFailure } from '@/state/failures';
import { store } from '@/state/store/store';
import { isTabInFront } from '@/ui/navigation/openScreens';
import { shell } from '@/ui/navigation/shell';

/** Browsers may throw away what the user has made. Whoever it can happen to is told so, once. */

const ASKED = 'storageNotice';
/** Whoever has the older mark 'told' was advised to sign in, which alone keeps nothing, and is told anew. */
const TOLD = 'toldWhatKeeps';

/** Whether the user has made something that is nowhere but here. An account holds only what is uploaded. */
function isOnlyHere(): boolean {
  const { campaigns_2, decks } = store.getState();
  return (
    Object.entries(decks.all).some(([uuid, { local }]) => local && !decks.syncedDecks?.[uuid]) ||
    Object.values(campaigns_2.all).some(({ uuid, serverId }) => !serverId && uuid !== FIXED_CHAOS_BAG_ID)
  );
}

const whatKeeps = () =>
  ENABLE_KELMORA_CARDS_ACCOUNT
    ? translate`To keep them, export a backup on the Settings tab. Campaigns that you upload to an account are kept there, with their decks.`
    : translate`To keep them, export a backup on the Settings tab.`;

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
  } else if (answer !== 'refused' && answer !== 'told') return;
  await betweenTwoThings();
  if (!isOnlyHere()) return;
  await keyValue.set(ASKED, TOLD);
  reportFailure({
    title: translate`Keep what you make`,
    message: `${translate`Your browser may delete your decks and campaigns when it needs room or when you don't open the app for a while.`}\n\n${whatKeeps()}`,
  });
}

export async function watchOverStorage(): Promise<void> {
  if (await storageRefused()) {
    // a private window forgets this note too
    if (await keyValue.get(ASKED)) return;
    await keyValue.set(ASKED, TOLD);
    reportFailure({
      title: translate`Private window`,
      message: `${translate`This is a private window. Your decks and campaigns are gone when you close it.`}\n\n${whatKeeps()}`,
    });
    return;
  }
  if (isOnlyHere()) return askToKeep();
  const stop = store.subscribe(() => {
    if (!isOnlyHere()) return;
    stop();
    askToKeep().catch((error: unknown) => console.warn(error));
  });
}
