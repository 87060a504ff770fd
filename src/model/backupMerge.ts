import { type Campaign, type GuideState, getCampaignLastUpdated } from './campaign';
import { type Deck, getDeckId } from './deck';
import type { BackupRecords } from './readBackup';

/** Compares a backup with what the device holds, by `uuid` and time alone, and makes the records to store. */

/** "update": the backup's copy is the newer one; "stale": the device's is. */
export type MergeStatus = 'new' | 'update' | 'stale' | 'no_change';

/** By `uuid`. */
export interface StoredRecords {
  campaigns: Readonly<Record<string, Campaign>>;
  decks: Readonly<Record<string, Deck>>;
  guides: Readonly<Record<string, GuideState>>;
}

interface Verdict {
  uuid: string;
  status: MergeStatus;
}

export interface CampaignVerdict extends Verdict {
  campaign: Campaign;
  guide?: GuideState;
}

/** One deck; its `uuid` is that of its first version. */
export interface ChainVerdict extends Verdict {
  versions: [first: Deck, ...later: Deck[]];
}

/** A time that can't be read gives "update". */
const compare = (backup: number, stored: number): MergeStatus =>
  backup === stored ? 'no_change' : backup < stored ? 'stale' : 'update';

/** An answer in the guide leaves the campaign's own time as it is, but is replaced along with the campaign. */
export function mergeLocalCampaign(
  campaign: Campaign,
  guide: GuideState | undefined,
  stored: StoredRecords,
): MergeStatus {
  const own = stored.campaigns[campaign.uuid];
  if (!own) return 'new';
  return compare(
    getCampaignLastUpdated(campaign, guide).getTime(),
    getCampaignLastUpdated(own, stored.guides[own.uuid]).getTime(),
  );
}

/**
 * A backup doesn't move a campaign to an account: an upload of its time would go on and replace all that was played
 * since, and a campaign that lives on this device would vanish from the list.
 */
function campaignToStore(campaign: Campaign, own: Campaign | undefined): Campaign {
  const { serverId, unfinishedUpload: _, ...fields } = campaign;
  if (own?.unfinishedUpload) return { ...fields, unfinishedUpload: own.unfinishedUpload };
  return serverId && (!own || own.serverId) ? { ...fields, serverId } : fields;
}

export function mergeCampaigns({ campaigns, guides }: BackupRecords, stored: StoredRecords): CampaignVerdict[] {
  const answers = new Map(guides.map((guide) => [guide.uuid, guide]));
  return campaigns.map((campaign) => {
    const guide = answers.get(campaign.uuid);
    const { uuid } = campaign;
    const status = mergeLocalCampaign(campaign, guide, stored);
    return { uuid, status, campaign: campaignToStore(campaign, stored.campaigns[uuid]), guide };
  });
}

const uuidOf = (deck: Deck) => getDeckId(deck).uuid;

function storedCopy(deck: Deck, { decks }: StoredRecords): Deck | undefined {
  const own = decks[uuidOf(deck)];
  return own?.local ? own : undefined;
}

function mergeLocalDeck(deck: Deck, stored: StoredRecords): MergeStatus {
  const own = storedCopy(deck, stored);
  return own ? compare(Date.parse(deck.date_update ?? ''), Date.parse(own.date_update ?? '')) : 'new';
}

/**
 * Where an upgrade was taken back and made anew, the device and the backup go on from one version with different ones.
 * These are the device's, oldest first.
 */
function ownBranch(versions: readonly Deck[], stored: StoredRecords): Deck[] {
  const seen = new Set(versions.map(uuidOf));
  const after = (deck: Deck | undefined) => {
    const id = deck?.nextDeckId;
    return id && !seen.has(id.uuid) ? stored.decks[id.uuid] : undefined;
  };
  const branch: Deck[] = [];
  const first = versions.slice(0, -1).map((deck) => after(storedCopy(deck, stored)));
  for (let deck = first.find(Boolean); deck; deck = after(deck)) {
    seen.add(uuidOf(deck));
    branch.push(deck);
  }
  return branch;
}

const lastChange = (decks: readonly Deck[]) =>
  decks.reduce((latest, { date_update }) => Math.max(latest, Date.parse(date_update ?? '') || 0), 0);

/** What a deck counts as when its versions differ. */
const PRECEDENCE = ['new', 'stale', 'update'] as const;

function chainStatus(versions: readonly Deck[], stored: StoredRecords): MergeStatus {
  // the version that the device lacks is no news then: the user took it back
  if (lastChange(ownBranch(versions, stored)) > lastChange(versions)) return 'stale';
  const verdicts = versions.map((deck) => mergeLocalDeck(deck, stored));
  return PRECEDENCE.find((one) => verdicts.includes(one)) ?? 'no_change';
}

/** Versions that no first version leads to are in no chain. */
export function mergeDecks({ decks }: BackupRecords, stored: StoredRecords): ChainVerdict[] {
  const upgrades = new Map(decks.filter((deck) => deck.previousDeckId).map((deck) => [uuidOf(deck), deck]));
  const takeNext = ({ nextDeckId }: Deck) => {
    const next = nextDeckId && upgrades.get(nextDeckId.uuid);
    // each is taken once, which also ends links that run in a circle
    if (next) upgrades.delete(uuidOf(next));
    return next;
  };
  return decks
    .filter((deck) => !deck.previousDeckId)
    .map((first) => {
      const versions: ChainVerdict['versions'] = [first];
      for (let next = takeNext(first); next; next = takeNext(next)) versions.push(next);
      return { uuid: uuidOf(first), status: chainStatus(versions, stored), versions };
    });
}

/** A version that is newer on the device stays, unless the user chose the deck as one that is. */
function versionsToStore({ status, versions }: ChainVerdict, stored: StoredRecords): Deck[] {
  const inChain = new Set(versions.map(uuidOf));
  return versions.map((deck, index) => {
    const own = storedCopy(deck, stored);
    const staysOwn = own && status !== 'stale' && mergeLocalDeck(deck, stored) === 'stale';
    const { nextDeckId: _, ...fields } = staysOwn ? own : deck;
    // Later versions on the device must stay attached, and a link that leads nowhere would hide the deck.
    const nextDeckId = versions[index + 1]
      ? deck.nextDeckId
      : [own?.nextDeckId, deck.nextDeckId].find((id) => id && stored.decks[id.uuid] && !inChain.has(id.uuid));
    return nextDeckId ? { ...fields, nextDeckId } : fields;
  });
}

/** The device's branch becomes a deck of its own: deleting or undoing it must not reach into the restored one. */
function branchToDetach({ versions }: ChainVerdict, stored: StoredRecords): Deck[] {
  const [first, ...later] = ownBranch(versions, stored);
  if (!first) return [];
  const { previousDeckId: _, ...detached } = first;
  // the later ones are stored again, so that their earlier versions are counted anew
  return [detached, ...later];
}

export const recordsToStore = (
  campaigns: readonly CampaignVerdict[],
  decks: readonly ChainVerdict[],
  stored: StoredRecords,
): BackupRecords => ({
  campaigns: campaigns.map(({ campaign }) => campaign),
  guides: campaigns.flatMap(({ guide }) => guide ?? []),
  decks: decks.flatMap((chain) => [...versionsToStore(chain, stored), ...branchToDetach(chain, stored)]),
});

/** Whether one of the campaigns holds a deck that is neither on the device nor going to be. */
export function missesDecks(campaigns: readonly CampaignVerdict[], leftOut: readonly ChainVerdict[]): boolean {
  const missing = new Set(leftOut.filter(({ status }) => status === 'new').map(({ uuid }) => uuid));
  return campaigns.some(({ campaign }) => campaign.deckIds?.some(({ local, uuid }) => local && missing.has(uuid)));
}
