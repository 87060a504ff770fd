/*
 * Gathers in one place the screen names and props for opening a campaign's side screens. The
 * callers hand over ids and data, and most functions add a translated title through `titled`,
 * which looks the text up at each opening. All of them push onto the stack of the screen `from`,
 * except the deck selector, which opens as a modal and so needs no such id.
 */
import { translate } from '@/content/i18n/translate';
import type { CampaignGuide } from '@/guide/campaignGuide';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import type { CampaignId } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { ChaosBag } from '@/model/chaosBag';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { ComponentId, ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { isIOS } from '@/ui/style/device';

/** How the side screens of a campaign are opened from anywhere. */

const titled = (title: string): ScreenOptions => ({ topBar: { title, backTitle: translate`Back` } });

/** Without a code it starts with the first scenario that is still to be played. */
export function showAddScenarioResult(from: ComponentId, id: CampaignId, scenarioCode?: string): void {
  // No screen options go along here, so this opener sets neither a title nor a back label.
  shell.push(from, 'Campaign.AddResult', { id, scenarioCode });
}

export function showDrawChaosBag(
  from: ComponentId,
  campaignId: CampaignId,
  investigators: Card[] | undefined,
  cycleCode: string,
): void {
  // The investigators may still be undefined at the caller; the screen gets an empty list then.
  shell.push(
    from,
    'Campaign.DrawChaosBag',
    { campaignId, allInvestigators: investigators ?? [], cycleCode },
    titled(translate`Chaos Bag`),
  );
}

export function showChaosBagOddsCalculator(
  from: ComponentId,
  campaignId: CampaignId,
  investigators: readonly Card[],
): void {
  // This screen takes codes, whereas the one for drawing tokens takes whole cards.
  const investigatorIds = investigators.map(({ code }) => code);
  shell.push(from, 'OddsCalculator', { campaignId, investigatorIds }, titled(translate`Odds Calculator`));
}

export function showDrawWeakness(from: ComponentId, campaignId: CampaignId): void {
  shell.push(from, 'Dialog.CampaignDrawWeakness', { campaignId }, titled(translate`Draw Weaknesses`));
}

export function showGuideDrawChaosBag(
  from: ComponentId,
  campaignId: CampaignId,
  investigatorIds: string[],
  scenarioId: string | undefined,
  standalone: boolean,
): void {
  // The guide's screen gets investigators by code, with the scenario and `standalone` beside them,
  // unlike the `Campaign.DrawChaosBag` screen.
  shell.push(
    from,
    'Guide.DrawChaosBag',
    { campaignId, investigatorIds, scenarioId, standalone },
    titled(translate`Chaos Bag`),
  );
}

export function showGuideChaosBagOddsCalculator(
  from: ComponentId,
  campaignId: CampaignId,
  chaosBag: ChaosBag,
  investigatorIds: string[],
  scenarioId: string | undefined,
  standalone: boolean,
  processedCampaign: ProcessedCampaign | undefined,
): void {
  // The bag is the one the caller passes in, not one named by the campaign id alone.
  // `processedCampaign` may be undefined.
  shell.push(
    from,
    'Guide.OddsCalculator',
    { campaignId, investigatorIds, chaosBag, scenarioId, standalone, processedCampaign },
    titled(translate`Odds Calculator`),
  );
}

export function showGuideCampaignLog(
  from: ComponentId,
  campaignId: CampaignId,
  campaignGuide: CampaignGuide,
  campaignLog: GuidedCampaignLog,
  options: { standalone?: boolean; hideChaosBag?: boolean },
  scenarioId?: string,
  processedCampaign?: ProcessedCampaign,
): void {
  // `options` is spread last, so `standalone` and `hideChaosBag` arrive as plain props beside the
  // others, and are absent when the caller leaves them out.
  shell.push(
    from,
    'Guide.Log',
    { campaignId, campaignGuide, campaignLog, scenarioId, processedCampaign, ...options },
    titled(translate`Campaign Log`),
  );
}

export function showDeckSelector(props: ScreenProps['Dialog.DeckSelector']): void {
  // `overCurrentContext` applies on platforms other than iOS, the same choice as for deck modals.
  shell.showModal('Dialog.DeckSelector', props, {
    modal: { presentation: isIOS ? 'fullScreen' : 'overCurrentContext' },
  });
}
