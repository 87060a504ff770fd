import { encounterSets } from '@/content/encounters/en';
import { coreLog } from '@/content/logs/en/core';
import { dwlLog } from '@/content/logs/en/dwl';
import type { ContentSet, LogEntrySet } from '../types';
import { dwl } from './dwl/campaign';
import { fof } from './fof';
import { side } from './side';

/** Also a campaign whose log has no texts of its own needs its set: without one it can't be opened. */
const noLogTexts = (campaignId: string): LogEntrySet => ({ campaignId, sections: [], supplies: [] });

/** The English guide content, which also serves every language without files of its own. */
export const contentSet: ContentSet = {
  allCampaigns: new Map([dwl, fof, side].map((script) => [script.campaign.id, () => script])),
  allLogEntries: new Map(
    [coreLog, dwlLog, noLogTexts('fof'), noLogTexts('side')].map((log) => [log.campaignId, () => log]),
  ),
  encounterSets,
  errata: { cards: [], faq: [] },
};
