/*
 * Loads texts in the device's language, then turns the reason for a held-up start into a single
 * Notice. Each reason has its own way on: no button while another tab is open, retry for data that
 * can't be read, goOn once damaged parts were put aside. Lost data gets a page that also loads the
 * automatic backups and offers each for saving, before the user clears everything by hand.
 * Retrying and going on are left to the caller's callbacks.
 */
import { useEffect, useState } from 'react';
import { changeLocale, getSystemLanguage } from '@/content/i18n/languages';
import { translate } from '@/content/i18n/translate';
import { deviceLanguages } from '@/platform/device';
import { platform } from '@/platform/platform';
import { type BackupFile, loadBackupFiles, saveBackupFile } from '@/state/settings/backups';
import { Notice } from './Notice';

/** "lost": the stored data couldn't be read at the second try either. */
export type Hindrance = 'otherTab' | 'unreadable' | 'lost' | 'damaged';

interface Props {
  reason: Hindrance;
  retry: () => void;
  goOn: () => void;
}

/** Tells what holds up the start. The user's choice of language may not be known yet, so it speaks the device's. */
export function StartNotice({ reason, retry, goOn }: Props) {
  const [hasTexts, setHasTexts] = useState(false);
  useEffect(() => {
    // The catch stands before the then, so a failed load still ends in setHasTexts and the page
    // appears. The other way round, a failure would skip the then and leave the screen empty for
    // good.
    void changeLocale(getSystemLanguage(deviceLanguages()))
      .catch((error: unknown) => console.warn("No texts in the device's language", error))
      .then(() => setHasTexts(true));
  }, []);
  // Notice hides the splash screen as it mounts, so it must not be rendered before the texts are
  // settled.
  if (!hasTexts) return null;

  switch (reason) {
    case 'otherTab':
      return (
        <Notice
          title={translate`The app is open in another tab`}
          text={translate`Your decks and campaigns can be changed in one tab at a time. Close the other tab, and the app opens here.`}
        />
      );
    case 'unreadable':
      return (
        <Notice
          title={translate`Something went wrong`}
          text={translate`Your stored data can't be read at the moment. Nothing has been changed. If another try doesn't help, close and restart the app.`}
          buttons={[{ text: translate`Try again`, onPress: retry }]}
        />
      );
    case 'lost':
      return <LostData retry={retry} />;
    case 'damaged':
      return (
        <Notice
          title={translate`Something went wrong`}
          text={translate`Part of your data is damaged and was put aside. Everything else is there.`}
          buttons={[{ text: translate`Start normally`, onPress: goOn }]}
        />
      );
  }
}

/** The automatic backups lie elsewhere, and go with everything else: whoever has them can begin anew. */
function LostData({ retry }: { retry: () => void }) {
  const [backups, setBackups] = useState<BackupFile[]>([]);
  const [problem, setProblem] = useState<string>();
  useEffect(() => {
    // A failure leaves the list empty, which the page treats like having no backups: no save
    // buttons, and instructions that don't count on a backup.
    loadBackupFiles().then(setBackups, (error: unknown) => console.warn('There are no automatic backups', error));
  }, []);
  // The message takes the place of the instructions while the other buttons stay, so another
  // backup can be tried at once.
  const save = (backup: BackupFile) =>
    saveBackupFile(backup).catch((error: unknown) => {
      console.error('A backup could not be saved', error);
      setProblem(translate`This backup could not be saved. Try another one.`);
    });

  // Without backups this part is filtered out below, and the text starts with how to delete the
  // data.
  const first = backups.length ? translate`First save your newest backup with the button below.` : '';
  const then =
    platform === 'web'
      ? translate`Delete this site's data in the settings of your browser, and open the app again.`
      : translate`Delete the app and install it again.`;
  const last = backups.length
    ? translate`Then sign in on the Settings tab, or restore the backup there.`
    : translate`Then sign in on the Settings tab, or restore a backup there if you have one.`;
  return (
    <Notice
      title={translate`Your stored data can't be read any more`}
      text={problem ?? [first, then, last].filter(Boolean).join(' ')}
      buttons={[
        ...backups.map((backup) => ({
          text: translate`Save the backup of ${backup.file.name.slice(0, 10)}`,
          // The promise can be dropped because save handles its own rejection.
          onPress: () => void save(backup),
        })),
        { text: translate`Try again`, onPress: retry },
      ]}
    />
  );
}
