/*
 * Writes a ready-made player into a phone's storage: settings, the decks of `DECKS` and the
 * campaigns below with their guides, each as a row of JSON. The database stays open in `storage`,
 * so whoever opens the same path there finds the rows. It works once for each storage, as creating
 * the table again would throw.
 */
import { DECKS, guidedCampaign } from '../e2e/guidePlay';
import type { Storage } from './phone/storage';

/**
 * The keys serve as the campaigns' ids: `tde` links `tdea` and `tdeb`, which name each other, so
 * they change together.
 */
const campaigns = {
  trial: guidedCampaign('Sunday table', 'trial'),
  hand: {
    ...guidedCampaign('Kept by hand', 'core'),
    guided: false,
    scenarioResults: [{ scenario: 'The Gathering', scenarioCode: 'torch', resolution: '1', xp: 3 }],
  },
  tde: { ...guidedCampaign('Dreams', 'tde'), linkUuid: { campaignIdA: 'tdea', campaignIdB: 'tdeb' } },
  tdea: { ...guidedCampaign('Dreams A', 'tdea'), linkedCampaignUuid: 'tdeb' },
  tdeb: { ...guidedCampaign('Dreams B', 'tdeb'), linkedCampaignUuid: 'tdea' },
  alone: {
    ...guidedCampaign('One evening', 'standalone'),
    standaloneId: { campaignId: 'side', scenarioId: 'against_the_wendigo' },
  },
};
const answers = { inputs: [{ type: 'start_scenario', scenario: '$campaign_setup' }] };

/** Gives the phone a player with decks and campaigns, in the form in which the app keeps them. */
export function seedPlayer(storage: Storage): void {
  const db = storage.openDatabase('/data/SQLite/entries.db');
  db.exec('CREATE TABLE entry (key TEXT PRIMARY KEY NOT NULL, text TEXT)');
  const insert = db.prepare('INSERT INTO entry VALUES (?, ?)');
  const keep = (key: string, value: object) => insert.run(`store/${key}`, JSON.stringify(value));
  keep('settings', { version: 1, ignore_collection: true });
  // A deck's own fields win, as they're spread last.
  for (const [uuid, it] of Object.entries(DECKS)) keep(`decks_2/all/${uuid}`, { uuid, local: true, ...it });
  for (const [uuid, it] of Object.entries(campaigns)) {
    keep(`campaigns_2/all/${uuid}`, { uuid, ...it });
    keep(`guides_2/all/${uuid}`, { uuid, ...answers });
  }
}
