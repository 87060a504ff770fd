import { type Campaign, FIXED_CHAOS_BAG_ID, type GuideState } from './campaign';
import { type Deck, getDeckId } from './deck';
import {
  type LegacyCampaign,
  type LegacyDeck,
  type LegacyGuide,
  migrateCampaigns,
  migrateDecks,
  migrateGuides,
} from './legacy';
import { readCampaign } from './readCampaign';
import { readDeck, readDeckId } from './readDeck';
import { readGuide, readGuideInput } from './readGuide';
import { flag, isRecord, isReserved, listOf, mapOf, type Reader, recordOf, text, whole } from './reading';

/** What a user made on one device. */
export interface BackupRecords {
  campaigns: Campaign[];
  /** Every version of the local decks. */
  decks: Deck[];
  guides: GuideState[];
}

/** A backup that was read: every record is sound, in the present form, and has a `uuid` of its own. */
export interface BackupData extends BackupRecords {
  /** How many records of the file were beyond repair. */
  unusable: number;
}

type Decks = Readonly<Record<string, Deck>>;
type Unchecked = Record<keyof BackupRecords, unknown[]>;

/**
 * Reads the text of a backup in either form; nothing when it is no backup at all. Records without a `uuid` get theirs
 * here, so read a file once and keep the result. Old campaigns name decks of the deck website by number, which are
 * looked up among the `stored` ones.
 */
export function backupDataFromJson(json: string, stored: Decks, newId: () => string): BackupData | undefined {
  const document = parse(json);
  if (!isRecord(document)) return undefined;
  const [found, expected] = document.version === 1 ? listsOf(document) : migrateBackupData(document, stored, newId);

  const named = <T extends { uuid?: string }>(record: T) => ({ ...record, uuid: record.uuid || newId() });
  const campaigns = sound(found.campaigns, readCampaign).filter(({ uuid }) => uuid !== FIXED_CHAOS_BAG_ID);
  const decks = sound(found.decks, readDeck).filter(({ local }) => local);
  const records = {
    campaigns: unique(campaigns.map(named)),
    decks: unique(decks.map(named)),
    guides: unique(sound(found.guides, readGuide)),
  };
  return { ...records, unusable: expected - Object.values(records).flat().length };
}

const NAMES_A_RECORD = /uuid$|code$|Id[AB]?$/i;

function parse(json: string): unknown {
  try {
    return JSON.parse(json, (key, value) =>
      isReserved(key) || (isReserved(value) && NAMES_A_RECORD.test(key)) ? undefined : value,
    );
  } catch {
    return undefined;
  }
}

const sound = <T>(items: unknown[], read: Reader<T>): T[] => items.flatMap((item) => read(item) ?? []);

/** Of records with the same `uuid` the first one counts. */
function unique<T extends { uuid: string }>(records: T[]): T[] {
  const seen = new Set<string>();
  return records.filter(({ uuid }) => !seen.has(uuid) && seen.add(uuid));
}

/** How many records a field was meant to hold, whatever has become of it. */
const size = (field: unknown) => (typeof field === 'object' && field ? Object.keys(field).length : field ? 1 : 0);

function listsOf({ campaigns, decks, guides }: Record<string, unknown>): [Unchecked, count: number] {
  const list = (field: unknown) => (Array.isArray(field) ? field : []);
  return [
    { campaigns: list(campaigns), decks: list(decks), guides: list(guides) },
    size(campaigns) + size(decks) + size(guides),
  ];
}

/** Checks only what the conversion looks at: the records' own readers come after it. */
const oldRecord = <T>(fields: { [K in keyof T]?: Reader<unknown> }, ...needed: (keyof T & string)[]) =>
  recordOf<Record<string, unknown>>(fields as Record<string, Reader<unknown>>, ...needed) as Reader<T>;

const oldDeck = oldRecord<LegacyDeck>(
  {
    id: whole,
    uuid: text,
    local: flag,
    previous_deck: whole,
    next_deck: whole,
    previousDeckId: readDeckId,
    nextDeckId: readDeckId,
  },
  'id',
);
const oldCampaign = oldRecord<LegacyCampaign>(
  {
    id: whole,
    uuid: text,
    deckIds: listOf(readDeckId),
    baseDeckIds: listOf(whole),
    latestDeckIds: listOf(whole),
    linkedCampaignId: whole,
    link: recordOf<NonNullable<LegacyCampaign['link']>>({ campaignIdA: whole, campaignIdB: whole }),
  },
  'id',
);
const oldGuides = mapOf(oldRecord<LegacyGuide>({ inputs: listOf(readGuideInput) }));

/** The old form kept its records by number, and the deck website's decks among them. */
function migrateBackupData(
  document: Record<string, unknown>,
  stored: Decks,
  newId: () => string,
): [Unchecked, count: number] {
  const values = (field: unknown) => (typeof field === 'object' && field ? Object.values(field) : []);
  const [migrated, ownIds] = migrateDecks(sound(values(document.decks), oldDeck), newId);
  const ofWebsite = Object.values(stored).filter(({ local }) => !local);
  const deckIds = { ...ownIds, ...Object.fromEntries(ofWebsite.map((deck) => [deck.id, getDeckId(deck)])) };
  const oldCampaigns = sound(values(document.campaigns), oldCampaign);
  const [campaigns, uuids] = migrateCampaigns(oldCampaigns, deckIds, { ...stored, ...migrated }, newId);
  const guides = migrateGuides(oldGuides(document.guides) ?? {}, uuids, deckIds);
  const decks = Object.values(migrated).filter(({ local }) => local);
  const stayOnWebsite = size(migrated) - decks.length;
  return [
    { campaigns: Object.values(campaigns), decks, guides: Object.values(guides) },
    size(document.campaigns) + size(document.decks) + size(document.guides) - stayOnWebsite,
  ];
}
