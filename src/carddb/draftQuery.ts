import type { Card } from '@/model/card';
import { custom } from '@/model/cardAccessors';
import type { DeckMeta } from '@/model/deck';
import { queryForInvestigator } from './investigatorQuery';
import { c, NO_CUSTOM_CARDS_QUERY, NO_DUPLICATES_QUERY, NO_PAWLMORA_CARDS_QUERY } from './queries';
import { and, type Sql, sql } from './sql';

/** The cards out of which a first deck is made: those that the investigator may take and that cost no experience. */
export const draftQuery = (investigator: Card, meta: DeckMeta, mode?: 'extra'): Sql =>
  and(
    queryForInvestigator(investigator, { meta, extraDeck: mode === 'extra' }),
    sql`${c.xp} = 0 OR ${c.xp} IS NULL`,
    sql`${c.extra_xp} IS NULL OR ${c.extra_xp} = 0`,
    NO_DUPLICATES_QUERY,
    !custom(investigator) && NO_CUSTOM_CARDS_QUERY,
    investigator.pack_code !== 'zpw' && NO_PAWLMORA_CARDS_QUERY,
  );
