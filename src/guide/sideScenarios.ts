/*
 * Prepares side scenarios for play inside a campaign. getCustomScenario writes a whole
 * GuideScenario from a name and a cost, with the campaign's own setup and resolution ids set into
 * its order of steps. insertCustomPlayScenarioStep takes a scenario that already exists and joins
 * its play-scenario question with the campaign's, so that a single step offers the branches of
 * both.
 */
import type { PlayScenarioInput } from '@/content/guides/inputTypes';
import type { GuideStep, InputStep } from '@/content/guides/stepTypes';
import type { GuideCampaign, GuideScenario } from '@/content/guides/types';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { StartSideScenarioInput } from '@/model/campaign';
import { createInvestigatorStatusStep } from './statusStep';
import {
  INTER_SCENARIO_CHANGES_STEP_ID,
  PLAY_SCENARIO_STEP_ID,
  PROCEED_STEP_ID,
  UPGRADE_DECKS_STEP_ID,
} from './stepIds';

/** The scenario that the players added by name and cost; no script holds it. */
export function getCustomScenario(
  campaign: GuideCampaign,
  { scenario, name = '', xpCost = 0 }: StartSideScenarioInput,
): GuideScenario {
  // setup gives the order of play, while steps is searched by id, so spend_xp_cost can be first in
  // one and last in the other. Ids that steps lacks are looked for among the campaign's shared
  // steps and the built-in ones. A cost of 3 becomes an earn_xp effect with a bonus of -3.
  return {
    id: scenario ?? '',
    scenario_name: name,
    full_name: name,
    header: '',
    setup: [
      'spend_xp_cost',
      ...(campaign.scenario_setup ?? []),
      PLAY_SCENARIO_STEP_ID,
      '$end_of_scenario_status',
      '$earn_xp',
      UPGRADE_DECKS_STEP_ID,
      ...(campaign.side_scenario_resolution ?? []),
      // Without it, what the players change after this scenario would be recorded and never applied.
      INTER_SCENARIO_CHANGES_STEP_ID,
      PROCEED_STEP_ID,
    ],
    steps: [
      createInvestigatorStatusStep('$end_of_scenario_status'),
      {
        id: '$earn_xp',
        type: 'input',
        text: translate`Each investigator earns experience equal to the Victory X value of each card in the victory display.`,
        input: {
          type: 'counter',
          text: translate`Victory display:`,
          effects: [{ type: 'earn_xp', investigator: 'all' }],
        },
      },
      { id: PLAY_SCENARIO_STEP_ID, type: 'input', input: { type: 'play_scenario', no_resolutions: true } },
      {
        id: 'spend_xp_cost',
        text: translatePlural(
          pluralMessageId`Each investigator pays ${xpCost} experience point to play this scenario.`,
          `Each investigator pays ${xpCost} experience points to play this scenario.`,
          xpCost,
        ),
        effects: [{ type: 'earn_xp', investigator: 'all', bonus: -xpCost, side_scenario_cost: true }],
      },
    ],
  };
}

type PlayStep = InputStep & { input: PlayScenarioInput };

const isPlayStep = (step: GuideStep): step is PlayStep =>
  step.id === PLAY_SCENARIO_STEP_ID && step.type === 'input' && step.input.type === 'play_scenario';

/** A side scenario as it is played inside a campaign: with the campaign's own branches of the play-scenario question. */
export function insertCustomPlayScenarioStep(campaign: GuideCampaign, scenario: GuideScenario): GuideScenario {
  const campaignSteps = campaign.side_scenario_steps ?? [];
  const ownSteps = scenario.steps ?? [];
  const campaignPlay = campaignSteps.find((step) => step.id === PLAY_SCENARIO_STEP_ID);
  // Without a play question of the campaign the scenario stays as it is, and the campaign's other
  // side scenario steps are not added either.
  if (!campaignPlay || !isPlayStep(campaignPlay)) return scenario;
  const ownPlay = ownSteps.find(isPlayStep);
  // The campaign's steps go first, so for an equal id a search finds the campaign's.
  if (!ownPlay) return { ...scenario, steps: [...campaignSteps, ...ownSteps] };

  // Both play steps must go before the merged one is added at the end: a search by id stops at the
  // first match and would not reach it.
  const others = [...campaignSteps, ...ownSteps].filter((step) => step.id !== PLAY_SCENARIO_STEP_ID);
  // no_resolutions is taken from the scenario alone; in the two lists the campaign's items come
  // before the scenario's.
  const merged: PlayStep = {
    id: PLAY_SCENARIO_STEP_ID,
    type: 'input',
    input: {
      type: 'play_scenario',
      no_resolutions: ownPlay.input.no_resolutions,
      branches: [...(campaignPlay.input.branches ?? []), ...(ownPlay.input.branches ?? [])],
      campaign_log: [...(campaignPlay.input.campaign_log ?? []), ...(ownPlay.input.campaign_log ?? [])],
    },
  };
  return { ...scenario, steps: [...others, merged] };
}
