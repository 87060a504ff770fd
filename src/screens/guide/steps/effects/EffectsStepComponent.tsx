/*
 * Draws what the effects of a step do, by looking up a component for each effect's type and
 * handing it the effect, its group and the id that belongs to the group's answers. The walk takes
 * the groups in order and ends with the first effect for which waitsForAnswer is true, so that
 * nothing behind an open question shows yet. Story steps are expanded here and drawn by the
 * InnerStep that comes in through the props. Drawing isn't free of consequences: an effect that
 * adds an investigator changes the campaign once it is mounted.
 */
import { type ComponentType, type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { BorderWrapper } from '@/components/guide/BorderWrapper';
import { StepBoundary } from '@/components/guide/notices';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import type {
  AddWeaknessEffect,
  ChaosTokenEffect,
  GuideEffect,
  ScenarioDataEffect,
  StoryStepEffect,
} from '@/content/guides/effectTypes';
import { effectGroupId, waitsForAnswer } from '@/guide/effectAnswers';
import type { EffectsStep } from '@/guide/steps';
import { useCampaignGuideValue, useScenarioGuideValue } from '@/state/guide/guideContexts';
import { l, m } from '@/ui/style/space';
import { AddWeaknessEffectComponent } from '../../prompts/weakness/AddWeaknessEffectComponent';
import type { StepProps } from '../stepProps';
import { AddCardEffectComponent, RemoveCardEffectComponent } from './cardEffects';
import type { EffectProps } from './effectProps';
import { chaosTokenText } from './effectTexts';
import { InvestigatorSelectorWrapper } from './InvestigatorSelectorWrapper';
import {
  CampaignLogEffectComponent,
  CheckCampaignLogCardsComponent,
  CheckCampaignLogCountComponent,
  FreeNoteEffect,
  PartnerStatusEffectComponent,
} from './logEffects';
import { TraumaEffectComponent } from './TraumaEffectComponent';

/**
 * The mapped type demands an entry for each type of GuideEffect, so a type added there doesn't
 * compile until it has a component or null here. Null draws nothing, but such an effect still goes
 * through the check for a pending answer.
 */
const RENDERERS: { [T in GuideEffect['type']]: ComponentType<EffectProps<GuideEffect & { type: T }>> | null } = {
  freeform_campaign_log: FreeNoteEffect,
  check_campaign_log_cards: CheckCampaignLogCardsComponent,
  check_campaign_log_count: CheckCampaignLogCountComponent,
  campaign_log_cards: CampaignLogEffectComponent,
  campaign_log: CampaignLogEffectComponent,
  add_chaos_token: ChaosTokenEffectComponent,
  remove_chaos_token: ChaosTokenEffectComponent,
  add_weakness: WeaknessEffect,
  add_card: AddCardEffectComponent,
  remove_card: RemoveCardEffectComponent,
  trauma: TraumaEffectComponent,
  story_step: StorySteps,
  partner_status: PartnerStatusEffectComponent,
  scenario_data: JoiningInvestigator,
  // These only change what the engine computes.
  campaign_data: null,
  campaign_log_count: null,
  campaign_log_investigator_count: null,
  earn_xp: null,
  set_card_count: null,
  replace_card: null,
  gain_supplies: null,
  lose_supplies: null,
  backup_state: null,
  upgrade_decks: null,
  save_decks: null,
  scarlet_key: null,
};

/** The story in a frame tells these itself. */
const UNTOLD_IN_FRAME: ReadonlySet<GuideEffect['type']> = new Set([
  'campaign_log',
  'add_chaos_token',
  'remove_chaos_token',
  'remove_card',
]);

/** Tells what the effects of the step before do, up to the first that waits for a choice. */
export function EffectsStepComponent(props: StepProps<EffectsStep>) {
  const { step, place } = props;
  const { scenarioState } = useScenarioGuideValue();
  const groups: ReactNode[] = [];
  // The inner loop sets this and both loops stop on it at their next turn, so the waiting effect
  // itself is still drawn. Where B of the effects A, B and C waits, A and B show, while C and the
  // later groups don't.
  let waits = false;
  for (const [position, group] of step.effectsWithInput.entries()) {
    if (waits) break;
    const id = effectGroupId(step, position);
    const lines: ReactNode[] = [];
    for (const [at, effect] of group.effects.entries()) {
      if (waits) break;
      waits = waitsForAnswer(id, effect, scenarioState);
      // The compiler can't pair the looked-up component with this effect's type, hence the cast;
      // the type of the table guarantees the pair.
      const Effect = RENDERERS[effect.type] as ComponentType<EffectProps> | null;
      // An effect that waits is drawn even in a frame, or its question would never come up. This
      // is why waits must be set before this line.
      if (!Effect || (group.border && UNTOLD_IN_FRAME.has(effect.type) && !waits)) continue;
      lines.push(
        <StepBoundary key={at}>
          <Effect {...props} effect={effect} group={group} id={id} waits={waits} />
        </StepBoundary>,
      );
    }
    // Without this, a group that has nothing to tell would leave an empty frame.
    if (!lines.length) continue;
    groups.push(
      <BorderWrapper key={position} border={group.border} width={place.width} color={group.border_color}>
        {group.border ? <View style={styles.framed}>{lines}</View> : lines}
      </BorderWrapper>,
    );
  }
  return groups;
}

function ChaosTokenEffectComponent({ effect, step }: EffectProps<ChaosTokenEffect>) {
  return step.stepText ? null : <BulletedText bulletType="small" text={chaosTokenText(effect)} />;
}

function WeaknessEffect({ id, effect, group }: EffectProps<AddWeaknessEffect>) {
  // The investigators are handed over as a render function, so AddWeaknessEffectComponent decides
  // what is drawn for those who are selected.
  const selection = {
    investigator: effect.investigator,
    fixedInvestigator: effect.fixed_investigator,
    input: group.input,
  };
  return (
    <AddWeaknessEffectComponent
      id={id}
      effect={effect}
      numberInput={group.numberInput}
      forInvestigators={(render) => <InvestigatorSelectorWrapper id={id} {...selection} render={render} />}
    />
  );
}

function StorySteps({ effect, group, campaignLog, place, InnerStep }: EffectProps<StoryStepEffect>) {
  const { processedScenario, scenarioState } = useScenarioGuideValue();
  // The frame's content has a margin of l on both sides, so the inner steps get 2 * l less. Change
  // this together with the framed style.
  const width = group.border ? place.width - 2 * l : place.width;
  // In the props below, place is spread first, so that the narrower width and the group's border
  // and color win over its values.
  return processedScenario.scenarioGuide
    .expandSteps(effect.steps, scenarioState, campaignLog)
    .map((inner) => (
      <InnerStep
        key={inner.step.id}
        {...place}
        step={inner}
        width={width}
        border={group.border}
        color={group.border_color}
      />
    ));
}

/** The story brings an investigator into the campaign. The engine only reads, so they are added when this shows. */
function JoiningInvestigator({ effect }: EffectProps<ScenarioDataEffect>) {
  return effect.setting === 'add_investigator' ? <Join code={effect.fixed_investigator} /> : null;
}

/**
 * A component of its own, so that these hooks run only for the setting that adds an investigator.
 */
function Join({ code }: { code: string }) {
  const { campaign, campaignState } = useCampaignGuideValue();
  // Once the campaign lists the code this turns false, and showing the step again adds nobody a
  // second time.
  const missing = !campaign.investigators.includes(code);
  // Calls the current addInvestigator without making it a dependency; otherwise each new function
  // would run the effect again.
  const add = useEffectEvent(campaignState.addInvestigator);
  useEffect(() => {
    if (missing) add(code);
  }, [missing, code]);
  return null;
}

const styles = StyleSheet.create({ framed: { marginHorizontal: l, marginTop: m } });
