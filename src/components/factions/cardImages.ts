/*
 * Chooses the address of a card's front or back picture. An address on the card itself goes first;
 * otherwise its path is joined to one of two sites, by whether the card is custom.
 */
import type { Card } from '@/model/card';
import { custom } from '@/model/cardAccessors';
import { CARD_IMAGE_SITE, DECK_SITE } from '@/platform/buildSettings';

/** Where the pictures of a card are. */

export const hasImage = (card: Card): boolean => !!(card.imageurl || card.imagesrc);

export const imageUri = (card: Card): string | undefined => card.imageurl || hosted(card, card.imagesrc);

export const backImageUri = (card: Card): string | undefined => card.backimageurl || hosted(card, card.backimagesrc);

const hosted = (card: Card, path: string | undefined) =>
  path ? `${custom(card) ? CARD_IMAGE_SITE : DECK_SITE}${path}` : undefined;
