/*
 * Turns rows of the account backend into the view models that the app also uses for its own
 * campaigns, guides and decks. A row is first reshaped into a record, which goes through the
 * readers of the model, and the result is handed to the constructor of the matching local class;
 * the remote subclasses add owner, identity and links from the row. Much of this is memoized by
 * the row object, so an unchanged row gives the same view again. That holds only as long as rows
 * are replaced and not changed in place.
 */
import { weakMapMemoize } from '@reduxjs/toolkit';
import type * as api from '@/backend/api.generated';
import type { UploadedDeck } from '@/model/actions';
import {
  type Campaign,
  type CampaignId,
  type GuideAchievement,
  type GuideInput,
  type TraumaAndCardData,
  undoneInputs,
} from '@/model/campaign';
import { campaignFields } from '@/model/campaignFields';
import { type ChaosBagResults, NEW_CHAOS_BAG_RESULTS } from '@/model/chaosBag';
import type { Deck, DeckId } from '@/model/deck';
import { namesOf } from '@/model/fields';
import { readCampaign, readChaosBagResults } from '@/model/readCampaign';
import { readDeck } from '@/model/readDeck';
import { readGuideInput } from '@/model/readGuide';
import { isRecord, isReserved } from '@/model/reading';
import type { DeckCampaignSummary, LatestDeckModel, MiniCampaignModel } from '@/model/views';
import type { Fields } from '@/sync/handlers/rows';
import { campaignColumns } from '@/sync/optimisticUpdates';
import {
  CampaignGuideStateLocal,
  type LinkedHalf,
  MiniCampaignLocal,
  MiniDeckLocal,
  MiniLinkedCampaignLocal,
  SingleCampaignLocal,
} from '../../store/localModels';

/**
 * The views over rows of the account backend. Friends write these rows too, so each is turned into the device's
 * record and checked like one; the views then differ from the device's only in what a record doesn't hold.
 */

type CampaignRow = api.MiniCampaignFragment | api.FullCampaignFragment;
/** A version that isn't the latest one may have come without its surroundings. */
type DeckRow = api.BasicDeckFragment & Partial<api.LatestDeckFragment>;

/** What is null, false, 0 or empty text is left out. */
const setFields = (row: object, ...dropped: string[]) =>
  Object.fromEntries(Object.entries(row).filter(([name, value]) => value && !dropped.includes(name)));

/**
 * Drops the columns that identify the row, then whatever is unset: a row with physical 2 and
 * mental 0 becomes `{ physical: 2 }`. Whoever reads the result has to take an absent value as
 * zero.
 */
const investigatorData = weakMapMemoize(
  (row: object): TraumaAndCardData => setFields(row, '__typename', 'id', 'campaign_id', 'investigator'),
);

/**
 * The names cross over: the row's `id` becomes `serverId`, and its `uuid` becomes `campaignId`.
 */
const campaignIdOf = ({ id, uuid }: { id: number; uuid: string }): CampaignId => ({
  campaignId: uuid,
  serverId: id,
});

/**
 * The row's own `id` is the `serverId`, not the deck's number. A deck counts as one of the website
 * only with both its number and its user; number 12 then gives the uuid '12'. Any other row is a
 * local deck, so leaving out `vodarozer_user` changes the kind of the result.
 */
function fragmentToDeckId(row: Omit<api.IdDeckFragment, '__typename'> & { vodarozer_user?: number | null }): DeckId {
  const { id: serverId, vodarozer_id: id, vodarozer_user, local_uuid } = row;
  return id && vodarozer_user
    ? { id, vodarozer_user, local: false, uuid: `${id}`, serverId }
    : { local: true, uuid: local_uuid ?? '', serverId };
}

function campaignRecord(row: CampaignRow): Campaign {
  // A list brings only some of them.
  const fields = namesOf(campaignFields).map((field) => [field, (row as Fields)[campaignColumns[field].column]]);
  // Investigators who have a deck are added to those without one. The list views pass no decks to
  // their base class, so this is how they still learn of them.
  const decks = row.latest_decks.flatMap(({ deck }) => deck?.investigator ?? []);
  // The named entries come after the spread and win over a field of the same name.
  return readCampaign({
    ...Object.fromEntries(fields),
    uuid: row.uuid,
    serverId: row.id,
    cycleCode: row.cycleCode,
    standaloneId: row.standaloneId,
    guided: row.guided,
    nonDeckInvestigators: [...row.investigators.map(({ investigator }) => investigator), ...decks],
    investigatorData: Object.fromEntries(
      row.investigator_data.map((data) => [data.investigator, investigatorData(data)]),
    ),
  }) as Campaign;
}

class MiniCampaignRemote extends MiniCampaignLocal {
  override readonly remote = true;
  readonly owner_id: string;

  constructor(row: api.MiniCampaignFragment) {
    // The empty list of decks is enough, because the record already names the investigators.
    super(campaignRecord(row), [], new Date(row.updated_at));
    this.owner_id = row.owner_id;
  }
}

const half = (row: api.MiniCampaignFragment): LinkedHalf => ({
  campaign: campaignRecord(row),
  decks: [],
  updatedAt: new Date(row.updated_at),
});

/**
 * A linked campaign is one row of its own with two halves, each of which is a full campaign row
 * and is read like one.
 */
class MiniLinkedCampaignRemote extends MiniLinkedCampaignLocal {
  override readonly remote = true;
  override readonly investigators: string[];
  readonly owner_id: string;

  constructor(row: api.MiniCampaignFragment, a: api.MiniCampaignFragment, b: api.MiniCampaignFragment) {
    super(campaignRecord(row), new Date(row.updated_at), half(a), half(b));
    // Joins the investigators of the linked row and both halves, each named once: '01001' and
    // '01002' in one half and '01001' in the other give two.
    this.investigators = [...new Set([row, a, b].flatMap((each) => campaignRecord(each).nonDeckInvestigators ?? []))];
    this.owner_id = row.owner_id;
  }
}

type ListedCampaignRow = NonNullable<
  NonNullable<api.GetMyCampaignsQuery['users_by_pk']>['campaigns'][number]['campaign']
>;

/** Nothing for a campaign whose contents haven't arrived: it has no cycle yet. */
export const listedCampaign = weakMapMemoize((row: ListedCampaignRow): MiniCampaignModel | undefined => {
  const { link_a_campaign: a, link_b_campaign: b } = row;
  // Anybody may share a campaign with anybody, and this one could be neither opened nor left.
  if ([row, a, b].some((each) => isReserved(each?.uuid))) return undefined;
  // With both halves there, a missing cycle in any of the three rows holds back the whole
  // campaign, so it isn't shown as a plain one in the meantime. Without both halves the row is
  // listed by itself.
  if (a && b) return a.cycleCode && b.cycleCode && row.cycleCode ? new MiniLinkedCampaignRemote(row, a, b) : undefined;
  return row.cycleCode ? new MiniCampaignRemote(row) : undefined;
});

export class SingleCampaignRemote extends SingleCampaignLocal {
  override readonly remote = true;
  override readonly deleted: boolean;
  override readonly linkedCampaignId?: CampaignId;
  readonly owner_id: string;

  constructor(row: api.FullCampaignFragment) {
    // A deck whose content is absent or unreadable is left out here, though its investigator still
    // gets into the record through `campaignRecord`.
    const decks = row.latest_decks.flatMap(({ deck }) => (deck && latestDeckRemote(deck)) ?? []);
    super(campaignRecord(row), decks, new Date(row.updated_at));
    this.deleted = row.deleted;
    this.linkedCampaignId = row.linked_campaign ? campaignIdOf(row.linked_campaign) : undefined;
    this.owner_id = row.owner_id;
  }

  /** The backend keeps it in the same place for guided campaigns as for others. */
  override investigatorSpentXp(code: string): number {
    // A zero was dropped by `setFields` on the way into the record, so absent means that nothing
    // was spent.
    return this.getInvestigatorData(code).spentXp ?? 0;
  }
}

/** Nothing for an answer that this version of the app can't read. */
const unpackGuideInput = weakMapMemoize(({ payload, step, scenario, type }: api.GuideInputFragment) =>
  readGuideInput({ ...(payload as object), step: step || null, scenario: scenario || null, type }),
);

/**
 * Reverses `guideAchievementToInsert`, which fills one of the two value columns by type and sets
 * the other to null. A null in the column that counts reads as false or 0.
 */
const achievementOf = ({ id, type, value, bool_value }: api.GuideAchievementFragment): GuideAchievement =>
  type === 'binary' ? { id, type, value: !!bool_value } : { id, type: 'count', value: value ?? 0 };

export class CampaignGuideStateRemote extends CampaignGuideStateLocal {
  constructor(row: api.FullCampaignGuideStateFragment) {
    // Unreadable answers drop out one by one and the others keep the order of the rows, on which
    // the reading of the guide may depend.
    const inputs = row.guide_inputs.flatMap((input) => unpackGuideInput(input) ?? []);
    super(
      { uuid: row.uuid, inputs, achievements: row.guide_achievements.map(achievementOf) },
      new Date(row.updated_at),
    );
  }

  override undoInputs(scenarioId: string): GuideInput[] {
    // The filter lets every answer through, so `undoneInputs` gets those of other scenarios as
    // well and picks by `scenarioId` itself.
    return undoneInputs(
      this.inputs(() => true),
      scenarioId,
    );
  }
}

/**
 * Maps the column names to those of the record. If the reader gives nothing, the whole bag falls
 * back to a new one, not just the bad field. This isn't memoized, so each call reads the row
 * again.
 */
export const fragmentToChaosBagResults = (row: api.FullChaosBagResultFragment): ChaosBagResults =>
  readChaosBagResults({
    drawnTokens: row.drawn,
    sealedTokens: row.sealed,
    blessTokens: row.bless,
    curseTokens: row.curse,
    totalDrawnTokens: row.totalDrawn,
    tarot: row.tarot,
    difficulty: row.difficulty,
    history: row.history,
  }) ?? NEW_CHAOS_BAG_RESULTS;

/** Some decks of the backend hold their tags as a list. */
const deckRecord = weakMapMemoize((content: unknown): Deck | undefined => {
  // Only a list of tags needs work; other content goes to the reader as it is. From `['a', 3,
  // 'b']` the number is dropped and 'a b' remains.
  if (!isRecord(content) || !Array.isArray(content.tags)) return readDeck(content);
  return readDeck({ ...content, tags: content.tags.filter((tag) => typeof tag === 'string').join(' ') });
});

class LatestDeckRemote extends MiniDeckLocal implements LatestDeckModel {
  override readonly id: DeckId;
  readonly previousDeck?: Deck;
  readonly owner: { readonly id: string; readonly handle?: string };
  readonly campaign?: DeckCampaignSummary;

  constructor(
    row: DeckRow,
    readonly deck: Deck,
  ) {
    const { campaign } = row;
    super(deck, campaign ? { uuid: campaign.uuid, serverId: campaign.id } : undefined);
    // Identity comes from the row and not from the content, which a friend could have filled with
    // another deck's. It replaces what the base class has set, so it has to follow `super`.
    this.id = fragmentToDeckId(row);
    this.previousDeck = deckRecord(row.previous_deck?.content);
    this.owner = { id: row.owner_id, handle: row.owner?.handle || undefined };
    // A campaign without a name gives no summary. What every deck needs is set above this line, as
    // nothing below it runs for such a row.
    if (!campaign?.name) return;
    const trauma = row.investigator_data ? investigatorData(row.investigator_data) : {};
    this.campaign = {
      id: campaignIdOf(campaign),
      name: campaign.name,
      trauma,
      cycleCode: campaign.cycleCode || 'core',
    };
  }
}

/** Nothing while only the deck's identity is known. */
export const latestDeckRemote = weakMapMemoize((row: DeckRow): LatestDeckRemote | undefined => {
  // Memoized by row, so asking twice for the same row gives the same object, and models can be
  // compared by identity.
  const deck = deckRecord(row.content);
  return deck && new LatestDeckRemote(row, deck);
});

/** By uuid of a version: the campaigns that hold it. The last of its rows gives the rest. */
export function parseAllDeck(rows: readonly api.AllDeckFragment[]): Record<string, UploadedDeck> {
  const uploaded: Record<string, UploadedDeck> = {};
  for (const row of rows) {
    // A row without its campaign can't name a holder, so it adds nothing, not even an entry for
    // the deck.
    if (!row.campaign) continue;
    const deckId = fragmentToDeckId(row);
    // The old entry's campaigns are read before it is replaced: rows of deck 12 in campaigns 5 and
    // 7 end as one entry with both, in that order. `next_deck` comes without a user, so it borrows
    // the row's; otherwise `fragmentToDeckId` would take a website deck for a local one.
    uploaded[deckId.uuid] = {
      deckId,
      ...(row.next_deck && { nextDeckId: fragmentToDeckId({ ...row.next_deck, vodarozer_user: row.vodarozer_user }) }),
      hash: row.content_hash ?? '',
      campaignId: [...(uploaded[deckId.uuid]?.campaignId ?? []), campaignIdOf(row.campaign)],
    };
  }
  return uploaded;
}
