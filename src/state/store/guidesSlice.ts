/*
 * Keeps the answers of guided campaigns as one ordered list of inputs per campaign. Handlers that
 * edit a single guide go through `change`, which creates the guide on first use and stamps it with
 * the action's `now`. Restored, migrated and moved guides go through `store`, which leaves their
 * own time stamps alone.
 */
import {
  type CampaignId,
  type GuideInput,
  type GuideState,
  guideInputToId,
  SYSTEM_BASED_GUIDE_INPUT_TYPES,
  undoneInputs,
} from '@/model/campaign';
import { sliceReducer, without, withoutNulls } from './sliceReducer';

/** What was answered in the guided campaigns on this device, by campaign UUID. */
export interface GuidesState {
  all: Record<string, GuideState>;
}

function change(
  state: GuidesState,
  { campaignId }: CampaignId,
  now: Date,
  fields: (guide: GuideState) => Partial<GuideState>,
): GuidesState {
  const guide = state.all[campaignId] ?? { uuid: campaignId, inputs: [] };
  // `fields` returns only what it changes. The stamp is spread last, so it moves even when nothing
  // else does.
  return { all: { ...state.all, [campaignId]: { ...guide, ...fields(guide), lastUpdated: now } } };
}

/** Null, absent and the empty text all stand for none. */
const same = (a: string | null | undefined, b: string | null | undefined) => (a || '') === (b || '');

function undoLast({ inputs, undo = [] }: GuideState, scenarioId: string): Partial<GuideState> {
  const undone = undoneInputs(inputs, scenarioId);
  if (!undone.length) return {};
  // by place: the same object may have been recorded twice
  const first = inputs.lastIndexOf(undone[0] as GuideInput);
  // With inputs [A, B, A, C] and undone [A, C], `first` is 2: the A at index 0 stays, those at 2
  // and 3 go, and [A, B] is left.
  return {
    inputs: inputs.filter((input, index) => index < first || !undone.includes(input)),
    undo: [...undo, ...undone.map(guideInputToId)],
  };
}

const store = (state: GuidesState, guides: GuideState[]): GuidesState => {
  // a backup may hold a guide without answers
  const added = guides.map((guide) => [guide.uuid, { ...withoutNulls(guide), inputs: guide.inputs ?? [] }]);
  // A guide that comes in replaces the stored one of the same uuid as a whole; their inputs aren't
  // merged.
  return { all: { ...state.all, ...Object.fromEntries(added) } };
};

export const guides = sliceReducer<GuidesState>(
  { all: {} },
  {
    GUIDE_SET_INPUT: (state, { campaignId, input, now }) =>
      change(state, campaignId, now, ({ inputs, undo = [] }) => {
        const replaces = (old: GuideInput) =>
          old.type === input.type && same(old.step, input.step) && same(old.scenario, input.scenario);
        // Only the system-based types hold one answer per step and scenario. Inputs of other types
        // pile up, even when they are equal.
        const kept = SYSTEM_BASED_GUIDE_INPUT_TYPES.has(input.type) ? inputs.filter((old) => !replaces(old)) : inputs;
        const id = guideInputToId(input);
        // An answer given again no longer counts as undone.
        return { inputs: [...kept, input], undo: undo.filter((undone) => undone !== id) };
      }),
    GUIDE_UNDO_INPUT: (state, { campaignId, scenarioId, now }) =>
      change(state, campaignId, now, (guide) => undoLast(guide, scenarioId)),
    GUIDE_RESET_SCENARIO: (state, { campaignId, scenarioId, now }) =>
      change(state, campaignId, now, ({ inputs }) => ({
        inputs: inputs.filter((input) => input.scenario !== scenarioId),
      })),
    GUIDE_UPDATE_ACHIEVEMENT: (state, { campaignId, id, operation, value = 0, now }) =>
      change(state, campaignId, now, ({ achievements = [] }) => {
        // The old entry is taken out first, so an id has at most one entry, even when it turns
        // from binary to count.
        const others = achievements.filter((achievement) => achievement.id !== id);
        if (operation === 'clear') return { achievements: others };
        return {
          achievements: [
            ...others,
            operation === 'set' ? { id, type: 'binary', value: true } : { id, type: 'count', value },
          ],
        };
      }),
    DELETE_CAMPAIGN: (state, { id }) => ({ all: without(state.all, id.campaignId) }),
    // answers move with a campaign that gets its first id
    ENSURE_UUID: (state, { uuids }) => {
      const moved = Object.entries(uuids).flatMap(([key, uuid]) => {
        const guide = state.all[key];
        return guide ? [{ ...guide, uuid }] : [];
      });
      // The old keys go before the guides are stored, so a guide whose new uuid equals its old key
      // isn't lost.
      return moved.length ? store({ all: without(state.all, ...Object.keys(uuids)) }, moved) : state;
    },
    RESTORE_COMPLEX_BACKUP: (state, { guides }) => store(state, guides),
    STATE_MIGRATION: (state, { version, guides }) => (version === 1 ? store(state, guides) : state),
  },
);
