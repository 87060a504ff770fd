/*
 * Turns a list of investigators that is already sorted into one flat list of rows, in a single
 * pass. A change of title closes the running section and starts another; owned cards become rows
 * at once, while the others gather in the section until it closes. `isOffered` is a separate test
 * for one card, and the builder doesn't apply it.
 */
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { type Collection, ownsCard } from '@/model/collection';
import { searchMatchesText } from '@/model/searchText';
import { SORT_BY_FACTION, SORT_BY_PACK, SORT_BY_TITLE, type SortType } from '@/model/sort';

/** The investigators to choose from in titled sections; those that the user doesn't own stand behind a button. */

export type InvestigatorItem =
  | { type: 'header'; id: string; title: string }
  | { type: 'investigator'; card: Card }
  /** `count` of the investigators that are held back; none once the section is expanded. */
  | { type: 'footer'; id: string; count: number };

/**
 * An optional field that is left out sets no condition, except that alternative-art investigators
 * are then turned away.
 */
export interface InvestigatorFilter {
  searchTerm: string;
  includeParallelInvestigators?: boolean;
  /** Codes that aren't offered. */
  filterInvestigators?: readonly string[];
  /** The only codes that are offered. */
  onlyInvestigators?: readonly string[];
  filterInvestigator?: (investigator: Card) => boolean;
}

/**
 * An empty `onlyInvestigators` still counts as given, so it offers nobody; only a missing one lets
 * all codes pass.
 */
export const isOffered = (card: Card, filter: InvestigatorFilter): boolean =>
  !card.mythos_card &&
  (!card.altArtInvestigator || !!filter.includeParallelInvestigators) &&
  !filter.filterInvestigators?.includes(card.code) &&
  (!filter.onlyInvestigators || filter.onlyInvestigators.includes(card.code)) &&
  (!filter.filterInvestigator || filter.filterInvestigator(card)) &&
  searchMatchesText(filter.searchTerm, [card.name, card.faction_name ?? '', card.traits ?? '']);

function sectionTitle(card: Card, sort: SortType | undefined): string {
  switch (sort) {
    case SORT_BY_FACTION:
      return card.faction_name || translate`N/A`;
    case SORT_BY_TITLE:
      return translate`All Investigators`;
    case SORT_BY_PACK:
      // Packs of this cycle share one section under the cycle's name. An empty name falls through
      // to N/A like a missing one.
      return (card.cycle_code === 'investigator' ? card.cycle_name : card.pack_name) || translate`N/A`;
    default:
      return translate`N/A`;
  }
}

interface Sections {
  /** In the order of `sort`. */
  investigators: readonly Card[];
  sort: readonly SortType[];
  collection: Collection;
  ignoreCollection: boolean;
  /** By section id. */
  expanded: Readonly<Record<string, boolean | undefined>>;
}

export function investigatorItems(sections: Sections): InvestigatorItem[] {
  const { investigators, sort, collection, ignoreCollection, expanded } = sections;
  const items: InvestigatorItem[] = [];
  let section: { id: string; title: string; others: Card[] } | undefined;
  const closeSection = () => {
    if (!section?.others.length) return;
    const { id, others } = section;
    // The cards held back follow the owned ones instead of returning to their sorted places. The
    // footer stays, with a count of 0.
    if (expanded[id]) {
      items.push(...others.map((card) => ({ type: 'investigator' as const, card })), { type: 'footer', id, count: 0 });
    } else {
      items.push({ type: 'footer', id, count: others.length });
    }
  };
  for (const card of investigators) {
    const title = sectionTitle(card, sort[0]);
    // Only the previous title is compared, so cards of one section must be neighbours; otherwise
    // its header and id would appear twice.
    if (section?.title !== title) {
      closeSection();
      // The id holds all sort keys, so a section expanded under one sort isn't expanded under
      // another.
      section = { id: `${sort.join()}-${title}`, title, others: [] };
      items.push({ type: 'header', id: section.id, title });
    }
    // A card without a pack code is held back whatever `ignoreCollection` says.
    if (card.pack_code && ownsCard(card, collection, ignoreCollection)) items.push({ type: 'investigator', card });
    else section.others.push(card);
  }
  // No further title follows the last section, so without this call its held-back cards would get
  // no footer.
  closeSection();
  return items;
}
