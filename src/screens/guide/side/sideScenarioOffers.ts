/*
 * Decides whether a side scenario fits at the current point of a campaign, which ones are on offer
 * and how their cost is worded. The functions share no state and work on what they are given: the
 * guide, the campaign state and the processed campaign. The button relies on the first answer, the
 * choosing screen on the second, and each row of the list on the third.
 */
import type { GuideScenario } from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import type { CampaignGuide } from '@/guide/campaignGuide';
import type { CampaignStateHelper } from '@/guide/campaignState';
import type { ProcessedCampaign, ProcessedScenario } from '@/guide/processCampaign';
import { scenarioBeforeBreak } from '../campaignProgress';

/** When a side scenario may be played, which ones, and at what cost. */

/** The scenario that a side scenario would follow; nothing while none may be added. */
export function scenarioBeforeSide(
  campaignGuide: CampaignGuide,
  campaignState: CampaignStateHelper,
  { scenarios, campaignLog }: ProcessedCampaign,
): ProcessedScenario | undefined {
  const { noSideScenario, result } = campaignLog.campaignData;
  // with a map, side scenarios are reached by travelling
  if (campaignGuide.campaignMap() || noSideScenario || result === 'lose') return undefined;
  // Everything below judges the gap right after this scenario, and it is also the value returned
  // when there is room.
  const last = scenarioBeforeBreak({ scenarios });
  if (!last) return undefined;
  // A replay shows as the next entry having the same scenario id: with entries a, a and last being
  // the first of them, the gap is refused. If last is the final entry, the lookup gives undefined,
  // which never equals an id.
  const replayFollows = scenarios[scenarios.indexOf(last) + 1]?.id.scenarioId === last.id.scenarioId;
  // Completed interludes don't count, so a campaign that has only had its opening interlude has no
  // room yet.
  const onePlayed = scenarios.some(
    (one) => one.type === 'completed' && one.scenarioGuide.scenarioType() === 'scenario',
  );
  if (replayFollows || !onePlayed) return undefined;
  const next = campaignGuide.nextScenario(campaignState, campaignLog, false)?.scenario;
  // An epilogue is never held up, whatever its flags; an interlude is, if it sets
  // allow_side_scenario. With no next scenario at all this is false, and last is returned.
  const mustFollowAtOnce = next?.type === 'epilogue' || (next?.type === 'interlude' && !next.allow_side_scenario);
  return mustFollowAtOnce ? undefined : last;
}

/** Each is played once in a campaign. */
export function offeredSideScenarios(
  all: readonly GuideScenario[],
  inCampaign: readonly Pick<ProcessedScenario, 'id'>[],
): Record<'side' | 'challenge', GuideScenario[]> {
  // Any entry with the same scenario id excludes a scenario, whether or not it is completed. Since
  // filter returns a new array, the in-place sort leaves the readonly input untouched. Names are
  // compared with the plain string operators, not by the rules of a language.
  const offered = all
    .filter((one) => one.side_scenario_type !== 'standalone' && !inCampaign.some(({ id }) => id.scenarioId === one.id))
    .sort((a, b) => (a.full_name < b.full_name ? -1 : a.full_name > b.full_name ? 1 : 0));
  // A scenario without side_scenario_type lands under side, since only 'challenge' is singled out.
  return {
    side: offered.filter((one) => one.side_scenario_type !== 'challenge'),
    challenge: offered.filter((one) => one.side_scenario_type === 'challenge'),
  };
}

export const challengeOf = ({ side_scenario_type, challenge }: GuideScenario) =>
  side_scenario_type === 'challenge' ? challenge : undefined;

/** The cards of a challenge, as far as the database has them. */
type ChallengeCards = Partial<Record<'investigator' | 'discount', { name: string }>>;

/** The lines below a side scenario's name. */
export function costLines(scenario: GuideScenario, useTime: boolean, cards: ChallengeCards): string[] {
  // A missing cost is shown as 0, matching what AddSideScenarioView charges for it.
  const { xp_cost: xpCost = 0, custom } = scenario;
  const timeCost = translate`Time cost: ${xpCost}`;
  const challenge = challengeOf(scenario);
  if (!challenge) {
    const cost = useTime ? timeCost : translate`Experience cost: ${xpCost}`;
    return custom ? [translate`Fan-made scenario by ${custom.creator}`, cost] : [cost];
  }

  // The investigator takes precedence; the discount card is a stand-by whose name then also
  // appears in the heading line.
  const investigator = cards.investigator ?? cards.discount;
  // Every line below needs a name, so without either card there are none.
  if (!investigator) return [];
  const kind = custom
    ? translate`${investigator.name} Fan-Made Challenge Scenario by ${custom.creator}`
    : translate`${investigator.name} Challenge Scenario`;
  const extra = challenge.xp_cost;
  // Time covers only the base cost. The challenge's extra remains in experience and gets its own
  // line: with 2 and 1, time cost 2 and additional experience cost 1.
  if (useTime) return [kind, timeCost, translate`Additional experience cost for ${investigator.name}: ${extra}`];
  // With a base of 2 and an extra of 1 this is 3. The investigator pays the 3 and the others 2,
  // but with a discount card it is the other way round: decks that include it pay 2 and all others
  // 3.
  const challengeCost = xpCost + extra;
  return [
    kind,
    cards.investigator
      ? translate`Experience cost: ${challengeCost} for ${investigator.name}, ${xpCost} for each other investigator`
      : translate`Experience cost: ${xpCost} for decks that include ${investigator.name}, ${challengeCost} for each other player`,
  ];
}
