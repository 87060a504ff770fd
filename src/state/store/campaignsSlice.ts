/*
 * Keeps the stored campaigns and the draws from their chaos bags in two maps that share the
 * campaign UUID as key, so creating or deleting a campaign touches both. An edit of one campaign
 * goes through `change`, which looks it up by id and stamps the time. Edits that concern decks,
 * uploads or accounts go through `changeAll`, which offers each campaign to a callback and leaves
 * `lastUpdated` alone. Draws are written by `setResults` and don't count as a change of the
 * campaign either.
 */
import { translate } from '@/content/i18n/translate';
import type {
  Campaign,
  CampaignId,
  CampaignLogTemplate,
  CampaignNotes,
  StoredTime,
  TraumaAndCardData,
  WeaknessSet,
} from '@/model/campaign';
import { type ChaosBagResults, NEW_CHAOS_BAG_RESULTS } from '@/model/chaosBag';
import { STANDALONE } from '@/model/cycles';
import { type Deck, getDeckId } from '@/model/deck';
import { sliceReducer, without, withoutNulls } from './sliceReducer';

/** The campaigns on this device and the draws from their chaos bags, both by campaign UUID. */
interface CampaignsState {
  all: Record<string, Campaign>;
  chaosBagResults: Record<string, ChaosBagResults>;
}

/**
 * One object shared by the campaigns that `newBlankGuidedCampaign` makes, so notes must be
 * replaced and never changed in place.
 */
const EMPTY_NOTES: CampaignNotes = { sections: [], counts: [], investigatorNotes: { sections: [], counts: [] } };

/**
 * Turns the titles of a log template into empty entries. Campaign counts start at 0, while the
 * investigator entries start as empty maps, because each investigator has a value of their own
 * there.
 */
function newNotes(template: CampaignLogTemplate): CampaignNotes {
  const { sections = [], counts = [], investigatorSections = [], investigatorCounts = [] } = template;
  return {
    sections: sections.map((title) => ({ title, notes: [] })),
    counts: counts.map((title) => ({ title, count: 0 })),
    investigatorNotes: {
      sections: investigatorSections.map((title) => ({ title, notes: {} })),
      counts: investigatorCounts.map((title) => ({ title, counts: {} })),
    },
  };
}

/**
 * The common start of standalone and linked campaigns. Callers spread the result and put their own
 * fields after it, so that those win over the empty defaults.
 */
function newBlankGuidedCampaign(
  name: string,
  uuid: string,
  cycleCode: string,
  weaknessSet: WeaknessSet,
  lastUpdated: StoredTime,
): Campaign {
  return {
    uuid,
    name,
    cycleCode,
    weaknessSet,
    lastUpdated,
    guided: true,
    guideVersion: -1,
    showInterludes: true,
    chaosBag: {},
    campaignNotes: EMPTY_NOTES,
    deckIds: [],
    nonDeckInvestigators: [],
    investigatorData: {},
    scenarioResults: [],
  };
}

/** New campaigns start with nothing drawn. */
const addNew = (state: CampaignsState, ...campaigns: Campaign[]): CampaignsState => ({
  all: { ...state.all, ...byUuid(campaigns) },
  chaosBagResults: {
    ...state.chaosBagResults,
    ...Object.fromEntries(campaigns.map(({ uuid }) => [uuid, NEW_CHAOS_BAG_RESULTS])),
  },
});

/**
 * When two campaigns in the list have the same UUID, the later one wins.
 */
const byUuid = (campaigns: Campaign[]): Record<string, Campaign> =>
  Object.fromEntries(campaigns.map((campaign) => [campaign.uuid, campaign]));

/** Nothing changes for a campaign that isn't stored. */
function change(
  state: CampaignsState,
  { campaignId }: CampaignId,
  now: Date,
  fields: (campaign: Campaign) => Partial<Campaign>,
): CampaignsState {
  // An unknown id gives back the same state object, so nothing that compares states by identity
  // sees a change.
  const campaign = state.all[campaignId];
  if (!campaign) return state;
  // The time comes last on purpose: a `lastUpdated` among the changed fields is overruled by
  // `now`.
  return { ...state, all: { ...state.all, [campaignId]: { ...campaign, ...fields(campaign), lastUpdated: now } } };
}

/**
 * Merges into what is known of one investigator, so a change of trauma keeps the XP and the other
 * way round. It also works for a campaign or investigator without data, since spreading undefined
 * adds nothing.
 */
const changeInvestigator = (campaign: Campaign, investigator: string, data: TraumaAndCardData): Partial<Campaign> => ({
  investigatorData: {
    ...campaign.investigatorData,
    [investigator]: { ...campaign.investigatorData?.[investigator], ...data },
  },
});

/** Campaigns for which `fields` has nothing stay the same object. */
const changeAll = (
  state: CampaignsState,
  fields: (campaign: Campaign) => Partial<Campaign> | undefined,
): CampaignsState => {
  // Entries keep the key they are stored under, even if the campaign's own `uuid` differs from it.
  // The surrounding state and map are new objects on each call, also when no campaign changed.
  const all = Object.entries(state.all).map(([key, campaign]) => {
    const changed = fields(campaign);
    return [key, changed ? { ...campaign, ...changed } : campaign];
  });
  return { ...state, all: Object.fromEntries(all) };
};

/** A campaign names a deck by its first version. Where that was lost, the one after it takes its place. */
export function withoutLostDecks(state: CampaignsState, decks: Readonly<Record<string, Deck>>): CampaignsState {
  // Pairs each missing deck with the stored deck that names it as its previous version. With 1
  // gone from the chain 1, 2, 3, deck 2 still points to 1, which gives the pair of 1 and the id of
  // 2; a campaign that named 1 then names 2.
  const orphans = Object.values(decks).flatMap((deck) =>
    deck.previousDeckId && !decks[deck.previousDeckId.uuid]
      ? [[deck.previousDeckId.uuid, getDeckId(deck)] as const]
      : [],
  );
  // `changeAll` would build a new state even without a change, so the usual case of no lost deck
  // ends here.
  if (!orphans.length) return state;
  // If several decks name the same lost version, the last of them becomes the heir.
  const heirs = new Map(orphans);
  return changeAll(state, ({ deckIds }) =>
    deckIds?.some(({ uuid }) => heirs.has(uuid))
      ? { deckIds: deckIds.map((id) => heirs.get(id.uuid) ?? id) }
      : undefined,
  );
}

/**
 * Replaces the whole record of draws. Whether the campaign itself is stored isn't checked.
 */
const setResults = (state: CampaignsState, { campaignId }: CampaignId, results: ChaosBagResults): CampaignsState => ({
  ...state,
  chaosBagResults: { ...state.chaosBagResults, [campaignId]: results },
});

export const campaigns_2 = sliceReducer<CampaignsState>(
  { all: {}, chaosBagResults: {} },
  {
    // The only way to a campaign that isn't guided; then `guideVersion` stays undefined. The notes
    // get their titles from the template of the chosen campaign instead of the shared empty notes.
    NEW_CAMPAIGN: (state, action) =>
      addNew(state, {
        uuid: action.uuid,
        name: action.name,
        showInterludes: true,
        cycleCode: action.cycleCode,
        difficulty: action.difficulty,
        chaosBag: { ...action.chaosBag },
        campaignNotes: newNotes(action.campaignLog),
        weaknessSet: action.weaknessSet,
        deckIds: action.deckIds,
        nonDeckInvestigators: action.investigatorIds,
        lastUpdated: action.now,
        investigatorData: {},
        scenarioResults: [],
        guided: action.guided,
        guideVersion: action.guided ? -1 : undefined,
      }),
    // The cycle code is the same for all standalones; `standaloneId` tells them apart.
    NEW_STANDALONE: (state, { name, uuid, weaknessSet, now, standaloneId, deckIds, investigatorIds }) =>
      addNew(state, {
        ...newBlankGuidedCampaign(name, uuid, STANDALONE, weaknessSet, now),
        standaloneId,
        deckIds,
        nonDeckInvestigators: investigatorIds,
      }),
    // Makes three campaigns in one step: the parent knows both halves through `linkUuid`, and each
    // half knows only the other one through `linkedCampaignUuid`. All three UUIDs come with the
    // action, because the links need them before anything is stored.
    NEW_LINKED_CAMPAIGN: (state, { name, uuid, uuidA, uuidB, cycleCode, cycleCodeA, cycleCodeB, weaknessSet, now }) =>
      addNew(
        state,
        {
          ...newBlankGuidedCampaign(name, uuid, cycleCode, weaknessSet, now),
          linkUuid: { campaignIdA: uuidA, campaignIdB: uuidB },
        },
        {
          ...newBlankGuidedCampaign(translate`${name} (Campaign A)`, uuidA, cycleCodeA, weaknessSet, now),
          linkedCampaignUuid: uuidB,
        },
        {
          ...newBlankGuidedCampaign(translate`${name} (Campaign B)`, uuidB, cycleCodeB, weaknessSet, now),
          linkedCampaignUuid: uuidA,
        },
      ),

    // Goes through `changeAll` and not `change`, so that noting an upload doesn't make the
    // campaign look edited.
    SET_CAMPAIGN_UPLOAD: (state, { id, upload }) =>
      changeAll(state, ({ uuid }) => (uuid === id.campaignId ? upload : undefined)),
    // The merge is shallow: a nested object such as `investigatorData` in the update replaces the
    // stored one as a whole.
    UPDATE_CAMPAIGN: (state, { id, campaign, now }) => change(state, id, now, () => campaign),
    SET_CAMPAIGN_NOTES: (state, { campaignId, campaignNotes, now }) =>
      change(state, campaignId, now, () => ({ campaignNotes })),
    UPDATE_CAMPAIGN_TRAUMA: (state, { id, investigator, trauma, now }) =>
      change(state, id, now, (campaign) => changeInvestigator(campaign, investigator, trauma)),
    UPDATE_CAMPAIGN_XP: (state, { id, investigator, xpType, value, now }) =>
      change(state, id, now, (campaign) => {
        // In a guided campaign spent XP is kept apart in `adjustedInvestigatorData`. Other kinds
        // of XP, and spent XP without a guide, go straight to `investigatorData`.
        if (xpType !== 'spentXp' || !campaign.guided) {
          return changeInvestigator(campaign, investigator, { [xpType]: value });
        }
        const adjusted = campaign.adjustedInvestigatorData;
        const data = { ...adjusted?.[investigator], spentXp: value };
        return { adjustedInvestigatorData: { ...adjusted, [investigator]: data } };
      }),
    // The investigator is listed in `nonDeckInvestigators` even when a deck comes along, and only
    // once. That is why removing the deck later doesn't remove the investigator.
    CAMPAIGN_ADD_INVESTIGATOR: (state, { id, investigator, deckId, now }) =>
      change(state, id, now, ({ deckIds = [], nonDeckInvestigators = [] }) => ({
        deckIds: deckId ? [...deckIds, deckId] : deckIds,
        nonDeckInvestigators: nonDeckInvestigators.includes(investigator)
          ? nonDeckInvestigators
          : [...nonDeckInvestigators, investigator],
      })),
    // Does one of two things. With `removeDeckId` only that deck leaves and the investigator
    // stays; without it the investigator leaves, together with the decks remembered for them at
    // logout, while `deckIds` stays as it is.
    CAMPAIGN_REMOVE_INVESTIGATOR: (state, { id, investigator, removeDeckId, now }) =>
      change(state, id, now, ({ deckIds = [], nonDeckInvestigators = [], signedOutDeckIds }) =>
        removeDeckId
          ? { deckIds: deckIds.filter(({ uuid }) => uuid !== removeDeckId.uuid) }
          : {
              nonDeckInvestigators: nonDeckInvestigators.filter((code) => code !== investigator),
              signedOutDeckIds: signedOutDeckIds?.filter((deck) => deck.investigator !== investigator),
            },
      ),

    UPDATE_CHAOS_BAG_RESULTS: (state, { id, chaosBagResults }) => setResults(state, id, chaosBagResults),
    // `bless` and `curse` are the new totals, not steps. The other draws are kept, or start empty
    // if the campaign has none yet.
    ADJUST_BLESS_CURSE: (state, { id, bless, curse }) =>
      setResults(state, id, {
        ...(state.chaosBagResults[id.campaignId] ?? NEW_CHAOS_BAG_RESULTS),
        blessTokens: bless,
        curseTokens: curse,
      }),

    DELETE_CAMPAIGN: (state, { id: { campaignId } }) => ({
      all: without(state.all, campaignId),
      chaosBagResults: without(state.chaosBagResults, campaignId),
    }),
    CLEAN_BROKEN_CAMPAIGNS: (state) => ({
      ...state,
      all: Object.fromEntries(Object.entries(state.all).filter(([, campaign]) => campaign.uuid)),
    }),
    // Gives campaigns without a UUID one and moves them to it. With `uuids` of { k: 'u' } the
    // campaign under k ends up under u with `uuid` u; without an entry it stays under k and gets k
    // as its UUID.
    ENSURE_UUID: (state, { uuids }) => {
      const broken = Object.keys(state.all).filter((key) => !state.all[key]?.uuid);
      if (!broken.length) return state;
      const all = without(state.all, ...broken);
      const chaosBagResults = without(state.chaosBagResults, ...broken);
      for (const key of broken) {
        const uuid = uuids[key] ?? key;
        // Read from the old state, because the copy above has already lost the broken keys.
        const results = state.chaosBagResults[key];
        all[uuid] = { ...(state.all[key] as Campaign), uuid };
        if (results) chaosBagResults[uuid] = results;
      }
      return { all, chaosBagResults };
    },

    REPLACE_LOCAL_DECK: (state, { localId, id }) =>
      changeAll(state, ({ deckIds }) =>
        deckIds?.some(({ uuid }) => uuid === localId.uuid)
          ? { deckIds: deckIds.map((each) => (each.uuid === localId.uuid ? id : each)) }
          : undefined,
      ),
    // Takes the decks of the deck website out of campaigns and remembers them in
    // `signedOutDeckIds`, so that RECONNECT_DECKS can put them back. Local decks stay.
    VODAROZER_LOGOUT: (state, { investigators = {} }) =>
      changeAll(state, ({ serverId, deckIds = [], signedOutDeckIds = [] }) => {
        const left = deckIds.filter(({ local }) => !local);
        // an uploaded campaign keeps its decks on the account backend
        if (!left.length || serverId) return undefined;
        // The investigator is stored with the id because CAMPAIGN_REMOVE_INVESTIGATOR finds
        // remembered decks by it. It is undefined for a deck that the action doesn't list.
        const remembered = left.map((id) => ({ ...id, investigator: investigators[id.uuid] }));
        return {
          deckIds: deckIds.filter(({ local }) => local),
          signedOutDeckIds: [...signedOutDeckIds, ...remembered],
        };
      }),
    // `found` is compared by identity, so it must hold the very objects from `signedOutDeckIds`;
    // equal copies would stay remembered.
    RECONNECT_DECKS: (state, { id, found, deckIds }) =>
      changeAll(state, ({ uuid, deckIds: before = [], signedOutDeckIds = [] }) =>
        uuid === id.campaignId
          ? {
              deckIds: [...before, ...deckIds],
              signedOutDeckIds: signedOutDeckIds.filter((each) => !found.includes(each)),
            }
          : undefined,
      ),

    // A campaign from the backup replaces the one with the same UUID, and others stay. Its draws
    // start afresh, unlike in STATE_MIGRATION, which brings them along.
    RESTORE_COMPLEX_BACKUP: (state, { campaigns }) => ({
      all: { ...state.all, ...byUuid(campaigns.map(withoutNulls)) },
      chaosBagResults: {
        ...state.chaosBagResults,
        ...Object.fromEntries(
          campaigns.map(({ uuid }) => [uuid, { drawnTokens: [], sealedTokens: [], totalDrawnTokens: 0 }]),
        ),
      },
    }),
    STATE_MIGRATION: (state, { campaigns, chaosBags }) => ({
      all: { ...state.all, ...byUuid(campaigns.map(withoutNulls)) },
      chaosBagResults: { ...state.chaosBagResults, ...chaosBags },
    }),
  },
);
