/*
 * Holds the taboo lists and what each of them changes on single cards. The number that keys a
 * change inside a card's entry is the `id` of a list in `TABOO_SETS`. A change combines replaced
 * columns, a note in both languages and a full new text, each of them optional. Lists don't build
 * on one another here: what holds under 5 and 6 is written out for both.
 */
import type { Row } from '../graphql/tables';
import type { Text } from './words';

/**
 * Exactly one list is marked as current. List 4 is not active and has no entry among the changes
 * below.
 */
export const TABOO_SETS: Row[] = [
  { id: 4, code: '004', name: 'Taboo List', date: '2020-10-15', active: false, current: false },
  { id: 5, code: '005', name: 'Taboo List', date: '2022-08-26', active: true, current: false },
  { id: 6, code: '006', name: 'Taboo List', date: '2023-08-30', active: true, current: true },
];

interface TabooChange {
  /**
   * Column names as in the card table, for example `taboo_xp`, which may be negative, or
   * `deck_limit`.
   */
  fields?: Row;
  /** What changes, in words. */
  note?: Text;
  /** The card's text under the list; without it the printed one stays. */
  text?: Text;
}

/**
 * Both lists of '06002' point to this one object, so changing it in place would alter both.
 */
const BIG_DECK: Row = {
  deck_options: [
    { faction: ['seeker', 'neutral'], level: { min: 0, max: 5 } },
    { name: 'Secondary Class', faction_select: ['mystic', 'rogue', 'survivor'], level: { min: 0, max: 1 }, limit: 10 },
    { name: 'Deck Size', deck_size_select: ['50'] },
  ],
};

/** Card → list → change. */
export const TABOO_CHANGES: Record<string, Record<number, TabooChange>> = {
  '01020': { 5: { fields: { taboo_xp: 1 } }, 6: { fields: { taboo_xp: 2 } } },
  '01036': { 6: { fields: { taboo_xp: 2 } } },
  '01044': { 5: { fields: { taboo_xp: -1 } } },
  '01060': {
    5: {
      note: ['Add "Limit 1 per investigator."', 'Ergänze „Limit 1 pro Ermittler.“'],
      text: [
        'Limit 1 per investigator.\nYour [willpower] is 1 higher.',
        'Limit 1 pro Ermittler.\nDeine [willpower] ist um 1 höher.',
      ],
    },
    6: {
      note: ['Add "Limit 1 per group."', 'Ergänze „Limit 1 pro Gruppe.“'],
      text: [
        'Limit 1 per group.\nYour [willpower] is 1 higher.',
        'Limit 1 pro Gruppe.\nDeine [willpower] ist um 1 höher.',
      ],
    },
  },
  '01080': { 6: { fields: { deck_limit: 0 }, note: ['This card is forbidden.', 'Diese Karte ist verboten.'] } },
  '01085': {
    6: {
      fields: { exceptional: true, deck_limit: 1 },
      note: ['This card is exceptional.', 'Diese Karte ist außergewöhnlich.'],
    },
  },
  '06002': {
    5: { fields: BIG_DECK, note: ['Her deck holds 50 cards.', 'Ihr Deck enthält 50 Karten.'] },
    6: { fields: BIG_DECK, note: ['Her deck holds 50 cards.', 'Ihr Deck enthält 50 Karten.'] },
  },
};
