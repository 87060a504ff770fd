import { encounterSets } from '@/content/encounters/en';
import { dwlLog } from '@/content/logs/en/dwl';
import { kept } from '../kept';
import type { CampaignScript, ContentSet, LogEntrySet } from '../types';
import { dwl } from './dwl/campaign';
import { fof } from './fof';
import { noLogTexts } from './parts';
import { side } from './side';
import { TRACKERS } from './trackers/table';
import { tracker, trackerLog } from './trackers/tracker';

const forTrackers = <T>(build: (id: string) => T) =>
  Object.keys(TRACKERS).map((id): [string, () => T] => [id, kept(() => build(id))]);

/** The English guide content, which also serves every language without files of its own. */
export const contentSet: ContentSet = {
  allCampaigns: new Map<string, () => CampaignScript>([
    ['dwl', () => dwl],
    ['fof', () => fof],
    ['side', () => side],
    ...forTrackers(tracker),
  ]),
  // also a campaign whose log has no texts of its own needs its set: without one it can't be opened
  allLogEntries: new Map<string, () => LogEntrySet>([
    ['dwl', () => dwlLog],
    ['fof', () => noLogTexts('fof')],
    ['side', () => noLogTexts('side')],
    ...forTrackers(trackerLog),
  ]),
  encounterSets,
  errata: { cards: [], faq: [] },
};
