/*
 * Two check lists of investigators that share their parts: `useChecked` holds which codes are on,
 * and `CheckListFrame` gets the items, the checked codes and a function that draws a row. The
 * general list offers those who already play the scenario. The other list settles who plays it, so
 * it starts from the campaign's investigators and takes out the eliminated ones. It can also ask
 * for a lead, who is always one of the checked and is recorded under a step id of its own. While a
 * question is open, rows show local state; once answered, the lead is read from the answers.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MissingCards } from '@/components/campaigns/MissingCards';
import { RadioButton } from '@/components/investigators/RadioButton';
import { TraumaSummary } from '@/components/investigators/TraumaSummary';
import { translate, translationContext } from '@/content/i18n/translate';
import { answerKeys } from '@/guide/answerOrder';
import { LEAD_INVESTIGATOR_STEP_ID } from '@/guide/stepIds';
import type { Card } from '@/model/card';
import { useCampaignGuideValue, useScenarioStepValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { ChoiceRow } from '@/ui/touch/ChoiceRow';
import { PlayerLine } from '../PlayerLine';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { useAnswers } from '../useAnswers';
import { CheckListFrame, type CheckListQuestion } from './CheckListFrame';
import { CheckMark } from './CheckMark';
import { useChecked } from './useChecked';

interface InvestigatorCheckListProps extends CheckListQuestion {
  /** All are checked at first. */
  defaultState?: boolean;
  /** Only those of these codes are offered. */
  investigators?: readonly string[];
  /**
   * Only asked when `investigators` is undefined. A code list settles the matter alone, as
   * `includes` gives false and not undefined for a code that is missing from it.
   */
  filter?: (investigator: Card) => boolean;
}

/** Any number of those who play the scenario. */
export function InvestigatorCheckListComponent(props: InvestigatorCheckListProps) {
  // What is left in `question` goes to the frame as it came, so the ids, texts and limits of the
  // caller are not looked at here.
  const { defaultState = false, investigators, filter, ...question } = props;
  const { scenarioInvestigators } = useScenarioStepValue();
  // The rows keep the order of the scenario's investigators, not that of the codes. With A, B and
  // C in the scenario, the codes [C, A, X] offer A and C; X is dropped. An empty code list offers
  // nobody, while leaving the list out offers everybody.
  const items = scenarioInvestigators.filter((card) => investigators?.includes(card.code) ?? filter?.(card) ?? true);
  // `defaultState` counts only for codes that were not pressed yet, so a press outlives later
  // renders for as long as its investigator stays in the list.
  const [checked, toggle, isTouched] = useChecked(
    items.map(({ code }) => code),
    () => defaultState,
  );
  return (
    <CheckListFrame
      {...question}
      items={items}
      checked={checked}
      isTouched={isTouched}
      renderItem={(card, { selected, editable }) => (
        <PlayerLine
          key={card.code}
          investigator={card}
          role="checkbox"
          checked={selected}
          onPress={editable ? () => toggle(card.code) : undefined}
        >
          <CheckMark light checked={selected} />
        </PlayerLine>
      )}
    />
  );
}

/**
 * The upper limit handed to the frame. Everybody starts checked, so with six investigators in the
 * campaign the list opens with six checked, and two must be unchecked to come within it.
 */
const MOST_PLAYERS = 4;

/** Who of the campaign's investigators plays the scenario, and who of them leads. */
export function ScenarioInvestigatorsInput({ step, input }: PromptProps<'scenario_investigators'>) {
  const answers = useAnswers();
  const { colon } = useLanguage();
  const { campaign, campaignInvestigators, campaignState } = useCampaignGuideValue();
  const { campaignLog } = useScenarioStepValue();
  // Taken from the campaign and not from the scenario, as this is the question that decides who is
  // in the scenario.
  const items = campaignInvestigators.filter((card) => !campaignLog.isEliminated(card));
  // Whoever joins the campaign while the question is open appears checked, because the start value
  // is true for a code without a press.
  const [checked, toggle, isTouched] = useChecked(
    items.map(({ code }) => code),
    () => true,
  );
  const [picked, setPicked] = useState<string>();
  // Without these effects a lead is still worked out below, but it is neither shown nor recorded.
  const withLead = !!input.lead_investigator_effects;
  // With A, B and C checked and nothing picked, A is proposed and stored at once. Unchecking A
  // moves the proposal to B, and checking A again leaves it there, since B is now the stored pick.
  // Setting state while rendering ends after one more pass, as `proposed` then equals `picked`;
  // with nobody checked both are undefined.
  const proposed = picked && checked.includes(picked) ? picked : checked[0];
  // Who was proposed stays the lead, whoever is checked or added afterwards.
  if (proposed !== picked) setPicked(proposed);
  const chosen = answers.stringChoices(step.id);
  // Undefined as long as no lead is recorded. The empty object stands in for a missing answer so
  // that there is something to take keys from.
  const recordedLead = answerKeys(answers.stringChoices(LEAD_INVESTIGATOR_STEP_ID) ?? {})[0];

  return (
    <>
      <StepText text={step.text} />
      <CheckListFrame
        id={step.id}
        choiceId="chosen"
        checkText={translate`Choose Investigators`}
        confirmText={translate`Investigators`}
        min={input.choose_none_steps ? 0 : 1}
        max={MOST_PLAYERS}
        fixedMin
        items={items}
        checked={checked}
        isTouched={isTouched}
        footer={
          <MissingCards codes={chosen ? answerKeys(chosen) : campaign.investigators} found={campaignInvestigators} />
        }
        titleNode={withLead ? <LeadLegend /> : undefined}
        button={
          <ActionButton
            color="light"
            leftIcon="plus-button"
            shrinkText
            title={translate`Add new`}
            onPress={() => campaignState.showChooseDeck()}
          />
        }
        onRecorded={() => {
          // Both conditions matter: when the script allows nobody to be chosen, `proposed` can be
          // undefined, and no lead may be stored then. The lead goes under a shared id instead of
          // this step's id, and `recordedLead` reads it back from there.
          if (withLead && proposed) answers.setStringChoices(LEAD_INVESTIGATOR_STEP_ID, { [proposed]: ['lead'] });
        }}
        renderItem={(card, { selected, editable }) => {
          // The local proposal counts only while the question is open. An answered list must show
          // the recorded lead, even if the local state has started anew and proposes somebody
          // else.
          const leads = card.code === (editable ? proposed : recordedLead);
          // With a lead, the right end of the line belongs to the radio button, so the mark moves
          // to the left, and only while the question is open. Without one it stays on the right in
          // both states.
          const mark = <CheckMark light checked={selected} />;
          // The lead's control comes after the line within the same View, so it lies on top and
          // takes the presses at the right end, while the rest of the line still checks and
          // unchecks. Only a checked investigator gets it, and once answered only the lead does.
          return (
            <View key={card.code}>
              <PlayerLine
                investigator={card}
                role="checkbox"
                checked={selected}
                onPress={editable ? () => toggle(card.code) : undefined}
                leftContent={withLead && editable ? mark : undefined}
                value={
                  withLead && (
                    <TraumaSummary whiteText investigator={card} trauma={campaignLog.traumaAndCardData(card.code)} />
                  )
                }
              >
                {withLead ? <View style={styles.underLead} /> : mark}
              </PlayerLine>
              {withLead && selected && (editable || leads) ? (
                <ChoiceRow
                  role="radio"
                  checked={leads}
                  label={`${translate`Lead Investigator`}${colon}${card.name}`}
                  onPress={editable ? () => setPicked(card.code) : undefined}
                  style={styles.lead}
                >
                  <RadioButton color="light" icon="per_investigator" selected={leads} />
                </ChoiceRow>
              ) : null}
            </View>
          );
        }}
      />
    </>
  );
}

/**
 * Explains the icon of the lead's radio buttons, which have no visible text of their own.
 */
function LeadLegend() {
  const { colors, typography } = useStyle();
  return (
    <View style={styles.legend}>
      <KelmoraIcon name="per_investigator" size={16} color={colors.D20} />
      <Text style={typography.text}>{translationContext('lead-investigator').translate`Lead`}</Text>
    </View>
  );
}

/**
 * Used twice: for the control that lies over the line, and, less `s`, for the gap that the line
 * keeps free beneath it. Both have to change together or the control covers the line's value.
 */
const LEAD_WIDTH = 48;

const styles = StyleSheet.create({
  // Over the line, not in it: one control can't hold another.
  lead: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    width: LEAD_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
  },
  underLead: { width: LEAD_WIDTH - s },
  legend: { flexDirection: 'row', alignItems: 'center', gap: xs, paddingRight: xs },
});
