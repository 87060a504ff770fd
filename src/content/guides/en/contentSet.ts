import type { ContentSet } from '../types';

/** The English guide content, which also serves every language without files of its own. */
export const contentSet: ContentSet = {
  allCampaigns: [],
  allLogEntries: [],
  encounterSets: {},
  errata: {},
};
