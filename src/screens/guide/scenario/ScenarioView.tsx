/*
 * Displays a scenario as a scrolling list of steps, with its top bar and links to downloads and
 * questions. The steps come already processed from the scenario context; answers change the
 * scenario state, and the steps follow from it. ScenarioComponent is shared by the campaign's
 * screen below and by the standalone screen, which differ in the standalone flag and the footer.
 * The top bar is kept up to date by a hook of its own, which also handles the undo and log
 * buttons.
 */
import { type ReactNode, useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { guideTopBar } from '@/components/guide/openers';
import { withScenarioGuideContext } from '@/components/guide/withGuideContext';
import { showGuideCampaignLog } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import { keepAwake } from '@/platform/keepAwake';
import { openLink } from '@/platform/openLink';
import { useCampaignGuideValue, useScenarioGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { KeyboardSpace } from '@/ui/dialogs/KeyboardSpace';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { ComponentId, PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { isAndroid } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { l, s } from '@/ui/style/space';
import { getDownloadLink } from '../downloadLink';
import { NarrationWrapper } from '../narration/NarrationWrapper';
import { StepsComponent } from '../steps/StepsComponent';
import { QuestionOpened, usePageThatFollows } from './usePageThatFollows';

/**
 * The log button is always present and undo comes after it only when there is something to undo.
 * The ids must match those that useTopBar compares.
 */
export const dynamicOptions = (canUndo: boolean): ScreenOptions => ({
  topBar: {
    rightButtons: [
      { id: 'log', icon: iconsMap.log, accessibilityLabel: translate`Campaign Log` },
      ...(canUndo ? [{ id: 'undo', icon: iconsMap.undo, accessibilityLabel: translate`Undo` }] : []),
    ],
  },
});

interface ScenarioComponentProps {
  componentId: ComponentId;
  standalone?: boolean;
  showLinkedScenario?: (scenarioId: string) => void;
  /** Below the steps. */
  footer?: ReactNode;
}

/** A scenario as the list of its steps, as far as they are answered. */
export function ScenarioComponent({ componentId, standalone, showLinkedScenario, footer }: ScenarioComponentProps) {
  const { campaignId, campaignGuide, campaignState } = useCampaignGuideValue();
  const { processedScenario, scenarioState } = useScenarioGuideValue();
  const { backgroundStyle, width } = useStyle();
  const { lang } = useLanguage();
  // The id has two forms in use here: encodedScenarioId for starting, switching and the log, and
  // scenarioId for looking up the FAQ.
  const { id, steps, scenarioGuide, type, closeOnUndo } = processedScenario;
  const scenarioId = id.encodedScenarioId;

  // Passed as the effect itself, so a function that keepAwake returns would be run by React at
  // unmount.
  useEffect(keepAwake, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when it opens, or its start could never be undone
  useEffect(() => {
    // A scenario opened from a campaign does not pass standalone, so opening it records no start
    // here.
    if (standalone) campaignState.startScenario(scenarioId);
  }, []);
  useTopBar(componentId, !!standalone);
  // The pieces of page belong together: the start and end views enclose the content, scrolling
  // goes on the ScrollView, mark on the steps, and onQuestion reaches the questions through
  // context.
  const page = usePageThatFollows(steps, scenarioState, type === 'started' && !closeOnUndo);

  // Leaves this screen first, then hands over the scenario to be opened. Without
  // showLinkedScenario it merely goes back.
  const switchCampaignScenario = useCallback(() => {
    shell.pop(componentId);
    showLinkedScenario?.(scenarioId);
  }, [componentId, showLinkedScenario, scenarioId]);

  const link = getDownloadLink(lang, scenarioGuide.scenarioCustomData());
  // Only for interludes and other types that are not a plain scenario; the button is left out when
  // the guide has no questions for them.
  const hasFaq = scenarioGuide.scenarioType() !== 'scenario' && campaignGuide.scenarioFaq(id.scenarioId).length > 0;
  const faqTitle = translate`Interlude FAQ`;
  return (
    <NarrationWrapper>
      {/* iOS scrolls the list by itself */}
      <KeyboardSpace enabled={isAndroid} underTopBar style={[styles.fill, backgroundStyle]}>
        <ScrollView
          {...page.scrolling}
          contentContainerStyle={styles.page}
          keyboardShouldPersistTaps="always"
          automaticallyAdjustKeyboardInsets
        >
          <View ref={page.start} collapsable={false} />
          {link ? (
            <KelmoraButton
              icon="world"
              title={translate`Download print and play cards`}
              onPress={() => openLink(link)}
            />
          ) : null}
          {hasFaq ? (
            <KelmoraButton
              icon="faq"
              title={faqTitle}
              onPress={() =>
                shell.push(
                  componentId,
                  'Guide.ScenarioFaq',
                  { campaignId, scenario: id.scenarioId },
                  guideTopBar(faqTitle),
                )
              }
            />
          ) : null}
          <QuestionOpened value={page.onQuestion}>
            <StepsComponent
              steps={steps}
              mark={page.mark}
              componentId={componentId}
              width={width}
              switchCampaignScenario={switchCampaignScenario}
            />
          </QuestionOpened>
          <View ref={page.end} collapsable={false} />
          {footer ?? <View style={styles.end} />}
        </ScrollView>
      </KeyboardSpace>
    </NarrationWrapper>
  );
}

/**
 * Reads the contexts itself and renders nothing, so it can only be called below both the campaign
 * and the scenario provider.
 */
function useTopBar(componentId: ComponentId, standalone: boolean) {
  const { campaignId, campaignGuide } = useCampaignGuideValue();
  const { processedCampaign, processedScenario, scenarioState } = useScenarioGuideValue();
  const { id, canUndo, latestCampaignLog } = processedScenario;
  // The screen opens without an undo button. This effect adds it on mount if canUndo is already
  // true, and changes the bar again whenever that flips.
  useEffect(() => shell.mergeOptions(componentId, dynamicOptions(canUndo)), [componentId, canUndo]);
  useNavigationButtonPressed(
    ({ buttonId }) => {
      if (buttonId === 'undo') scenarioState.undo();
      // An undo press ends here as well; everything below belongs to the log button.
      if (buttonId !== 'log') return;
      // Passes the log as it stands after the steps answered so far, together with the scenario it
      // was opened from.
      showGuideCampaignLog(
        componentId,
        campaignId,
        campaignGuide,
        latestCampaignLog,
        { standalone },
        id.encodedScenarioId,
        processedCampaign,
      );
    },
    componentId,
    100,
  );
}

function Scenario({ componentId, showLinkedScenario }: PropsOf<'Guide.Scenario'>) {
  return <ScenarioComponent componentId={componentId} showLinkedScenario={showLinkedScenario} />;
}
// The scenario state is not known before the screen renders, so undo is left out until useTopBar
// has run.
Scenario.options = () => dynamicOptions(false);

export const ScenarioView = withScenarioGuideContext<PropsOf<'Guide.Scenario'>>(Scenario);

/**
 * The end style is the empty space below the last step, used when no footer is given; a footer of
 * null counts as none.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { paddingTop: s },
  end: { height: 3 * l },
});
