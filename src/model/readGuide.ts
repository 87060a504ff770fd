/*
 * Reads the saved state of a guide: its answers, its achievements and the undo list. Each answer
 * is sent by its `type` to a reader that knows the fields of that type, and the answers that
 * survive form the list of the guide. Nested records such as deck edits fail by themselves, so an
 * answer is lost only when a field it can't do without is unreadable.
 */
import type { DelayedDeckEdits, EmbarkData, GuideAchievement, GuideInput, GuideState, Trauma } from './campaign';
import { readTime, TRAUMA_FIELDS } from './readCampaign';
import { readDeckId, readSlots } from './readDeck';
import {
  amount,
  type Fields,
  flag,
  isRecord,
  listOf,
  mapOf,
  number,
  oneOf,
  or,
  orNull,
  type Reader,
  recordOf,
  text,
  texts,
} from './reading';

/**
 * Without a destination the whole record is dropped, but the scenario answer that holds it stays,
 * since it doesn't name `embarkData` as needed.
 */
const embarkData = recordOf<EmbarkData>(
  {
    destination: text,
    departure: text,
    time: or(number, 0),
    previousScenarioId: or(text, ''),
    nextScenario: or(text, ''),
    fast: or(flag, false),
    transit: or(flag, false),
  },
  'destination',
);

/**
 * Missing counts become empty maps and missing xp becomes 0, so only `userId` can make the edits
 * unreadable.
 */
const deckEdits = recordOf<DelayedDeckEdits>(
  {
    type: oneOf(['save']),
    xp: or(amount, 0),
    userId: text,
    exileCounts: or(readSlots, {}),
    ignoreStoryCounts: or(readSlots, {}),
    storyCounts: or(readSlots, {}),
    resolved: flag,
  },
  'userId',
);

type InputType = GuideInput['type'];
type OwnFields<T extends InputType> = Omit<Extract<GuideInput, { type: T }>, 'type' | 'scenario' | 'step'>;

/**
 * Null is a value of its own here and is kept; anything else that is not a text is removed.
 */
const place = { scenario: orNull(text), step: orNull(text) };
/** A drawn weakness may be stored as a list of its own. */
const chosenIds = (value: unknown) => texts(Array.isArray(value) && value.some(Array.isArray) ? value.flat() : value);

/**
 * Makes an entry for the map below. The reader doesn't check `type` itself, as the lookup has
 * matched it by then; the casts hold only when the fields fit that type.
 */
const input = <T extends InputType>(
  type: T,
  fields: Fields<OwnFields<T>>,
  ...needed: (keyof OwnFields<T> & string)[]
) =>
  [
    type,
    recordOf<Record<string, unknown>>({ ...place, ...fields }, ...needed) as Reader<unknown> as Reader<GuideInput>,
  ] as const;

/**
 * A Map, unlike a plain object, finds nothing for a type such as `constructor`. A new type of
 * answer needs an entry here, or its own fields go unchecked.
 */
const INPUTS = new Map<unknown, Reader<GuideInput>>([
  input('start_scenario', { embarkData }),
  input('start_side_scenario', {
    previousScenarioId: or(text, ''),
    sideScenarioType: or(oneOf(['official', 'custom']), 'official'),
    name: text,
    xpCost: amount,
    embarkData,
  }),
  input('decision', { decision: flag }, 'decision'),
  input('count', { count: number }, 'count'),
  input('supplies', { supplies: mapOf(mapOf(amount)) }, 'supplies'),
  input('choice', { choice: number }, 'choice'),
  input('text', { text }, 'text'),
  input('string_choices', { choices: mapOf(chosenIds) }, 'choices'),
  input('choice_list', { choices: mapOf(listOf(amount)), deckId: readDeckId, deckSaved: text, deckEdits }, 'choices'),
  input('inter_scenario', {
    investigatorData: or(mapOf(recordOf<Trauma>(TRAUMA_FIELDS)), {}),
    campaignLogEntries: texts,
  }),
  input('campaign_link', { decision: text }, 'decision'),
]);

/**
 * Repairs only `scenario` and `step` and asks for a `type` that is a text; other fields pass
 * through unread.
 */
const unknownInput = recordOf<Record<string, unknown>>(
  { type: text, ...place },
  'type',
) as Reader<unknown> as Reader<GuideInput>;

/** An answer of a type that only a newer version of the app knows is kept as it is. */
export const readGuideInput: Reader<GuideInput> = (value) =>
  isRecord(value) ? (INPUTS.get(value.type) ?? unknownInput)(value) : undefined;

/**
 * Checks without repairing: a sound achievement comes back as the same object, any other is
 * dropped.
 */
const achievement: Reader<GuideAchievement> = (found) => {
  if (!isRecord(found) || typeof found.id !== 'string') return undefined;
  const read = found.type === 'binary' ? flag : found.type === 'count' ? number : undefined;
  // Compared with undefined because false and 0 are sound values. A count of "3" is a text and
  // fails, and a type without a reader ends here too.
  return read?.(found.value) === undefined ? undefined : (found as GuideAchievement);
};

/** An answer that can't be read is left out: the guide asks that question again, and the other answers stay. */
export const readGuide = recordOf<GuideState>(
  {
    uuid: text,
    inputs: or(listOf(readGuideInput), []),
    undo: texts,
    achievements: listOf(achievement),
    lastUpdated: readTime,
  },
  'uuid',
);
