import type { SavedDeckValues } from '@/deck/localDeck';
import {
  cardsIn,
  type Earnings,
  exiledIn,
  isUnfinished,
  owedShare,
  type PreviousOf,
  type Share,
  shareEntry,
  takenAfter,
  withShare,
  XP,
  xpIn,
} from '@/deck/share';
import { type Deck, encodeExtraDeckSlots, getDeckId, getExtraDeckSlots, type Slots } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import type { Thunk } from '../store/createStore';
import { type DeckMap, getAllDecks, getDeck } from '../store/deckSelectors';
import { useAppSelector } from '../store/store';
import { deckActions } from './deckActions';
import { DeckMovedOn } from './movedOn';
import { updateDeck } from './storeChanges';

/** Brings decks up to what their investigators have earned in a campaign. Each try starts from what the deck has had. */

export interface ShareRequest extends Earnings {
  /** Names the upgrade that brings it, which makes one new version. Absent: it goes into the version that is there. */
  upgrade?: string;
  /** Copies that the players chose to exile. */
  exiles?: Slots;
  /** The copies of story cards that stand outside the deck limit. */
  ignored?: Slots;
  /** The experience that the players want, whatever was earned. */
  xp?: number;
  /** The experience that an open question of the guide is about to bring. */
  soon?: number;
  /** The copies that they want of some cards. */
  cards?: Slots;
  /** What the version before the upgrade has spent, as its cards tell: the stored figure may count a card twice. */
  spentXp?: number;
}

/** Friends' decks are known by their latest versions only. */
const previousIn =
  (all: DeckMap, { deck, previousDeck }: LatestDeckModel): PreviousOf =>
  (version) =>
    getDeck(all, version.previousDeckId) ?? (version === deck ? previousDeck : undefined);

/** Tells what a deck lacks of what was earned, and below 0 what it has too much. */
export function useOwedShare(): (model: LatestDeckModel, earnings: Earnings) => Share {
  const all = useAppSelector(getAllDecks);
  return (model, earnings) => owedShare(model.deck, earnings, previousIn(all, model));
}

function withCounts(deck: Deck, slots: Slots | undefined, counts: Slots): Slots {
  const changed = { ...slots };
  for (const [code, copies] of Object.entries(counts)) {
    // the deck website knows no fan-made cards
    if (!deck.local && code.startsWith('z')) continue;
    if (copies > 0) changed[code] = copies;
    else delete changed[code];
  }
  return changed;
}

/** All that leaves for good: what the players chose, and every copy of what the story exiles. */
export const exilesOf = ({ slots }: Deck, owed: Share, chosen: Slots = {}): Slots => ({
  ...chosen,
  ...Object.fromEntries(exiledIn(owed).flatMap((code) => (slots[code] ? [[code, slots[code]]] : []))),
});

const saveWithEntry = (deck: Deck, campaign: string, at: string, taken: Share, changes: Partial<SavedDeckValues>) =>
  deckActions.saveDeckChanges(deck, { ...changes, meta: withShare(deck, campaign, at, taken) });

/** The version as it is now, also on the deck website. */
const newestOf =
  (deck: Deck): Thunk<Promise<Deck>> =>
  async (dispatch, getState) => {
    if (!deck.local) await dispatch(deckActions.fetchPrivateDeck(getDeckId(deck)));
    const newest = getDeck(getAllDecks(getState()), getDeckId(deck)) ?? deck;
    if (newest.nextDeckId) throw new DeckMovedOn(newest.nextDeckId);
    return newest;
  };

/** Makes the next version, with the experience and without the cards that leave. */
const makeVersion =
  (deck: Deck, request: ShareRequest, previousOf: PreviousOf): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    const { campaign, before, exiles = {}, cards = {}, spentXp = deck.spentXp ?? 0 } = request;
    const entry = shareEntry(deck, campaign);
    // Without a first entry, an upgrade that is cut off would look like a history from before the campaign.
    const isReady = entry && spentXp === (deck.spentXp ?? 0);
    const { at, taken } = entry ?? { at: '', taken: before };
    const from = isReady ? deck : await dispatch(saveWithEntry(deck, campaign, at, taken, { spentXp }));

    const due = owedShare(from, request, previousOf);
    const had = shareEntry(from, campaign)?.taken ?? {};
    const leaving = { ...exiles };
    for (const [code, copies] of Object.entries(exiles)) {
      // a copy that left with an answer that was undone doesn't leave again, unless the players say what stays
      if ((had[code] ?? 0) < 0 && !(code in cards)) leaving[code] = Math.min(copies, Math.max(-(due[code] ?? 0), 0));
    }
    const xp = request.xp ?? Math.max(xpIn(due), 0);
    return dispatch(deckActions.saveDeckUpgrade(from, xp, exilesOf(from, due, leaving)));
  };

/** What changes in a version that gets all that it is due. */
function changesFor(deck: Deck, due: Share, request: ShareRequest, isNew: boolean): Partial<SavedDeckValues> {
  const { ignored = {}, cards = {} } = request;
  const counts: Slots = {};
  for (const [code, change] of Object.entries(cardsIn(due))) counts[code] = (deck.slots[code] ?? 0) + change;
  for (const code of exiledIn(due)) counts[code] = 0;
  // a new version came with what the players ask for
  const xp = isNew && request.xp !== undefined ? 0 : (request.xp ?? xpIn(due));
  return {
    slots: withCounts(deck, deck.slots, { ...counts, ...cards }),
    ignoreDeckLimitSlots: withCounts(deck, deck.ignoreDeckLimitSlots, ignored),
    xpAdjustment: (deck.xp_adjustment ?? 0) + xp,
  };
}

/**
 * What players ask for doesn't make up for experience that the deck had too much: that stays due. And what they take of the
 * experience that is still to come, the guide doesn't bring again.
 */
function countingAsked(request: ShareRequest, owed: Share): ShareRequest {
  const { earned, xp, soon = 0 } = request;
  if (xp === undefined) return request;
  const due = xpIn(owed);
  const surplus = Math.max(-due, 0);
  // a surplus is set against what comes: only the rest of that can be taken early
  const early = Math.min(Math.max(xp - Math.max(due, 0), 0), Math.max(soon - surplus, 0));
  const more = surplus + early;
  return more ? { ...request, earned: { ...earned, [XP]: (earned[XP] ?? 0) + more } } : request;
}

/** Notes in a version what an answer that was given anew exiles from it, or leaves in it. */
const noteExiles =
  (deck: Deck, due: Share, exiles: Slots): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    const { exile_string: extra_deck = '' } = deck;
    const exiled = getExtraDeckSlots({ extra_deck });
    for (const [code, change] of Object.entries(cardsIn(due)))
      if (change > 0 || exiles[code]) exiled[code] = (exiled[code] ?? 0) - change;
    const exile_string = encodeExtraDeckSlots(exiled);
    // the deck website takes exiles with an upgrade only
    if (!deck.local || exile_string === extra_deck) return deck;
    return dispatch(updateDeck({ ...deck, exile_string }, false, deck));
  };

/**
 * Gives the deck all that it is owed, and takes what it has too much. Answers the version that holds it.
 *
 * An upgrade makes the next version first. A second write brings the rest, and the entry that says what the deck has had.
 * When a save is cut off between them, the version has no entry of its own: the next save sees that and makes no other
 * version, and `owedShare` leaves out what this one came with.
 */
export const settleShare =
  (model: LatestDeckModel, request: ShareRequest): Thunk<Promise<Deck>> =>
  async (dispatch, getState) => {
    const { campaign, upgrade, exiles = {}, cards = {} } = request;
    const previousOf: PreviousOf = (version) => previousIn(getAllDecks(getState()), model)(version);

    // a deck without an entry may have got one elsewhere
    const old = upgrade && !shareEntry(model.deck, campaign) ? await dispatch(newestOf(model.deck)) : model.deck;
    const at = shareEntry(old, campaign)?.at ?? '';
    const isNew = !!upgrade && upgrade !== at && !isUnfinished(old, campaign, previousOf);
    const deck = isNew ? await dispatch(makeVersion(old, request, previousOf)) : old;

    const due = owedShare(deck, request, previousOf);
    const lacksEntry = upgrade && shareEntry(deck, campaign)?.of !== getDeckId(deck).uuid;
    if (!lacksEntry && !request.xp && !Object.keys({ ...due, ...cards }).length) return deck;
    const taken = takenAfter(deck, countingAsked(request, owedShare(old, request, previousOf)), previousOf);
    const changes = changesFor(deck, due, request, isNew);
    const saved = await dispatch(saveWithEntry(deck, campaign, upgrade ?? at, taken, changes));
    return isNew ? saved : dispatch(noteExiles(saved, due, exiles));
  };
