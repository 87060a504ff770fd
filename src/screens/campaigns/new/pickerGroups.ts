import { translate, translationContext } from '@/content/i18n/translate';
import type { StandaloneScenarioInfo } from '@/guide/load';
import type { CampaignChoice } from '@/model/campaignChoice';
import { campaignName } from '@/model/catalogue';
import { type Collection, packInCollection } from '@/model/collection';
import { ALL_CAMPAIGNS, CORE, EOE, FHV, GUIDED_CAMPAIGNS, TDE, TDEA, TDEB } from '@/model/cycles';

/** What the picker of a new campaign lists under which title. */

export interface ChoiceGroup {
  title: string;
  choices: CampaignChoice[];
}

export const cycleChoice = (code: string): CampaignChoice => ({
  type: 'campaign',
  code,
  name: campaignName(code) ?? translationContext('campaign').translate`Custom`,
  hasGuide: GUIDED_CAMPAIGNS.has(code),
});

/** Campaigns that come in a box with another code than their own. */
const BOXES: Record<string, string> = { [TDEA]: TDE, [TDEB]: TDE, [EOE]: 'eoec', [FHV]: 'fhvc', [CORE]: 'rcore' };

const ownsCycle = (code: string, collection: Collection): boolean =>
  packInCollection(code, true, collection) ||
  (code === CORE && !collection.no_core) ||
  !!collection[BOXES[code] ?? code];

/** The official campaigns, those that the user owns first. */
export function cycleGroups(collection: Collection, ignoreCollection: boolean): ChoiceGroup[] {
  const withOwnership = (owned: boolean) =>
    ALL_CAMPAIGNS.filter((code) => (ignoreCollection || ownsCycle(code, collection)) === owned).map(cycleChoice);
  return [
    { title: translate`My Campaigns`, choices: withOwnership(true) },
    { title: translate`Other Campaigns`, choices: withOwnership(false) },
  ].filter(({ choices }) => choices.length);
}

/** `standalones` come sorted by name, and stay so within each group. */
export function standaloneGroups(standalones: readonly StandaloneScenarioInfo[]): ChoiceGroup[] {
  const groups = new Map<string, ChoiceGroup>([
    ['side', { title: translate`Standalone`, choices: [] }],
    ['challenge', { title: translate`Challenge Scenarios`, choices: [] }],
    ['custom_side', { title: translate`Fan-made Scenarios`, choices: [] }],
  ]);
  for (const entry of [...standalones].sort((a, b) => a.campaignPosition - b.campaignPosition)) {
    const key = entry.specialGroup ?? entry.campaign;
    if (!groups.has(key)) groups.set(key, { title: campaignName(key) ?? translate`Unknown campaign`, choices: [] });
  }
  for (const entry of standalones) {
    groups
      .get(entry.specialGroup ?? entry.campaign)
      ?.choices.push(
        entry.type === 'campaign'
          ? cycleChoice(entry.id)
          : { type: 'standalone', id: entry.id, name: entry.name, hasGuide: true },
      );
  }
  return [...groups.values()].filter(({ choices }) => choices.length);
}
