import type { Card } from '@/model/card';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';

/**
 * Which sides of a card there are, in which order they stand, and which wait for a press: looking a card up must not
 * tell what players find out only when they turn it.
 */

/** Their story comes before their rules. */
export const isFlavorFirst = ({ type_code }: Card): boolean => ['story', 'act', 'agenda'].includes(type_code);

const isScenario = ({ type_code }: Card) => type_code === 'scenario';
const startsWithFront = ({ type_code }: Card) => ['act', 'agenda', 'investigator', 'scenario'].includes(type_code);

/** Encounter cards lie with their back up until they come into play. `linked`: it is shown as another card's back. */
export function isBackFirst(card: Card, linked: boolean): boolean {
  const hasOpenBack = card.double_sided || (!!card.linked_card && !card.linked_card.hidden);
  return !linked && hasOpenBack && card.mythos_card && !startsWithFront(card);
}

type BackPart =
  /** A card of its own. */
  | 'card'
  | 'text'
  /** Behind a button. */
  | 'hidden'
  | 'none';

export function backPart(card: Card, linked: boolean, revealed: boolean): BackPart {
  // two cards may name each other
  if (card.linked_card && !linked) return 'card';
  if (!card.double_sided || isScenario(card)) return 'none';
  return !isBackFirst(card, linked) && card.mythos_card && !revealed ? 'hidden' : 'text';
}

export function isFrontHidden(card: Card, linked: boolean, revealed: boolean): boolean {
  if (revealed || card.code === RANDOM_BASIC_WEAKNESS) return false;
  if (!card.hidden && !isBackFirst(card, linked)) return false;
  return (!!card.hidden && card.type_code !== 'investigator') || card.mythos_card;
}

/** Whether the second side goes on under the first one's header: it has no name of its own. */
export const sharesHeader = (card: Card, backName: string | undefined): boolean => !backName || backName === card.name;
