import {
  cardsIn,
  type Earned,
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

export interface ShareRequest extends Earned {
  /** Names the upgrade that brings it, which makes one new version. Absent: it goes into the version that is there. */
  upgrade?: string;
  /** Copies that the players chose to exile. */
  exiles?: Slots;
  /** The copies of story cards that stand outside the deck limit. */
  ignored?: Slots;
  /** The experience that the players want, whatever was earned. */
  xp?: number;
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
export function useOwedShare(): (model: LatestDeckModel, earned: Earned) => Share {
  const all = useAppSelector(getAllDecks);
  return (model, earned) => owedShare(model.deck, earned, previousIn(all, model));
}

function withCounts(deck: Deck, slots: Slots | undefined, counts: (readonly [code: string, copies: number])[]): Slots {
  const changed = { ...slots };
  for (const [code, copies] of counts) {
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

/** The copies that a version was made without, and those that an answer given anew exiles from it or leaves in it. */
function exiledWith({ exile_string: extra_deck = '' }: Deck, due: Share, exiles: Slots): string {
  const exiled = getExtraDeckSlots({ extra_deck });
  for (const [code, change] of Object.entries(cardsIn(due)))
    if (change > 0 || exiles[code]) exiled[code] = (exiled[code] ?? 0) - change;
  return encodeExtraDeckSlots(exiled);
}

/** Gives the deck all that it is owed, and takes what it has too much. Answers the version that holds it. */
export const settleShare =
  (model: LatestDeckModel, request: ShareRequest): Thunk<Promise<Deck>> =>
  async (dispatch, getState) => {
    const { campaign, before, upgrade, exiles = {}, ignored = {}, cards = {} } = request;
    const previousOf: PreviousOf = (version) => previousIn(getAllDecks(getState()), model)(version);
    const owed = () => owedShare(deck, request, previousOf);
    const save = (at: string, taken: Share, changes = {}) =>
      dispatch(deckActions.saveDeckChanges(deck, { ...changes, meta: withShare(deck, campaign, at, taken) }));
    let { deck } = model;
    const isMarked = () => upgrade === undefined || shareEntry(deck, campaign)?.of === getDeckId(deck).uuid;

    if (upgrade !== undefined && !shareEntry(deck, campaign)) {
      // it may have got an entry elsewhere
      if (!deck.local) await dispatch(deckActions.fetchPrivateDeck(getDeckId(deck)));
      deck = getDeck(getAllDecks(getState()), getDeckId(deck)) ?? deck;
      if (deck.nextDeckId) throw new DeckMovedOn(deck.nextDeckId);
    }
    // what the players ask for doesn't make up for what the deck has too much: that stays due
    const surplus = request.xp === undefined ? 0 : Math.max(-xpIn(owed()), 0);
    const earned = { ...request.earned, ...(surplus && { [XP]: (request.earned[XP] ?? 0) + surplus }) };
    const at = upgrade ?? shareEntry(deck, campaign)?.at ?? '';
    const isNew = at !== (shareEntry(deck, campaign)?.at ?? '') && !isUnfinished(deck, campaign, previousOf);
    if (isNew) {
      const entry = shareEntry(deck, campaign);
      const { spentXp = deck.spentXp ?? 0 } = request;
      // Without a first entry, an upgrade that is cut off would look like a history from before the campaign.
      if (!entry || spentXp !== (deck.spentXp ?? 0))
        deck = await save(entry?.at ?? '', entry?.taken ?? before, { spentXp });
      const due = owed();
      const given = request.xp ?? Math.max(xpIn(due), 0);
      const { taken = {} } = shareEntry(deck, campaign) ?? {};
      // a copy that left with an answer that was undone doesn't leave again, unless the players say what stays
      const leaving = Object.entries(exiles).map(([code, copies]): [string, number] => [
        code,
        (taken[code] ?? 0) < 0 && !(code in cards) ? Math.min(copies, Math.max(-(due[code] ?? 0), 0)) : copies,
      ]);
      deck = await dispatch(deckActions.saveDeckUpgrade(deck, given, exilesOf(deck, due, Object.fromEntries(leaving))));
    }

    const due = owed();
    if (!isNew && !Object.keys({ ...due, ...cards }).length && !request.xp && isMarked()) return deck;
    const add = Object.entries(cardsIn(due)).map(([code, change]) => [code, (deck.slots[code] ?? 0) + change] as const);
    const out = exiledIn(due).map((code): [string, number] => [code, 0]);
    const saved = await save(at, takenAfter(deck, { ...request, earned }, previousOf), {
      slots: withCounts(deck, deck.slots, [...add, ...out, ...Object.entries(cards)]),
      ignoreDeckLimitSlots: withCounts(deck, deck.ignoreDeckLimitSlots, Object.entries(ignored)),
      xpAdjustment: (deck.xp_adjustment ?? 0) + (request.xp === undefined ? xpIn(due) : isNew ? 0 : request.xp),
    });
    const exile_string = exiledWith(saved, due, exiles);
    // the deck website takes exiles with an upgrade only
    if (isNew || !saved.local || exile_string === (saved.exile_string ?? '')) return saved;
    return dispatch(updateDeck({ ...saved, exile_string }, false, saved));
  };
