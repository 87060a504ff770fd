/*
 * Opens the scenario and rules screens of a guided campaign by pushing them onto the shell, each
 * with a top bar from the same helper. Opening a playable scenario also starts it in the campaign
 * state, while a scenario of another type is only shown. The rules screen depends on its title:
 * the function that words it also decides, by giving none, that there is nothing to open.
 */
import type { FaqQuestion, GuideRule } from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import type { CampaignStateHelper } from '@/guide/campaignState';
import type { ProcessedCampaign, ProcessedScenario } from '@/guide/processCampaign';
import { CAMPAIGN_SETUP_ID } from '@/guide/scenarioId';
import type { CampaignId } from '@/model/campaign';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

/** How the screens of a guided campaign open each other. */

export const guideTopBar = (title: string, subtitle?: string): ScreenOptions => ({
  topBar: { title, subtitle, backTitle: translate`Back` },
});

/** Starts the scenario when it is the one to play next. */
export function showScenario(
  componentId: ComponentId,
  { type, id, scenarioGuide }: ProcessedScenario,
  campaignId: CampaignId,
  campaignState: CampaignStateHelper,
  subtitle: string | undefined,
  showLinkedScenario: ((scenarioId: string) => void) | undefined,
  processedCampaign: ProcessedCampaign,
): void {
  const scenarioId = id.encodedScenarioId;
  // The start comes before the push, so the screen opens on a campaign state that has already been
  // told of it. Scenarios of other types skip this, so looking at one again doesn't start it.
  if (type === 'playable') campaignState.startScenario(scenarioId);
  shell.push(
    componentId,
    'Guide.Scenario',
    { campaignId, scenarioId, showLinkedScenario, processedCampaign },
    guideTopBar(scenarioGuide.scenarioName(), subtitle),
  );
}

interface RulesAndFaq {
  rules: GuideRule[];
  campaignErrata: FaqQuestion[];
  scenarioErrata?: FaqQuestion[];
  scenarioId?: string;
  standalone?: boolean;
}

/** Nothing when there is nothing to read. */
export function rulesTitle({ rules, campaignErrata, scenarioErrata, scenarioId }: RulesAndFaq): string | undefined {
  // Missing scenario errata count as none, the same as an empty list.
  const hasFaq = campaignErrata.length > 0 || !!scenarioErrata?.length;
  // Two rules, one campaign erratum and no `scenarioId` give "Campaign Rules & FAQ"; with a
  // `scenarioId` the same content gives "Rules & FAQ".
  if (rules.length && hasFaq) return scenarioId ? translate`Rules & FAQ` : translate`Campaign Rules & FAQ`;
  if (rules.length) return scenarioId ? translate`Rules` : translate`Campaign Rules`;
  if (hasFaq) return scenarioId ? translate`FAQ` : translate`Campaign FAQ`;
  return undefined;
}

export function showRules(componentId: ComponentId, campaignId: CampaignId, content: RulesAndFaq): void {
  const title = rulesTitle(content);
  if (!title) return;
  // The defaults are filled in only after the title is chosen, because `rulesTitle` tells a
  // campaign's rules from a scenario's by the missing `scenarioId`.
  const { rules, campaignErrata, scenarioErrata = [], scenarioId = CAMPAIGN_SETUP_ID, standalone } = content;
  shell.push(
    componentId,
    'Guide.Rules',
    { campaignId, scenarioId, standalone, rules, campaignErrata, scenarioErrata },
    guideTopBar(title),
  );
}
