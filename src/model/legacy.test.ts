/*
 * Checks the conversion of decks, campaigns, guide answers and chaos bag draws that are linked by
 * number into records linked by UUID. Small builders fill in the required fields, and `migrate`
 * keys the records by their old number before it hands them to `migrateV1`. Decks are converted
 * before campaigns, and both draw from the same counter of new ids.
 */
import { expect, test } from 'vitest';
import type { GuideInput } from './campaign';
import { type LegacyCampaign, type LegacyDeck, migrateV1 } from './legacy';

const deck = (id: number, more: Partial<LegacyDeck> = {}): LegacyDeck => ({
  id,
  name: '',
  investigator_code: '',
  slots: {},
  date_creation: '',
  date_update: '',
  ...more,
});
const campaign = (id: number, more: Partial<LegacyCampaign> = {}): LegacyCampaign => ({
  id,
  name: '',
  cycleCode: 'core',
  ...more,
});
/**
 * Object keys that are whole numbers come first and ascending, others after them as inserted:
 * decks -5, 6, 9 and 7 are read as 6, 7, 9, -5.
 */
const byId = <T extends { id: number }>(...records: T[]) =>
  Object.fromEntries(records.map((record) => [record.id, record]));

function migrate(decks: LegacyDeck[], campaigns: LegacyCampaign[], guides = {}, bags = {}) {
  let made = 0;
  return migrateV1(byId(...decks), byId(...campaigns), guides, bags, () => `new${++made}`);
}
const website = (id: number) => ({ uuid: `${id}`, local: false, id, vodarozer_user: -1 });

test('decks get ids and links; one without cards is dropped with the links to it', () => {
  // The link of deck 7 to this one finds no new id and ends up undefined.
  const broken = { ...deck(9), slots: undefined };
  const { decks } = migrate(
    [deck(-5, { next_deck: 6 }), deck(6, { previous_deck: -5 }), broken, deck(7, { previous_deck: 9 })],
    [],
  );
  // The result is keyed by UUID, so "6" and "7" come before "new1" here too.
  expect(decks).toEqual([
    expect.objectContaining({ id: 6, user_id: -1, previousDeckId: { uuid: 'new1', local: true } }),
    expect.objectContaining({ id: 7, previousDeckId: undefined }),
    expect.objectContaining({ uuid: 'new1', local: true, nextDeckId: website(6) }),
  ]);
  expect(decks[2]).not.toHaveProperty('id');
});

test('a campaign that names the latest deck gets the first of its chain', () => {
  const chain = [deck(5, { next_deck: 6 }), deck(6, { previous_deck: 5, next_deck: 7 }), deck(7, { previous_deck: 6 })];
  // From 7 the links lead back over 6 to 5, and the unknown 8 is left out. In the second campaign
  // `baseDeckIds` takes precedence and is not followed back, so 6 stays 6.
  const { campaigns } = migrate(chain, [
    campaign(1, { latestDeckIds: [7, 8] }),
    campaign(2, { baseDeckIds: [6], latestDeckIds: [7] }),
  ]);
  expect(campaigns.map(({ deckIds }) => deckIds)).toEqual([[website(5)], [website(6)]]);
});

test('a linked pair keeps its links', () => {
  const { campaigns } = migrate(
    [],
    [
      campaign(1, { uuid: 'p', link: { campaignIdA: 2, campaignIdB: 3 } }),
      campaign(2, { linkedCampaignId: 3 }),
      campaign(3, { linkedCampaignId: 2 }),
    ],
  );
  const [parent, a, b] = campaigns;
  // Campaigns 2 and 3 have no UUID and get made ones, so the links are compared with the results
  // instead of fixed texts.
  expect(parent?.linkUuid).toEqual({ campaignIdA: a?.uuid, campaignIdB: b?.uuid });
  expect([a?.linkedCampaignUuid, b?.linkedCampaignUuid]).toEqual([b?.uuid, a?.uuid]);
});

test('answers and draws are found under their campaign, whatever id they had', () => {
  const upgraded: GuideInput = { type: 'choice_list', choices: { deckId: [7] } };
  const unknown: GuideInput = { type: 'choice_list', choices: { deckId: [8] } };
  // The guide's own UUID gives way to that of campaign 1, under whose number it was stored. There
  // is no campaign 2, so its records are dropped.
  const { guides, chaosBags } = migrate(
    [deck(7)],
    [campaign(1, { uuid: 'c' })],
    { 1: { uuid: 'foreign', inputs: [upgraded, unknown] }, 2: { inputs: [] } },
    { 1: { drawnTokens: ['skull'] }, 2: {} },
  );
  // Deck 8 was never converted, so its answer passes through without a `deckId`.
  expect(guides).toEqual([{ uuid: 'c', inputs: [{ ...upgraded, deckId: website(7) }, unknown] }]);
  expect(chaosBags).toEqual({ c: { drawnTokens: ['skull'] } });
});

test('links that are in the new form already stay', () => {
  const deckLinks = { previousDeckId: website(5), nextDeckId: website(7) };
  const campaignLinks = { linkedCampaignUuid: 'b', linkUuid: { campaignIdA: 'a', campaignIdB: 'b' } };
  // Without old numbers to look up, the conversion falls back to the links already in the record.
  expect(migrate([deck(6, deckLinks)], [campaign(1, campaignLinks)])).toMatchObject({
    decks: [deckLinks],
    campaigns: [campaignLinks],
  });
});
