/*
 * Draws the backup settings and leads from a chosen backup to the screen that merges it. A file
 * from the picker and an automatic backup from the list both end in the same open function, which
 * reads the text, parses it and pushes the merge screen. Export and opening go through run, whose
 * busy flag marks the scroll view, and alerts share one dialog rendered at the end.
 */
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { useAlertingTask } from '@/components/campaigns/useAlertingTask';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { translate } from '@/content/i18n/translate';
import { fileFolders } from '@/platform/fileFolders';
import { pickFile } from '@/platform/pickFile';
import { failureText } from '@/state/failures';
import { useBackupActions } from '@/state/settings/backupActions';
import { type BackupFile, loadBackupFiles, localDay } from '@/state/settings/backups';
import { calendarDate } from '@/ui/dates';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { SettingsItem } from '../SettingsItem';

/** Some apps on Android store a shared file under the ending ".null". */
const BACKUP_NAME = /\.(klx|json|null)$/;

/** Saves a backup, or opens one for the user to choose from. The safe mode only saves. */
export function BackupView({ componentId, safeMode }: PropsOf<'Settings.Backup'>) {
  const { backgroundStyle } = useStyle();
  const { exportBackup, readBackup } = useBackupActions();
  const [alert, showAlert] = useAlertDialog(true);
  const [busy, run] = useAlertingTask(showAlert);
  const cancel = { text: translate`Cancel`, style: 'cancel' } as const;

  // Takes a function rather than the text, so that the reading itself happens inside the task and
  // counts towards busy.
  const open = (read: () => Promise<string>) =>
    run(async () => {
      // Reading and parsing both finish before the push; if either rejects, the merge screen isn't
      // opened.
      const backupData = await readBackup(await read());
      const topBar = { title: translate`Select items to import`, backTitle: translate`Cancel` };
      shell.push(componentId, 'Settings.MergeBackup', { backupData }, { topBar });
    });

  // Not a task that holds up others: not every browser tells when its picker is closed without a choice.
  const importFile = (): Promise<void> =>
    pickFile().then(
      (file) => {
        // No file means the picker was closed without a choice, which needs no message.
        if (!file) return;
        // Tests the end of the name before anything is read: "deck.json" is opened, while
        // "deck.txt" gets the alert, whose first button starts the picker again.
        if (BACKUP_NAME.test(file.name)) return open(() => file.text());
        showAlert(
          translate`Unexpected file type`,
          translate`This app expects an Vizedav Ederi backup file (.klx/.json)`,
          [{ text: translate`Try again`, onPress: importFile }, cancel],
        );
      },
      (error: unknown) => showAlert(translate`Error`, failureText(error)),
    );

  // Nothing is exported until the alert's second button is pressed.
  const askToExport = () =>
    showAlert(
      translate`Backup campaign data?`,
      translate`This will let you backup your local decks and campaigns for safe-keeping. This can also be used to move them to another device.`,
      [cancel, { text: translate`Export Campaign Data`, onPress: () => run(exportBackup) }],
    );
  const askToImport = () =>
    showAlert(
      translate`Restore campaign data?`,
      translate`This feature will let you restore data from a lost device. If you were signed into VodarozER, please reauthorize before importing campaign data.\n\nAfter a backup is selected, you will be able to choose which data to import.`,
      [{ text: translate`Import data`, onPress: importFile }, cancel],
    );

  return (
    <>
      <ScrollView style={backgroundStyle} aria-busy={busy}>
        <CardSectionHeader section={{ title: translate`Manual Backup` }} />
        <SettingsItem text={translate`Backup Campaign Data`} onPress={askToExport} />
        {safeMode ? null : (
          <>
            <SettingsItem text={translate`Restore Campaign Data`} onPress={askToImport} />
            <AutomaticBackups onOpen={(path) => open(() => fileFolders.read(path))} />
          </>
        )}
      </ScrollView>
      {alert}
    </>
  );
}

/**
 * Lists the backups found on the device. It isn't mounted in safe mode, so the folder isn't even
 * listed there.
 */
function AutomaticBackups({ onOpen }: { onOpen: (path: string) => void }) {
  // Stays undefined until the list has loaded, and also when loading fails, so that the whole
  // section remains hidden; an empty list still shows the header.
  const [backups, setBackups] = useState<BackupFile[]>();
  useEffect(() => {
    loadBackupFiles().then(setBackups, (error: unknown) => console.error('The backups can not be listed', error));
  }, []);
  if (!backups) return null;
  return (
    <>
      <CardSectionHeader section={{ title: translate`Automatic Backup` }} />
      {backups.map(({ file }) => {
        // A file whose name gives no date yields a falsy day, and its row is left out.
        const day = calendarDate(file.name);
        return (
          day && <SettingsItem key={file.path} text={localDay(day)} navigation onPress={() => onOpen(file.path)} />
        );
      })}
    </>
  );
}
