import type { SignedOutDeckId } from './campaign';
import type { Deck, DeckId } from './deck';
import { amount, copies, count, flag, mapOf, or, recordOf, text, where, whole } from './reading';

export const readSlots = mapOf(count);
const inDeck = mapOf(copies);

const DECK_ID = { uuid: text, local: or(flag, false), id: whole, vodarozer_user: whole, serverId: whole };

export const readDeckId = recordOf<DeckId>(DECK_ID, 'uuid');
export const readSignedOutDeckId = recordOf<SignedOutDeckId>({ ...DECK_ID, investigator: text }, 'uuid');

/** Their texts are taken apart; of other entries the app only knows whether they are the chosen ones. */
const isParsed = (key: string) => /^(alternate_|cus_|extra_deck$)/.test(key);

/** Other tools write choices as numbers, or keep entries of their own, which must survive a save. */
const readMeta = mapOf((value, key) => {
  if (typeof value === 'number') return `${value}`;
  return text(value) ?? (isParsed(key) ? undefined : ((value ?? undefined) as string | undefined));
});

const date = or(
  where(text, (time) => !Number.isNaN(Date.parse(time))),
  new Date(0).toISOString(),
);

/** One version of a deck. Without its investigator, its cards or a way to name it, it is beyond repair. */
export const readDeck = where(
  recordOf<Deck>(
    {
      uuid: text,
      id: whole,
      local: flag,
      user_id: whole,
      name: or(text, ''),
      investigator_code: text,
      slots: inDeck,
      ignoreDeckLimitSlots: inDeck,
      sideSlots: inDeck,
      meta: readMeta,
      taboo_id: whole,
      problem: text,
      description_md: text,
      tags: text,
      version: text,
      xp: amount,
      spentXp: amount,
      xp_adjustment: amount,
      exile_string: text,
      date_creation: date,
      date_update: date,
      previousDeckId: readDeckId,
      nextDeckId: readDeckId,
      scenarioCount: whole,
    },
    'investigator_code',
    'slots',
  ),
  ({ local, id }) => local || id !== undefined,
);
