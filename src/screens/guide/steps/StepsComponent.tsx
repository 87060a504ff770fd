import { type ReactElement, type RefObject, useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { ScenarioStep } from '@/guide/stepFlow';
import {
  CampaignGuideContext,
  ScenarioGuideContext,
  type ScenarioGuideContextValue,
  useCampaignGuideValue,
  useScenarioGuideValue,
} from '@/state/guide/guideContexts';
import { ScenarioStepComponent } from './ScenarioStepComponent';
import { holdsSteps, settledStepCount } from './settledSteps';
import type { ScenarioStepProps } from './stepProps';

interface StepsProps extends Omit<ScenarioStepProps, 'step' | 'border' | 'color'> {
  steps: readonly ScenarioStep[];
  /** An empty view that tells where the step at this position begins. */
  mark?: { position: number; ref: RefObject<View | null> };
}

interface Drawing {
  /** What all steps are drawn from, beside the answers. */
  basis: unknown[];
  scenario: ScenarioGuideContextValue;
  rows: ReactElement[];
}

/**
 * Steps one below the other. Every answer brings new contexts; the steps above it keep the ones that they were drawn
 * with, so a tap costs the same however long the scenario has grown.
 */
export function StepsComponent({ steps, mark, ...place }: StepsProps) {
  const campaign = useCampaignGuideValue();
  const scenario = useScenarioGuideValue();
  const drawn = useRef<Drawing>(undefined);

  const before = drawn.current;
  const basis = [campaign.campaign, campaign.campaignInvestigators, ...Object.values(place)];
  const settled =
    before && steps === scenario.processedScenario.steps && basis.every((part, i) => part === before.basis[i])
      ? settledStepCount(before.scenario.processedScenario, scenario.processedScenario)
      : 0;

  const counts = new Map<string, number>();
  const rows = steps.map((step, position) => {
    const { id } = step.step;
    const count = counts.get(id) ?? 0;
    counts.set(id, count + 1);
    // Not by its position: what friends recorded offline comes in above, and the question below must keep its state.
    const key = `${id}_${count}`;
    const kept = before?.rows[position];
    if (position < settled && kept?.key === key && !holdsSteps(step)) return kept;
    return (
      <CampaignGuideContext key={key} value={campaign}>
        <ScenarioGuideContext value={scenario}>
          <ScenarioStepComponent step={step} {...place} />
        </ScenarioGuideContext>
      </CampaignGuideContext>
    );
  });
  useEffect(() => {
    drawn.current = { basis, scenario, rows };
  });
  if (!mark) return rows;
  return rows.toSpliced(mark.position, 0, <View key={`mark_${mark.position}`} ref={mark.ref} collapsable={false} />);
}
