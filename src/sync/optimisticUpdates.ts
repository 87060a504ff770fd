/*
 * Says for each write that can wait which mutation it sends, in which line it waits, what it does
 * to the cached rows and, for some, how its change is laid over newer values. The outbox looks an
 * entry up by its name. It runs `update` with the optimistic response to show the write at once,
 * runs it again whenever news comes in under the waiting writes, and once more with the row of the
 * answer. Small builders make the entries, so that writes to the same kind of row share their key,
 * their cache update and their merging. The types of names and variables are derived from the
 * finished table, which `Column` in turn uses to tie campaign fields to their writes.
 */
import type { TypedDocumentNode } from '@apollo/client';
import * as api from '@/backend/api.generated';
import type { CampaignField, Trauma } from '@/model/campaign';
import { campaignFields, investigatorFields } from '@/model/campaignFields';
import type { ChaosToken } from '@/model/chaosBag';
import { type BagBefore, bagFields, beforeReturn } from '@/model/chaosBagResults';
import type { Field } from '@/model/fields';
import { mergingDeck, mergingNewDeck, mergingUpgrade } from './deckMerging';
import { type Draw, mergingDraw } from './drawMerging';
import { mergingAnswer, mergingRemoval } from './guideMerging';
import {
  handleAddCampaignInvestigator,
  handleRemoveCampaignInvestigator,
  handleUpdateInvestigatorData,
} from './handlers/campaigns';
import {
  handleDeleteAllVersions,
  handleDeleteDeck,
  handleDeleteInvestigatorDecks,
  handleInsertNewDeck,
  handleInsertNextDeck,
  handleUpdateDeck,
  investigatorDataKey,
} from './handlers/decks';
import { handleAddGuideInput, handleRemoveGuideInputs, handleSetAchievement } from './handlers/guide';
import { campaignKey, chaosBagKey, type Fields, patch, type RowKey, refTo } from './handlers/rows';
import { type Columns, type Merging, mergingColumns } from './merging';
import type { StoredCache } from './storedCache';

/** The writes that wait for the network and outlive the app, each with what it does to the cache. */

export interface TrackedMutation<Variables> {
  /**
   * Goes out as it is when the write has no condition, or when the outbox has given up on
   * conditions. Otherwise the document from `merging.replacement` is sent in its place, and its
   * row is handed on under the name in `answer`.
   */
  mutation: TypedDocumentNode<unknown, Variables>;
  /** Writes with the same key are sent one after the other. */
  serializationKey(variables: Variables): string;
  /** The field of the answer that holds the written row. Null there means that the backend found none to write. */
  answer?: string;
  /**
   * `row` is that field, and until it comes the write's optimistic response: what the variables don't tell. Deletes
   * go by their variables alone, since the answer to a repeated one names no rows.
   */
  update?(cache: StoredCache, variables: Variables, row: Fields): void;
  /** For values that several players may change; used for writes that know what they started from. */
  merging?: Merging<Variables>;
}

/**
 * The one variable that the campaign builders rely on: it makes the key of the line and finds the
 * row. The outbox reads it too, to tell which campaigns still have writes waiting.
 */
interface OfCampaign {
  campaign_id: number;
}
/**
 * The result stays `unknown` because the outbox looks into it by the name in `answer`.
 */
type Document<Variables> = TypedDocumentNode<unknown, Variables>;
type Update<Variables> = TrackedMutation<Variables>['update'];

/**
 * The base for writes to a campaign. Without `answer` the outbox passes an empty row to `update`
 * and takes the write as done, whatever the backend found; with it, a null in that field counts as
 * a refusal and takes the effect off the screens.
 */
const ofCampaign = <V extends OfCampaign>(
  mutation: Document<V>,
  update: Update<V>,
  answer?: string,
): TrackedMutation<V> => ({
  mutation,
  update,
  answer,
  // Writes of one campaign wait in one line, so a deck is inserted before a later write changes
  // it. Campaign 12 gives "12", and a slow write there doesn't hold back those of campaign 13.
  serializationKey: ({ campaign_id }) => `${campaign_id}`,
});

/** Sets columns of one row: those that `columns` names, or else the ones that are called like the variables. */
const setting =
  (key: (id: number) => RowKey, answer: string) =>
  <V extends OfCampaign>(
    mutation: Document<V>,
    columns: (given: Omit<V, 'campaign_id'>) => Fields = (given) => given,
  ) =>
    ofCampaign(
      mutation,
      (cache, { campaign_id, ...given }, row) =>
        patch(cache, refTo(cache, key(campaign_id)), { ...columns(given), ...row }),
      answer,
    );
/**
 * Fixes the row and the answer field; the mutation and, where names differ, the columns are still
 * to be given. The answered row is spread last in `setting`, so its values win over what the
 * variables suggested.
 */
const inChaosBag = setting(chaosBagKey, 'update_chaos_bag_result_by_pk');
/**
 * Keeps the mutation, its key and its cache update, and adds the merging of draws. Without
 * `merging` the outbox would send the variables just as they were when the write was made, even if
 * it knew what they started from.
 */
const counted = <V extends Draw>(mutation: TrackedMutation<V>): TrackedMutation<V> => ({
  ...mutation,
  merging: mergingDraw(),
});

/**
 * Merges the named columns of the chaos bag. Each name serves as variable and as column alike, and
 * a replacement writes just these, so a column that the mutation sets has to be listed here to be
 * merged and sent under a condition. Leaving out `start` makes `mergingColumns` use the stored
 * `from` unchanged.
 */
const changingBag = <V extends OfCampaign>(
  mutation: TrackedMutation<V>,
  columns: (keyof typeof bagFields)[],
  start?: Columns<V>['start'],
): TrackedMutation<V> => ({
  ...mutation,
  merging: mergingColumns({
    start,
    values: Object.fromEntries(
      columns.map((column) => [column, { column, holds: bagFields[column] as Field<unknown> }]),
    ),
    // There is no `rowIn` beside this, which makes `rebase` ask for the chaos bag instead of the
    // campaign, and `isIn` answer yes without comparing anything.
    row: (cache, { campaign_id }) => refTo(cache, chaosBagKey(campaign_id)),
    // The outbox adds `known` to these variables. If the newest bag holds bless 2 and curse 0,
    // that condition is `{ bless: { _eq: 2 }, curse: { _eq: 0 } }`: the 0 is compared as a value,
    // and only null or a missing column becomes `_is_null`.
    replacement: ({ campaign_id }, values) => ({
      mutation: api.ReplaceInChaosBagDocument,
      variables: { campaign_id, values },
    }),
  }),
});

/** A column of the campaign's row, the write that sets it, and the variable that brings the value. */
type Column = {
  /**
   * One member per write, turned into a union by the index at the end. `variable` is thus checked
   * against the variables of the very write named beside it, and a variable of another write
   * doesn't compile unless both have it.
   */
  [N in MutationName]: {
    column: keyof api.FullCampaignFragment;
    write: N;
    variable: Exclude<keyof MutationVariables<N>, 'campaign_id'>;
  };
}[MutationName];

/** How the backend takes each field of a campaign. */
export const campaignColumns: Record<CampaignField, Column> = {
  name: { column: 'name', write: 'updateCampaignName', variable: 'name' },
  archived: { column: 'archived', write: 'updateCampaignArchived', variable: 'archived' },
  difficulty: { column: 'difficulty', write: 'updateCampaignDifficulty', variable: 'difficulty' },
  guideVersion: { column: 'guide_version', write: 'updateCampaignGuideVersion', variable: 'guideVersion' },
  showInterludes: { column: 'showInterludes', write: 'updateCampaignShowInterludes', variable: 'show_interludes' },
  chaosBag: { column: 'chaosBag', write: 'updateChaosBag', variable: 'chaos_bag' },
  campaignNotes: { column: 'campaignNotes', write: 'updateCampaignNotes', variable: 'campaign_notes' },
  weaknessSet: { column: 'weaknessSet', write: 'updateWeaknessSet', variable: 'weakness_set' },
  scenarioResults: { column: 'scenarioResults', write: 'updateCampaignScenarioResults', variable: 'scenarioResults' },
  tarotReading: { column: 'tarot_reading', write: 'updateTarotReading', variable: 'tarotReading' },
};

/**
 * Builds a write that sets one column of the campaign. The column and variable names come from
 * `campaignColumns`, the rules for reading and merging from `campaignFields`. The caller has to
 * pass the document that belongs to the field, since the types accept any campaign mutation.
 */
const ofField = <V extends OfCampaign>(field: CampaignField, mutation: Document<V>): TrackedMutation<V> => {
  // The two names may differ: for `showInterludes`, a given `{ show_interludes: true }` is patched
  // into the cache as `{ showInterludes: true }`.
  const { column, variable } = campaignColumns[field];
  return {
    ...setting(campaignKey, 'update_campaign_by_pk')(mutation, (given: Fields) => ({ [column]: given[variable] })),
    merging: mergingColumns({
      values: { [variable]: { column, holds: campaignFields[field] as Field<unknown> } },
      row: (cache, { campaign_id }) => refTo(cache, campaignKey(campaign_id)),
      // The campaign's answer is itself the row. That this function is there also makes `rebase`
      // ask for the campaign.
      rowIn: (campaign) => campaign,
      // `values` is already keyed by column, not by variable, as `mergingColumns` translates the
      // names before it calls this.
      replacement: ({ campaign_id }, values) => ({
        mutation: api.ReplaceInCampaignDocument,
        variables: { campaign_id, values },
      }),
    }),
  };
};

/** Only the writes for one investigator keep their order among each other. */
const inInvestigatorData = <V extends OfCampaign & { investigator: string }>(
  mutation: Document<V>,
  columns: (variables: V) => Fields = (variables) => ({ ...(variables as object) }),
  values?: Columns<V>['values'],
): TrackedMutation<V> => ({
  mutation,
  answer: 'insert_investigator_data_one',
  // Campaign 12 and investigator "01001" give "12-01001", a line apart from the campaign's own
  // "12". Such a write may therefore reach the backend before an earlier one that waits under
  // "12".
  serializationKey: ({ campaign_id, investigator }) => `${campaign_id}-${investigator}`,
  // The variables go along unchanged to find the row, while the columns are built from them. The
  // answered row comes last and overrides both the variables and the optimistic values.
  update: (cache, variables, row) => handleUpdateInvestigatorData(cache, variables, { ...columns(variables), ...row }),
  merging:
    values &&
    mergingColumns({
      values,
      // The variables name the investigator but no row, so the key is worked out with the cache,
      // anew each time the write is laid over it.
      row: (cache, { campaign_id, investigator }) =>
        refTo(cache, investigatorDataKey(cache, campaign_id, investigator)),
      // Finds nothing while the investigator has no data yet. Each column then reads as its empty
      // value, and the condition asks for null in all of them. If no row comes back on an
      // unchanged condition, the outbox tries three times with it, and the fourth attempt is the
      // plain mutation.
      rowIn: ({ investigator_data }, { investigator }) =>
        investigator_data.find((data) => data.investigator === investigator),
      // Campaign and investigator together pick the row; `given` holds columns, such as `spentXp`
      // for the variable `spent_xp`.
      replacement: ({ campaign_id, investigator }, given) => ({
        mutation: api.ReplaceInInvestigatorDataDocument,
        variables: { campaign_id, investigator, values: given },
      }),
    }),
});

/** What isn't there is written as null, not as 0 or false. */
const trauma = (column: keyof Trauma) => {
  // Only the way in which changes combine is taken from the field; reading and the empty value are
  // set anew below.
  const { merge } = investigatorFields[column] as Field<unknown>;
  // Reading turns 0, false and a missing value into null and leaves 2 as 2, so a row with 0 and
  // one with null count as equal when changes are compared. The condition is made from the column
  // itself, though: a stored 0 is still asked for as 0.
  return { column, holds: { read: (value: unknown) => value || null, empty: null, merge } };
};
/**
 * The keys are the variables, which here are called like their columns. Each is merged by itself,
 * so a change of `physical` leaves what another player has entered for `mental`, although a
 * replacement writes all four.
 */
const TRAUMA = {
  physical: trauma('physical'),
  mental: trauma('mental'),
  killed: trauma('killed'),
  insane: trauma('insane'),
};

/** Settings live in the store; the cache doesn't follow them. */
const ofSettings = <V>(mutation: Document<V>): TrackedMutation<V> => ({ mutation, serializationKey: () => 'settings' });

/**
 * The answer field of the deck inserts. Their updates take the deck's `id` from that row, and
 * before the answer from the optimistic response, so whoever makes such a write has to put an `id`
 * there.
 */
const NEW_DECK = 'insert_campaign_deck_one';

/**
 * The keys are stored with waiting writes. After a key is renamed, `replay` no longer takes up
 * records under the old one, and stored variables come back in the shape they had when they were
 * written. Where a write does more than its variables say, the entry adds it for the cache:
 * resetting bless and curse sets both to 0. `removeGuideInputs` accepts one id or a list, as
 * `[ids].flat()` makes a list of either.
 */
export const optimisticUpdates = {
  addGuideInput: {
    ...ofCampaign(api.AddGuideInputDocument, (cache, input) => handleAddGuideInput(cache, input)),
    merging: mergingAnswer,
  },
  removeGuideInputs: {
    ...ofCampaign(api.RemoveGuideInputsDocument, (cache, { campaign_id, ids }) =>
      handleRemoveGuideInputs(cache, campaign_id, [ids].flat()),
    ),
    merging: mergingRemoval,
  },
  setBinaryAchievement: ofCampaign(api.SetBinaryAchievementDocument, (cache, of) =>
    handleSetAchievement(cache, of, of.value),
  ),
  setCountAchievement: ofCampaign(api.SetCountAchievementDocument, (cache, of) =>
    handleSetAchievement(cache, of, of.value),
  ),

  addCampaignInvestigator: ofCampaign(api.AddCampaignInvestigatorDocument, handleAddCampaignInvestigator),
  removeCampaignInvestigator: ofCampaign(api.RemoveCampaignInvestigatorDocument, handleRemoveCampaignInvestigator),
  updateInvestigatorTrauma: inInvestigatorData(api.UpdateInvestigatorTraumaDocument, undefined, TRAUMA),
  updateInvestigatorData: inInvestigatorData(api.UpdateInvestigatorDataDocument),
  updateSpentXp: inInvestigatorData(api.UpdateSpentXpDocument, (given) => ({ spentXp: given.spent_xp }), {
    spent_xp: { column: 'spentXp', holds: investigatorFields.spentXp as Field<unknown> },
  }),
  updateAvailableXp: inInvestigatorData(
    api.UpdateAvailableXpDocument,
    (given) => ({ availableXp: given.available_xp }),
    { available_xp: { column: 'availableXp', holds: investigatorFields.availableXp as Field<unknown> } },
  ),

  updateCampaignName: ofField('name', api.UpdateCampaignNameDocument),
  updateCampaignArchived: ofField('archived', api.UpdateCampaignArchivedDocument),
  updateCampaignDifficulty: ofField('difficulty', api.UpdateCampaignDifficultyDocument),
  updateCampaignGuideVersion: ofField('guideVersion', api.UpdateCampaignGuideVersionDocument),
  updateCampaignShowInterludes: ofField('showInterludes', api.UpdateCampaignShowInterludesDocument),
  updateChaosBag: ofField('chaosBag', api.UpdateChaosBagDocument),
  updateCampaignNotes: ofField('campaignNotes', api.UpdateCampaignNotesDocument),
  updateWeaknessSet: ofField('weaknessSet', api.UpdateWeaknessSetDocument),
  updateCampaignScenarioResults: ofField('scenarioResults', api.UpdateCampaignScenarioResultsDocument),
  updateTarotReading: ofField('tarotReading', api.UpdateTarotReadingDocument),

  insertNewDeck: {
    ...ofCampaign(
      api.InsertNewDeckDocument,
      (cache, deck, { id }) => handleInsertNewDeck(cache, deck, Number(id)),
      NEW_DECK,
    ),
    merging: mergingNewDeck,
  },
  insertNextLocalDeck: {
    ...ofCampaign(
      api.InsertNextLocalDeckDocument,
      (cache, deck, { id }) =>
        handleInsertNextDeck(cache, deck, Number(id), {
          campaign_id: deck.campaign_id,
          local_uuid: deck.previous_local_uuid,
        }),
      NEW_DECK,
    ),
    merging: mergingUpgrade,
  },
  insertNextVodarozErDeck: ofCampaign(
    api.InsertNextVodarozErDeckDocument,
    (cache, deck, { id }) =>
      handleInsertNextDeck(cache, deck, Number(id), {
        campaign_id: deck.campaign_id,
        vodarozer_id: deck.previous_vodarozer_id,
      }),
    NEW_DECK,
  ),
  updateLocalDeck: { ...ofCampaign(api.UpdateLocalDeckDocument, handleUpdateDeck), merging: mergingDeck },
  updateVodarozErDeck: ofCampaign(api.UpdateVodarozErDeckDocument, handleUpdateDeck),
  deleteLocalDeck: ofCampaign(api.DeleteLocalDeckDocument, handleDeleteDeck),
  deleteVodarozErDeck: ofCampaign(api.DeleteVodarozErDeckDocument, handleDeleteDeck),
  deleteAllLocalDecks: ofCampaign(api.DeleteAllLocalDecksDocument, handleDeleteAllVersions),
  deleteAllVodarozErDecks: ofCampaign(api.DeleteAllVodarozErDecksDocument, handleDeleteAllVersions),
  deleteInvestigatorDecks: ofCampaign(api.DeleteInvestigatorDecksDocument, (cache, { campaign_id, investigator }) =>
    handleDeleteInvestigatorDecks(cache, campaign_id, investigator),
  ),

  // The variable "history" of a draw is one entry; the whole list and the new total are in the row.
  chaosBagDrawToken: counted(inChaosBag(api.ChaosBagDrawTokenDocument, ({ drawn }) => ({ drawn }))),
  updateChaosBagDrawToken: counted(inChaosBag(api.UpdateChaosBagDrawTokenDocument, ({ drawn }) => ({ drawn }))),
  returnChaosBagTokensWithBlurse: counted(inChaosBag(api.ReturnChaosBagTokensWithBlurseDocument)),
  returnChaosBagTokens: counted(inChaosBag(api.ReturnChaosBagTokensDocument)),
  chaosBagClearTokens: changingBag(
    inChaosBag(api.ChaosBagClearTokensDocument, (given) => ({ drawn: [], ...given })),
    ['drawn', 'bless', 'curse'],
    ({ variables, from }, { drawn }) => ({
      ...from,
      ...beforeReturn(from as Fields & BagBefore, variables, drawn as ChaosToken[]),
    }),
  ),
  chaosBagResetBlessCurse: inChaosBag(api.ChaosBagResetBlessCurseDocument, (given) => ({
    ...given,
    bless: 0,
    curse: 0,
  })),
  chaosBagSealTokens: changingBag(inChaosBag(api.ChaosBagSealTokensDocument), ['sealed']),
  chaosBagSetBlessCurse: changingBag(inChaosBag(api.ChaosBagSetBlessCurseDocument), ['bless', 'curse']),
  chaosBagSetTarot: inChaosBag(api.ChaosBagSetTarotDocument),
  chaosBagSetDifficulty: inChaosBag(api.ChaosBagSetDifficultyDocument),

  upsertSettings: ofSettings(api.UpsertSettingsDocument),
  updateSettingAlphabetize: ofSettings(api.UpdateSettingAlphabetizeDocument),
  updateSettingColorblind: ofSettings(api.UpdateSettingColorblindDocument),
  updateSettingIgnoreCollection: ofSettings(api.UpdateSettingIgnoreCollectionDocument),
  updateSettingSingleCard: ofSettings(api.UpdateSettingSingleCardDocument),
  updateSettingSortQuotes: ofSettings(api.UpdateSettingSortQuotesDocument),
  updateSettingCustomContent: ofSettings(api.UpdateSettingCustomContentDocument),
  updateSettingCampaignShowDeckId: ofSettings(api.UpdateSettingCampaignShowDeckIdDocument),
  updateInCollection: ofSettings(api.UpdateInCollectionDocument),
  updateShowSpoilers: ofSettings(api.UpdateShowSpoilersDocument),
  updateOnboarding: ofSettings(api.UpdateOnboardingDocument),
};

/**
 * Taken from the table, so a new entry is at once a name that the outbox accepts and that
 * `campaignColumns` may refer to.
 */
export type MutationName = keyof typeof optimisticUpdates;
/**
 * Inferred from the entry's own document and builder, which lets `Outbox.write` check the
 * variables against the name. An entry that doesn't fit `TrackedMutation` gives `never`, and no
 * call with its name would compile.
 */
export type MutationVariables<N extends MutationName> =
  (typeof optimisticUpdates)[N] extends TrackedMutation<infer Variables> ? Variables : never;
