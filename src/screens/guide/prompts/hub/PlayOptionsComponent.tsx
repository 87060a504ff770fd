/*
 * Offers what a group can do while a scenario is being played: look at the log or the chaos bag,
 * record something, take a branch of the scenario, or end it. What advances the guide goes through
 * `take`, which records one number as the step's choice: the branch's place in the input's list,
 * or a PlayingScenarioBranch value for the built-in options. The log and the chaos bag open as
 * dialogs over the menu, and each can lead to `take` as well. The FAQ opens a screen of its own
 * and records nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useChaosBagDialog } from '@/components/chaosBag/useChaosBagDialog';
import { guideTopBar } from '@/components/guide/openers';
import type { GuideChoice } from '@/content/guides/inputTypes';
import { translate } from '@/content/i18n/translate';
import { chooseOneInputChoices } from '@/guide/inputChoices';
import { PlayingScenarioBranch } from '@/guide/stepIds';
import { useCampaignGuideValue, useScenarioGuideValue, useScenarioStepValue } from '@/state/guide/guideContexts';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useDialog } from '@/ui/dialogs/useDialog';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { CampaignLogComponent } from '../../log/CampaignLogComponent';
import { InputWrapper } from '../InputWrapper';
import type { PromptProps } from '../promptProps';
import { StoryButton } from './StoryButton';

export function PlayOptionsComponent({ step, input, componentId }: PromptProps<'play_scenario'>) {
  const { typography, width } = useStyle();
  const { campaign, campaignGuide, campaignId } = useCampaignGuideValue();
  const { processedCampaign, processedScenario, scenarioState } = useScenarioGuideValue();
  const { campaignLog } = useScenarioStepValue();
  // Two logs are in use: the step's `campaignLog` decides which branches are offered, while the
  // dialogs show `latestCampaignLog`.
  const { latestCampaignLog, scenarioGuide, id } = processedScenario;
  const take = usePressCallback((option: number) => scenarioState.setChoice(step.id, option));
  // A branch is recorded by its place among all of them, offered or not.
  const branches = chooseOneInputChoices(input.branches ?? [], campaignLog, true)
    .map((branch, number) => ({ branch, number }))
    .filter(({ branch }) => !branch.conditionHidden);
  // Searched among the offered branches only, so a hidden one leaves the chaos bag dialog without
  // `customEditPressed`. Numbers were given before the filter: of three branches with the second
  // hidden, the third still has number 2, and that is what must be recorded.
  const bagBranch = branches.find(({ branch }) => input.chaos_bag_branches?.includes(branch.id));
  // The encoded id: the screens that open from here look the scenario up by it, also when it is a replay.
  const scenarioId = id.encodedScenarioId;
  // What both dialogs need to know about the scenario.
  const shared = { componentId, scenarioId, processedCampaign, standalone: !!campaign.standaloneId };

  const logDialog = useDialog({
    title: translate`Campaign log`,
    alignment: 'bottom',
    allowDismiss: true,
    content: <CampaignLogComponent {...shared} hideChaosBag campaignLog={latestCampaignLog} width={width - 4 * s} />,
    customButtons: [
      <DeckButton
        key="record"
        icon="edit"
        title={translate`Record in campaign log`}
        onPress={() => {
          // Once the choice is recorded, PlayScenarioComponent no longer shows this component or
          // its dialogs, so the dialog is closed first.
          logDialog.setVisible(false);
          take(PlayingScenarioBranch.CAMPAIGN_LOG);
        }}
      />,
    ],
  });
  // The chaos bag dialog gets investigators only when the scenario has no fixed resolution and the
  // log has at least one of them; otherwise its list is empty.
  const playing = !input.fixed_resolution && latestCampaignLog.investigatorCodesSafe().length > 0;
  const [bagDialog, showBag, setBagVisible] = useChaosBagDialog({
    ...shared,
    campaignId,
    guided: true,
    allInvestigators: playing ? latestCampaignLog.investigators(false) : [],
    chaosBag: latestCampaignLog.chaosBag,
    cycleCode: campaignGuide.campaignCycleCode(),
    customEditPressed:
      bagBranch &&
      (() => {
        // Same order as in the log dialog: close, then record the branch.
        setBagVisible(false);
        take(bagBranch.number);
      }),
  });
  // Takes the plain `scenarioId`, as does the check below for whether there is an FAQ at all, and
  // not the encoded one that the dialogs get.
  const showFaq = usePressCallback(() =>
    shell.push(
      componentId,
      'Guide.ScenarioFaq',
      { campaignId, scenario: id.scenarioId },
      guideTopBar(translate`Scenario FAQ`),
    ),
  );
  // Stands in for the icon of a branch that names none, and marks the entry for editing the log.
  const icon = scenarioGuide.scenarioIcon();
  // Either these entries or an offered branch is enough for the "Scenario effects" heading to
  // appear.
  const hasEntries = !!input.campaign_log?.length;

  return (
    <InputWrapper editable label={scenarioGuide.scenarioName()}>
      <View style={styles.options}>
        <DeckButton
          icon="log"
          title={translate`Campaign log`}
          detail={translate`Review and add records`}
          onPress={logDialog.showDialog}
        />
        <DeckButton
          icon="chaos_bag"
          title={translate`Chaos bag`}
          detail={translate`Review and simulate draw`}
          onPress={showBag}
        />
        {input.fixed_resolution ? null : (
          <View style={styles.pair}>
            <View style={styles.half}>
              <DeckButton
                {...QUIET}
                icon="weakness"
                title={translate`Weakness`}
                detail={translate`Draw random`}
                onPress={() => take(PlayingScenarioBranch.DRAW_WEAKNESS)}
              />
            </View>
            <View style={styles.half}>
              <DeckButton
                {...QUIET}
                icon="trauma"
                title={translate`Trauma`}
                detail={translate`Record`}
                onPress={() => take(PlayingScenarioBranch.RECORD_TRAUMA)}
              />
            </View>
          </View>
        )}
        {campaignGuide.scenarioFaq(id.scenarioId).length ? (
          <DeckButton {...QUIET} icon="faq" title={translate`Scenario FAQ`} onPress={showFaq} />
        ) : null}
        {branches.length || hasEntries ? (
          <Text style={[typography.text, typography.italic, typography.center, styles.heading]}>
            {translate`Scenario effects`}
          </Text>
        ) : null}
        {hasEntries ? (
          <BranchButton
            icon={icon}
            text={translate`Edit campaign log`}
            onPress={() => take(PlayingScenarioBranch.CAMPAIGN_LOG)}
          />
        ) : null}
        {branches.map(({ branch, number }) => (
          <BranchButton key={number} {...branch} icon={branch.icon ?? icon} onPress={() => take(number)} />
        ))}
        <StoryButton
          type="resolution"
          title={translate`Scenario Ended`}
          description={input.fixed_resolution || input.no_resolutions ? undefined : translate`Proceed to Resolutions`}
          onPress={() => take(PlayingScenarioBranch.RESOLUTION)}
        />
      </View>
      {logDialog.dialog}
      {bagDialog}
    </InputWrapper>
  );
}

/**
 * The look of the lesser buttons. `as const` keeps the colour a literal type, so that it still
 * fits the button's prop when spread.
 */
const QUIET = { color: 'dark_gray', noShadow: true } as const;

/**
 * The names match those of GuideChoice, so a whole branch can be spread into the button. `icon` is
 * required here, which is why the caller sets it after the spread, with the scenario's icon as
 * fallback.
 */
type BranchButtonProps = Pick<GuideChoice, 'text' | 'description' | 'style'> & { icon: string; onPress: () => void };

function BranchButton({ text, description, style, icon, onPress }: BranchButtonProps) {
  // An interlude is a turn of the story and gets the framed button, which takes no icon; `icon` is
  // dropped in this case.
  if (style === 'interlude') {
    return <StoryButton type="interlude" title={text} description={description} onPress={onPress} />;
  }
  // 'xp' goes to the button as an ordinary icon, and any other name as an encounter icon.
  const glyph = icon === 'xp' ? { icon } : { encounterIcon: icon };
  return <DeckButton {...QUIET} {...glyph} title={text} detail={description} onPress={onPress} />;
}

const styles = StyleSheet.create({
  options: { gap: s, marginVertical: -xs },
  pair: { flexDirection: 'row', gap: s },
  half: { flex: 1 },
  heading: { marginTop: xs },
});
