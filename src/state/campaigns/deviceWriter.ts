/*
 * Turns the calls of a CampaignWriter into store actions for one campaign. Fields of the record go
 * through set, the results of the chaos bag through changeBag, and the rest have actions of their
 * own. A change that builds on an old value reads the state, computes and dispatches without
 * waiting in between, so calls in a row build on each other even when nobody awaits them. Decks
 * can be named by whichever version the caller has; heldVersion finds the one in the campaign.
 */
import type { StoreAction } from '@/model/actions';
import type { Campaign, CampaignId } from '@/model/campaign';
import { campaignFields } from '@/model/campaignFields';
import { type ChaosBagResults, NEW_CHAOS_BAG_RESULTS } from '@/model/chaosBag';
import { afterDraw, withoutBlessCurse } from '@/model/chaosBagResults';
import type { DeckId } from '@/model/deck';
import { valueIn } from '@/model/fields';
import type { AppDispatch } from '../store/createStore';
import { getBaseDeckId, getChainIds } from '../store/deckSelectors';
import type { AppState } from '../store/rootReducer';
import type { CampaignWriter, Change } from './writer';

/** Writes a campaign that lives in the store. Each change is there as soon as the call returns. */
export function deviceWriter(dispatch: AppDispatch, id: CampaignId): CampaignWriter {
  // Only dispatch is handed in, so a small thunk fetches the state. It must be called for each
  // change; a kept copy would lose what was written since.
  const state = (): AppState => dispatch((_, getState) => getState());
  const stored = (): Partial<Campaign> => state().campaigns_2.all[id.campaignId] ?? {};
  // Nothing is awaited before the dispatch, so it is done when the call returns. An error thrown
  // by it arrives as a rejected promise.
  const write = async (action: StoreAction) => void dispatch(action);
  const set = (campaign: Partial<Campaign>) => write({ type: 'UPDATE_CAMPAIGN', id, campaign, now: new Date() });
  const changeBag = (change: Change<ChaosBagResults>) => {
    // A campaign that never drew has no results yet and starts from the new ones.
    const results = state().campaigns_2.chaosBagResults[id.campaignId] ?? NEW_CHAOS_BAG_RESULTS;
    return write({ type: 'UPDATE_CHAOS_BAG_RESULTS', id, chaosBagResults: change(results) });
  };
  // Spreads the old results beneath the new fields, so that clearing the drawn tokens, for
  // example, leaves history and total as they are.
  const setInBag = (fields: Partial<ChaosBagResults>) => changeBag((results) => ({ ...results, ...fields }));
  const setAchievement = (achievement: string, operation: 'set' | 'clear' | 'set_value', value?: number) =>
    write({ type: 'GUIDE_UPDATE_ACHIEVEMENT', campaignId: id, id: achievement, operation, value, now: new Date() });
  /** The version by which the campaign names a deck: the first one, unless it came in before that was stored. */
  const heldVersion = (deckId: DeckId): DeckId | undefined => {
    // Compares with the whole chain: if the campaign holds version 1 and version 3 is asked for,
    // the answer is version 1.
    const chain = getChainIds(state(), deckId);
    return stored().deckIds?.find((held) => chain.some(({ uuid }) => uuid === held.uuid));
  };

  return {
    set: (field, value) => set({ [field]: value }),
    update: (field, change) => set({ [field]: change(valueIn(campaignFields, stored(), field)) }),

    addInvestigator: (investigator, deck) => {
      // Has to come before the lookups below, which read the state that this call may add the deck
      // to.
      if (deck) dispatch((_, __, sessions) => sessions.connection()?.decks.keepDeck(deck));
      // a second press must not list the deck twice
      const deckId = deck && !heldVersion(deck) ? getBaseDeckId(state(), deck) : undefined;
      return write({ type: 'CAMPAIGN_ADD_INVESTIGATOR', id, investigator, deckId, now: new Date() });
    },
    removeInvestigator: (investigator, deck) => {
      // When the campaign holds no version of the deck, the id goes out as it came.
      const removeDeckId = deck && (heldVersion(deck) ?? deck);
      return write({ type: 'CAMPAIGN_REMOVE_INVESTIGATOR', id, investigator, removeDeckId, now: new Date() });
    },
    // Picks the four trauma fields out of what may be a fuller record, so that old experience in
    // it isn't written back. A field that is missing is sent as undefined and so clears the stored
    // one.
    setInvestigatorTrauma: (investigator, { physical, mental, killed, insane }) =>
      write({
        type: 'UPDATE_CAMPAIGN_TRAUMA',
        id,
        investigator,
        trauma: { physical, mental, killed, insane },
        now: new Date(),
      }),
    // Passes the object on whole, in contrast to setInvestigatorTrauma, so experience in it is
    // sent too.
    setInvestigatorData: (investigator, trauma) =>
      write({ type: 'UPDATE_CAMPAIGN_TRAUMA', id, investigator, trauma, now: new Date() }),
    setXp: (investigator, xpType, value) =>
      write({ type: 'UPDATE_CAMPAIGN_XP', id, investigator, xpType, value, now: new Date() }),

    setInput: (input, scriptVersion) => {
      // Both no version and -1 count as not set. The first answer fixes the version: with 3
      // stored, a later answer given under 4 leaves the 3. The dispatch happens at once, so the
      // version is in place before the input.
      if ((stored().guideVersion ?? -1) === -1) void set({ guideVersion: scriptVersion });
      return write({ type: 'GUIDE_SET_INPUT', campaignId: id, input, now: new Date() });
    },
    undo: (scenarioId) => write({ type: 'GUIDE_UNDO_INPUT', campaignId: id, scenarioId, now: new Date() }),
    resetScenario: (scenarioId) => write({ type: 'GUIDE_RESET_SCENARIO', campaignId: id, scenarioId, now: new Date() }),
    setBinaryAchievement: (achievement, value) => setAchievement(achievement, value ? 'set' : 'clear'),
    setCountAchievement: (achievement, value) => setAchievement(achievement, 'set_value', value),

    // The tokens are all those lying drawn, as afterDraw compares them with the earlier results to
    // extend the last entry or begin another.
    drawToken: (kind, tokens, counts) => changeBag((results) => afterDraw(results, kind, tokens, counts)),
    clearTokens: (blessTokens, curseTokens) => setInBag({ drawnTokens: [], blessTokens, curseTokens }),
    setBlessCurse: (bless, curse) => write({ type: 'ADJUST_BLESS_CURSE', id, bless, curse }),
    resetBlessCurse: () => changeBag(withoutBlessCurse),
    sealTokens: (sealedTokens) => setInBag({ sealedTokens }),
    releaseAllSealed: () => setInBag({ sealedTokens: [] }),
    setTarot: (tarot) => setInBag({ tarot }),
    setDifficultyOverride: (difficulty) => setInBag({ difficulty }),
  };
}
