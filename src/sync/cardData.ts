import type { GetCardsCacheQuery, GetCardsQuery } from '@/backend/api.generated';
import { GET_CARDS, GET_CARDS_CACHE } from '@/backend/cardQueries.generated';
import { arrivingList } from './arrivingList';
import { watchedFetch } from './watchedFetch';

/**
 * Questions for card data. A first start waits for their answers, so they go out without the client of the account
 * backend, which has to be fetched itself.
 */

const ATTEMPTS = 5;
const LONGEST_WAIT = 5000;

/** The backend answered, so another try gives the same. */
class Refusal extends Error {}

const NO_CARDS = 'The backend sent no cards.';

async function askOnce<Data extends object>(
  uri: string,
  query: string,
  locale: string,
  received?: (bytes: number) => void,
  /** The first list of the answer, if it is long, and who hears of its items while they arrive. */
  longList?: { name: string; arrived?: (item: never) => void },
) {
  const list = longList && arrivingList<never>(longList.name, longList.arrived);
  const response = await watchedFetch(
    uri,
    {
      method: 'POST',
      headers: { accept: 'application/json', 'content-type': 'application/json' },
      body: JSON.stringify({ query, variables: { locale } }),
    },
    received,
    list?.gathering,
  );
  if (!response.ok) throw new Error(`The backend answered with status ${response.status}.`);
  const { data, errors } = (await response.json()) as { data?: Data; errors?: { message: string }[] };
  if (errors?.[0]) throw new Refusal(errors[0].message);
  if (!data) throw new Refusal(NO_CARDS);
  if (list) {
    const lists = data as Record<string, never[]>;
    lists[longList.name] = list.whole(lists[longList.name]);
  }
  return data;
}

async function ask<Data extends object>(...question: Parameters<typeof askOnce>): Promise<Data> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await askOnce<Data>(...question);
    } catch (error) {
      const final = error instanceof Refusal || (error as Error).name === 'TimeoutError';
      if (final || attempt === ATTEMPTS) throw error;
      const longest = Math.min(LONGEST_WAIT, 300 * 2 ** attempt);
      await new Promise((done) => setTimeout(done, longest * Math.random()));
    }
  }
}

/** When the cards were last changed, and how many there are. */
export const askForCardVersion = (uri: string, locale: string): Promise<GetCardsCacheQuery> =>
  ask(uri, GET_CARDS_CACHE, locale);

/**
 * `received` hears how many bytes have arrived so far, `arrived` of most cards before the answer is complete, maybe of
 * some that aren't in it.
 */
export async function askForCards(
  uri: string,
  locale: string,
  received: (bytes: number) => void,
  arrived?: (card: GetCardsQuery['all_card'][number]) => void,
): Promise<GetCardsQuery> {
  const data = await ask<GetCardsQuery>(uri, GET_CARDS, locale, received, { name: 'all_card', arrived });
  // a backend under repair must not empty the device
  if (!data.all_card?.length || !data.cycle?.length) throw new Error(NO_CARDS);
  return data;
}
