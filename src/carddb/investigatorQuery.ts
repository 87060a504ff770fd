import type { Card, DeckOption } from '@/model/card';
import { signatureOwners } from '@/model/cardAccessors';
import type { DeckMeta } from '@/model/deck';
import type { FilterState } from '@/model/filters';
import { deckOptionQuery } from './deckOptionQuery';
import { c, NOT_FORBIDDEN_QUERY } from './queries';
import { and, not, or, type Sql, sql } from './sql';

/** The cards that an investigator may take. */

interface DeckKind {
  /** The deck has an earlier version, so cards of higher levels can be bought. */
  isUpgrade?: boolean;
  /** The deck that some investigators keep beside their own. */
  extraDeck?: boolean;
  side?: boolean;
}

interface InvestigatorQueryOptions extends DeckKind {
  /** Choices that the deck has made about the investigator's options. */
  meta?: DeckMeta;
  /** Options for levels outside the chosen ones don't count. */
  filters?: Pick<FilterState, 'levelEnabled' | 'level'>;
  /** Leaves out the options that admit a limited number of cards. */
  hideSplash?: boolean;
}

const deckOptions = (investigator: Card, extraDeck: boolean | undefined): DeckOption[] =>
  (extraDeck ? investigator.side_deck_options : investigator.deck_options) ?? [];

/**
 * Shuts out the forbidden cards. The first option that fits a card decides about it, so the options before the
 * forbidding ones go before them. Nothing when none forbids anything.
 */
export function negativeQueryForInvestigator(
  investigator: Card,
  { meta, isUpgrade, extraDeck, side }: Pick<InvestigatorQueryOptions, 'meta'> & DeckKind,
): Sql | undefined {
  const options = deckOptions(investigator, extraDeck);
  const first = options.findIndex((option) => option.not);
  if (first < 0) return undefined;
  const end = options.findIndex((option, index) => index > first && !option.not);
  const conditionsOf = (list: readonly DeckOption[]) =>
    list.flatMap((option) => deckOptionQuery(option, { meta, isUpgrade: isUpgrade || side, negate: false }) ?? []);
  const forbidden = conditionsOf(options.slice(first, end < 0 ? undefined : end));
  if (!forbidden.length) return undefined;
  return or(...conditionsOf(options.slice(0, first)), not(sql`COALESCE(${or(...forbidden)}, 0)`));
}

function offersLevel({ level }: DeckOption, filters: InvestigatorQueryOptions['filters']): boolean {
  if (!level || !filters?.levelEnabled) return true;
  const [min, max] = filters.level;
  return level.max >= min && level.min <= max;
}

function restrictedCards(investigator: Card, extraDeck: boolean | undefined): Sql {
  if (extraDeck) {
    const required = investigator.side_deck_requirements?.card ?? [];
    return sql`${c.code} IN (${required.flatMap(({ code, alternates }) => [...(code ? [code] : []), ...alternates])})`;
  }
  const codes = signatureOwners(investigator);
  return sql`${c.restrictions_investigator} IN (${codes}) OR ${c.alternate_required_code} IN (${codes})`;
}

export function queryForInvestigator(investigator: Card, options: InvestigatorQueryOptions = {}): Sql {
  const { meta, filters, isUpgrade, hideSplash, extraDeck, side } = options;
  const allowed = deckOptions(investigator, extraDeck)
    .filter((option) => !option.not && !(option.limit && hideSplash) && offersLevel(option, filters))
    .flatMap((option) => deckOptionQuery(option, { meta, isUpgrade: isUpgrade || side }) ?? []);
  const notForbidden = negativeQueryForInvestigator(investigator, options);
  const eligible = allowed.length || notForbidden ? and(notForbidden, allowed.length > 0 && or(...allowed)) : undefined;
  return and(or(restrictedCards(investigator, extraDeck), eligible), NOT_FORBIDDEN_QUERY);
}
