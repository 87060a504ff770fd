import { useEffect, useReducer, useState } from 'react';
import type { Database } from '@/carddb/database';
import { useAppSelector } from '../store/store';
import { cardDatabase } from './database';
import { readAgain } from './readAgain';

/**
 * What a query of the card database answers, again whenever its data changes; nothing before the first answer. During
 * a download it rests. Keep the query the same function while it asks the same.
 */
export function useDbData<T>(query: (db: Database) => Promise<T>): T | undefined {
  const busy = useAppSelector(({ packs, cards }) => packs.loading || cards.loading);
  const [changes, countChange] = useReducer((count: number) => count + 1, 0);
  useEffect(() => cardDatabase().connection.onChange(countChange), []);

  const [data, setData] = useState<T>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: changed data is read anew
  useEffect(() => {
    if (busy) return;
    let wanted = true;
    readAgain(
      () => query(cardDatabase()),
      () => wanted,
    ).then(
      (answer) => wanted && setData(() => answer),
      (error: unknown) => console.error('The card database could not be read', error),
    );
    return () => {
      wanted = false;
    };
  }, [busy, changes, query]);
  return data;
}
