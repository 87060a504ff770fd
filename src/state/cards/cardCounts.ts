import { useEffect, useState } from 'react';
import type { Sql } from '@/carddb/sql';
import { useSame } from '../useSame';
import { cardDatabase } from './database';
import { readAgain } from './readAgain';

/** How many cards match, 0 until that is known first. While a new condition is counted, the former number stays. */
export function useCardCount(condition: Sql, tabooSetId: number | undefined): number {
  const query = useSame(condition);
  const [count, setCount] = useState(0);
  useEffect(() => {
    let wanted = true;
    readAgain(
      () => cardDatabase().getCardCount(query, tabooSetId),
      () => wanted,
    ).then(
      (answer) => answer !== undefined && setCount(answer),
      (error: unknown) => console.error('The cards could not be counted', error),
    );
    return () => {
      wanted = false;
    };
  }, [query, tabooSetId]);
  return count;
}
