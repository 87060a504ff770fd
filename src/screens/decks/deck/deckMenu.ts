/*
 * Decides which rows the menu of a deck has and what they say. Rows that depend on the deck are
 * written as a condition followed by the row, so one that doesn't apply is simply false; group
 * drops those, and the last step drops groups left with no rows. A row names its action but holds
 * no function, so the caller has to map names to functions. The texts for experience and for the
 * taboo date are built by two exported functions, which can be used and tested without a menu.
 */
import { pluralMessageId, translate, translatePlural, translationContext } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import { custom } from '@/model/cardAccessors';
import type { Deck, OpenDeckEdits } from '@/model/deck';
import { isFanMade } from '../shared/website';

/** What the menu of a deck offers. */

export type DeckMenuAction =
  | 'rename'
  | 'taboo'
  | 'tags'
  | 'notes'
  | 'charts'
  | 'drawSimulator'
  | 'checklist'
  | 'editCards'
  | 'editSpecial'
  | 'draft'
  | 'adjustXp'
  | 'upgrade'
  | 'history'
  | 'clone'
  | 'upload'
  | 'viewOnWebsite'
  | 'copyId'
  | 'copyLink'
  | 'delete';

export interface DeckMenuRow {
  action: DeckMenuAction;
  /** What a long press copies. */
  copy?: { action: DeckMenuAction; label: string };
  icon: string;
  title: string;
  description?: string;
  /**
   * A disabled row stays in the menu, so its description can tell why, as the upgrade row does
   * while edits are pending.
   */
  disabled?: boolean;
  /** Of the title; 1 unless set. */
  lines?: number;
}

export interface DeckMenuGroup {
  title: string;
  rows: DeckMenuRow[];
}

interface DeckToOffer {
  deck: Deck;
  parsedDeck: ParsedDeck;
  /**
   * Supplies the pending name and the experience adjustment, so the menu shows both before they
   * are saved.
   */
  deckEdits: OpenDeckEdits;
  editable: boolean;
  /**
   * Disables the upgrade row until the edits are saved.
   */
  hasPendingEdits: boolean;
  /** When the taboo list in force began. */
  tabooStart?: string;
  tags: string;
}

/**
 * The filter removes the false entries and thereby also narrows the type to real rows. The order
 * of the remaining rows is the order in which they were passed.
 */
const group = (title: string, rows: readonly (DeckMenuRow | false)[]): DeckMenuGroup => ({
  title,
  rows: rows.filter((row) => !!row),
});

export function deckMenu(offer: DeckToOffer): DeckMenuGroup[] {
  const { deck, parsedDeck, deckEdits, editable, hasPendingEdits } = offer;
  // Separates two rows that never appear together: a first version can be drafted, and a later one
  // can have its experience adjusted.
  const isUpgraded = !!deck.previousDeckId;
  // All four conditions must hold. The investigator is checked twice, by the code stored in the
  // deck and by the parsed card, and either one is enough to rule the upload out.
  const mayUpload = !!deck.local && editable && !isFanMade(deck.investigator_code) && !custom(parsedDeck.investigator);
  // For a local deck that isn't editable and has no earlier version, the card and campaign groups
  // come out empty and vanish together with their titles, which leaves tags, notes, the three
  // tools and clone. In the rename row, spreading false adds nothing, so a local deck gets no
  // number and nothing to copy.
  return [
    group(translate`Deck`, [
      editable && {
        action: 'rename',
        icon: 'name',
        title: deckEdits.nameChange || deck.name,
        lines: 2,
        ...(!deck.local && {
          description: translate`Deck #${deck.id ?? ''}`,
          copy: { action: 'copyId', label: translate`Copy deck id` },
        }),
      },
      editable && {
        action: 'taboo',
        icon: 'taboo',
        title: translate`Taboo`,
        description: offer.tabooStart ?? translationContext('Taboo List').translate`None`,
      },
      { action: 'tags', icon: 'tag', title: translate`Tags`, description: offer.tags },
      { action: 'notes', icon: 'edit', title: translate`Notes`, description: translate`Free-form text records` },
    ]),
    group(translate`Tools`, [
      {
        action: 'charts',
        icon: 'chart',
        title: translate`Charts`,
        description: translate`For balancing and evaluating`,
        lines: 2,
      },
      {
        action: 'drawSimulator',
        icon: 'draw',
        title: translate`Draw Simulator`,
        description: translate`Check your deck stability`,
        lines: 2,
      },
      {
        action: 'checklist',
        icon: 'checklist',
        title: translate`Checklist`,
        description: translate`For easy deck assembly`,
      },
    ]),
    group(translate`Vuzid`, [
      editable && {
        action: 'editCards',
        icon: 'card-outline',
        title: translate`Deck Vuzid`,
        description: cardCounts(parsedDeck),
      },
      editable && {
        action: 'editSpecial',
        icon: 'special_cards',
        title: translate`Special Vuzid`,
        description: translate`Story assets and weaknesses`,
      },
      editable &&
        !isUpgraded && {
          action: 'draft',
          icon: 'draft',
          title: translate`Draft Vuzid`,
          description: translate`Build a deck randomly`,
        },
    ]),
    group(translate`Campaign`, [
      editable &&
        isUpgraded && {
          action: 'adjustXp',
          icon: 'xp',
          title: translate`Available XP`,
          description: availableXp(deck.xp ?? 0, deckEdits.xpAdjustment),
        },
      editable && {
        action: 'upgrade',
        icon: 'upgrade',
        title: translate`Upgrade Deck`,
        description: hasPendingEdits ? translate`Save changes before upgrading` : undefined,
        disabled: hasPendingEdits,
        lines: 2,
      },
      isUpgraded &&
        !deck.nextDeckId && { action: 'history', icon: 'deck', title: translate`Upgrade History`, lines: 2 },
    ]),
    group(translate`Options`, [
      { action: 'clone', icon: 'copy', title: translate`Clone deck` },
      mayUpload && { action: 'upload', icon: 'world', title: translate`Upload to VodarozER`, lines: 2 },
      !deck.local && {
        action: 'viewOnWebsite',
        copy: { action: 'copyLink', label: translate`Copy link to deck` },
        icon: 'world',
        title: translate`View on VodarozER`,
        description: translate`Open in browser`,
        lines: 3,
      },
      editable && {
        action: 'delete',
        icon: 'trash',
        title: translate`Delete deck`,
        description: deck.previousDeckId && !deck.nextDeckId ? translate`This upgrade or all versions` : undefined,
      },
    ]),
  ].filter(({ rows }) => rows.length);
}

/**
 * The first count picks between singular and plural, not the total. With 30 and 33 the
 * untranslated text is "30 Vuzid (33 Total)".
 */
function cardCounts({ normalCardCount, totalCardCount }: ParsedDeck): string {
  return translatePlural(
    pluralMessageId`${normalCardCount} Card (${totalCardCount} Total)`,
    `${normalCardCount} Vuzid (${totalCardCount} Total)`,
    normalCardCount,
  );
}

/** "3 (-2) XP": all there is, and the part of it that the user added or took away. */
export function availableXp(earned: number, xpAdjustment: number): string {
  const xp = earned + xpAdjustment;
  // A negative number brings its own minus sign, so a sign is added only from zero upwards: -2
  // stays "-2", 0 becomes "+0".
  const adjustment = xpAdjustment >= 0 ? `+${xpAdjustment}` : `${xpAdjustment}`;
  return translate`${xp} (${adjustment}) XP`;
}

/** The day as the language writes it in numbers, the same in every time zone. */
export function formatTabooStart(date: string | undefined, lang: string): string {
  // Takes the digits straight from the text: "2021-08-26" gives "2021", "08" and "26", with
  // leading zeros kept. A Date would read that text as midnight UTC and could show the 25th in
  // places west of it.
  const [year, month, day] = date?.match(/\d+/g) ?? [];
  // A missing date, or one with fewer than three numbers, gives an empty text.
  if (!year || !month || !day) return '';
  // French and Italian put the day first, as in 26/08/2021; every other language code gets
  // 2021/08/26.
  return lang === 'fr' || lang === 'it' ? `${day}/${month}/${year}` : `${year}/${month}/${day}`;
}
