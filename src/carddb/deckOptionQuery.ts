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

/** Without a valid choice, every class on offer counts. */
function chosenFaction({ faction_select = [], id }: DeckOption, meta: DeckMeta | undefined): Sql | undefined {
  const choice = meta?.[id || 'faction_selected'];
  return factionFilter(choice && faction_select.includes(choice) ? [choice] : faction_select);
}

function chosenOption({ option_select = [] }: DeckOption, meta: DeckMeta | undefined): Sql | undefined {
  const chosen = option_select.find(({ id }) => id === meta?.option_selected) ?? option_select[0];
  return chosen && deckOptionQuery(parseDeckOption(chosen), { meta });
}

/** Nothing when the option says nothing about single cards. */
export function deckOptionQuery(
  option: DeckOption,
  { meta, isUpgrade = false, negate }: QueryOptions = {},
): Sql | undefined {
  const conditions = [
    factionFilter(option.faction ?? []),
    textCondition(option),
    levelCondition(option, isUpgrade),
    chosenFaction(option, meta),
    chosenOption(option, meta),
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
