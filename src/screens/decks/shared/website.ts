import { translate } from '@/content/i18n/translate';
import { CUSTOM_INVESTIGATOR } from '@/model/cardCodes';
import type { Deck } from '@/model/deck';

/** What the deck screens know and say of the deck website. */

export const isFanMade = (code: string): boolean => code === CUSTOM_INVESTIGATOR || code.startsWith('z');

/** The website knows no such cards. */
export const hasFanMadeCards = (
  deck: Pick<Deck, 'investigator_code' | 'slots' | 'sideSlots' | 'ignoreDeckLimitSlots'>,
): boolean =>
  isFanMade(deck.investigator_code) ||
  Object.keys({ ...deck.slots, ...deck.sideSlots, ...deck.ignoreDeckLimitSlots }).some(isFanMade);

export const aboutWebsite = (): string =>
  translate`VodarozER is a popular deck building site where you can manage and share decks with others.\n\nSign in to access your decks or share decks you have created with others.`;
