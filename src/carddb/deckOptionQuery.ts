import type { DeckOption } from '@/model/card';
import { parseDeckOption } from '@/model/deckOptions';
import { equalsFilter, factionFilter, rangeFilter, slotFilter, tagFilter, traitFilter } from './filterQuery';
import { c, linked } from './queries';
import { and, not, or, type Sql, sql } from './sql';

/**
 * The cards that a deck option lets into a deck, as far as the card table can tell. Limits and the like are left to
 * the validation, which looks at whole decks.
 */

/** Choices that the deck has made about the investigator's options. */
type DeckMeta = Readonly<Record<string, string | undefined>>;

interface QueryOptions {
  /** Absent for a list that isn't for one deck. */
  meta?: DeckMeta;
  /** The deck is being upgraded, or it is a side deck: levels are not limited to those of a new deck. */
  isUpgrade?: boolean;
  /** Turns the condition round; without it, that follows the option. */
  negate?: boolean;
}

/** The regular expressions by which older card data tells cards that heal. */
const HEALS_HORROR = new Set([
  '[Hh]eals? (that much )?((\\d+|all) damage (and|or) )?((\\d+|all) )?horror',
  '[Hh]eals? (that much )?((\\d+|all) damage (from that asset )?(and|or) )?((\\d+|all) )?horror',
  '[Hh]eals? (that much )?((\\d+|all|(X total)) damage (from that asset )?(and|or) )?((\\d+|all|(X total)) )?horror',
  '[Hh]eals? (that much )?((\\d+|all|(X total) )?damage (from that asset )?(and|or) )?((\\d+|all|(X total)) )?horror',
  '[Hh]eals? (that much )?(((\\d+|all|(X total)) )?damage (from that asset )?(and|or) )?((\\d+|all|(X total)) )?horror',
  '[Hh]eals?( that much)?( (\\+?\\d+|all|(X total)))?( damage)?( from that asset)?( (and|or))?( (\\d+|all|(X total)))?(\\s|\\/)horror',
]);
const HEALS_DAMAGE = new Set([
  '[Hh]eals? (that much )?((((\\d+)|(all)|(X total)) )?horror (from that asset )?(and|or) )?(((\\d+)|(all)|(X total)) )?damage',
  '[Hh]eals? (that much )?((((\\+?\\d+)|(all)|(X total)) )?horror (from that asset )?(and|or) )?(((\\+?\\d+)|(all)|(X total)) )?damage',
]);
const ACTION_TEXTS = new Map([
  ['<b>Parley\\.<\\/b>', 'Parley.'],
  ['<b>Fight\\.<\\/b>', 'Fight.'],
]);

function textCondition({ tag, text }: DeckOption): Sql | undefined {
  const first = text?.[0] ?? '';
  if (tag?.[0] === 'hh' || HEALS_HORROR.has(first)) return sql`${c.heals_horror} = 1`;
  if (tag?.[0] === 'hd' || HEALS_DAMAGE.has(first)) return sql`${c.heals_damage} = 1`;
  const action = ACTION_TEXTS.get(first);
  return action
    ? or(sql`${c.real_text} LIKE ${`%${action}%`}`, sql`${linked.real_text} LIKE ${`%${action}%`}`)
    : undefined;
}

function levelCondition(option: DeckOption, isUpgrade: boolean): Sql | undefined {
  if (!option.level) return undefined;
  const { min, max } = (!isUpgrade && option.base_level) || option.level;
  const range = rangeFilter('xp', [min, max], true);
  return option.not ? range : or(range, sql`${c.customization_options} IS NOT NULL`);
}

/** What a deck has chosen; as everywhere, that is the first on offer until it chooses. Without a deck all count. */
const chosen = <T>(offered: readonly T[], meta: DeckMeta | undefined, isChosen: (one: T) => boolean): readonly T[] =>
  meta ? [offered.find(isChosen) ?? offered[0]].filter((one) => one !== undefined) : offered;

const chosenFaction = ({ faction_select = [], id }: DeckOption, meta: DeckMeta | undefined) =>
  factionFilter(chosen(faction_select, meta, (faction) => faction === meta?.[id || 'faction_selected']));

function chosenOption({ option_select = [] }: DeckOption, options: QueryOptions): Sql | undefined {
  const { meta, isUpgrade } = options;
  const conditions = chosen(option_select, meta, ({ id }) => id === meta?.option_selected).map((option) =>
    deckOptionQuery(parseDeckOption(option), { meta, isUpgrade }),
  );
  // one that admits every card leaves nothing to ask
  return conditions.length && conditions.every(Boolean) ? or(...conditions) : undefined;
}

/** Nothing when the option says nothing about single cards. */
export function deckOptionQuery(option: DeckOption, options: QueryOptions = {}): Sql | undefined {
  const { meta, isUpgrade = false, negate } = options;
  const conditions = [
    factionFilter(option.faction ?? []),
    textCondition(option),
    levelCondition(option, isUpgrade),
    chosenFaction(option, meta),
    chosenOption(option, options),
    slotFilter(option.slot ?? []),
    equalsFilter(option.uses ?? [], 'uses'),
    option.permanent === undefined ? undefined : sql`COALESCE(${c.permanent}, 0) = ${option.permanent}`,
    traitFilter(option.trait ?? [], false),
    equalsFilter(option.type_code ?? [], 'type_code'),
    option.text?.length ? undefined : tagFilter(option.tag ?? []),
  ];
  if (!conditions.some(Boolean)) return undefined;
  const all = and(...conditions);
  // a card that lacks a value neither matches nor fails in SQL, and would be lost on both sides
  return (negate ?? option.not) ? not(sql`COALESCE(${all}, 0)`) : all;
}
