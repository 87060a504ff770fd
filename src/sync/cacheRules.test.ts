/*
 * Runs `cacheRules` inside a real `InMemoryCache`, so that merging on write, reading back and the
 * keys of rows are tested together. Single fields go through `written`, which stores values one
 * after the other in the same row. Whole answers go through generated documents, to see which
 * objects survive a repeated write and whether one fragment can be read from what another stored.
 * A new cache before each test keeps rows with the same id from meeting.
 */
import { gql, InMemoryCache, type Reference } from '@apollo/client';
import {
  FullCampaignFragmentDoc,
  GetCampaignGuideDocument,
  type GetCampaignGuideQuery,
  MiniCampaignFragmentDoc,
} from '@/backend/api.generated';
import { cacheRules } from './cacheRules';

let cache: InMemoryCache;
beforeEach(() => {
  cache = new InMemoryCache({ typePolicies: cacheRules });
});

/** Writes one field of a row after the other and reads it back. */
function written(type: string, field: string, ...values: unknown[]) {
  // `id` and `campaign_id` are both selected because a `guide_achievement` is keyed by the two
  // together; a `campaign` needs only `id`.
  const fragment = gql`fragment Part on ${type} { id campaign_id ${field} }`;
  const key = { __typename: type, id: 1, campaign_id: 7 };
  let ref: Reference | undefined;
  for (const value of values) ref = cache.writeFragment({ fragment, data: { ...key, [field]: value } });
  return cache.readFragment<Record<string, unknown>>({ fragment, id: ref?.__ref })?.[field];
}

// The last value isn't always the one read: an empty name keeps 'A', while `archived` falls back
// to false on null instead of keeping true. For `value`, null keeps the stored 3 but 0 replaces
// it, since the merge uses `??` on what is written.
test.each([
  ['campaign', 'name', ['A', ''], 'A'],
  ['campaign', 'cycleCode', ['core', null], 'core'],
  ['campaign', 'cycleCode', [null], ''],
  ['campaign', 'archived', [true, null], false],
  ['campaign', 'tarot_reading', [{ a: 1 }, null], null],
  ['guide_achievement', 'value', [3, null], 3],
  ['guide_achievement', 'value', [null], 0],
  ['guide_achievement', 'value', [3, 0], 0],
  ['investigator_data', 'spentXp', [5, 0], 0],
])('%s.%s: %j reads as %j', (type, field, values, result) => {
  expect(written(type, field, ...values)).toEqual(result);
});

/**
 * Builds new objects on each call, so two equal guides share no identity before they reach the
 * cache.
 */
const guide = (...ids: string[]): GetCampaignGuideQuery => ({
  __typename: 'query_root',
  campaign_guide: [
    {
      __typename: 'campaign_guide',
      id: 7,
      uuid: 'c',
      updated_at: 'now',
      guide_achievements: [],
      guide_inputs: ids.map((id) => ({
        __typename: 'guide_input',
        id,
        campaign_id: 7,
        step: null,
        scenario: null,
        type: 't',
        payload: {},
      })),
    },
  ],
});

test('a repeated answer leaves the same objects', () => {
  const query = { query: GetCampaignGuideDocument, variables: { campaign_id: 7 } };
  cache.writeQuery({ ...query, data: guide('a') });
  const first = cache.readQuery(query);
  cache.writeQuery({ ...query, data: guide('a') });
  // `toBe` compares identity: an equal `guide_inputs` list must not make the cache build a new
  // result.
  expect(cache.readQuery(query)).toBe(first);
  cache.writeQuery({ ...query, data: guide('a', 'b') });
  // A list that differs replaces the stored one and isn't appended to it, which would give three
  // inputs here.
  expect(cache.readQuery(query)?.campaign_guide[0]?.guide_inputs).toHaveLength(2);
});

test('a campaign read in full answers the campaign list, and a deck is known by its three identities', () => {
  const deck = { __typename: 'campaign_deck' as const, id: 1, owner_id: 'u', vodarozer_id: null, campaign_id: 7 };
  // The two decks differ only in `local_uuid`. Their equal `id` doesn't count, as it isn't among
  // the key fields.
  const versions = ['a', 'b'].map((local_uuid) => cache.identify({ ...deck, local_uuid }));
  expect(new Set(versions).size).toBe(2);

  const campaign = cache.writeFragment({
    fragment: FullCampaignFragmentDoc,
    fragmentName: 'FullCampaign',
    data: {
      __typename: 'campaign',
      id: 7,
      updated_at: 'now',
      uuid: 'c',
      name: 'A',
      deleted: false,
      cycleCode: 'core',
      standaloneId: null,
      difficulty: 'easy',
      campaignNotes: {},
      chaosBag: {},
      showInterludes: true,
      scenarioResults: [],
      weaknessSet: {},
      guided: true,
      guide_version: 1,
      tarot_reading: null,
      archived: false,
      owner_id: 'u',
      investigators: [],
      investigator_data: [],
      latest_decks: [],
      link_a_campaign: null,
      link_b_campaign: null,
      linked_campaign: null,
    },
  });
  // Reads the row just written by its reference. A field that the smaller fragment selects and the
  // full one didn't store would make this read return null.
  const mini = { fragment: MiniCampaignFragmentDoc, fragmentName: 'MiniCampaign', id: campaign?.__ref };
  expect(cache.readFragment(mini)).toMatchObject({ name: 'A', scenarioResults: [] });
});
