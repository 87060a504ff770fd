/*
 * Lays down which parts of the state outlive a run, under which entry, and how each part is
 * checked when it is read back. Small readers are combined into readers for records, lists and
 * maps, and these into STORED_SLICES, the plan that the persistence code works from. Parts named
 * under `records` have an entry for each record, such as store/decks_2/all/d, so damage to one
 * leaves the others readable; `read` covers the fields stored together in the slice's own entry.
 * Fields under `skip` begin each run with their initial value.
 */
import { ALL_LANGUAGES } from '@/content/i18n/languages';
import type { CardsCache, TrackedQuery, UnfinishedDeck, UploadedDeck } from '@/model/actions';
import type { Pack } from '@/model/card';
import { readCampaign, readCampaignId, readChaosBagResults } from '@/model/readCampaign';
import { readDeck, readDeckId } from '@/model/readDeck';
import { readGuide } from '@/model/readGuide';
import {
  flag,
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
  whole,
} from '@/model/reading';
import { readSettings, readSorts } from '@/model/readSettings';
import type { DraftState } from './decksSlice';
import type { Plan } from './persist';
import type { AppState } from './rootReducer';

/** Reads the stored fields of a slice. One that is left out has the value of a new state. */
const fields = <N extends keyof AppState>(readers: { [K in keyof AppState[N]]?: Reader<AppState[N][K]> }) =>
  recordOf(readers as Record<string, Reader<unknown>>);

/**
 * A pack needs its id and code; other fields have a fallback or may be missing. An item that can't
 * be read is dropped without taking the list along, so [null, pack] becomes [pack].
 */
const packs = listOf(
  recordOf<Pack>(
    {
      id: text,
      code: text,
      name: or(text, ''),
      position: or(number, 0),
      cycle_position: or(number, 0),
      cycle_code: text,
      cycle_name: text,
      known: or(number, 0),
      total: or(number, 0),
      available: text,
      url: text,
    },
    'id',
    'code',
  ),
);
/**
 * Only true is accepted, because a mark that is off has no key at all, as markKeys keeps it.
 */
const marks = mapOf(oneOf([true]));
/**
 * Null is a valid value here and not damage, unlike in a field read by `number` alone.
 */
const time = orNull(number);
const drafts = mapOf(recordOf<DraftState>({ size: whole, current: texts }));
/**
 * Only the deck's id is indispensable. Despite its singular name campaignId holds a list, which
 * falls back to an empty one.
 */
const uploadedDeck = recordOf<UploadedDeck>(
  {
    deckId: readDeckId,
    nextDeckId: readDeckId,
    hash: text,
    campaignId: or(listOf(readCampaignId), []),
    rows: listOf(whole),
  },
  'deckId',
);
/**
 * `known` falls back to an empty list, while `id` and `sent` may be absent, so code that uses them
 * has to allow for that.
 */
const unfinishedDeck = recordOf<UnfinishedDeck>(
  { askedAt: number, known: or(listOf(whole), []), id: whole, sent: listOf(readDeck) },
  'askedAt',
);
/**
 * All four texts are required: a query is kept complete or not at all.
 */
const trackedQuery = recordOf<TrackedQuery>(
  { id: text, name: text, variablesJSON: text, contextJSON: text },
  'id',
  'name',
  'variablesJSON',
  'contextJSON',
);
/**
 * Shared by both sign-ins. Only the status is stored, so a sign-in that was cut off by closing the
 * app doesn't come back as still loading.
 */
const signIn = { skip: ['loading', 'error'], read: fields<'signedIn'>({ status: flag }) };
/** The migration looks into these records. */
const oldRecords = mapOf(recordOf<object>({}));
/**
 * No fields are named for the old records, so they need only be objects and keep their contents
 * for the migration. One reader serves old decks, guides and campaigns, as an entry may lack
 * either part.
 */
const oldLayout = recordOf({ all: oldRecords, chaosBagResults: oldRecords });

/** Where each slice is stored, and how it is read; open deck edits last for one run of the app. */
export const STORED_SLICES: Plan = {
  packs: {
    entry: 'packs',
    skip: ['loading', 'error'],
    read: fields<'packs'>({
      all: packs,
      custom: packs,
      lang: orNull(text),
      dateFetched: time,
      dateUpdatePrompt: time,
      in_collection: marks,
      show_spoilers: marks,
      draft: marks,
    }),
  },
  cards: {
    entry: 'cards',
    skip: ['loading', 'error', 'fetch'],
    read: fields<'cards'>({
      cache: recordOf<CardsCache>(
        { cardCount: whole, servedCount: whole, lastModified: text, lastModifiedTranslation: text },
        'cardCount',
      ),
      card_lang: orNull(text),
      lang: orNull(oneOf(ALL_LANGUAGES)),
      schemaVersion: whole,
    }),
  },
  guides: { entry: 'guides_2', records: { all: readGuide } },
  campaigns_2: { entry: 'campaigns_2', records: { all: readCampaign, chaosBagResults: readChaosBagResults } },
  signedIn: { entry: 'signedIn', ...signIn },
  settings: { entry: 'settings', read: readSettings },
  filters: {
    entry: 'filters',
    skip: ['all', 'defaults', 'mythos', 'cardData'],
    read: fields<'filters'>({ gSorts: mapOf(readSorts), gMythosSorts: mapOf(readSorts) }),
  },
  murmurel: { entry: 'murmurel', ...signIn },
  trackedQueries: {
    entry: 'trackedQueries',
    records: { byId: trackedQuery },
    read: fields<'trackedQueries'>({ ids: texts }),
  },
  decks: {
    entry: 'decks_2',
    skip: ['refreshing', 'error'],
    records: { all: readDeck },
    read: fields<'decks'>({
      replacedLocalIds: mapOf(readDeckId),
      vodarozErUser: whole,
      dateUpdated: time,
      lastModified: text,
      syncedDecks: mapOf(uploadedDeck),
      uncopied: texts,
      uncopiedFrom: mapOf(readDeck),
      unfinished: mapOf(unfinishedDeck),
      draft: drafts,
      extraDraft: drafts,
    }),
  },
  // the entries "decks" and "guides" belong to the layout before this one
  legacyDecks: { entry: 'decks', skip: ['refreshing', 'error'], read: oldLayout },
  legacyGuides: { entry: 'guides', read: oldLayout },
  campaigns: { entry: 'campaigns', read: oldLayout },
};
