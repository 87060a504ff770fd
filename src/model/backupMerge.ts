import {
  type Campaign,
  type GuideState,
  getCampaignLastUpdated,
  getLastUpdated,
  halvesOf,
  isEmptyPair,
} from './campaign';
import { type Deck, type DeckId, getDeckId } from './deck';
import { joinOverGaps } from './deckGaps';
import type { BackupRecords } from './readBackup';

/** Compares a backup with what the device holds, by `uuid` and time alone, and makes the records to store. */

/** "update": the backup's copy is the newer one; "stale": the device's is. */
export type MergeStatus = 'new' | 'update' | 'stale' | 'no_change';

/** By `uuid`. */
export interface StoredRecords {
  campaigns: Readonly<Record<string, Campaign>>;
  decks: Readonly<Record<string, Deck>>;
  guides: Readonly<Record<string, GuideState>>;
  /** Under which id each local deck that was uploaded has gone on. */
  replacedLocalIds?: Readonly<Record<string, DeckId>>;
  /** By `uuid` the campaigns that the signed-in account lists; nothing while that isn't known. */
  onAccount?: ReadonlySet<string>;
}

interface Verdict {
  uuid: string;
  status: MergeStatus;
}

/** One campaign; a linked one brings its halves. */
export interface CampaignVerdict extends Verdict {
  campaign: Campaign;
  halves: Campaign[];
  guides: GuideState[];
  /** It lived on an account, and nobody knows whether it still does: the user decides where it goes. */
  homeUnknown: boolean;
}

/** One deck; its `uuid` is that of its first version. */
export interface ChainVerdict extends Verdict {
  versions: [first: Deck, ...later: Deck[]];
}

/** What a deck counts as when its versions differ, or a linked campaign when its halves do. */
const PRECEDENCE = ['new', 'stale', 'update'] as const;
const together = (verdicts: readonly MergeStatus[]): MergeStatus =>
  PRECEDENCE.find((one) => verdicts.includes(one)) ?? 'no_change';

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
  const isOnAccount = stored.onAccount?.has(campaign.uuid);
  // A backup changes nothing on an account.
  if (isOnAccount && campaign.serverId && (!own || own.serverId)) return 'no_change';
  // The device's copy of an uploaded campaign isn't shown: it is no reason to leave out what the account has lost.
  if (!own || (own.serverId && !isOnAccount)) return 'new';
  return compare(
    getCampaignLastUpdated(campaign, guide).getTime(),
    getCampaignLastUpdated(own, stored.guides[own.uuid]).getTime(),
  );
}

/**
 * A backup doesn't move a campaign to an account: an upload of its time would go on and replace all that was played
 * since, and a campaign that lives on this device would vanish from the list.
 */
function campaignToStore(campaign: Campaign, { campaigns, onAccount }: StoredRecords): Campaign {
  const { serverId, unfinishedUpload: _, ...fields } = campaign;
  const own = campaigns[campaign.uuid];
  if (own?.unfinishedUpload) return { ...fields, unfinishedUpload: own.unfinishedUpload };
  return serverId && onAccount?.has(campaign.uuid) && (!own || own.serverId) ? { ...fields, serverId } : fields;
}

/** Where only a campaign's own record was lost, the device still has its answers. */
const newest = (saved: GuideState | undefined, left: GuideState | undefined): GuideState | [] =>
  (left && getLastUpdated(left) > getLastUpdated(saved ?? {}) ? left : saved) ?? [];

export function mergeCampaigns({ campaigns, guides }: BackupRecords, stored: StoredRecords): CampaignVerdict[] {
  const answers = new Map(guides.map((guide) => [guide.uuid, guide]));
  const records = Object.fromEntries(campaigns.map((campaign) => [campaign.uuid, campaign]));
  const inPair = new Set(campaigns.flatMap((campaign) => halvesOf(campaign, records) ?? []));
  const all = { ...stored.campaigns, ...records };
  return campaigns
    .filter((campaign) => !inPair.has(campaign) && !isEmptyPair(campaign, all))
    .map((campaign) => {
      const parts = [campaign, ...(halvesOf(campaign, records) ?? [])];
      const verdicts = parts.map((part) => mergeLocalCampaign(part, answers.get(part.uuid), stored));
      const [first = campaign, ...halves] = parts.map((part) => campaignToStore(part, stored));
      return {
        uuid: campaign.uuid,
        status: together(verdicts),
        campaign: first,
        halves,
        guides: parts.flatMap(({ uuid }) =>
          newest(answers.get(uuid), stored.campaigns[uuid] ? undefined : stored.guides[uuid]),
        ),
        homeUnknown: !!campaign.serverId && !stored.onAccount,
      };
    });
}

/** The same campaigns under other names, so that they can stand beside those of the account. */
export function asCopies(verdicts: readonly CampaignVerdict[], newId: () => string): CampaignVerdict[] {
  // all of them together: two halves without their pair still name each other
  const copied = verdicts.flatMap(({ campaign, halves }) => [campaign, ...halves]);
  const names = new Map(copied.map(({ uuid }) => [uuid, newId()]));
  const renamed = (uuid: string) => names.get(uuid) ?? uuid;
  return verdicts.map((verdict) => {
    const { campaign, halves, guides } = verdict;
    const copy = ({ linkedCampaignUuid, linkUuid, ...fields }: Campaign): Campaign => ({
      ...fields,
      uuid: renamed(fields.uuid),
      ...(linkedCampaignUuid && { linkedCampaignUuid: renamed(linkedCampaignUuid) }),
      ...(linkUuid && {
        linkUuid: { campaignIdA: renamed(linkUuid.campaignIdA), campaignIdB: renamed(linkUuid.campaignIdB) },
      }),
    });
    return {
      ...verdict,
      uuid: renamed(verdict.uuid),
      campaign: copy(campaign),
      halves: halves.map(copy),
      guides: guides.map((guide) => ({ ...guide, uuid: renamed(guide.uuid) })),
    };
  });
}

const uuidOf = (deck: Deck) => getDeckId(deck).uuid;

function storedCopy(deck: Deck, { decks }: StoredRecords): Deck | undefined {
  const own = decks[uuidOf(deck)];
  return own?.local ? own : undefined;
}

/** What a local deck is on the deck website since, if the device has that. */
function uploadedAs(uuid: string, { decks, replacedLocalIds = {} }: StoredRecords): DeckId | undefined {
  const id = replacedLocalIds[uuid];
  return id && decks[id.uuid] ? id : undefined;
}

function mergeLocalDeck(deck: Deck, stored: StoredRecords): MergeStatus {
  const own = storedCopy(deck, stored);
  if (!own && uploadedAs(uuidOf(deck), stored)) return 'stale';
  return own ? compare(Date.parse(deck.date_update ?? ''), Date.parse(own.date_update ?? '')) : 'new';
}

/**
 * The versions that the device has beyond those of the backup, oldest first: the deck was upgraded since, or an upgrade
 * was taken back and made anew.
 */
function ownBranch(versions: readonly Deck[], stored: StoredRecords): Deck[] {
  const seen = new Set(versions.map(uuidOf));
  const after = (deck: Deck | undefined) => {
    const id = deck?.nextDeckId;
    return id && !seen.has(id.uuid) ? stored.decks[id.uuid] : undefined;
  };
  const branch: Deck[] = [];
  const first = versions.map((deck) => after(storedCopy(deck, stored)));
  for (let deck = first.find(Boolean); deck; deck = after(deck)) {
    seen.add(uuidOf(deck));
    branch.push(deck);
  }
  return branch;
}

const lastChange = (decks: readonly Deck[]) =>
  decks.reduce((latest, { date_update }) => Math.max(latest, Date.parse(date_update ?? '') || 0), 0);

function chainStatus(versions: readonly Deck[], stored: StoredRecords): MergeStatus {
  const branch = ownBranch(versions, stored);
  const status = together(versions.map((deck) => mergeLocalDeck(deck, stored)));
  // a version that the device lacks is no news then: the user took it back
  const isBehind = lastChange(branch) > lastChange(versions) || (status === 'no_change' && branch.length > 0);
  return isBehind ? 'stale' : status;
}

/** A version that no other one in the file leads to begins a deck: the one before it may have been lost. */
export function mergeDecks(backup: BackupRecords, stored: StoredRecords): ChainVerdict[] {
  const inFile = new Set(backup.decks.map(uuidOf));
  const decks = joinOverGaps(backup.decks, (uuid) => inFile.has(uuid) || !!stored.decks[uuid]);
  const all = new Map(decks.map((deck) => [uuidOf(deck), deck]));
  const isUpgrade = (deck: Deck) => all.get(deck.previousDeckId?.uuid ?? '')?.nextDeckId?.uuid === uuidOf(deck);
  const upgrades = new Map([...all].filter(([, deck]) => isUpgrade(deck)));
  const takeNext = ({ nextDeckId }: Deck) => {
    const next = nextDeckId && upgrades.get(nextDeckId.uuid);
    // each is taken once, which also ends links that run in a circle
    if (next) upgrades.delete(uuidOf(next));
    return next;
  };
  const chainFrom = (deck: Deck): ChainVerdict => {
    const { previousDeckId, ...detached } = deck;
    const uuid = uuidOf(deck);
    upgrades.delete(uuid);
    // a version that is there and leads elsewhere belongs to another deck, which this one must not reach into
    const previous = stored.decks[previousDeckId?.uuid ?? ''];
    const isOther = all.has(previousDeckId?.uuid ?? '') || (previous && previous.nextDeckId?.uuid !== uuid);
    const versions: ChainVerdict['versions'] = [isOther ? detached : deck];
    for (let next = takeNext(deck); next; next = takeNext(next)) versions.push(next);
    return { uuid, status: chainStatus(versions, stored), versions };
  };
  const chains = decks.filter((deck) => !isUpgrade(deck)).map(chainFrom);
  // what is left runs in circles
  for (const deck of upgrades.values()) chains.push(chainFrom(deck));
  return chains;
}

/** A version that is newer on the device stays, unless the user chose the deck as one that is. */
function versionsToStore({ status, versions }: ChainVerdict, stored: StoredRecords): Deck[] {
  const inChain = new Set(versions.map(uuidOf));
  return versions.map((deck, index) => {
    const { previousDeckId } = deck;
    const own = storedCopy(deck, stored);
    const staysOwn = own && status !== 'stale' && mergeLocalDeck(deck, stored) === 'stale';
    const { nextDeckId: _, ...fields } = staysOwn ? { ...own, ...(index && { previousDeckId }) } : deck;
    // Later versions on the device stay attached to news, and a link that leads nowhere would hide the deck.
    const later = status === 'stale' ? [] : [own?.nextDeckId, deck.nextDeckId];
    const nextDeckId = versions[index + 1]
      ? deck.nextDeckId
      : later.find((id) => id && stored.decks[id.uuid] && !inChain.has(id.uuid));
    return nextDeckId ? { ...fields, nextDeckId } : fields;
  });
}

/**
 * What the restored deck doesn't lead to any more becomes a deck of its own: deleting or undoing it must not reach into
 * the restored one.
 */
function branchToDetach({ status, versions }: ChainVerdict, stored: StoredRecords): Deck[] {
  const [first, ...later] = ownBranch(versions, stored);
  const last = versions.at(-1);
  const isUpgrade = !!last && first?.previousDeckId?.uuid === uuidOf(last);
  if (!first || (isUpgrade && status !== 'stale')) return [];
  const { previousDeckId: _, ...detached } = first;
  // the later ones are stored again, so that their earlier versions are counted anew
  return [detached, ...later];
}

/** A half that is newer on the device stays, unless the user chose the pair as one that is. */
function partsToStore({ status, campaign, halves, guides }: CampaignVerdict, stored: StoredRecords) {
  const answers = new Map(guides.map((guide) => [guide.uuid, guide]));
  const stays = (part: Campaign) =>
    status !== 'stale' && mergeLocalCampaign(part, answers.get(part.uuid), stored) === 'stale';
  return [campaign, ...halves].flatMap((part) => (stays(part) ? [] : { part, guide: answers.get(part.uuid) }));
}

export function recordsToStore(
  campaigns: readonly CampaignVerdict[],
  chains: readonly ChainVerdict[],
  stored: StoredRecords,
): BackupRecords {
  const decks = chains.flatMap((chain) => [...versionsToStore(chain, stored), ...branchToDetach(chain, stored)]);
  const isLocal = new Set(decks.map(uuidOf));
  const newestId = (id: DeckId) => (isLocal.has(id.uuid) ? id : (uploadedAs(id.uuid, stored) ?? id));
  const withDecks = (campaign: Campaign) =>
    campaign.deckIds ? { ...campaign, deckIds: campaign.deckIds.map(newestId) } : campaign;
  const parts = campaigns.flatMap((verdict) => partsToStore(verdict, stored));
  return {
    campaigns: parts.map(({ part }) => withDecks(part)),
    guides: parts.flatMap(({ guide }) => guide ?? []),
    decks,
  };
}

/** Whether one of the campaigns holds a deck that is neither on the device nor going to be. */
export function missesDecks(campaigns: readonly CampaignVerdict[], leftOut: readonly ChainVerdict[]): boolean {
  // a campaign may still name the version before, which was lost
  const missing = new Set(
    leftOut
      .filter(({ status }) => status === 'new')
      .flatMap(({ uuid, versions: [first] }) => [uuid, first.previousDeckId?.uuid]),
  );
  const needed = campaigns.flatMap(({ campaign, halves }) =>
    [campaign, ...halves].flatMap(({ deckIds = [] }) => deckIds),
  );
  return needed.some(({ local, uuid }) => local && missing.has(uuid));
}
