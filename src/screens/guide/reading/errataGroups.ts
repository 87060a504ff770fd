import type { Card } from '@/model/card';
import { custom } from '@/model/cardAccessors';

interface ErrataGroup {
  name: string;
  /** Encounter set code of the symbol that is printed beside the cards' numbers. */
  glyph?: string;
  positions: string;
}

/** The cards of an erratum as players look for them: by name, with the numbers in their corner. */
export function errataGroups(codes: readonly string[], cards: Record<string, Card | undefined>): ErrataGroup[] {
  const found = codes.flatMap((code) => cards[code] ?? []);
  return found.flatMap((card) => {
    const namesakes = found.filter(({ name }) => name === card.name);
    if (namesakes[0] !== card) return [];
    const numbers = namesakes.map(({ position }) => position ?? 0);
    return {
      name: card.name,
      glyph: (custom(card) ? card.pack_code : card.cycle_code) ?? undefined,
      positions: numbers.length > 1 ? `${Math.min(...numbers)} - ${Math.max(...numbers)}` : `${numbers[0]}`,
    };
  });
}
