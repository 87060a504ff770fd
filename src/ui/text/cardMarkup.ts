import { breakLines } from './breakLines';
import { type Block, enclosed, pattern, type Rule, RuleSet, remembered, tag } from './markup';
import { withSymbolNames } from './spokenText';
import { INLINE_GLYPHS, SYMBOL, symbol } from './symbols';

/** The markup of card texts, rules, answers and notes: tags, symbols in brackets, and some of Markdown. */

interface CardMarkup {
  /** Texts in brackets before an address are links rather than symbols, and more of Markdown counts. */
  links: boolean;
  /** Lines that begin with a hyphen or an equals sign get a symbol in its place. */
  bullets: boolean;
}

/** A hyphen before a digit is a minus sign. */
const REWRITTEN: [RegExp, string][] = [
  [/(^\s?--|^-—\s+)([^0-9].+)$/gm, '\t[bullet] $2'],
  [/(^\s?-|^—\s+)([^0-9].+)$/gm, '[bullet] $2'],
  [/(^\s?=|^=\s+)([^0-9].+)$/gm, '[guide_bullet] $2'],
  [/(<p>- )|(<p>–)/g, '<p>[bullet] '],
];

function prepare(text: string, bullets: boolean): string {
  const prepared = breakLines(
    text
      .replace(/\\u2022/g, '•')
      .replace(/<span class="icon-([^"]+?)"><\/span>/g, '[$1]')
      .replace(/&rarr;/g, '→'),
  ).replace(/^---*$/gm, '<hr>');
  return bullets ? REWRITTEN.reduce((result, [from, to]) => result.replace(from, to), prepared) : prepared;
}

const cells = (row: string) =>
  row
    .trim()
    .replace(/^\||\|$/g, '')
    .split('|')
    .map((cell) => cell.trim());

const P = tag('pTag', 'p', { oneLine: true, dissolves: true });
/** Its text, and a line break after it. */
const PARAGRAPH: Rule = {
  ...P,
  find(reader, at) {
    const match = P.find(reader, at);
    return match && { ...match, inner: `${match.inner}\n` };
  },
};

/** Underscores within a word are part of it. */
const atWordStart = (rule: Rule): Rule => ({
  ...rule,
  find: (reader, at) => (/\w/.test(reader.text.charAt(at - 1)) ? undefined : rule.find(reader, at)),
});

/** What notes and answers of the deck website hold besides; card texts have none of it. */
const WEBSITE_RULES: Rule[] = [
  pattern('picture', '!', /!\[([^[\]\n]*)\]\([^()\s]*(?: "[^"\n]*")?\)/y, ([, label]) => ({ plain: label }), {
    dissolves: true,
  }),
  pattern('blockquoteTag', '>', />(.*(?:\n *>.*)*)/y, ([, text = '']) => ({ inner: text.replace(/^ *>? ?/gm, '') }), {
    block: true,
    ownLine: true,
  }),
  atWordStart(pattern('bTag', '_', /__(?![\s_])((?:[^_\n]|_(?!_))*[^\s_])__(?!\w)/y, ([, text]) => ({ inner: text }))),
  atWordStart(pattern('iTag', '_', /_(?![\s_])([^_\n]*[^\s_])_(?!\w)/y, ([, text]) => ({ inner: text }))),
];

const rules = (links: boolean): Rule[] => [
  // A label may hold symbols; what is marked as a trait stays one, and so does a symbol before a value: "[combat](2)".
  ...(links
    ? [
        pattern(
          'link',
          '[',
          /\[(?!\[[^[\]]*\]\])([^[\]]*(?:\[[^[\]]*\][^[\]]*)*)\]\((?![0-9X]+\))([^()\s]*(?:\([^()\s]*\)[^()\s]*)*)\)/y,
          ([, label, address]) => ({ inner: label, value: address }),
        ),
        ...WEBSITE_RULES,
      ]
    : []),
  enclosed('emMarkdown', '[[', ']]', { plain: true }),
  PARAGRAPH,
  pattern(
    'table',
    '|',
    /(\|.*)\n *\| *:?-+:? *(?:\| *:?-+:? *)*(?:\| *)?(?:\n|$)((?: *\|.*(?:\n|$))*)/y,
    ([, head = '', body = '']) => ({ cells: [head, ...body.trim().split('\n')].filter((row) => row).map(cells) }),
    { block: true, ownLine: true },
  ),
  enclosed('badBiTag', '<b><i>', '</b></i>', { noTags: true, plain: true }),
  enclosed('biTag', '<b><i>', '</i></b>', { plain: true }),
  tag('blockquoteTag', 'blockquote', { block: true }),
  pattern('brTag', '<', /<br\/>/y, () => ({ plain: '\n' }), { dissolves: true }),
  pattern('escaped', '&', /&#(\d{2});/y, ([, code]) => ({ plain: String.fromCharCode(Number(code)) }), {
    dissolves: true,
  }),
  tag('delTag', 'del', { noTags: true }),
  tag('emTag', 'em'),
  pattern('hrTag', '<', /<hr\/?>/y, () => ({}), { block: true }),
  SYMBOL,
  pattern('kelmoraIcon', '<', /<span class="icon-([^"]+)"(?: title="[^"]*")?><\/span>/y, ([, name = '']) =>
    symbol(name),
  ),
  tag('strikeTag', 'strike'),
  tag('bTag', 'b'),
  tag('iTag', 'i'),
  tag('minicapsTag', 'minicaps', { plain: true }),
  tag('redTag', 'red'),
  tag('smallcapsTag', 'smallcaps'),
  tag('typewriterTag', 'typewriter'),
  tag('uTag', 'u'),
  tag('center', 'center', { block: true }),
  tag('right', 'right', { block: true }),
  pattern('heading', '#', /#{1,6} +(.+)/y, ([, title]) => ({ inner: title }), { block: true, ownLine: true }),
  ...['*', '-'].map((bullet) =>
    pattern('item', bullet, /[*-] +(\S.*)/y, ([, text]) => ({ inner: text }), { block: true, ownLine: true }),
  ),
  pattern('bTag', '*', /\*\*(?![\s*])((?:[^*\n]|\*(?!\*))*[^\s*])\*\*/y, ([, text]) => ({ inner: text })),
  pattern('iTag', '*', /\*(?![\s*])([^*\n]*[^\s*])\*(?!\*)/y, ([, text]) => ({ inner: text })),
];

const SETS = { links: new RuleSet(rules(true)), plain: new RuleSet(rules(false)) };

const reader = (links: boolean, bullets: boolean) => {
  const set = links ? SETS.links : SETS.plain;
  return remembered(1000, (text) => set.read(prepare(text, bullets)));
};
const READERS = [reader(false, false), reader(false, true), reader(true, false), reader(true, true)];

/** Drawn again and again while the user scrolls and swipes, a text is read once. */
export const readCardText = (text: string, { links, bullets }: CardMarkup): readonly Block[] =>
  (READERS[2 * Number(links) + Number(bullets)] as (typeof READERS)[0])(text);

/** Makes what a player typed safe to stand in markup: it shows as it was written, but for the game's symbols. */
export const asWritten = (text: string): string =>
  text.replace(/\[(\w+)\]|[&<*/\\[]/g, (match, name?: string) =>
    name && INLINE_GLYPHS.has(name) ? match : `&#${match.charCodeAt(0)};${match.slice(1)}`,
  );

/** For screen readers: no tags, and symbols by their names. */
export const withoutMarkup = (text: string): string => withSymbolNames(text).replace(/<\/?\w+>|[[\]]/g, '');
