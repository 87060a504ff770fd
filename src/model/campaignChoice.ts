import type { StandaloneId } from './campaign';

/** What a new campaign is to be played from: a cycle, or one scenario on its own. */
export type CampaignChoice = { name: string; hasGuide: boolean } & (
  | { type: 'campaign'; code: string }
  | { type: 'standalone'; id: StandaloneId }
);
