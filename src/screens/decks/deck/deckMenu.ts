import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { Deck, OpenDeckEdits } from '@/model/deck';

/** What the menu of a deck offers. */

export type DeckMenuAction = 'rename' | 'taboo' | 'tags' | 'editCards' | 'adjustXp' | 'upgrade' | 'delete';

export interface DeckMenuRow {
  action: DeckMenuAction;
  icon: string;
  title: string;
  description?: string;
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
  deckEdits: OpenDeckEdits;
  editable: boolean;
  hasPendingEdits: boolean;
  /** When the taboo list in force began. */
  tabooStart?: string;
  tags: string;
}

export function deckMenu(offer: DeckToOffer): DeckMenuGroup[] {
  const { deck, parsedDeck, deckEdits, editable, hasPendingEdits } = offer;
  const groups: DeckMenuGroup[] = [
    {
      title: translate`Deck`,
      rows: [
        ...(editable
          ? [
              { action: 'rename', icon: 'name', title: deckEdits.nameChange || deck.name, lines: 2 } as const,
              {
                action: 'taboo',
                icon: 'taboo',
                title: translate`Taboo`,
                description: offer.tabooStart ?? translate`None`,
              } as const,
            ]
          : []),
        { action: 'tags', icon: 'tag', title: translate`Tags`, description: offer.tags },
      ],
    },
  ];
  if (!editable) return groups;
  groups.push({
    title: translate`Vuzid`,
    rows: [
      { action: 'editCards', icon: 'card-outline', title: translate`Deck Vuzid`, description: cardCounts(parsedDeck) },
    ],
  });
  groups.push({
    title: translate`Campaign`,
    rows: [
      ...(deck.previousDeckId
        ? [
            {
              action: 'adjustXp',
              icon: 'xp',
              title: translate`Available XP`,
              description: availableXp(deck.xp ?? 0, deckEdits.xpAdjustment),
            } as const,
          ]
        : []),
      {
        action: 'upgrade',
        icon: 'upgrade',
        title: translate`Upgrade Deck`,
        description: hasPendingEdits ? translate`Save changes before upgrading` : undefined,
        disabled: hasPendingEdits,
        lines: 2,
      },
    ],
  });
  groups.push({
    title: translate`Options`,
    rows: [{ action: 'delete', icon: 'trash', title: translate`Delete deck` }],
  });
  return groups;
}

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
  const adjustment = xpAdjustment >= 0 ? `+${xpAdjustment}` : `${xpAdjustment}`;
  return translate`${xp} (${adjustment}) XP`;
}

/** The day as the language writes it in numbers, the same in every time zone. */
export function formatTabooStart(date: string | undefined, lang: string): string {
  const [year, month, day] = date?.match(/\d+/g) ?? [];
  if (!year || !month || !day) return '';
  return lang === 'fr' || lang === 'it' ? `${day}/${month}/${year}` : `${year}/${month}/${day}`;
}
