import { logSubjects } from '@/content/guides/en/trackers/actions';
import { afterResolution, hub } from '@/content/guides/en/trackers/hub';
import type { GuideStep } from '@/content/guides/stepTypes';
import { PlayingScenarioBranch } from '@/guide/stepIds';
import type { CampaignId, GuideInput } from '@/model/campaign';
import { GuideGame, guideOf, guideOfSteps } from '../guide/game';
import type { Device } from './device';
import { GuidePage, linesOf } from './guidePage';

/** A scenario with its two menus, the hub and the one after the resolution, from which players write into the log. */

const SETUP = '$campaign_setup';
const SCENARIO = 'menus';
/** The choices of each. */
const MENUS = { play_scenario: { write: 0, end: PlayingScenarioBranch.RESOLUTION }, choose_one: { write: 2, end: 0 } };

const { campaign } = guideOfSteps({ [SCENARIO]: [] }).campaign;
const subjects = logSubjects(campaign.campaign_log.slice(0, 1), {
  campaignId: campaign.id,
  sections: [],
  supplies: [],
});
const [during, after] = [hub(subjects), afterResolution(subjects)];
const playScenario: GuideStep = {
  id: '$play_scenario',
  type: 'input',
  input: {
    type: 'play_scenario',
    branches: subjects.map(({ id }) => ({ id, steps: [`$play_write_${id}`] })),
    no_resolutions: true,
  },
};
const guide = guideOf({
  campaign,
  scenarios: [
    {
      id: SCENARIO,
      scenario_name: SCENARIO,
      full_name: SCENARIO,
      header: '',
      type: 'interlude',
      setup: ['$play_scenario', '$after'],
      steps: [playScenario, ...during.steps, after.question, ...after.steps],
    },
  ],
});

/** What players do on the page of this scenario. */
export class MenuPage extends GuidePage {
  constructor(device: Device, id: Required<CampaignId>) {
    super(guide, device, id, SCENARIO);
  }

  start() {
    this.campaign().startScenario(SETUP);
    this.campaign().startScenario(SCENARIO);
  }

  /** Whether a menu was there to choose from. */
  choose(what: 'write' | 'end'): boolean {
    const { id = '', input } = this.question() ?? {};
    const menu = input?.type === 'play_scenario' || input?.type === 'choose_one' ? MENUS[input.type] : undefined;
    if (menu) this.answers().setChoice(id, menu[what]);
    return !!menu;
  }

  /** Whether a text was asked for. */
  write(text: string): boolean {
    const { id = '', input } = this.question() ?? {};
    if (input?.type === 'text_box') this.answers().setText(id, text);
    return input?.type === 'text_box';
  }
}

export const isOfMenus = ({ scenario }: { scenario?: unknown }): boolean => scenario === SCENARIO;

/** The log that follows from the recorded answers, once both menus have been ended. */
export function linesAfter(inputs: GuideInput[]): string[] {
  const campaign = new GuideGame({ guide }).replay({ uuid: '', inputs });
  const last = campaign.scenarios.find(({ id }) => id.scenarioId === SCENARIO)?.steps.at(-1)?.step;
  if (last?.type !== 'input') return linesOf(campaign).filter(Boolean);
  const { id: step, input } = last;
  const of = { scenario: SCENARIO, step };
  if (input.type === 'text_box') return linesAfter([...inputs, { ...of, type: 'text', text: '' }]);
  const { end } = MENUS[input.type as keyof typeof MENUS];
  return linesAfter([...inputs, { ...of, type: 'choice', choice: end }]);
}
