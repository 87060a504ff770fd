/*
 * Tells the user once that a private window loses its data, using a note in `keyValue` to stay
 * quiet on later calls.
 */
import { translate } from '@/content/i18n/translate';
import { keyValue } from '@/platform/keyValue';
import { storageRefused } from '@/platform/storageRefused';
import { reportFailure } from '@/state/failures';

const TOLD = 'privateWindow';

/** Once for each window: it forgets this note too. */
export async function tellOfPrivateWindow(): Promise<void> {
  if (!(await storageRefused()) || (await keyValue.get(TOLD))) return;
  // Written before the notice is reported, so a later call returns early.
  await keyValue.set(TOLD, 'told');
  reportFailure({
    title: translate`Private window`,
    message: translate`This is a private window. Your decks and campaigns are gone when you close it: sign in or export a backup to keep them.`,
  });
}
