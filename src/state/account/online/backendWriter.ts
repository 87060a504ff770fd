/*
 * Turns the edits of one backend campaign into named mutations and hands them to the outbox. Many
 * writes also pass, as fourth argument, the values that the edit started from, taken from the
 * caller or read from the views. Those must be read before the write, which changes what the views
 * show. Removals first take back what is still unsent, so that only the rest becomes a mutation.
 */
import equal from 'fast-deep-equal';
import { answerMerge } from '@/guide/mergeAnswers';
import type { CampaignField, GuideInput, Trauma } from '@/model/campaign';
import type { ChaosBagResults, SealedToken } from '@/model/chaosBag';
import { afterDraw, type BagBefore, withoutBlessCurse } from '@/model/chaosBagResults';
import { campaignColumns, type MutationVariables } from '@/sync/optimisticUpdates';
import type { Outbox, WaitingWrite } from '@/sync/outbox';
import type { CampaignWriter } from '../../campaigns/writer';
import type { DeckCopies } from './deckCopies';
import { guideInputToInsert } from './guideRows';
import type { RemoteViews } from './remoteViews';

/**
 * The callbacks let the writer reach the store and the user's notices without knowing either.
 */
interface WriterOptions {
  userId: string;
  outbox: Outbox;
  views: RemoteViews;
  decks: DeckCopies;
  /** What the bag's screen shows until the backend's row has arrived. */
  deviceResults(): ChaosBagResults;
  /** A change of a value that isn't known would replace the backend's. */
  onNotLoaded(): void;
  /** The investigator's deck is on its way to the backend, or no longer. */
  onUploading(investigator: string, uploading: boolean): void;
}

/** Milliseconds. A row is locked while it says so, and the deck can be used without the backend's answer. */
const SHOW_UPLOAD_FOR = 3000;

/**
 * Zero and false become null too: physical 0 with mental 2 gives null and 2. Old and new values
 * both pass through here, so an unchanged field is equal on both sides.
 */
const traumaColumns = ({ physical, mental, killed, insane }: Trauma) => ({
  physical: physical || null,
  mental: mental || null,
  killed: killed || null,
  insane: insane || null,
});

/** Writes a campaign that lives on the account backend. Each change shows as soon as the call returns. */
export function backendWriter(campaign_id: number, options: WriterOptions): CampaignWriter {
  const { userId, outbox, views, decks, deviceResults, onNotLoaded, onUploading } = options;
  const bag = () => views.chaosBagResults(campaign_id) ?? deviceResults();
  // Renames the bag's fields to those of the mutations, with 0 for a count that is absent.
  const bagBefore = (): BagBefore => {
    const { drawnTokens: drawn, blessTokens: bless = 0, curseTokens: curse = 0 } = bag();
    return { drawn, bless, curse };
  };
  // A `before` whose value is undefined still yields a starting value of null, whereas no `before`
  // at all yields none. That is why it is wrapped in an object.
  const set = (field: CampaignField, value: unknown, before?: { value: unknown }) => {
    const { write, variable } = campaignColumns[field];
    const variables = { campaign_id, [variable]: value ?? null } as MutationVariables<typeof write>;
    const from = before && ({ [variable]: before.value ?? null } as Partial<typeof variables>);
    return outbox.write(write, variables, {}, from);
  };
  /** Nothing while the campaign isn't loaded. */
  const dataOf = (investigator: string) => views.campaign(campaign_id)?.getInvestigatorData(investigator);
  /** What was never sent needs no removal, which would take along what friends have entered there meanwhile. */
  const dropUnsent = (isMeant: (write: WaitingWrite) => boolean) =>
    outbox.takeBack((write, isSent) => !isSent && isMeant(write));
  // The id is derived from the input itself, so a removal finds the row that `setInput` wrote for
  // it.
  const idOf = (input: GuideInput) => guideInputToInsert(input, campaign_id).id;
  // The guide is read after the unsent answers are taken back. Of three inputs with one unsent,
  // only the two that the guide still holds are removed by mutation. With no guide loaded, or
  // nothing left, no mutation is written.
  const removeInputs = async (inputs: GuideInput[] = []) => {
    const removed = new Set(inputs.map(idOf));
    dropUnsent(({ name, variables }) => name === 'addGuideInput' && removed.has(variables.id));
    const left = views.guide(campaign_id)?.inputs((input) => removed.has(idOf(input))) ?? [];
    const ids = left.map(idOf);
    const seen = Object.fromEntries(ids.map((id) => [id, views.answer(campaign_id, id)?.payload]));
    if (ids.length) await outbox.write('removeGuideInputs', { campaign_id, ids }, {}, seen);
  };
  // Replaces the whole list, so `sealed` must also name the tokens that stay sealed.
  const sealTokens = (sealed: SealedToken[]) =>
    outbox.write('chaosBagSealTokens', { campaign_id, sealed }, {}, { sealed: bag().sealedTokens });

  // A variable without a value would leave its column as it is, so "none" is always null.
  return {
    set: (field, value) => set(field, value),
    // `change` gets the value shown now, and that same value goes along as the starting point. It
    // isn't called while the campaign isn't loaded.
    async update(field, change) {
      const campaign = views.campaign(campaign_id);
      return campaign ? set(field, change(campaign[field]), { value: campaign[field] }) : onNotLoaded();
    },

    // The upload mark goes on after both writes have been started and comes off without being
    // awaited here, so the returned promise may settle later than the mark.
    async addInvestigator(investigator, deckId) {
      const added = outbox.write('addCampaignInvestigator', { campaign_id, investigator });
      if (!deckId) return added;
      const uploaded = decks.uploadCampaignDeck(campaign_id, deckId);
      onUploading(investigator, true);
      void outbox.drained(SHOW_UPLOAD_FOR, [campaign_id]).then(() => onUploading(investigator, false));
      await Promise.all([added, uploaded]);
    },
    async removeInvestigator(investigator, deckId) {
      if (!deckId) {
        const added = { campaign_id, investigator };
        dropUnsent(({ name, variables }) => name === 'addCampaignInvestigator' && equal(variables, added));
        // A campaign that isn't loaded counts as still having the investigator, so the removal is
        // sent rather than lost.
        const isLeft = views.campaign(campaign_id)?.investigators.includes(investigator) ?? true;
        return isLeft ? outbox.write('removeCampaignInvestigator', added) : undefined;
      }
      // Comes before the deletion, which shows at once.
      decks.keepOnDevice([campaign_id], investigator);
      return outbox.write('deleteInvestigatorDecks', { campaign_id, investigator, user_id: userId });
    },
    // With neither `from` nor loaded data, the write carries no starting values instead of made-up
    // empty ones.
    setInvestigatorTrauma(investigator, trauma, from) {
      const before = from ?? dataOf(investigator);
      const variables = { campaign_id, investigator, ...traumaColumns(trauma) };
      return outbox.write('updateInvestigatorTrauma', variables, {}, before && traumaColumns(before));
    },
    setInvestigatorData(investigator, data) {
      const { storyAssets, addedCards, removedCards, ignoreStoryAssets, availableXp, cardCounts, specialXp } = data;
      const cards = { storyAssets, addedCards, removedCards, ignoreStoryAssets, cardCounts };
      const columns = { ...traumaColumns(data), ...cards, availableXp, specialXp };
      return outbox.write('updateInvestigatorData', { campaign_id, investigator, ...columns });
    },
    // Only the column of `xpType` is written. Going from 3 to 5 spent with `from` 3 sends spent_xp
    // 5 and the starting value 3; the 0 for available_xp stays unused.
    setXp(investigator, xpType, value, from) {
      const before = from === undefined ? dataOf(investigator) : { [xpType]: from };
      const { spentXp: spent_xp = 0, availableXp: available_xp = 0 } = before ?? {};
      const of = { campaign_id, investigator };
      return xpType === 'spentXp'
        ? outbox.write('updateSpentXp', { ...of, spent_xp: value }, {}, before && { spent_xp })
        : outbox.write('updateAvailableXp', { ...of, available_xp: value }, {}, before && { available_xp });
    },

    setInput(input, scriptVersion, from) {
      // Written ahead of the input and not awaited; the returned promise stands for the input
      // alone.
      if (views.campaign(campaign_id)?.guideVersion === -1) void set('guideVersion', scriptVersion);
      const answer = guideInputToInsert(input, campaign_id);
      // An answer that can be merged starts from null even if the views hold one, unless the
      // caller passes `from`.
      const seen = answerMerge(input) ? { payload: null } : views.answer(campaign_id, answer.id);
      const start = from ? { payload: guideInputToInsert(from, campaign_id).payload } : seen;
      return outbox.write('addGuideInput', answer, {}, start);
    },
    // An unloaded guide gives undefined, which `removeInputs` takes as an empty list.
    undo: (scenarioId) => removeInputs(views.guide(campaign_id)?.undoInputs(scenarioId)),
    resetScenario: (scenarioId) =>
      removeInputs(views.guide(campaign_id)?.inputs(({ scenario }) => scenario === scenarioId)),
    setBinaryAchievement: (id, value) => outbox.write('setBinaryAchievement', { campaign_id, id, value }),
    setCountAchievement: (id, value) => outbox.write('setCountAchievement', { campaign_id, id, value }),

    drawToken(kind, drawn, counts) {
      // Read once before the write, as the total, the history and the starting values must all
      // describe the same bag.
      const before = bag();
      const { totalDrawnTokens: totalDrawn, history } = afterDraw(before, kind, drawn, counts);
      const from = { totalDrawn: before.totalDrawnTokens, ...bagBefore() };
      if (kind === 'draw') {
        // The bag before this draw decides: with no token out it is the first mutation of a draw,
        // with one or more an update.
        const name = before.drawnTokens.length ? 'updateChaosBagDrawToken' : 'chaosBagDrawToken';
        return outbox.write(
          name,
          { campaign_id, drawn, history: { type: kind, tokens: drawn } },
          { totalDrawn, history },
          from,
        );
      }
      // Bless and curse counts are sent only if the caller gave them.
      return counts
        ? outbox.write(
            'returnChaosBagTokensWithBlurse',
            { campaign_id, drawn, bless: counts.bless, curse: counts.curse },
            { totalDrawn },
            from,
          )
        : outbox.write('returnChaosBagTokens', { campaign_id, drawn }, { totalDrawn }, from);
    },
    clearTokens: (bless, curse) =>
      outbox.write('chaosBagClearTokens', { campaign_id, drawn: [], bless, curse }, {}, bagBefore()),
    // The caller's `before` wins over the bag: with 2 bless and 1 curse in the bag, a `before` of
    // 3 bless gives 3 and 1.
    setBlessCurse: (bless, curse, before) =>
      outbox.write('chaosBagSetBlessCurse', { campaign_id, bless, curse }, {}, { ...bagBefore(), ...before }),
    // Sends both lists as they are without bless and curse tokens, so other drawn and sealed
    // tokens stay.
    resetBlessCurse() {
      const { drawnTokens: drawn, sealedTokens: sealed } = withoutBlessCurse(bag());
      return outbox.write('chaosBagResetBlessCurse', { campaign_id, drawn, sealed });
    },
    sealTokens,
    releaseAllSealed: () => sealTokens([]),
    setTarot: (tarot) => outbox.write('chaosBagSetTarot', { campaign_id, tarot: tarot ?? null }),
    setDifficultyOverride: (difficulty) =>
      outbox.write('chaosBagSetDifficulty', { campaign_id, difficulty: difficulty ?? null }),
  };
}
