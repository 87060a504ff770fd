import type { Card } from '@/model/card';
import { usePlayerCards } from '@/state/cards/playerCards';
import { useSame } from '@/state/useSame';

/** The player cards among some codes, in their order. */
export function useKnownCards(codes: readonly string[]): Card[] {
  const [cards] = usePlayerCards(useSame(codes));
  return codes.flatMap((code) => cards?.[code] ?? []);
}
