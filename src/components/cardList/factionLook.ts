import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import type { FactionColors, ThemeColors } from '@/ui/style/theme';

/** How a card's class shows: its symbol and its colours. */

type FactionCard = Pick<Card, 'faction_code' | 'faction2_code' | 'subtype_code'>;

export const isWeakness = ({ subtype_code }: Pick<Card, 'subtype_code'>): boolean =>
  subtype_code === 'weakness' || subtype_code === 'basicweakness';

/** The game symbol of a card's class. */
export function factionIcon(card: FactionCard): string {
  if (card.faction2_code) return 'elder_sign';
  if (isWeakness(card)) return 'weakness';
  return card.faction_code || 'elder_sign';
}

export const colorsOfFaction = (code: string, { faction }: ThemeColors): FactionColors =>
  code in faction ? faction[code as keyof typeof faction] : faction.neutral;

/** Cards of several classes have colours of their own. */
export const factionColors = (card: Card, colors: ThemeColors): FactionColors =>
  card.faction2_code ? colors.faction.dual : colorsOfFaction(factionCode(card), colors);
