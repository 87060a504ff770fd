import { loadAll, loadStandalones, loadTrial } from '@/content/guides/load';
import type {
  CampaignScript,
  ContentSet,
  GuideScenario,
  LogEntrySection,
  LogEntrySet,
  StandaloneItem,
} from '@/content/guides/types';
import type { StandaloneId } from '@/model/campaign';
import { TRIAL } from '@/model/cycles';
import { CampaignGuide } from './campaignGuide';

/** Guides, standalones and scenario names from the shipped content of a language. */

const SIDE = 'side';

/** A campaign's log texts with those of the side scenarios, which can be played inside any campaign. */
export function combineCampaignLog(log: LogEntrySet, side: LogEntrySet): LogEntrySet {
  const own = new Set(log.sections.map(({ section }) => section));
  const merged = log.sections.map((section): LogEntrySection => {
    const added = side.sections.find((candidate) => candidate.section === section.section);
    return added ? { ...section, entries: [...section.entries, ...added.entries] } : section;
  });
  return { ...log, sections: [...merged, ...side.sections.filter(({ section }) => !own.has(section))] };
}

const findCampaign = ({ allCampaigns }: ContentSet, id: string) => allCampaigns.get(id)?.();
const findLog = ({ allLogEntries }: ContentSet, id: string) => allLogEntries.get(id)?.();

function buildGuide(content: ContentSet, campaignId: string): CampaignGuide | undefined {
  const campaign = findCampaign(content, campaignId);
  const log = findLog(content, campaignId);
  const side = findCampaign(content, SIDE);
  const sideLog = findLog(content, SIDE);
  if (!campaign || !log || !side || !sideLog) return undefined;
  return new CampaignGuide(campaign, combineCampaignLog(log, sideLog), content.encounterSets, side, content.errata);
}

const guides = new Map<string, CampaignGuide | undefined>();

/**
 * The guide of a campaign, or nothing when this version of the app has none. All screens of a language get the same
 * object, so that one can build on what another computed.
 */
export async function getCampaignGuide(campaignId: string, lang: string): Promise<CampaignGuide | undefined> {
  const content = await (campaignId === TRIAL ? loadTrial(lang) : loadAll(lang));
  const key = `${lang} ${campaignId}`;
  if (!guides.has(key)) guides.set(key, content && buildGuide(content, campaignId));
  return guides.get(key);
}

/** The same without waiting, for a guide that was asked for before; nothing when it wasn't. */
export const loadedCampaignGuide = (campaignId: string, lang: string): CampaignGuide | undefined =>
  guides.get(`${lang} ${campaignId}`);

export type StandaloneScenarioInfo = {
  name: string;
  /** The scenario's or the campaign's id. */
  code: string;
  /** The campaign under which it is listed. */
  campaign: string;
  campaignPosition: number;
  specialGroup?: 'custom_side' | 'challenge';
} & ({ type: 'standalone'; id: StandaloneId } | { type: 'campaign'; id: string });

type Item<Type extends StandaloneItem['type']> = Extract<StandaloneItem, { type: Type }>;

function findStandaloneCampaign({ campaignId }: Item<'campaign'>, content: ContentSet) {
  const campaign = findCampaign(content, campaignId);
  const logEntries = findLog(content, campaignId);
  return campaign && logEntries && { campaign, logEntries };
}

function findStandaloneScenario({ campaignId, scenarioId }: Item<'scenario'>, content: ContentSet) {
  const found = findStandaloneCampaign({ type: 'campaign', campaignId }, content);
  const scenario = found?.campaign.scenarios.find(({ id }) => id === scenarioId);
  return found && scenario && { ...found, scenario };
}

function specialGroup({ campaign }: CampaignScript, { custom, challenge }: GuideScenario) {
  if (campaign.id !== SIDE) return undefined;
  return custom ? 'custom_side' : challenge && 'challenge';
}

function standaloneInfo(item: StandaloneItem, content: ContentSet): StandaloneScenarioInfo | undefined {
  if (item.type === 'campaign') {
    const header = findStandaloneCampaign(item, content)?.campaign.campaign;
    return (
      header && {
        type: 'campaign',
        id: item.campaignId,
        name: header.name,
        code: header.id,
        campaign: SIDE,
        campaignPosition: 0,
      }
    );
  }
  const found = findStandaloneScenario(item, content);
  if (!found) return undefined;
  const { campaign, scenario } = found;
  return {
    type: 'standalone',
    id: { campaignId: item.campaignId, scenarioId: item.scenarioId },
    name: scenario.scenario_name,
    code: scenario.id,
    campaign: campaign.campaign.id,
    campaignPosition: campaign.campaign.position ?? 0,
    specialGroup: specialGroup(campaign, scenario),
  };
}

/** Everything that can be played on its own in a language, by name. */
export async function getStandaloneScenarios(lang: string): Promise<StandaloneScenarioInfo[]> {
  const [content, items] = await Promise.all([loadAll(lang), loadStandalones()]);
  const infos = items.flatMap((item) => {
    const info = standaloneInfo(item, content);
    if (!info) console.log(`Could not find ${JSON.stringify(item)}`);
    return info ?? [];
  });
  return infos.sort((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name)));
}

interface ScenarioName {
  id: string;
  name: string;
}

/** The names of all scenarios of a language. */
export async function getScenarioNames(lang: string): Promise<ScenarioName[]> {
  const sets = await Promise.all([loadTrial(lang), loadAll(lang)]);
  const scripts = sets.flatMap((content) => [...(content?.allCampaigns.values() ?? [])]);
  return scripts.flatMap((script) =>
    // The scenario "core" only holds steps that others share.
    script()
      .scenarios.filter(({ id }) => id !== 'core')
      .map(({ id, scenario_name }) => ({ id, name: scenario_name })),
  );
}
