import type { GetCardsCacheQuery } from '@/backend/api.generated';
import { translate } from '@/content/i18n/translate';
import type { RuleItem } from '@/content/rules/types';
import type { CardsCache } from '@/model/actions';
import type { Database } from './database';
import type { PackedInserts } from './engineWorker';
import type { PreparedCards } from './prepareCards';
import { insertRules } from './rules';
import { emptyTables, type Insert, runInserts } from './schema';
import { sql } from './sql';

/** Downloads every card in one language and puts them in place of the stored ones. */

/** A fraction from 0 to 1. */
export type Progress = (fraction: number) => void;

export interface CardSource {
  cardsCache(locale: string): Promise<GetCardsCacheQuery>;
  /** `received` hears how many bytes have arrived so far. */
  cards(
    locale: string,
    received: (bytes: number) => void,
  ): Promise<PreparedCards<Iterable<Insert> | AsyncIterable<PackedInserts>>>;
  rules(lang: string): Promise<readonly RuleItem[]>;
}

type SyncResult =
  | { kept: true; cache: CardsCache }
  | ({ kept: false; cache: CardsCache } & Pick<PreparedCards, 'packs' | 'customPacks' | 'currentTabooSetId'>);

/** Of the progress, when all has arrived. */
const ARRIVED = 0.5;
/** Packed answers don't tell their size, so the bar nears its half more slowly the more has come. */
const TYPICAL_BYTES = 8_000_000;
const STEP = 0.02;

/** This version of the app can't read most of what the backend sends, so the old cards stay. */
export class UnreadableCards extends Error {
  constructor() {
    super(translate`This version of the app can't read the newest cards. Update the app, and try again.`);
  }
}

/** All others must not wait for the correction of a few cards. */
const isTooMany = (leftOut: number, served: number) => leftOut > Math.max(10, served / 100);

async function isCurrent(db: Database, source: CardSource, lang: string, cache: CardsCache): Promise<boolean> {
  if (!cache.lastModified || !cache.lastModifiedTranslation) return false;
  try {
    const [[updated], rows, storedLang, outdated] = await Promise.all([
      source.cardsCache(lang).then((answer) => answer.all_card_updated),
      db.countRows(),
      db.storedLanguage(),
      db.isOutdated(),
    ]);
    return (
      !outdated &&
      // the app may have ended between storing other cards and noting their language
      storedLang === lang &&
      rows === cache.cardCount &&
      // not every card that is served can be stored
      updated?.card_count === (cache.servedCount ?? rows) &&
      updated.cards_updated_at === cache.lastModified &&
      updated.translation_updated_at === cache.lastModifiedTranslation
    );
  } catch (error) {
    // the user has waited long enough
    if (error instanceof Error && error.name === 'TimeoutError') throw error;
    // Then the download itself tells whether the backend can be reached.
    console.log('The version of the cards could not be checked:', error);
    return false;
  }
}

/**
 * Leaves everything as it is when `cache` names the data that the backend has. All writes are one transaction, so a
 * failure at any point keeps the old cards, lists and rules.
 */
export async function syncCards(
  db: Database,
  source: CardSource,
  lang: string,
  cache: CardsCache | undefined,
  progress: Progress,
): Promise<SyncResult> {
  if (cache && (await isCurrent(db, source, lang, cache))) return { kept: true, cache };

  let shown = 0;
  const received = (bytes: number) => {
    const fraction = ARRIVED * (1 - Math.exp(-bytes / TYPICAL_BYTES));
    if (fraction < shown + STEP) return; // hundreds of pieces arrive
    shown = fraction;
    progress(fraction);
  };
  // A first start opens the database meanwhile. Should that fail, the transaction below tries again and tells why.
  db.countRows().catch(() => {});
  const [cards, rules] = await Promise.all([source.cards(lang, received), source.rules(lang)]);
  progress(ARRIVED);
  let stored = 0;
  await db.connection.transaction(async (access) => {
    const countCards = async () =>
      (await access.all<{ count: number }>(sql`SELECT count(*) AS count FROM card`))[0]?.count;
    const before = await countCards();
    await emptyTables(access);
    await insertRules(access, rules, lang);
    const inserted = (count: number) => {
      stored += count;
      progress(ARRIVED + (1 - ARRIVED) * (stored / cards.rows));
    };
    if (!(Symbol.asyncIterator in cards.inserts)) await runInserts(access, cards.inserts, inserted);
    else if (access.take) await access.take(cards.inserts, inserted);
    else throw new Error('This engine takes no packed statements.');
    const isUseless = cards.rows > 0 && !(await countCards());
    if (isUseless || (before && isTooMany(cards.rows - stored, cards.rows))) throw new UnreadableCards();
  });
  const { packs, customPacks, currentTabooSetId, version } = cards;
  return {
    kept: false,
    cache: { cardCount: await db.countRows(), ...version },
    packs,
    customPacks,
    currentTabooSetId,
  };
}
