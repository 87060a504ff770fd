/*
 * Draws a framed group of steps and, where the guide asks for it, a button that reveals further
 * steps in the same frame. The confirmation is written to the scenario state as a decision and
 * read back from there on render, so the component itself holds none. Step ids are expanded into
 * steps against the campaign log, and each is drawn through InnerStep, the component that draws
 * steps outside frames too.
 */
import { StyleSheet, View } from 'react-native';
import { BorderWrapper } from '@/components/guide/BorderWrapper';
import type { BorderStep } from '@/content/guides/stepTypes';
import { confirmationKey } from '@/guide/stepIds';
import { useScenarioGuideValue } from '@/state/guide/guideContexts';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { l } from '@/ui/style/space';
import type { StepProps } from './stepProps';
import { TitleComponent } from './TitleComponent';

/** Steps inside a frame; more of them once the players confirm that they may read on. */
export function BorderStepComponent({ step, campaignLog, place, InnerStep }: StepProps<BorderStep>) {
  const { processedScenario, scenarioState } = useScenarioGuideValue();
  const { title, border_color, confirmation_text, confirmation_steps = [] } = step;
  // The key is derived from the step's id, and the button below writes under the same key; the two
  // must stay in agreement or the press would reveal nothing.
  const confirmed = scenarioState.decision(confirmationKey(step.id));
  // The added steps go after the original ones, so what was read already keeps its place and its
  // position-based key. With steps a, b and confirmation step c, the ids go from a, b to a, b, c.
  const ids = confirmed ? [...step.steps, ...confirmation_steps] : step.steps;
  // The inner width is set after the spread of place, so it replaces the outer one: at width 300
  // each inner step gets 300 minus l on both sides. The border flag matters to
  // ScenarioStepComponent, which draws border_only steps only when it is set. The button needs a
  // text, no confirmation so far, and a scenario whose canUndo holds.
  return (
    <BorderWrapper border width={place.width} color={border_color}>
      {title ? (
        <TitleComponent
          center
          title={title}
          color={border_color}
          simpleTitleFont={step.title_font === 'status'}
          strikethrough={step.title_strikethrough}
        />
      ) : null}
      <View style={styles.inside}>
        {processedScenario.scenarioGuide.expandSteps(ids, scenarioState, campaignLog).map((inner, position) => (
          <InnerStep
            // biome-ignore lint/suspicious/noArrayIndexKey: a step may come twice
            key={`${inner.step.id}_${position}`}
            {...place}
            step={inner}
            width={place.width - 2 * l}
            border
            color={border_color}
          />
        ))}
        {confirmation_text && !confirmed && processedScenario.canUndo ? (
          <KelmoraButton
            icon="search"
            title={confirmation_text}
            onPress={() => scenarioState.setDecision(confirmationKey(step.id), true)}
          />
        ) : null}
      </View>
    </BorderWrapper>
  );
}

/**
 * This margin is the l that is taken off twice from the inner steps' width; change both together.
 */
const styles = StyleSheet.create({ inside: { marginHorizontal: l } });
