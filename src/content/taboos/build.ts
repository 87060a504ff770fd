/*
 * Expands the compact entries of `LISTS` into complete taboo lists in one language. `taboosOf`
 * looks up the language, passes each entry through `change` and keeps the result in `built`, so
 * later calls return the same arrays. `change` reads the marks behind a card's code and fills the
 * matching fields with sentences from `words`, choosing between the language's own wording and
 * English separately for text, whole card and sheet.
 */
import { CUSTOMIZATIONS, investigatorRules, LISTS } from './lists';
import type { TabooCardChange, TabooList } from './types';
import { ENGLISH, LANGUAGES, type TabooLanguage } from './words';

const REWORDED_IN_THIRD = ['02229', '03029'];
/** Positions among the headings of `Words`. */
const BACKS: Record<string, number[]> = { '06002': [0, 1, 2, 3], '03006': [0, 2, 3, 4, 5] };

function change(entry: string, list: number, language: TabooLanguage, lang: string): TabooCardChange {
  const [code = '', ...marks] = entry.split(':');
  // `+2` becomes 2 and `-1` becomes -1, while a word such as `front` or a missing mark gives NaN
  // and goes on below. An entry with an experience change thus ends here, without any text.
  const xp = Number(marks[0]);
  if (xp) return { code, xp };

  const words = (field: 'text' | 'whole' | 'sheet') =>
    language.english?.(field, code, list) ? ENGLISH : language.words;
  const [text, whole, sheet] = [words('text'), words('whole'), words('sheet')];
  // Chinese takes full-width punctuation and no spaces between the parts.
  const [blank, stop, colon] = lang === 'zh' ? ['', '。', '：'] : [' ', '.', ': '];
  const has = (mark: string) => marks.includes(mark);
  const changed = list >= 3 && REWORDED_IN_THIRD.includes(code) ? text.changedAgain : text.changed;
  const options = has('sheet') ? CUSTOMIZATIONS[code] : undefined;
  const back =
    BACKS[code]?.map((heading) => `<b>${whole.headings.split('|')[heading]}</b>${colon}${whole.whole}`) ?? [];
  // the positions of a customizable card's options address four lines
  const lines = Array.from({ length: options ? 4 : 1 }, () => whole.whole).join('\n');
  // Spreading `false` adds nothing, so a field whose mark is missing stays absent instead of being
  // `undefined`. `03315:exceptional:front` gets `text`, `exceptional` and `replacement_text`, and
  // no `deck_limit`.
  return {
    code,
    text: has('forbidden') ? text.forbidden : changed,
    ...(has('exceptional') && { exceptional: true }),
    ...(has('single') && { exceptional: false, deck_limit: 1 }),
    ...(has('forbidden') && { deck_limit: 0 }),
    ...(has('front') && {
      replacement_text: has('forbidden')
        ? (whole.forbiddenCard ?? whole.forbidden)
        : `${whole.mutated}${blank}${lines}`,
    }),
    ...(has('back') && { replacement_back_text: [whole.mutated, ...back].join('\n') }),
    ...(has('deck') && investigatorRules(language.secondaryClass)),
    ...(options && {
      customization_options: options,
      customization_text: options
        .map((option, index) =>
          ['□'.repeat(option.xp), `<b>${sheet.option}${blank}${index + 1}${stop}</b>`, sheet.whole].join(blank),
        )
        .join('\n'),
    }),
    ...(has('changes') && { customization_change: options?.map(() => sheet.whole).join('\n') }),
  };
}

const built = new Map<string, TabooList[]>();

export function taboosOf(lang: string): TabooList[] | undefined {
  const language = LANGUAGES.get(lang);
  if (language && !built.has(lang)) {
    const lists = LISTS.map(([date_start, entries], index): TabooList => {
      // Counted from 1, since `change` and the `english` rules compare this number: 3 is the third
      // list.
      const id = index + 1;
      const cards = entries
        .trim()
        .split(/\s+/)
        .map((entry) => change(entry, id, language, lang));
      return { id, code: `${id}`.padStart(3, '0'), name: language.name, active: 1, date_start, cards };
    });
    built.set(lang, lists);
  }
  // An unknown language was never stored, so it gives `undefined`.
  return built.get(lang);
}
