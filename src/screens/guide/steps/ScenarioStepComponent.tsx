/*
 * Turns a processed step into what the players see: title, narration, content and, at the end of a
 * scenario, the button that leaves it. The content component is looked up by the step's type and
 * receives the step, its campaign log and its place on the page. Components that contain other
 * steps get ScenarioStepComponent back as InnerStep, so nesting works without an import in the
 * opposite direction. A context around it all supplies the log and the investigators of this very
 * step.
 */
import { type ComponentType, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { StepBoundary } from '@/components/guide/notices';
import { usePhaseColor } from '@/components/guide/SetupStepWrapper';
import type { InputStep } from '@/content/guides/stepTypes';
import { translate } from '@/content/i18n/translate';
import { CHOOSE_RESOLUTION_STEP_ID, PROCEED_ALT_STEP_ID, PROCEED_STEP_ID } from '@/guide/stepIds';
import type { EngineStep } from '@/guide/steps';
import { ScenarioStepContext, useCampaignGuideValue } from '@/state/guide/guideContexts';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { useNextFocus } from '@/ui/focus/useNextFocus';
import { shell } from '@/ui/navigation/shell';
import { StyleContext, useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { DoubleTapShield } from '@/ui/touch/DoubleTapShield';
import { NarrationLine } from '../narration/NarrationLine';
import { InputStepComponent } from '../prompts/InputStepComponent';
import { BorderStepComponent } from './BorderStepComponent';
import { BranchStepComponent } from './conditions/BranchStepComponent';
import { EncounterSetStepComponent } from './EncounterSetStepComponent';
import { EffectsStepComponent } from './effects/EffectsStepComponent';
import { InvestigatorSetupComponent, TravelCostStepComponent } from './mapSteps';
import type { ScenarioStepProps, StepProps } from './stepProps';
import { TableStepComponent } from './TableStepComponent';
import { TitleComponent } from './TitleComponent';
import {
  GenericStepComponent,
  LocationConnectorsStepComponent,
  LocationSetupButton,
  ResolutionStepComponent,
  RuleReminderStepComponent,
  StoryStepComponent,
} from './textSteps';
import { XpCountComponent } from './XpCountComponent';

/**
 * Steps without a type are taken out here, since the table below is keyed by type; they are drawn
 * by GenericStepComponent.
 */
type TypedStep = Exclude<EngineStep, { type?: undefined }>;
type Renderer<S> = ComponentType<StepProps<S>>;

/**
 * The mapped type demands an entry for each step type and a renderer that accepts just that step,
 * so a new type fails to compile until it is listed here. Null means no content, though a title or
 * narration of such a step would still be drawn.
 */
const RENDERERS: { [T in TypedStep['type']]: Renderer<Extract<TypedStep, { type: T }>> | null } = {
  table: TableStepComponent,
  branch: BranchStepComponent,
  story: StoryStepComponent,
  encounter_sets: EncounterSetStepComponent,
  travel_cost: TravelCostStepComponent,
  location_connectors: LocationConnectorsStepComponent,
  rule_reminder: RuleReminderStepComponent,
  resolution: ResolutionStepComponent,
  xp_count: XpCountComponent,
  investigator_setup: InvestigatorSetupComponent,
  input: Question,
  effects: EffectsStepComponent,
  location_setup: LocationSetupButton,
  border: BorderStepComponent,
  internal: null,
};

/** A resolution draws its own controls. */
const NARRATED: readonly EngineStep['type'][] = [undefined, 'branch', 'story', 'input'];

/**
 * Takes the width out of place and hands it on through the style context instead, so that
 * everything in the prompt that reads useStyle sees the frame's width.
 */
function Question({ step, place: { width, ...place } }: StepProps<InputStep>) {
  // The style object is reused when the widths agree, and is otherwise copied with one field
  // changed. The memo keeps the context value stable between renders, so readers don't render
  // again for nothing.
  const style = useStyle();
  // Prompts fill the width of the screen, which inside a frame is the frame's.
  const framed = useMemo(() => (width === style.width ? style : { ...style, width }), [style, width]);
  return (
    <StyleContext value={framed}>
      <InputStepComponent step={step} {...place} />
    </StyleContext>
  );
}

/** One step of the guide with its title: the one road by which steps reach the screen. */
export function ScenarioStepComponent({ step: { step, campaignLog }, noTitle, ...place }: ScenarioStepProps) {
  const { campaignInvestigators } = useCampaignGuideValue();
  // Built per step because each one carries its own campaign log, and who is playing is read from
  // that log. The investigators keep the campaign's order, as they are filtered from its list.
  // This hook must stay above the early return for border_only steps.
  const context = useMemo(() => {
    const playing = campaignLog.investigatorCodesSafe();
    return { campaignLog, scenarioInvestigators: campaignInvestigators.filter(({ code }) => playing.includes(code)) };
  }, [campaignLog, campaignInvestigators]);

  // The steps of a border follow it in the scenario's list too.
  if ('border_only' in step && step.border_only && !place.border) return null;
  // TypeScript can't link the looked-up renderer to the type of this particular step, hence the
  // cast; it holds because the key is the step's own type.
  const Content = (step.type ? RENDERERS[step.type] : GenericStepComponent) as Renderer<EngineStep> | null;
  // Types outside NARRATED get no narration line here even if their step has one.
  const narration = NARRATED.includes(step.type) && 'narration' in step ? step.narration : undefined;
  // Titles of border steps are left out because BorderStepComponent draws them inside the frame.
  // Narration hides its own title when the step has one. StepBoundary encloses the content alone,
  // so title, narration and the Done button lie outside it. Both proceed steps end with that
  // button, whatever their content.
  return (
    <ScenarioStepContext value={context}>
      {step.title && !noTitle && step.type !== 'border' && step.type !== 'xp_count' ? (
        <StepTitle step={step} title={step.title} center={place.border} />
      ) : null}
      {narration ? <NarrationLine narration={narration} hideTitle={!!step.title} border={place.border} /> : null}
      {Content ? (
        <StepBoundary>
          <Content step={step} campaignLog={campaignLog} place={place} InnerStep={ScenarioStepComponent} />
        </StepBoundary>
      ) : null}
      {step.id === PROCEED_STEP_ID || step.id === PROCEED_ALT_STEP_ID ? (
        <DoneButton componentId={place.componentId} />
      ) : null}
    </ScenarioStepContext>
  );
}

/**
 * Mounted only for the proceed steps, so its focus hook runs only where there is something to
 * finish. Pressing it pops the scenario's screen and records nothing itself.
 */
function DoneButton({ componentId }: Pick<ScenarioStepProps, 'componentId'>) {
  return (
    <View {...useNextFocus(true, translate`Done`)} style={styles.done}>
      <ActionButton leftIcon="check" color="light" title={translate`Done`} onPress={() => shell.pop(componentId)} />
      <DoubleTapShield />
    </View>
  );
}

function StepTitle({ step, title, center }: { step: EngineStep; title: string; center?: boolean }) {
  const phase = usePhaseColor();
  // Narrows the step once, because only a story's title_font and border_color are considered here;
  // for any other step both are read as undefined.
  const story = step.type === 'story' ? step : undefined;
  // A story's border_color wins, then the fixed 'resolution' colour for the step where a
  // resolution is chosen, and last the colour of the surrounding phase.
  return (
    <TitleComponent
      title={title}
      center={center}
      simpleTitleFont={story?.title_font === 'status'}
      color={story?.border_color ?? (step.id === CHOOSE_RESOLUTION_STEP_ID ? 'resolution' : phase)}
    />
  );
}

const styles = StyleSheet.create({ done: { flexDirection: 'row', justifyContent: 'flex-end', padding: m } });
