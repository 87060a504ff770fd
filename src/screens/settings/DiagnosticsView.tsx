/*
 * Draws the page of repair tools as a column of sections: export, beta access, caches and
 * debugging. The page owns a single alert dialog and passes its showAlert to the sections that ask
 * or report something. These also give it to useAlertingTask, whose run function starts the slower
 * jobs. The state of the card download is read as well, since the card tools must rest while one
 * is running.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { useAlertingTask } from '@/components/campaigns/useAlertingTask';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { translate } from '@/content/i18n/translate';
import {
  BETA_ACCESS_CODE,
  ENABLE_KELMORA_CARDS_ACCOUNT_ANDROID,
  ENABLE_KELMORA_CARDS_ACCOUNT_IOS,
  ENABLE_KELMORA_CARDS_ACCOUNT_IOS_BETA,
  SUPPORT_EMAIL,
} from '@/platform/buildSettings';
import { platform } from '@/platform/platform';
import { useCardUpdate } from '@/state/cards/cards';
import { useBackupActions } from '@/state/settings/backupActions';
import { readSqliteVersion, useRepairs } from '@/state/settings/repairs';
import { useSettingFlag } from '@/state/settings/settings';
import type { ShowAlert } from '@/ui/dialogs/types';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useSimpleTextDialog } from '@/ui/dialogs/useSimpleTextDialog';
import { useStyle } from '@/ui/style/StyleContext';
import { SettingsFact, SettingsItem } from './SettingsItem';

/**
 * Android needs just its one flag, while iOS needs the account flag on and the beta flag off. With
 * both iOS flags on the result is false, and so it is on any other platform. The page also wants a
 * BETA_ACCESS_CODE before it shows the section, as there would be nothing to compare an entry
 * with.
 */
const hasBeta = () =>
  (platform === 'android' && ENABLE_KELMORA_CARDS_ACCOUNT_ANDROID) ||
  (platform === 'ios' && ENABLE_KELMORA_CARDS_ACCOUNT_IOS && !ENABLE_KELMORA_CARDS_ACCOUNT_IOS_BETA);

/** Tools for repairs, and for telling the developers of a fault. */
export function DiagnosticsView() {
  const { backgroundStyle } = useStyle();
  // The alert element is rendered beside the scroll view, so it is not part of the content that
  // scrolls.
  const [alert, showAlert] = useAlertDialog(true);
  return (
    <>
      <ScrollView style={backgroundStyle}>
        <Export showAlert={showAlert} />
        {hasBeta() && BETA_ACCESS_CODE ? <BetaTesting /> : null}
        <Caches showAlert={showAlert} />
        <Debug />
      </ScrollView>
      {alert}
    </>
  );
}

function Export({ showAlert }: { showAlert: ShowAlert }) {
  // Both exports are only started from the buttons of the alert, through run; pressing the row
  // itself exports nothing.
  const { exportCampaignData, exportDiagnosticData } = useBackupActions();
  const [, run] = useAlertingTask(showAlert);
  const title = translate`Export diagnostic data`;
  const purpose = SUPPORT_EMAIL
    ? translate`This feature is intended for advanced diagnostics. Just copy the data presented here and email it to ${SUPPORT_EMAIL}`
    : translate`This feature is intended for advanced diagnostics.`;
  const ask = () =>
    showAlert(title, purpose, [
      { text: translate`Cancel`, style: 'cancel' },
      { text: translate`Export Campaign Data`, onPress: () => run(exportCampaignData) },
      { text: translate`Export Diagnostic Data`, onPress: () => run(exportDiagnosticData) },
    ]);
  return (
    <>
      <CardSectionHeader section={{ title: translate`Backup` }} />
      <SettingsItem text={title} onPress={ask} />
    </>
  );
}

/** Testers are addressed in English. */
function BetaTesting() {
  // The same flag decides which row is shown: once it is on, the row has no onPress and merely
  // states the fact, so this section offers no way to turn it off again.
  const [enabled, setEnabled] = useSettingFlag('beta1');
  // With no support address the first entry is falsy and is filtered out below, which leaves two
  // paragraphs in the prompt.
  const prompt = [
    SUPPORT_EMAIL && `If you are interested in helping to test unreleased features, please contact ${SUPPORT_EMAIL}.`,
    'These features are still in active development, and opting in might result in your campaign data being lost.',
    'Be sure to make a backup in advance and report any bugs you find.',
  ];
  const [dialog, askForCode] = useSimpleTextDialog({
    title: 'Beta test program',
    prompt: prompt.filter(Boolean).join('\n\n'),
    value: '',
    placeholder: 'Enter access code here',
    // The result tells the dialog how it went: undefined for the right code, a message for a wrong
    // one. The entry is compared exactly as the dialog hands it over, so a difference in case is
    // enough to refuse it.
    async onValidate(code) {
      if (code === BETA_ACCESS_CODE) return void setEnabled(true);
      const help = SUPPORT_EMAIL ? ` Contact ${SUPPORT_EMAIL} to join the beta testing program.` : '';
      return `That code is not correct.${help}`;
    },
  });
  return (
    <>
      <CardSectionHeader section={{ title: translate`Beta testing` }} />
      {enabled ? <SettingsItem text="Enabled" /> : <SettingsItem text="Enter access code" onPress={askForCode} />}
      {dialog}
    </>
  );
}

function Caches({ showAlert }: { showAlert: ShowAlert }) {
  const { clearCache, clearCardCache, resetCardDatabase } = useRepairs();
  const { loading } = useCardUpdate();
  const [, run] = useAlertingTask(showAlert);
  // This flag and the next live only as long as the section is mounted. After the page is opened
  // anew, the rows have their first labels again.
  const [imagesCleared, setImagesCleared] = useState(false);
  const [wasReset, setWasReset] = useState(false);
  const clearImages = async () => {
    // Memory and disk are cleared side by side, and the label changes only when both are done. If
    // either promise rejects, the line after it is not reached and the row keeps offering to
    // clear.
    await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
    setImagesCleared(true);
  };
  // Once wasReset is set, the row for the card cache disappears and the reset row is disabled with
  // a request to restart, so a reset can be started once per visit to the page.
  const reset = () => {
    resetCardDatabase();
    setWasReset(true);
    showAlert(
      translate`Database reset`,
      translate`The card database has been reset.\n\nPlease close the app and restart it to trigger a full sync of card data.`,
    );
  };
  return (
    <>
      <CardSectionHeader section={{ title: translate`Caches` }} />
      <SettingsItem text={translate`Clear cache`} onPress={() => run(clearCache)} />
      <SettingsItem
        text={imagesCleared ? translate`Image cache cleared` : translate`Clear image cache`}
        onPress={() => run(clearImages)}
      />
      {wasReset ? null : (
        <SettingsItem
          text={loading ? translate`Loading` : translate`Clear card cache`}
          disabled={loading}
          onPress={() => run(clearCardCache)}
        />
      )}
      <SettingsItem
        text={wasReset ? translate`Please close and restart the app` : translate`Reset card database`}
        // the end of a download would take the reset back
        disabled={wasReset || loading}
        onPress={reset}
      />
    </>
  );
}

function Debug() {
  const { resetOnboarding } = useRepairs();
  const [version, setVersion] = useState<string>();
  // An effect may return only a cleanup function, so void discards the promise. The empty
  // dependency list has the version read once per mount.
  useEffect(() => void readSqliteVersion().then(setVersion), []);
  // Until the promise resolves, the version is undefined and the row reads as loading.
  const sqliteVersion = version ?? translate`Loading`;
  return (
    <>
      <CardSectionHeader section={{ title: translate`Debug` }} />
      <SettingsItem text={translate`Reset onboarding`} onPress={resetOnboarding} />
      <SettingsFact text={translate`Sqlite version: ${sqliteVersion}`} />
    </>
  );
}
