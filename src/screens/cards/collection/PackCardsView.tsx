import { useCallback } from 'react';
import { packFilter } from '@/carddb/filterQuery';
import { c } from '@/carddb/queries';
import { and, sql } from '@/carddb/sql';
import { specialPacksSet } from '@/model/specialPacks';
import { CardSearchComponent } from '@/screens/cards/search/CardSearchComponent';
import type { PropsOf } from '@/ui/navigation/screens';

/** A box that reprints a cycle has no cards of its own. */
const cardsOf = (pack: string) => (specialPacksSet.has(pack) ? packFilter([pack]) : sql`${c.pack_code} = ${pack}`);

/** All cards of one pack, owned or not, in the order that the user chose for packs. */
export function PackCardsView({ componentId, pack_code, baseQuery }: PropsOf<'Pack'>) {
  const query = useCallback(
    () => and(cardsOf(pack_code), sql`NOT COALESCE(${c.hidden}, 0)`, baseQuery),
    [pack_code, baseQuery],
  );
  return (
    <CardSearchComponent
      componentId={componentId}
      baseQuery={query}
      showNonCollection
      includeDuplicates
      screenType="pack"
    />
  );
}
