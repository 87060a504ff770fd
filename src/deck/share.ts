import { type Deck, type DeckMeta, getDeckId, getExtraDeckSlots, type Slots } from '@/model/deck';
import { mapOf, or, recordOf, text, whole } from '@/model/reading';
import { nextXp } from './localDeck';

/**
 * What a deck has had of a campaign stands in the deck itself, as an entry of its `meta`: written in one request with
 * the cards, it goes along with an upgrade, an upload and a copy, and goes back when an upgrade is deleted. So what a
 * deck is owed never depends on who saved it, where, or whether an answer came.
 */

/** Counts by name: a card's code, or one of the names below. */
export type Share = Readonly<Record<string, number>>;

/** Experience. A kind of its own has its name behind this. Where a share doesn't name it, it isn't about it. */
export const XP = 'xp';
/** Before the code of a card that the story exiles: all its copies leave the deck. */
export const EXILED = 'exile#';
/** Before the name of a scenario that is kept by hand, whose cards the players choose themselves. */
export const RESULT = 'result#';

/** What an investigator has earned in a campaign. */
export interface Earnings {
  /** The campaign's uuid. */
  campaign: string;
  earned: Share;
  /** What a deck without an entry has had. */
  before: Share;
}

interface Entry {
  /** The version that it was written in. One that was made from that version hasn't got its own yet. */
  of: string;
  /** What the version was made for. */
  at: string;
  taken: Share;
}

export type PreviousOf = (deck: Deck) => Deck | undefined;

const PREFIX = 'campaign_';
/** The start of the id tells a deck's campaigns apart, and nobody else anything. */
const keyOf = (campaign: string) => `${PREFIX}${campaign.slice(0, 8)}`;
const readStored = recordOf<Entry>({ of: text, at: or(text, ''), taken: mapOf(whole) }, 'of', 'taken');

function readEntry(stored = ''): Entry | undefined {
  try {
    return stored ? readStored(JSON.parse(stored)) : undefined;
  } catch {
    // changed on the deck website: it counts as a deck from before
    return undefined;
  }
}

export const shareEntry = (deck: Deck, campaign: string) => readEntry(deck.meta?.[keyOf(campaign)]);

export function withShare(deck: Deck, campaign: string, at: string, taken: Share): DeckMeta {
  const of = getDeckId(deck).uuid;
  const meta = { ...deck.meta, [keyOf(campaign)]: JSON.stringify({ of, at, taken } satisfies Entry) };
  // this version was made for one campaign, and gave nothing of the others
  for (const [key, stored] of Object.entries(meta)) {
    const other = key.startsWith(PREFIX) && readEntry(stored);
    if (other && other.of !== of) meta[key] = JSON.stringify({ ...other, of });
  }
  return meta;
}

/** The versions that were made since the last entry was written, the newest first, and the one that holds it. */
function sinceEntry(deck: Deck, campaign: string, previousOf: PreviousOf): [made: [Deck, Deck][], holder: Deck] {
  const made: [Deck, Deck][] = [];
  let holder = deck;
  for (;;) {
    const entry = shareEntry(holder, campaign);
    const previous = previousOf(holder);
    // an upload or a copy has another id, and no version before it
    if (!entry || entry.of === getDeckId(holder).uuid || !previous || made.some(([one]) => one === previous)) break;
    made.push([holder, previous]);
    holder = previous;
  }
  return [made, holder];
}

/** The latest version was made, but what else belongs to it hasn't been written. */
export const isUnfinished = (deck: Deck, campaign: string, previousOf: PreviousOf): boolean =>
  sinceEntry(deck, campaign, previousOf)[0].length > 0;

const isXp = (name: string) => name === XP || name.startsWith(`${XP}#`);
const isCard = (name: string) => !name.includes('#') && name !== XP;

/** The experience of every kind. */
export const xpIn = (share: Share): number =>
  Object.entries(share).reduce((sum, [name, count]) => (isXp(name) ? sum + count : sum), 0);

/** The copies to add of each card. */
export const cardsIn = (share: Share): Slots =>
  Object.fromEntries(Object.entries(share).filter(([name]) => isCard(name)));

/** The cards whose copies all leave. */
export const exiledIn = (share: Share): string[] =>
  Object.keys(share).flatMap((name) =>
    name.startsWith(EXILED) && (share[name] ?? 0) > 0 ? name.slice(EXILED.length) : [],
  );

/** Whether a deck is offered it on the campaign's page. What it has too much waits for its next save. */
export const isClaim = (owed: Share): boolean =>
  Object.entries(owed).some(([name, count]) => count > 0 && !name.startsWith(EXILED));

/** What is missing, and below 0 what is too much. */
export function less(earned: Share, taken: Share): Record<string, number> {
  const missing: Record<string, number> = {};
  for (const name of new Set([...Object.keys(earned), ...Object.keys(taken)])) {
    const count = (earned[name] ?? 0) - (taken[name] ?? 0);
    if (count && (!isXp(name) || name in earned)) missing[name] = count;
  }
  return missing;
}

function takenShare(deck: Deck, { campaign, before }: Earnings, previousOf: PreviousOf): Share {
  const [made, holder] = sinceEntry(deck, campaign, previousOf);
  const taken = shareEntry(holder, campaign)?.taken ?? before;
  const given = made.reduce((sum, [version, previous]) => sum + (version.xp ?? 0) - nextXp(previous, 0), 0);
  return given ? { ...taken, [XP]: (taken[XP] ?? 0) + given } : taken;
}

/** What a deck must still get, or below 0 lose. */
export function owedShare(deck: Deck, earnings: Earnings, previousOf: PreviousOf): Share {
  const { campaign, earned } = earnings;
  const owed = less(earned, takenShare(deck, earnings, previousOf));
  for (const [{ exile_string: extra_deck = '' }] of sinceEntry(deck, campaign, previousOf)[0]) {
    for (const [code, copies] of Object.entries(getExtraDeckSlots({ extra_deck }))) {
      // exiled by somebody who wasn't asked to: the campaign doesn't give it back
      if ((owed[code] ?? 0) < 0) owed[code] = Math.min((owed[code] ?? 0) + copies, 0);
      delete owed[`${EXILED}${code}`];
    }
  }
  // the deck website knows no fan-made cards
  const mayHold = (name: string) => deck.local || !name.startsWith('z');
  return Object.fromEntries(Object.entries(owed).filter(([name, count]) => count !== 0 && mayHold(name)));
}

/** What a deck has had once it got what it was owed. */
export function takenAfter(deck: Deck, earnings: Earnings, previousOf: PreviousOf): Share {
  const { earned } = earnings;
  const others = Object.entries(takenShare(deck, earnings, previousOf)).filter(
    ([name]) => isXp(name) && !(name in earned),
  );
  return Object.fromEntries([...others, ...Object.entries(earned).filter(([, count]) => count !== 0)]);
}
