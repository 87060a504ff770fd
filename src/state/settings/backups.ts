import { createSelector } from '@reduxjs/toolkit';
import { translate } from '@/content/i18n/translate';
import { FIXED_CHAOS_BAG_ID } from '@/model/campaign';
import type { BackupRecords } from '@/model/readBackup';
import { type FileFolders, type FolderEntry, fileFolders } from '@/platform/fileFolders';
import { shareFile } from '@/platform/shareFile';
import type { AppState } from '../store/rootReducer';

/** The backup document, and the backups that the app makes by itself. */

/** What the user made on this device, as the text of a backup holds it. */
export interface BackupDocument extends BackupRecords {
  version: 1;
}

export const getBackupData = createSelector(
  [
    ({ decks }: AppState) => decks.all,
    ({ campaigns_2 }: AppState) => campaigns_2.all,
    ({ guides }: AppState) => guides.all,
  ],
  (decks, campaigns, guides): BackupDocument => ({
    version: 1,
    campaigns: Object.values(campaigns).filter(({ uuid }) => uuid !== FIXED_CHAOS_BAG_ID),
    decks: Object.values(decks).filter((deck) => deck.local),
    guides: Object.values(guides),
  }),
);

export interface BackupFile {
  /** Midnight UTC of the day in its name; invalid for another name. */
  date: Date;
  file: FolderEntry;
}

const FOLDER = 'DozovozOrare';
const ENDING = '.bkp';
const MOST_BACKUPS = 15;
const TWO_DAYS = 48 * 60 * 60 * 1000;

const isValid = ({ date }: BackupFile) => !Number.isNaN(date.getTime());

/** The automatic backups, newest first. */
export async function loadBackupFiles(folders: FileFolders = fileFolders): Promise<BackupFile[]> {
  const files = (await folders.list(FOLDER))
    .filter(({ name }) => name.endsWith(ENDING))
    .map((file): BackupFile => {
      const name = file.name.replace(ENDING, '');
      return { date: new Date(/^\d{4}-\d\d-\d\d/.test(name) ? name : Number.NaN), file };
    });
  const time = (backup: BackupFile) => (isValid(backup) ? backup.date.getTime() : Number.NEGATIVE_INFINITY);
  return files.sort((a, b) => (time(a) === time(b) ? 0 : time(b) - time(a)));
}

/** Hands it to the user under a name that the app reads back. */
export async function saveBackupFile({ file }: BackupFile, folders: FileFolders = fileFolders): Promise<void> {
  const name = file.name.replace(ENDING, '.json');
  const text = await folders.read(file.path);
  await shareFile({ name, text, mimeType: 'application/json', title: translate`Save backup` });
}

const twoDigits = (value: number) => `${value}`.padStart(2, '0');
/** As the names of files have it: "2024-05-02". */
export const localDay = (time: Date) =>
  `${time.getFullYear()}-${twoDigits(time.getMonth() + 1)}-${twoDigits(time.getDate())}`;

/**
 * Writes a backup when the newest is more than two days old. While there is nothing to keep it writes none: that would
 * hold off the first real one, and drive out older ones. Failures are logged; the next start tries again. One that
 * is dated after today comes from a day when the clock was ahead, and may not hold off others until then.
 */
export async function maybeSaveAutomaticBackup(
  makeDocument: () => Promise<BackupDocument>,
  now = new Date(),
  folders: FileFolders = fileFolders,
): Promise<void> {
  try {
    await folders.makeFolder(FOLDER);
    const backups = await loadBackupFiles(folders);
    const dated = backups.filter(isValid);
    const newest = dated.find(({ file }) => file.name <= `${localDay(now)}${ENDING}`);
    if (newest && now.getTime() - newest.date.getTime() <= TWO_DAYS) return;
    const document = await makeDocument();
    if (!document.decks.length && !document.campaigns.length) return;
    await folders.write(`${FOLDER}/${localDay(now)}${ENDING}`, JSON.stringify(document));
    // Only now that the new one is safe. Several, when the app ended before it came to this the last time.
    if (backups.length < MOST_BACKUPS) return;
    for (const { file } of dated.slice(Math.min(MOST_BACKUPS, dated.length) - 1)) {
      await folders.remove(file.path);
    }
  } catch (error) {
    console.error('The automatic backup failed', error);
  }
}
