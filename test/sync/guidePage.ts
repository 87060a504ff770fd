/*
 * Replays a campaign guide over the answers that one device holds, so that a test can see the open
 * question and answer it as a player would. No campaign state is kept between calls: it is built
 * anew from the device's views each time, so the page is as far behind as the device. Answers go
 * out through the device's writer.
 */
import { askedIn } from '@/guide/askedIn';
import type { CampaignGuide } from '@/guide/campaignGuide';
import { CampaignStateHelper } from '@/guide/campaignState';
import { type ProcessedCampaign, processCampaign } from '@/guide/processCampaign';
import { ScenarioStateHelper } from '@/guide/scenarioState';
import type { CampaignId } from '@/model/campaign';
import { campaignGuideActions, type GuideScreenActions } from '@/state/guide/guideActions';
import type { Device } from './device';

/** The page of a guided scenario as a device knows it, which may be behind. */
export class GuidePage {
  constructor(
    private readonly guide: CampaignGuide,
    private readonly device: Device,
    private readonly id: Required<CampaignId>,
    private readonly scenarioId: string,
  ) {}

  /**
   * Needs a connection whose views already hold this campaign's guide, and throws otherwise. An
   * undo is confirmed at once, since no dialog is there to ask.
   */
  campaign = (): CampaignStateHelper => {
    const answers = this.device.connection?.views.guide(this.id.serverId);
    if (!answers) throw new Error('The answers are not there');
    const screen = { confirmUndo: (_, undo) => undo() } as Partial<GuideScreenActions> as GuideScreenActions;
    const actions = campaignGuideActions(this.device.writer(this.id), this.guide, screen);
    return new CampaignStateHelper(answers, undefined, {}, actions, 1);
  };

  process = (): ProcessedCampaign => processCampaign(this.guide, this.campaign(), undefined, undefined, 'en');

  private steps = () =>
    this.process().scenarios.find(({ id }) => id.encodedScenarioId === this.scenarioId)?.steps ?? [];

  /** What the page asks; nothing when the scenario is over. */
  question() {
    // Only the last step can still be waiting for an answer. A scenario that the guide doesn't
    // list has no steps and gives undefined too.
    const step = this.steps().at(-1)?.step;
    return step?.type === 'input' ? step : undefined;
  }

  answers = (): ScenarioStateHelper => new ScenarioStateHelper(this.scenarioId, this.campaign(), askedIn(this.steps()));
}

/** The lines of the log that players have written themselves. */
export const linesOf = ({ campaignLog }: ProcessedCampaign): string[] =>
  (campaignLog.sections.campaign_notes?.entries ?? []).flatMap((entry) =>
    entry.type === 'freeform' ? entry.text.split('\n') : [],
  );
