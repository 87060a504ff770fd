/*
 * Turns the steps of a scenario into a playlist: steps that tell stories by effect are replaced by
 * those stories, each step is mapped to its narration, and what lacks the audio language drops
 * out.
 */
import type { GuideNarration } from '@/content/guides/stepTypes';
import type { ProcessedScenario } from '@/guide/processCampaign';
import type { ScenarioStateHelper } from '@/guide/scenarioState';
import type { ScenarioStep } from '@/guide/stepFlow';
import type { NarrationQueueItem } from '@/state/narration/tracks';

/** The recordings of the steps reached so far that exist in the audio language, in their order. */
export function getNarrationQueue(
  { steps, scenarioGuide }: ProcessedScenario,
  scenarioState: ScenarioStateHelper,
  audioLang: string | undefined,
): NarrationQueueItem[] {
  if (!audioLang) return [];
  // One level deep: the expanded steps don't pass through here again. An `effects` step without a
  // `story_step` yields nothing.
  const withStorySteps = (outer: ScenarioStep): ScenarioStep[] =>
    outer.step.type === 'effects'
      ? outer.step.effectsWithInput
          .flatMap(({ effects }) => effects)
          .flatMap((effect) =>
            effect.type === 'story_step'
              ? scenarioGuide.expandSteps(effect.steps, scenarioState, outer.campaignLog)
              : [],
          )
      : [outer];
  const narrationOf = ({ step }: ScenarioStep): GuideNarration | undefined => {
    // A resolution step only refers to its text, so the narration is looked up in the guide.
    if (step.type === 'resolution') return scenarioGuide.resolution(step.resolution)?.narration;
    return 'narration' in step ? step.narration : undefined;
  };
  const { campaignGuide } = scenarioGuide;
  // Has to be spread after the narration, whose `lang` is a list: the single language here
  // replaces it.
  const album = {
    lang: audioLang,
    campaignCode: campaignGuide.campaignCycleCode(),
    campaignName: campaignGuide.campaignName(),
    scenarioName: scenarioGuide.scenarioName(),
  };
  return steps
    .flatMap(withStorySteps)
    .map(narrationOf)
    .flatMap((narration) => (narration?.lang.includes(audioLang) ? { ...narration, ...album } : []));
}
