/*
 * Shows the stage of play that the step's recorded choice stands for. Without a choice these are
 * the options, whose press records one; after CAMPAIGN_LOG it is the question which entry to add,
 * and after RESOLUTION a banner that the scenario has ended. Any other choice shows nothing of its
 * own here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { translate, translationContext } from '@/content/i18n/translate';
import { chooseOneInputChoices } from '@/guide/inputChoices';
import { campaignLogChoiceId, PLAY_SCENARIO_STEP_ID, PlayingScenarioBranch } from '@/guide/stepIds';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { ChooseOnePrompt } from '../chooseOne/ChooseOnePrompt';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { useAnswers } from '../useAnswers';
import { PlayOptionsComponent } from './PlayOptionsComponent';

/** What the guide offers while the scenario is on the table. The engine brings it back after each option. */
export function PlayScenarioComponent(props: PromptProps<'play_scenario'>) {
  const { step, input } = props;
  const { campaignLog } = useScenarioStepValue();
  // A choice of 0 is a real one, the first branch, so the options are shown for `undefined` and
  // not for any falsy value.
  const choice = useAnswers().choice(step.id);
  // Stays empty for other choices, and then the prompt is left out. "Other" is added only below,
  // so it can't appear as the sole entry.
  const entries =
    choice === PlayingScenarioBranch.CAMPAIGN_LOG ? chooseOneInputChoices(input.campaign_log ?? [], campaignLog) : [];
  return (
    <>
      {step.id === PLAY_SCENARIO_STEP_ID ? <StepText text={translate`Start playing the scenario now.`} /> : null}
      {choice === undefined ? <PlayOptionsComponent {...props} /> : null}
      {entries.length ? (
        <ChooseOnePrompt
          id={campaignLogChoiceId(step.id)}
          text={translate`Choose entry to add to campaign log:`}
          choices={[...entries, { id: 'other', text: translationContext('campaign_log_entry').translate`Other.` }]}
        />
      ) : null}
      {choice === PlayingScenarioBranch.RESOLUTION ? <ScenarioEnded /> : null}
    </>
  );
}

/**
 * Only a mark in the page: it has no press handler and records nothing.
 */
function ScenarioEnded() {
  const { colors, typography } = useStyle();
  const { background, text } = colors.campaign;
  return (
    <View style={[styles.ended, { backgroundColor: background.resolution }]}>
      <Text
        role="heading"
        aria-level={2}
        style={[typography.bigGameFont, typography.center, { color: text.resolution }]}
      >
        {translate`Scenario Ended`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ ended: { margin: s, padding: m, borderRadius: 8 } });
