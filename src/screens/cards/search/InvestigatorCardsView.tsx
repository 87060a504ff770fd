/*
 * Searches the cards that the query for one investigator lets through. The investigator is loaded
 * first, and nothing is drawn until then.
 */
import { useCallback } from 'react';
import { queryForInvestigator } from '@/carddb/investigatorQuery';
import type { Card } from '@/model/card';
import { useSingleCard } from '@/state/cards/cardQueries';
import type { BaseQuery } from '@/state/cards/filterSet';
import type { ComponentId, PropsOf } from '@/ui/navigation/screens';
import { CardSearchComponent } from './CardSearchComponent';

/** The cards that an investigator may take. */
export function InvestigatorCardsView({ componentId, investigatorCode }: PropsOf<'Browse.InvestigatorCards'>) {
  const [investigator] = useSingleCard(investigatorCode, 'player');
  return investigator ? <AllowedCards componentId={componentId} investigator={investigator} /> : null;
}

/**
 * A component of its own, so that its hook can count on an investigator.
 */
function AllowedCards({ componentId, investigator }: { componentId: ComponentId; investigator: Card }) {
  // Memoized because CardSearchComponent expects the same function while the restriction stays the
  // same.
  const baseQuery: BaseQuery = useCallback(
    (filters) => queryForInvestigator(investigator, { filters }),
    [investigator],
  );
  return <CardSearchComponent componentId={componentId} baseQuery={baseQuery} screenType="investigator" />;
}
