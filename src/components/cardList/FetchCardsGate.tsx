/*
 * Holds a screen back until its cards can be used, and puts a failure, a running download or a
 * needed migration in its place. The states are tested in that order, so a failure hides the other
 * two, and the migration is offered only while no download is busy. Buttons start actions of the
 * card state or the migrator, and the values that the hooks then return decide what is drawn next.
 * Question asks about newer cards on top of the screen, and withFetchCardsGate wraps a screen in
 * all this.
 */
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { getSystemLanguage, localizedName } from '@/content/i18n/languages';
import { translate } from '@/content/i18n/translate';
import { SUPPORT_EMAIL } from '@/platform/buildSettings';
import { deviceLanguages } from '@/platform/device';
import {
  closeQuestion,
  dismissUpdatePrompt,
  downloadCards,
  keepStoredCards,
  retryCards,
  useCardDownload,
} from '@/state/cards/cards';
import { useStateMigrator } from '@/state/settings/useStateMigrator';
import { BasicButton } from '@/ui/buttons/BasicButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { KelmoraLoadingSpinner } from '@/ui/spinner/KelmoraLoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { ProgressBar } from './ProgressBar';

interface GateOptions {
  /** Shows the progress of a download, and asks the user about newer cards. One screen does. */
  promptForUpdate?: boolean;
}

/** Shows a screen that can't work without cards once there are some. */
function FetchCardsGate({ promptForUpdate, children }: GateOptions & { children: ReactNode }) {
  // The hooks stand before the early returns because React needs the same hooks in the same order
  // at each render.
  const { failure, unreadable, busy, progress, question, mayGoOn } = useCardDownload();
  const [needsMigration, migrating, migrate] = useStateMigrator();
  const { typography } = useStyle();

  // For an unreadable store the hint about the network is left out and only the failure's own text
  // stands. The way on without the update is offered only if mayGoOn allows it.
  if (failure) {
    return (
      <Centered>
        {unreadable ? null : (
          <AlertText style={[typography.text, typography.error, typography.center]}>
            {translate`Error loading cards, make sure your network is working.`}
          </AlertText>
        )}
        <AlertText style={[typography.text, typography.error, typography.center]}>{failure}</AlertText>
        <BasicButton title={translate`Try Again`} onPress={() => void retryCards()} />
        {mayGoOn ? <BasicButton title={translate`Continue without the update`} onPress={keepStoredCards} /> : null}
      </Centered>
    );
  }
  // The children are not rendered here, so a screen that was already open is unmounted when busy
  // turns true, and its local state is lost.
  if (busy) {
    return (
      <Centered>
        <KelmoraLoadingSpinner autoPlay loop size="large" />
        <Text style={[typography.text, typography.center]}>{translate`Loading latest cards...`}</Text>
        {promptForUpdate && <ProgressBar fraction={progress} />}
      </Centered>
    );
  }
  // While the migration runs, a spinner replaces the button, so that it can't be started a second
  // time from here.
  if (needsMigration) {
    return (
      <Centered>
        <Text style={[typography.header, typography.center]}>{translate`Database migration required`}</Text>
        {migrating ? (
          <Busy />
        ) : (
          <>
            <Text style={[typography.text, typography.center]}>
              {translate`This should only take a few seconds and no network is required.`}
            </Text>
            {SUPPORT_EMAIL ? (
              <Text style={[typography.text, typography.center]}>
                {translate`If you run into any problems with this migration, please contact ${SUPPORT_EMAIL}.`}
              </Text>
            ) : null}
            <BasicButton title={translate`Migrate now`} onPress={() => void migrate()} />
          </>
        )}
      </Centered>
    );
  }
  // The key makes a change from 'language' to 'update' mount a new Question with a dialog state of
  // its own.
  return (
    <>
      {children}
      {promptForUpdate && question && <Question key={question} question={question} />}
    </>
  );
}

function Question({ question }: { question: 'language' | 'update' }) {
  const [dialog, showAlert] = useAlertDialog();
  // Showing the alert is a side effect and so must wait until after rendering. It happens once per
  // mount as long as question and showAlert stay the same; a new showAlert function would ask
  // again.
  useEffect(() => {
    const download = () => void downloadCards();
    // The two ways to decline are not the same action: here it is closeQuestion, for the weekly
    // check dismissUpdatePrompt. Accepting starts the same download in both cases.
    if (question === 'language') {
      const lang = localizedName(getSystemLanguage(deviceLanguages()));
      showAlert(
        translate`Download language cards`,
        translate`Would you like to download updated cards from VodarozER to match your phone's preferred language (${lang})?\n\nYou can override your language preference for this app in Settings.`,
        [
          { text: translate`Not now`, style: 'cancel', onPress: closeQuestion },
          { text: translate`Download now`, onPress: download },
        ],
      );
    } else {
      showAlert(
        translate`Check for updated cards?`,
        translate`It has been more than a week since you checked for new cards.\nCheck for new cards from VodarozER?`,
        [
          { text: translate`Ask me later`, style: 'cancel', onPress: dismissUpdatePrompt },
          { text: translate`Check for updates`, onPress: download },
        ],
      );
    }
  }, [question, showAlert]);
  return dialog;
}

function Busy() {
  const { colors } = useStyle();
  return <ActivityIndicator size="small" color={colors.lightText} aria-label={translate`Loading`} />;
}

function Centered({ children }: { children: ReactNode }) {
  const { backgroundStyle } = useStyle();
  return <View style={[styles.centered, backgroundStyle]}>{children}</View>;
}

const styles = StyleSheet.create({
  centered: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: s, padding: m },
});

/** The screen behind the gate. What the navigation reads off the screen itself stays readable. */
export function withFetchCardsGate<P extends object, S extends object>(
  Screen: ComponentType<P> & S,
  options: GateOptions = {},
): ComponentType<P> & S {
  // Typed as a plain component, so that JSX checks the props against P alone and the statics in S
  // don't get in the way.
  const Inner: ComponentType<P> = Screen;
  const Gated = (props: P) => (
    <FetchCardsGate {...options}>
      <Inner {...props} />
    </FetchCardsGate>
  );
  // Copies the own enumerable properties of the screen, such as static options, as they are at
  // this moment; later additions don't come through. Wrap a screen once, outside of rendering:
  // each call makes a new component type, which React would mount afresh.
  return Object.assign(Gated, Screen);
}
