import type { Storage } from './phone/storage';

const DATE = '2026-01-01T00:00:00.000Z';
const deck = (name: string, investigator_code: string, slots: Record<string, number>) => ({
  name,
  investigator_code,
  slots: { '01000': 1, ...slots },
  version: '1.0',
  date_creation: DATE,
  date_update: DATE,
});
const decks = {
  watch: deck('Lantern Watch', '01001', { '01006': 1, '01016': 2 }),
  strays: deck('Strays', '01005', { '01080': 2 }),
};
const campaign = (name: string, cycleCode: string, more: object = {}) => ({
  name,
  cycleCode,
  guided: true,
  deckIds: Object.keys(decks).map((uuid) => ({ uuid, local: true })),
  nonDeckInvestigators: ['01001', '01005'],
  weaknessSet: { packCodes: ['core'], assignedCards: {} },
  lastUpdated: DATE,
  ...more,
});
const campaigns = {
  trial: campaign('Sunday table', 'trial'),
  hand: campaign('Kept by hand', 'core', {
    guided: false,
    scenarioResults: [{ scenario: 'The Gathering', scenarioCode: 'torch', resolution: '1', xp: 3 }],
  }),
  tde: campaign('Dreams', 'tde', { linkUuid: { campaignIdA: 'tdea', campaignIdB: 'tdeb' } }),
  tdea: campaign('Dreams A', 'tdea', { linkedCampaignUuid: 'tdeb' }),
  tdeb: campaign('Dreams B', 'tdeb', { linkedCampaignUuid: 'tdea' }),
  alone: campaign('One evening', 'standalone', {
    standaloneId: { campaignId: 'side', scenarioId: 'against_the_wendigo' },
  }),
};
const answers = { inputs: [{ type: 'start_scenario', scenario: '$campaign_setup' }] };

/** Gives the phone a player with decks and campaigns, in the form in which the app keeps them. */
export function seedPlayer(storage: Storage): void {
  const db = storage.openDatabase('/data/SQLite/entries.db');
  db.exec('CREATE TABLE entry (key TEXT PRIMARY KEY NOT NULL, text TEXT)');
  const insert = db.prepare('INSERT INTO entry VALUES (?, ?)');
  const keep = (key: string, value: object) => insert.run(`store/${key}`, JSON.stringify(value));
  keep('settings', { version: 1, ignore_collection: true });
  for (const [uuid, it] of Object.entries(decks)) keep(`decks_2/all/${uuid}`, { uuid, local: true, ...it });
  for (const [uuid, it] of Object.entries(campaigns)) {
    keep(`campaigns_2/all/${uuid}`, { uuid, ...it });
    keep(`guides_2/all/${uuid}`, { uuid, ...answers });
  }
}
