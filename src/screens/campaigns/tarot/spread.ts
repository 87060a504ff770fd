/*
 * Pure functions on a spread: they deal it, change it, and translate it to and from the reading
 * that a campaign stores. None of them alters its arguments, so results can go straight into React
 * state. Cards are found by id and scenarios by index, which is why gaps are kept as undefined and
 * not dropped.
 */
import { shuffle } from '@/deck/random';
import type { TarotReading } from '@/model/campaign';
import type { TarotCard, TarotReadingType } from '@/model/tarot';
import type { Random } from '@/platform/random';

/** The cards of a reading as they lie on the table. */

export interface DrawnCard {
  /**
   * Neither flag depends on the other: a card has its orientation before it is turned face up.
   */
  card: TarotCard;
  flipped: boolean;
  inverted: boolean;
}

/** In a destiny reading each place belongs to the scenario of the same place, and is empty while that has no card. */
export type Spread = readonly (DrawnCard | undefined)[];

const byChance = (random: Random) => random() < 0.5;

/** For each card that a reading takes, whether it is inverted. */
function orientations(type: TarotReadingType, scenarioCount: number, random: Random): boolean[] {
  // There is no default, so that strict type checking points here when a reading type is added.
  switch (type) {
    case 'chaos':
    case 'custom':
      return [byChance(random)];
    case 'balance':
      return [false, true];
    case 'choice':
    case 'observed':
      return [false, false, false];
    case 'damned':
      return [true];
    case 'destiny':
      return Array.from({ length: scenarioCount }, () => false);
  }
}

export function drawSpread(
  deck: readonly TarotCard[],
  type: TarotReadingType,
  scenarioCount: number,
  random: Random,
): Spread {
  const shuffled = shuffle(deck, random);
  return orientations(type, scenarioCount, random).map((inverted, i) => {
    // Undefined once the cards run out: a destiny with more scenarios than cards has gaps at its
    // end.
    const card = shuffled[i];
    return card && { card, flipped: false, inverted };
  });
}

export function withOneMore(spread: Spread, deck: readonly TarotCard[], random: Random): Spread {
  const rest = deck.filter(({ id }) => !spread.some((drawn) => drawn?.card.id === id));
  // The type "custom" takes exactly one card, and the count 0 is ignored for it. With no card left
  // the same array comes back, which React treats as no change.
  return rest.length ? [...spread, ...drawSpread(rest, 'custom', 0, random)] : spread;
}

export const withChange = (spread: Spread, id: string, change: Partial<DrawnCard>): Spread =>
  spread.map((drawn) => (drawn?.card.id === id ? { ...drawn, ...change } : drawn));

/** The players decide which way the cards lie. */
export const canInvert = (type: TarotReadingType) => type === 'custom' || type === 'choice' || type === 'destiny';

export function spreadOf(reading: TarotReading, scenarios: readonly string[], deck: readonly TarotCard[]): Spread {
  const spread = scenarios.map((scenario) => {
    // A scenario without a saved card and a card that the deck doesn't know both give a gap. Saved
    // cards return face up, as they had to be when they were saved.
    const card = deck.find(({ id }) => id === reading.cards[scenario]);
    return card && { card, flipped: true, inverted: !!reading.inverted[card.id] };
  });
  // If nothing but gaps is left, the screen should offer a first draw, and it goes by the length.
  return spread.some(Boolean) ? spread : [];
}

export function readingOf(spread: Spread, scenarios: readonly string[]): TarotReading {
  const reading: TarotReading = { cards: {}, inverted: {} };
  for (const [i, scenario] of scenarios.entries()) {
    const drawn = spread[i];
    if (drawn) reading.cards[scenario] = drawn.card.id;
    // Keyed by card and not by scenario. Upright cards get no entry, hence the !! wherever this is
    // read.
    if (drawn?.inverted) reading.inverted[drawn.card.id] = true;
  }
  return reading;
}

export const differsFrom = (saved: TarotReading | undefined, spread: Spread, scenarios: readonly string[]): boolean =>
  !saved ||
  scenarios.some((scenario, i) => {
    const drawn = spread[i];
    // A gap is no difference, so a saved card that the deck doesn't know won't ask for saving by
    // itself.
    if (!drawn) return false;
    const { card, flipped, inverted } = drawn;
    return !flipped || saved.cards[scenario] !== card.id || !!saved.inverted[card.id] !== inverted;
  });

/** What keeps a destiny reading from being saved, if anything does. */
export function destinyProblem(spread: Spread): 'face_down' | { reversed: number; required: number } | undefined {
  // Comes first, since the number of reversed cards would give away how the hidden ones lie.
  if (spread.some((drawn) => drawn && !drawn.flipped)) return 'face_down';
  const required = Math.ceil(spread.length / 2);
  const reversed = spread.filter((drawn) => drawn?.inverted).length;
  return reversed === required ? undefined : { reversed, required };
}
