import equal from 'fast-deep-equal';
import { lastArrived, sameContent } from '@/deck/edits';
import { newLocalDeck, nextXp, valuesOf, withValues } from '@/deck/localDeck';
import type { UnfinishedDeck } from '@/model/actions';
import type { Deck, DeckMeta, Slots } from '@/model/deck';
import { mergeDeck } from '@/model/mergeDeck';
import { isRecord, text, whole } from '@/model/reading';
import { BAD_ACCESS_TOKEN, failedWith, NOT_FOUND, WebsiteError } from '@/model/websiteErrors';
import { translatedRefusal } from '../refusals';
import { cleanDeck } from './cleanDeck';
import { type Answer, ask, type Form, withForm } from './http';
import { makeOnce, Refused, type UnfinishedDecks } from './makeOnce';
import { getAccessToken, renewAccessToken } from './tokens';

interface DeckValues {
  name: string;
  slots: Slots;
  ignoreDeckLimitSlots?: Slots;
  problem?: string;
  spentXp?: number;
  xpAdjustment?: number;
  tabooSetId?: number;
  meta?: DeckMeta;
  description?: string;
  sideSlots?: Slots;
  tags?: string;
}

type DeckList =
  | { cacheHit: true }
  /** `ids` also names the entries that could not be read: those decks aren't gone. */
  | { cacheHit: false; lastModified?: string; decks: Deck[]; ids: ReadonlySet<number> };

/** Lets the website settle between two writes of one deck, in milliseconds. */
export const settle = () => new Promise<void>((done) => setTimeout(done, 1000));

const saveForm = (values: DeckValues): Form => ({
  name: values.name,
  slots: JSON.stringify(values.slots),
  problem: values.problem ?? '',
  xp_spent: values.spentXp ?? 0,
  xp_adjustment: values.xpAdjustment ?? 0,
  meta: values.meta && JSON.stringify(values.meta),
  taboo: values.tabooSetId || undefined,
  ignored: Object.keys(values.ignoreDeckLimitSlots ?? {}).length
    ? JSON.stringify(values.ignoreDeckLimitSlots)
    : undefined,
  description_md: values.description,
  side: values.sideSlots && JSON.stringify(values.sideSlots),
  tags: values.tags,
});

const invalidResponse = () => new WebsiteError('Invalid Deck Response');

function bodyOf({ status, body }: Answer): unknown {
  if (status !== 200) throw new WebsiteError(`Non-200 Status: ${status}`);
  return body;
}

/** The website answers 500 for a deck that it doesn't have, and for its own faults. */
function foundBody({ status, body }: Answer): unknown {
  if (status !== 200) throw new WebsiteError(status === 500 ? NOT_FOUND : 'Invalid Deck Status');
  return body;
}

function messageOf(body: unknown): unknown {
  if (!isRecord(body)) throw invalidResponse();
  if (body.success) return body.msg;
  const refusal = text(body.msg);
  throw refusal ? new Refused(translatedRefusal(refusal)) : invalidResponse();
}

/** How far the clocks of device and website may be apart, in milliseconds. */
const CLOCK_SLACK = 300_000;

/** Nobody has worked on it yet, so nothing is lost by taking it for the deck that was asked for. */
const isJustMade = ({ date_creation, date_update, nextDeckId }: Deck, askedAt: number) =>
  !nextDeckId && date_update === date_creation && Date.parse(date_creation) > askedAt - CLOCK_SLACK;

/** For a record that is only compared. */
const NO_STAMP = { uuid: '', now: new Date(0) };

/** By this name an upgrade is unfinished. */
export const upgradeName = (id: number, xp: number, exiles: string): string => JSON.stringify([id, xp, exiles]);

const gone = (error: unknown) => {
  if (failedWith(error, NOT_FOUND)) return undefined;
  throw error;
};

/** The signed-in user's decks on the deck website. */
export class DeckSite {
  /** `tryAgain` is asked when no token can be had. Only the request that needed it is repeated, never one that is done. */
  constructor(private readonly tryAgain: () => Promise<boolean> = async () => false) {}

  /** Every version of every deck. Only a whole list is an answer: whatever it lacks will count as deleted. */
  async decks(lastModified?: string): Promise<DeckList> {
    const headers: HeadersInit = lastModified
      ? { 'If-Modified-Since': lastModified }
      : { 'cache-control': 'no-cache', pragma: 'no-cache' };
    const answer = await this.request('decks', { headers });
    if (answer.status === 304) return { cacheHit: true };
    const entries = bodyOf(answer) === null ? [] : answer.body;
    if (!Array.isArray(entries)) throw invalidResponse();
    return {
      cacheHit: false,
      lastModified: answer.lastModified,
      decks: entries.flatMap((entry) => cleanDeck(entry) ?? []),
      ids: new Set(entries.map((entry) => Number(entry?.id))),
    };
  }

  async loadDeck(id: number): Promise<Deck> {
    const deck = cleanDeck(foundBody(await this.request(`deck/load/${id}`)));
    if (deck?.id !== id) throw invalidResponse();
    return deck;
  }

  async deleteDeck(id: number, allVersions: boolean): Promise<void> {
    messageOf(foundBody(await this.request(`deck/delete/${id}`, { method: 'DELETE' }, allVersions ? '&all' : '')));
  }

  /** The deck as the website has stored it. */
  async saveDeck(id: number, values: DeckValues): Promise<Deck> {
    return this.loadDeck(await this.write('PUT', `deck/save/${id}`, saveForm(values)));
  }

  /**
   * `name`: what the deck is called while it is unfinished. `known`: the ids of the decks that the device has. `later` is
   * saved on the finished deck, a moment after.
   */
  newCustomDeck(
    name: string,
    unfinished: UnfinishedDecks,
    known: readonly number[],
    investigator: string,
    values: DeckValues,
    later?: Pick<DeckValues, 'sideSlots' | 'tags'>,
  ): Promise<Deck> {
    const form = { investigator, name: values.name, taboo: values.tabooSetId || undefined };
    const wanted = withValues(newLocalDeck({ ...values, investigatorCode: investigator }, NO_STAMP), {
      ignoreDeckLimitSlots: {},
      ...values,
      ...later,
    });
    const comesLater = later && { sideSlots: undefined, tags: undefined };
    const isUntouched = ({ slots, nextDeckId }: Deck, { sent = [] }: UnfinishedDeck) =>
      !nextDeckId && (!Object.keys(slots).length || sent.some((deck) => equal(slots, deck.slots)));
    return makeOnce(name, unfinished, known, {
      wanted,
      make: () => this.write('POST', 'deck/new', form),
      find: async (asked) => {
        if (asked.id) {
          const begun = await this.loadDeck(asked.id).catch(gone);
          return begun && isUntouched(begun, asked) ? begun.id : undefined;
        }
        const list = await this.decks();
        const unknown = list.cacheHit ? [] : list.decks.filter(({ id = 0 }) => !asked.known.includes(id));
        return unknown.find(
          (deck) =>
            !deck.previousDeckId &&
            deck.investigator_code === investigator &&
            asked.sent?.some((sent) => sent.name === deck.name) &&
            isJustMade(deck, asked.askedAt),
        )?.id;
      },
      // what the user does on another device in the meantime stays
      finish: async (id, { sent = [] }) => {
        const begun = await this.loadDeck(id);
        const { slots, date_creation, date_update } = begun;
        const [first = wanted, ...others] = sent;
        const isSaved = date_update !== date_creation && !!Object.keys(slots).length;
        // a deck without any save has what it was made with
        const newest = isSaved ? begun : { ...first, ...comesLater, name: begun.name };
        const merged = mergeDeck(isSaved ? lastArrived([first, ...others], begun) : first, wanted, newest);
        const deck = isSaved && sameContent(merged, begun) ? begun : await this.saveDeck(id, valuesOf(merged));
        if (!later) return deck;
        await settle();
        // what such a deck already has of these comes from there, or from an earlier try
        const before: Deck = { ...deck, ...comesLater };
        return this.saveDeck(id, valuesOf(mergeDeck(before, { ...before, ...later }, await this.loadDeck(id))));
      },
    });
  }

  /** `exiles`: card codes joined by ",", one for each copy. */
  upgradeDeck(
    unfinished: UnfinishedDecks,
    id: number,
    xp: number,
    exiles: string,
  ): Promise<{ deck: Deck; upgradedDeck: Deck }> {
    return makeOnce(upgradeName(id, xp, exiles), unfinished, [], {
      make: () => this.write('PUT', `deck/upgrade/${id}`, { xp, exiles: exiles || undefined }),
      find: async (earlier) => {
        const old = await this.loadDeck(id);
        const next = old.nextDeckId?.id;
        if (!next || next === earlier.id) return next;
        const made = await this.loadDeck(next);
        // with other experience, it comes from another device
        return isJustMade(made, earlier.askedAt) && (made.xp ?? 0) === nextXp(old, xp) ? next : undefined;
      },
      finish: async (next) => {
        const [deck, upgradedDeck] = await Promise.all([this.loadDeck(id), this.loadDeck(next)]);
        return { deck, upgradedDeck };
      },
    });
  }

  /** Answers the id of the deck that was written. */
  private async write(method: 'POST' | 'PUT', path: string, form: Form): Promise<number> {
    const id = whole(Number(messageOf(bodyOf(await this.request(path, withForm(method, form))))));
    if (!id) throw invalidResponse();
    return id;
  }

  private async request(path: string, options?: RequestInit, query = ''): Promise<Answer> {
    const send = (token: string) =>
      ask(`api/oauth2/${path}?access_token=${encodeURIComponent(token)}${query}`, options);
    do {
      const token = await getAccessToken();
      if (!token) continue;
      const answer = await send(token);
      if (answer.status !== 401) return answer;
      // revoked, or expired by the website's clock
      const renewed = await renewAccessToken(token);
      if (renewed) return send(renewed);
    } while (await this.tryAgain());
    throw new Error(BAD_ACCESS_TOKEN);
  }
}
