/*
 * Builds the SQL condition for the cards a list may show, from the kind of screen, the deck and
 * the user's settings. The result is a function, because a screen's `baseQuery` may depend on the
 * filters of the moment.
 */
import { useCallback } from 'react';
import {
  BASIC_QUERY,
  BROWSE_CARDS_QUERY,
  BROWSE_CARDS_WITH_DUPLICATES_QUERY,
  MYTHOS_CARDS_QUERY,
  NO_CUSTOM_CARDS_QUERY,
  NO_DUPLICATES_QUERY,
} from '@/carddb/queries';
import { and, type Sql } from '@/carddb/sql';
import type { ListedDeck } from '@/components/cardList/useListedDeck';
import { takesFanMade } from '@/model/deck';
import type { FilterState } from '@/model/filters';
import type { BaseQuery } from '@/state/cards/filterSet';
import { useSettingValue } from '@/state/settings/settings';

export type ListQuery = (filters: FilterState | undefined) => Sql;

interface ListedCards {
  deck?: ListedDeck;
  /** The screen's own restriction. */
  baseQuery?: BaseQuery;
  mythosToggle: boolean;
  mythosMode: boolean;
  includeDuplicates?: boolean;
}

/** The cards that a list has before the user filters them: for the list, and for the screens that filter it. */
export function useListQuery(cards: ListedCards): ListQuery {
  const { deck, baseQuery, mythosToggle, mythosMode, includeDuplicates } = cards;
  const customContent = useSettingValue('custom_content');
  // Both must agree: the user's setting and the deck. Otherwise custom cards are excluded.
  const showCustom = customContent && takesFanMade(deck?.id);
  return useCallback(
    (filters) => {
      const playerCards = includeDuplicates ? BROWSE_CARDS_WITH_DUPLICATES_QUERY : BROWSE_CARDS_QUERY;
      // Conditions that don't apply are passed as `false` or `undefined`. The callback keeps its
      // identity until a dependency changes, so a `baseQuery` written inline by the caller would
      // produce a new query function on every render.
      return and(
        BASIC_QUERY,
        mythosToggle && (mythosMode ? MYTHOS_CARDS_QUERY : playerCards),
        baseQuery?.(filters),
        !showCustom && NO_CUSTOM_CARDS_QUERY,
        !includeDuplicates && NO_DUPLICATES_QUERY,
      );
    },
    [mythosToggle, mythosMode, includeDuplicates, baseQuery, showCustom],
  );
}
