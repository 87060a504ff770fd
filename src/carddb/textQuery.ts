import { searchNormalize } from '@/model/searchText';
import { c, linked } from './queries';
import { contains, or, type Sql, sql } from './sql';

export interface TextSearch {
  term: string;
  lang: string;
  /** Where the term is looked for besides the names. */
  searchText: boolean;
  searchFlavor: boolean;
  searchBack: boolean;
  /** The English names of translated cards count too. */
  searchEnglish: boolean;
}

/** The cards that a search term finds: by a piece of their name or texts, or by their number. Nothing without a term. */
export function textQuery({
  term,
  lang,
  searchText,
  searchFlavor,
  searchBack,
  searchEnglish,
}: TextSearch): Sql | undefined {
  // phone keyboards add a blank after a word
  const typed = term.trim();
  if (!typed) return undefined;
  const text = searchNormalize(typed, lang).trim();
  const number = /^\d+$/.test(typed) ? Number(typed) : 0;
  const found = (...columns: (Sql | false)[]) => or(...columns.map((column) => column && contains(column, text)));
  const english = searchEnglish && lang !== 'en';
  return or(
    number > 0 && sql`${c.position} = ${number}`,
    found(c.s_search_name, english && c.s_search_real_name),
    searchBack &&
      found(
        c.s_search_name_back,
        linked.s_search_name,
        linked.s_search_name_back,
        english && c.s_search_real_name_back,
        english && linked.s_search_real_name,
        english && linked.s_search_real_name_back,
      ),
    searchText && found(c.s_search_game),
    searchText && searchBack && found(c.s_search_game_back, linked.s_search_game, linked.s_search_game_back),
    searchFlavor && found(c.s_search_flavor),
    searchFlavor && searchBack && found(c.s_search_flavor_back, linked.s_search_flavor, linked.s_search_flavor_back),
  );
}
