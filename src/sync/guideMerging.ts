import equal from 'fast-deep-equal';
import {
  type AddGuideInputMutationVariables,
  type RemoveGuideInputsMutationVariables,
  ReplaceGuideInputDocument,
} from '@/backend/api.generated';
import { answerMerge } from '@/guide/mergeAnswers';
import type { GuideInput } from '@/model/campaign';
import { firstWins } from '@/model/merging';
import { inputInCache } from './handlers/guide';
import { type Change, holding, holdsChange, type Merging } from './merging';

/** How friends answer the same guide while apart. */

type Answer = AddGuideInputMutationVariables;

function merge(answer: Answer, ...versions: [from: unknown, mine: unknown, newest: unknown]): unknown {
  const [from, mine, newest] = versions.map((payload) => (payload ?? undefined) as object | undefined);
  // The first "Continue" answers a question for all, unless a friend has taken it back; the page tells whoever comes late.
  const rule = answerMerge(answer as Pick<GuideInput, 'type' | 'step'>) ?? firstWins;
  return rule(from, mine, newest) ?? mine ?? null;
}

const laidOver = ({ variables, from, isSent }: Change<Answer>, newest: unknown): unknown =>
  newest && isSent && holdsChange(from.payload, variables.payload, newest)
    ? newest
    : merge(variables, from.payload, variables.payload, newest);

export const mergingAnswer: Merging<Answer> = {
  inCache: (cache, change) => ({
    ...change.variables,
    payload: laidOver(change, inputInCache(cache, change.variables)),
  }),

  isCached(cache, { variables, from }) {
    const told = inputInCache(cache, variables);
    return told !== undefined && holdsChange(from.payload, variables.payload, told);
  },

  async rebase(change, newest) {
    const { variables, from, isSent, isBehind } = change;
    // Whoever saw no answer first tries whether there is still none: all answers read for each would make a long replay crawl.
    if (!from.payload && !isSent && !isBehind) return { ...change, isSent: true, known: holding({ payload: null }) };
    const guide = await newest.guide(variables.campaign_id);
    const row = guide?.guide_inputs.find(({ id }) => id === variables.id);
    const stored = row?.payload ?? null;
    const payload = laidOver(change, stored);
    // The row may not tell what the change started from, as the first record of a trauma does: that is kept for a next time.
    const start = equal(payload, stored) ? stored : merge(variables, variables.payload, from.payload, payload);
    const known = holding({ payload: stored });
    const lostAnswer = isSent && row && equal(payload, stored) ? {} : undefined;
    return { variables: { ...variables, payload }, from: { payload: start }, isSent: true, known, lostAnswer };
  },

  replacement: ({ payload, ...answer }) => ({
    mutation: ReplaceGuideInputDocument,
    variables: { ...answer, values: { payload } },
  }),
};

type Removal = RemoveGuideInputsMutationVariables;

/** Without the answers that differ from what the player saw, by their ids: a friend has answered anew since. */
const seenOnly = ({ variables, from }: Change<Removal>, payloadOf: (id: string) => unknown): Removal => ({
  ...variables,
  ids: [variables.ids].flat().filter((id) => equal(payloadOf(id), from[id])),
});

export const mergingRemoval: Merging<Removal> = {
  inCache(cache, change) {
    const { campaign_id } = change.variables;
    return seenOnly(change, (id) => inputInCache(cache, { id, campaign_id }));
  },
  async rebase(change, newest) {
    const guide = await newest.guide(change.variables.campaign_id);
    const payloadOf = (id: string) => guide?.guide_inputs.find((row) => row.id === id)?.payload;
    return { ...change, variables: seenOnly(change, payloadOf), isSent: true };
  },
};
