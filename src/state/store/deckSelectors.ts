import { createSelector, weakMapMemoize } from '@reduxjs/toolkit';
import type { UploadedDeck } from '@/model/actions';
import type { Campaign, CampaignId } from '@/model/campaign';
import { type Deck, type DeckId, getDeckId, type OpenDeckEdits } from '@/model/deck';
import type { MiniDeckModel } from '@/model/views';
import { previousVersions } from './decksSlice';
import { MiniDeckLocal } from './localModels';
import type { AppState } from './rootReducer';

export type DeckMap = Readonly<Record<string, Deck>>;
const NO_CODES: string[] = [];

export const getAllDecks = ({ decks }: AppState): DeckMap => decks.all;
export const getDeck = (all: DeckMap, id: DeckId | undefined): Deck | undefined =>
  id?.uuid ? all[id.uuid] : undefined;

const getStoredDeck = ({ decks }: AppState, id: DeckId | undefined) => getDeck(decks.all, id);
export const makeDeckSelector = () => getStoredDeck;

/** A local deck that was uploaded goes on under the id of its copy on the deck website. */
export const getEffectiveDeckId = ({ decks }: AppState, id: DeckId): DeckId => decks.replacedLocalIds?.[id.uuid] ?? id;

/** The versions after a deck, the next one first; a link back into the chain ends it. */
function nextVersions(all: DeckMap, deck: Deck): Deck[] {
  const versions: Deck[] = [];
  let next = getDeck(all, deck.nextDeckId);
  while (next && next !== deck && !versions.includes(next)) {
    versions.push(next);
    next = getDeck(all, next.nextDeckId);
  }
  return versions;
}

const latestVersion = (all: DeckMap, deck: Deck): Deck => nextVersions(all, deck).at(-1) ?? deck;

/** The end of a deck's chain in one direction; nothing when the deck is that end itself. */
const makeEndSelector = (versions: (all: DeckMap, deck: Deck) => Deck[]) => () =>
  createSelector([getAllDecks, getStoredDeck], (all, deck): DeckId | undefined => {
    const end = deck && versions(all, deck).at(-1);
    return end && getDeckId(end);
  });
export const makeBaseDeckSelector = makeEndSelector(previousVersions);
export const makeLatestDeckSelector = makeEndSelector(nextVersions);

/** All stored versions of a deck, the first one first; for a deck that isn't stored, only the id given. */
export function getChainIds({ decks: { all } }: AppState, id: DeckId): DeckId[] {
  const deck = getDeck(all, id);
  return deck ? [...previousVersions(all, deck).reverse(), deck, ...nextVersions(all, deck)].map(getDeckId) : [id];
}

/** A campaign names each of its decks by the first version. */
export const getBaseDeckId = (state: AppState, id: DeckId): DeckId => getChainIds(state, id)[0] ?? id;

/** The stored latest version of each deck; what isn't stored any more is left out. */
export const latestDecks = (all: DeckMap, ids: readonly DeckId[]): Deck[] =>
  ids.flatMap((id) => {
    const deck = getDeck(all, id);
    return deck ? latestVersion(all, deck) : [];
  });

/** By uuid of a deck version: the campaign that holds it. Versions before the one that the campaign names don't count. */
export const getDeckToCampaignMap = createSelector(
  [({ campaigns_2 }: AppState) => campaigns_2.all, getAllDecks, ({ decks }: AppState) => decks.syncedDecks],
  (campaigns, all, uploaded) => {
    const holders: Record<string, Campaign> = {};
    for (const campaign of Object.values(campaigns)) {
      for (const id of campaign.deckIds ?? []) {
        const deck = getDeck(all, id);
        for (const version of deck ? [deck, ...nextVersions(all, deck)] : []) {
          const { uuid } = getDeckId(version);
          // The record of an uploaded campaign stays as it was then, also when a deck leaves it or it is deleted elsewhere.
          const isThere = ({ serverId }: CampaignId) => serverId === campaign.serverId;
          if (!campaign.serverId || uploaded?.[uuid]?.campaignId.some(isThere)) holders[uuid] = campaign;
        }
      }
    }
    return holders;
  },
);

export interface MyDecksState {
  /** The latest version of each deck, the one changed last first. */
  myDecks: MiniDeckModel[];
  myDecksUpdated?: Date;
  refreshing: boolean;
  error?: string;
}

// Unchanged decks stay the same object in a list that changed, and a change in their campaign doesn't count.
const miniDeck = weakMapMemoize(
  (deck: Deck, campaign: string | undefined, serverId: number | undefined): MiniDeckModel =>
    new MiniDeckLocal(deck, campaign ? { uuid: campaign, serverId } : undefined),
);
const sameItems = (a: unknown[], b: unknown[]) => a.length === b.length && a.every((item, index) => item === b[index]);

const getMyDecks = createSelector(
  [getAllDecks, getDeckToCampaignMap],
  (all, holders) => {
    // without a date they come first
    const date = (deck: Deck) => deck.date_update || '\uffff';
    return Object.values(all)
      .filter((deck) => !deck.nextDeckId)
      .sort((a, b) => (date(a) === date(b) ? 0 : date(a) < date(b) ? 1 : -1))
      .map((deck) => {
        const holder = holders[getDeckId(deck).uuid];
        return miniDeck(deck, holder?.uuid, holder?.serverId);
      });
  },
  { memoizeOptions: { resultEqualityCheck: sameItems } },
);

export const getMyDecksState = createSelector(
  [
    getMyDecks,
    ({ decks }: AppState) => decks.dateUpdated,
    ({ decks }: AppState) => decks.refreshing,
    ({ decks }: AppState) => decks.error,
  ],
  (myDecks, dateUpdated, refreshing, error): MyDecksState => ({
    myDecks,
    myDecksUpdated: dateUpdated ? new Date(dateUpdated) : undefined,
    refreshing,
    error: error || undefined,
  }),
);

/** The decks of the deck website, and whether their last refresh failed. */
export const getVodarozErDecks = createSelector(
  [getAllDecks, ({ decks }: AppState) => !!decks.error],
  (all, failed): [decks: Deck[], failed: boolean] => [Object.values(all).filter((deck) => !deck.local), failed],
);

/** Which campaigns of the account backend hold the deck. */
export const getDeckUploadedCampaigns = ({ decks }: AppState, id: DeckId): UploadedDeck | undefined =>
  decks.syncedDecks?.[id.uuid];

/** The working copy of a deck while a screen holds it open. */
export const getDeckEdits = (state: AppState, id: DeckId | undefined): OpenDeckEdits | undefined =>
  id && state.deckEdits.edits[getEffectiveDeckId(state, id).uuid];

/** Codes of the cards ticked in the deck's checklist. */
export const getDeckChecklist = (state: AppState, id: DeckId): string[] =>
  state.deckEdits.checklist[getEffectiveDeckId(state, id).uuid] ?? NO_CODES;

const isUploading = ({ deckEdits }: AppState, { campaignId }: CampaignId, investigator: string): boolean =>
  !!deckEdits.deck_uploads[campaignId]?.includes(investigator);
export const makeUploadingDeckSelector = () => isUploading;

/** A deck that the backend has is listed from there, once, and also when only an older version is on this device. */
export const mergeDecks = weakMapMemoize(
  (stored: MyDecksState, remote: MiniDeckModel[], uploaded: Record<string, UploadedDeck>): MyDecksState => {
    const latest = new Map(remote.map((deck) => [deck.id.uuid, deck]));
    const own = stored.myDecks.filter(({ id }) => !latest.has(id.uuid) && !uploaded[id.uuid]);
    const date = (deck: MiniDeckModel) => deck.date_update || '';
    const myDecks = [...own, ...latest.values()].sort((a, b) => Number(date(a) > date(b)) - Number(date(a) < date(b)));
    return { ...stored, myDecks: myDecks.reverse() };
  },
);
