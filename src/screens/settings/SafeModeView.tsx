/*
 * Asks on a blank page whether to start normally or to enter safe mode. Safe mode replaces the
 * blank with rows for a backup and for clearing decks and cards. Both the normal start and the
 * Done button leave through startApp, which the caller passes in.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAlertingTask } from '@/components/campaigns/useAlertingTask';
import { translate } from '@/content/i18n/translate';
import { useRepairs } from '@/state/settings/repairs';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { SettingsItem } from './SettingsItem';

/** The first screen after a crash soon after the start. It reads no deck, campaign or card: one of them may be to blame. */
export function SafeModeView({ componentId, startApp }: PropsOf<'Settings.SafeMode'>) {
  const { backgroundStyle } = useStyle();
  const { clearDecksAndCards } = useRepairs();
  const [alert, showAlert] = useAlertDialog(true);
  const [clearing, run] = useAlertingTask(showAlert);
  const [entered, setEntered] = useState(false);
  const [cleared, setCleared] = useState(false);

  // The top bar is switched on here because the backup and cache rows form a normal page with a
  // title, while the question stood on a bare one.
  const enter = () => {
    shell.mergeOptions(componentId, {
      topBar: { visible: true, title: translate`Safe mode` },
      layout: { wholeWindow: false },
    });
    setEntered(true);
  };
  // As an effect event it sees the latest props and state without being a dependency. The effect
  // below can thus run on mount alone, and a new startApp or showAlert does not bring the question
  // up a second time.
  const ask = useEffectEvent(() =>
    showAlert(
      translate`The app drew an Auto-Fail`,
      translate`Sorry about that. If the app is crashing on launch, you can enter 'Safe mode' to backup your data.`,
      [
        { text: translate`Start normally`, style: 'cancel', onPress: startApp },
        { text: translate`Safe mode`, onPress: enter },
      ],
    ),
  );
  useEffect(() => ask(), []);

  // The safeMode prop tells the backup screen that it was opened from here and not from the normal
  // settings.
  const openBackup = usePressCallback(() => {
    const topBar = { title: translate`Backup`, backTitle: translate`Done` };
    shell.push(componentId, 'Settings.Backup', { safeMode: true }, { topBar });
  });
  // The flag is set only after the promise resolves, so a failed attempt does not claim that the
  // cache was cleared. While the task runs, clearing keeps the row from being pressed twice.
  const clear = () => run(() => clearDecksAndCards().then(() => setCleared(true)));
  return (
    <>
      {entered ? (
        <ScrollView style={backgroundStyle}>
          <SettingsItem navigation text={translate`Backup Data`} onPress={openBackup} />
          <SettingsItem
            navigation
            text={cleared ? translate`Cache cleared` : translate`Clear cache`}
            disabled={cleared || clearing}
            onPress={clear}
          />
          <View style={styles.done}>
            <DeckButton thin icon="check-thin" title={translate`Done`} onPress={startApp} />
          </View>
        </ScrollView>
      ) : (
        <View style={styles.waiting} />
      )}
      {alert}
    </>
  );
}

/**
 * The waiting view has a fixed colour and fills the page, as there is nothing else to see behind
 * the question.
 */
const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: '#24303C' }, done: { padding: m } });
