import { translate } from '@/content/i18n/translate';
import type { StandaloneScenarioInfo } from '@/guide/load';
import { CAMPAIGN_SETUP_ID } from '@/guide/scenarioId';
import { campaignNames, ownScenarioName } from '@/model/catalogue';
import { STANDALONE } from '@/model/cycles';
import { searchMatchesText } from '@/model/searchText';
import type { MiniCampaignModel } from '@/model/views';
import type { NamedResult } from '@/state/campaigns/scenarios';

export interface ListedCampaign {
  campaign: MiniCampaignModel;
  /** Of its cycle or its standalone scenario, where that is known. */
  title?: string;
  /** The scenario of the latest result. */
  scenario?: string;
}

function ownName({ cycleCode, latestScenarioResult: result }: MiniCampaignModel): string | undefined {
  if (!result) return undefined;
  return result.scenarioCode === CAMPAIGN_SETUP_ID ? translate`Campaign Setup` : ownScenarioName(cycleCode, result);
}

/** Its row names a scenario that is listed among the standalones. */
export const needsStandalones = (campaign: MiniCampaignModel): boolean =>
  !!campaign.standaloneId || (campaign.guided && !!campaign.latestScenarioResult && !ownName(campaign));

/** The latest result of each campaign that is kept by hand. */
export const resultsByHand = (campaigns: readonly MiniCampaignModel[]): NamedResult[] =>
  campaigns.flatMap(({ guided, cycleCode, latestScenarioResult: result }) =>
    result && !guided ? { cycleCode, result } : [],
  );

/** A standalone that names no scenario can't be opened, and so isn't listed. */
export function withTitles(
  campaigns: readonly MiniCampaignModel[],
  standalones: readonly StandaloneScenarioInfo[] = [],
  nameOf: (one: NamedResult) => string = ({ result }) => result.scenario,
): ListedCampaign[] {
  const cycles = new Map(Object.entries(campaignNames()));
  return campaigns.flatMap((campaign): ListedCampaign[] => {
    const { cycleCode = '', standaloneId, latestScenarioResult: result } = campaign;
    if (cycleCode !== STANDALONE) {
      const side = standalones.find(({ code }) => code === result?.scenarioCode);
      const scenario = ownName(campaign) ?? side?.name ?? (result && nameOf({ cycleCode, result }));
      return [{ campaign, title: cycles.get(cycleCode), scenario }];
    }
    if (!standaloneId) return [];
    const scenario = standalones.find(
      ({ type, id }) =>
        type === 'standalone' && id.campaignId === standaloneId.campaignId && id.scenarioId === standaloneId.scenarioId,
    );
    return [{ campaign, title: scenario?.name }];
  });
}

/** Those that match, the archived ones last. */
export function filterCampaigns(
  campaigns: readonly ListedCampaign[],
  searchTerm: string,
  showArchived: boolean,
): [shown: ListedCampaign[], someHidden: boolean] {
  const matching = campaigns.filter(({ campaign, title = '' }) =>
    searchMatchesText(searchTerm, [campaign.name, title]),
  );
  const current = matching.filter(({ campaign }) => !campaign.archived);
  const archived = matching.filter(({ campaign }) => campaign.archived);
  return showArchived ? [[...current, ...archived], false] : [current, archived.length > 0];
}
