import { useCallback } from 'react';
import { c } from '@/carddb/queries';
import { and, sql } from '@/carddb/sql';
import { CardSearchComponent } from '@/screens/cards/search/CardSearchComponent';
import type { PropsOf } from '@/ui/navigation/screens';

/** All cards of one pack, owned or not, in the order that the user chose for packs. */
export function PackCardsView({ componentId, pack_code, baseQuery }: PropsOf<'Pack'>) {
  const query = useCallback(
    () => and(sql`${c.pack_code} = ${pack_code}`, sql`NOT COALESCE(${c.hidden}, 0)`, baseQuery),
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
