/*
 * Two tables hold, for each field of a campaign and of an investigator in it, how a raw value is
 * read, what stands for an empty one and how two changed copies are merged. Nested values get a
 * reader and a merge of the same shape, built above the tables, so a new nested field belongs in
 * both. The merge rule follows from the kind of value: a plain setting takes one side, lists and
 * maps are combined by entry, and amounts that several players change are summed against their
 * common base. With `availableXp` at 2, copies of 5 and 3 give 5 + 3 - 2 = 6.
 */
import type {
  CampaignFields,
  CampaignNoteCount,
  CampaignNoteSection,
  CampaignNotes,
  InvestigatorNoteCount,
  InvestigatorNoteSection,
  InvestigatorNotes,
  ScenarioResult,
  TarotReading,
  TraumaAndCardData,
  WeaknessSet,
} from './campaign';
import { mergeCounts, noteContent } from './campaignNotes';
import { CHAOS_TOKEN_ORDER } from './chaosBag';
import { DIFFICULTIES } from './cycles';
import type { FieldsOf } from './fields';
import * as merge from './merging';
import { firstWins, lastWins, sum } from './merging';
import { readSlots } from './readDeck';
import { amount, copies, flag, listOf, mapOf, number, oneOf, or, orNull, recordOf, text, texts } from './reading';
import { resultName } from './scenarioResults';

/**
 * Shared by the four kinds of log entry. `title` falls back to an empty string because the merge
 * below looks entries up by it.
 */
const titled = { title: or(text, ''), custom: flag };
const readNotes = recordOf<CampaignNotes>({
  sections: listOf(recordOf<CampaignNoteSection>({ ...titled, notes: or(texts, []) })),
  counts: listOf(recordOf<CampaignNoteCount>({ ...titled, count: number })),
  investigatorNotes: recordOf<InvestigatorNotes>({
    sections: listOf(recordOf<InvestigatorNoteSection>({ ...titled, notes: or(mapOf(texts), {}) })),
    counts: listOf(recordOf<InvestigatorNoteCount>({ ...titled, counts: or(mapOf(number), {}) })),
  }),
});

/**
 * The title is the identity of an entry: the index may differ between two copies. A retitled entry
 * therefore counts as another one.
 */
const byTitle = ({ title }: { title: string }) => title;
/**
 * Entries are matched by title first, so in effect only `custom` can differ here.
 */
const head = { title: lastWins, custom: lastWins };
/** Crossed out, a note is still the same one. */
const mergeTexts = merge.listOf(noteContent, firstWins);
/**
 * Counts go through `mergeCounts`, as in `setCount`: from a base of 2, sides of 3 and 4 give 5,
 * and two sides that both go from 1 to 0 give 0, not -1.
 */
const mergeNotes = merge.recordOf<CampaignNotes>({
  sections: merge.listOf(byTitle, merge.recordOf<CampaignNoteSection>({ ...head, notes: mergeTexts })),
  counts: merge.listOf(byTitle, merge.recordOf<CampaignNoteCount>({ ...head, count: mergeCounts })),
  investigatorNotes: merge.recordOf<InvestigatorNotes>({
    sections: merge.listOf(
      byTitle,
      merge.recordOf<InvestigatorNoteSection>({ ...head, notes: merge.mapOf(mergeTexts) }),
    ),
    counts: merge.listOf(byTitle, merge.recordOf<InvestigatorNoteCount>({ ...head, counts: merge.mapOf(mergeCounts) })),
  }),
});

const scenarioResult = recordOf<ScenarioResult>({
  scenario: or(text, ''),
  scenarioCode: or(text, ''),
  scenarioPack: text,
  interlude: flag,
  resolution: or(text, ''),
  xp: amount,
  upgrades: mapOf(text),
  playedDecks: texts,
});
/**
 * `xp` isn't summed: when two devices record the same result with 3, it stays 3. `playedDecks` is
 * taken whole from one side, while `upgrades` is merged by key.
 */
const mergeResult = merge.recordOf<ScenarioResult>({
  scenario: lastWins,
  scenarioCode: lastWins,
  scenarioPack: lastWins,
  interlude: lastWins,
  resolution: lastWins,
  xp: lastWins,
  // players upgrade their decks at the same time
  upgrades: merge.mapOf(lastWins),
  playedDecks: lastWins,
});

/**
 * `guideVersion` is -1 when empty, which keeps it apart from a version 0. The chaos bag takes own
 * keys of `CHAOS_TOKEN_ORDER` only, so an inherited name such as "toString" doesn't pass. A tarot
 * reading is merged as one value, since `inverted` belongs to the `cards` beside it.
 */
export const campaignFields: FieldsOf<CampaignFields> = {
  name: { read: or(text, ''), empty: '', merge: lastWins },
  archived: { read: flag, empty: false, merge: lastWins },
  difficulty: { read: oneOf(DIFFICULTIES), empty: undefined, merge: lastWins },
  guideVersion: { read: number, empty: -1, merge: lastWins },
  showInterludes: { read: flag, empty: false, merge: lastWins },
  chaosBag: {
    read: mapOf(copies, (name) => Object.hasOwn(CHAOS_TOKEN_ORDER, name)),
    empty: {},
    merge: merge.mapOf(lastWins),
  },
  campaignNotes: { read: readNotes, empty: {}, merge: mergeNotes },
  weaknessSet: {
    read: recordOf<WeaknessSet>({ packCodes: or(texts, []), assignedCards: or(readSlots, {}) }),
    empty: { packCodes: [], assignedCards: {} },
    merge: merge.recordOf<WeaknessSet>({ packCodes: merge.listOf(), assignedCards: merge.mapOf(sum) }),
  },
  scenarioResults: {
    read: listOf(scenarioResult),
    empty: [],
    merge: merge.listOf(resultName, mergeResult),
  },
  tarotReading: {
    read: orNull(recordOf<TarotReading>({ cards: mapOf(text), inverted: or(mapOf(flag), {}) }, 'cards')),
    empty: null,
    merge: lastWins,
  },
};

/** An investigator's data in a campaign. The backend's columns have the same names. */
export const investigatorFields: FieldsOf<Required<TraumaAndCardData>> = {
  physical: { read: amount, empty: 0, merge: lastWins },
  mental: { read: amount, empty: 0, merge: lastWins },
  killed: { read: flag, empty: false, merge: lastWins },
  insane: { read: flag, empty: false, merge: lastWins },
  availableXp: { read: amount, empty: 0, merge: sum },
  spentXp: { read: amount, empty: 0, merge: sum },
  specialXp: { read: mapOf(amount), empty: {}, merge: merge.mapOf(sum) },
  storyAssets: { read: texts, empty: [], merge: merge.listOf() },
  ignoreStoryAssets: { read: texts, empty: [], merge: merge.listOf() },
  cardCounts: { read: readSlots, empty: {}, merge: merge.mapOf(lastWins) },
  addedCards: { read: texts, empty: [], merge: merge.listOf() },
  removedCards: { read: texts, empty: [], merge: merge.listOf() },
};
