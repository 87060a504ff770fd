/*
 * Checks both readers and `bulletLines` by writing their results as short strings. `page` and
 * `shown` call each other down through nested blocks and `inline` does the same for running text,
 * so a whole tree is compared in one line. Two of the tests guard limits rather than shapes: the
 * time spent on beginnings without ends, and the number of nodes in a paragraph.
 */
import { bulletLines } from './bulletLines';
import { readCardText } from './cardMarkup';
import { readFlavorText } from './flavorMarkup';
import type { Block, Inline } from './markup';

/** `key=value(what is inside)`; the blocks of a text are divided by " | ". */
const inline = (node: Inline): string =>
  typeof node === 'string'
    ? node
    : `${node.key}${node.value === undefined ? '' : `=${node.value}`}(${node.children.map(inline).join('')})`;
const page = (blocks: readonly Block[] | undefined = []): string => blocks.map(shown).join(' | ');
const shown = ({ key, value, text, blocks, rows }: Block): string => {
  // A paragraph is written as its bare text, without its key. A block with nothing inside keeps
  // empty braces, as in `hrTag{}`.
  if (text) return text.map(inline).join('');
  // Commas part the cells and semicolons the rows: `table{a,b;1}` has two cells in its first row
  // and one in its second.
  const inside = rows ? rows.map((row) => row.map(page).join(',')).join(';') : page(blocks);
  return `${key}${value === undefined ? '' : `=${value}`}{${inside}}`;
};

const card = (text: string, links = false, bullets = true) => page(readCardText(text, { links, bullets }));
const flavor = (text: string) => page(readFlavorText(text));

// In the case of the bullets, the empty line before "- b" disappears: the optional blank in the
// rewriting pattern takes its line break, so the point stays in the paragraph of "a". The hyphen's
// own blank is kept after the inserted one, hence two before "b", while "— dd" loses its blank and
// has one.
test.each([
  [
    'traits go before symbols',
    '[[Hideout]] [Action] [Reaction]',
    'emMarkdown(Hideout) kelmoraIcon=action() kelmoraIcon=Reaction()',
  ],
  [
    'bullets',
    'a\n\n- b\n-- c\n— dd\n= z\n-5 x',
    'a\nkelmoraIcon=bullet()  b\n\tkelmoraIcon=bullet()  c\nkelmoraIcon=bullet() dd\nkelmoraIcon=guide_bullet()  z\n-5 x',
  ],
  ['a line of hyphens', 'a\n--\nb', 'a | hrTag{} | b'],
  ['closed in the wrong order', '<b><i>x</b></i> <b><i>y <u>z</u></i></b>', 'badBiTag(x) biTag(y <u>z</u>)'],
  ['tags in tags', '<b>a <i>b</i></b>', 'bTag(a iTag(b))'],
  [
    'tags inside "del"',
    '<del>a <b>b</b></del> <strike>a <b>b</b></strike>',
    '<del>a bTag(b)</del> strikeTag(a bTag(b))',
  ],
  ['tags without an end', '<b>a [x <br> \\u2022 &rarr;', '<b>a [x <br> • →'],
  ['"/n"', 'yes/no, damage/nForced, end./nthen', 'yes/no, damage\nForced, end.\nthen'],
  ['a tag over several paragraphs', '<b>a\n\nb</b> c', 'bTag(a) | bTag(b) c'],
  ['large symbols', 'a [encounter=core] b', 'a | kelmoraIcon=encounter=core{} | b'],
  [
    'icon spans',
    '<span class="icon-wild" title="W"></span><span class="icon-free"></span>',
    'kelmoraIcon=wild()kelmoraIcon=free()',
  ],
  ['paragraphs with tags', '<p>- a b</p><p>c</p>', 'kelmoraIcon=bullet() a b\nc'],
  ['a table', '| a | b |\n|---|:-:|\n| 1 |\nc', 'table{a,b;1} | c'],
  ['Markdown', '# T\n* **a** 2 * 3 * 4\n* *b*', 'heading{T} | item{bTag(a) 2 * 3 * 4} | item{iTag(b)}'],
])('card text: %s', (_, text, expected) => expect(card(text)).toBe(expected));

// An address of digits or X is a value, so "[combat](2)" stays a symbol even where links count.
// With links off, "[x]" is read as a symbol and its address is left as text.
test.each([
  ['[combat](2) [x](/news/n)', true, 'kelmoraIcon=combat()(2) link=/news/n(x)'],
  ['[x](/card/01001)', false, 'kelmoraIcon=x()(/card/01001)'],
  ['[the [free] rules](#Free_(a)) [[T]](#b)', true, 'link=#Free_(a)(the kelmoraIcon=free() rules) emMarkdown(T)(#b)'],
  ['_a_ and __b c__, snake_case_ [elder_sign]', true, 'iTag(a) and bTag(b c), snake_case_ kelmoraIcon=elder_sign()'],
  ['> a __b__\n> c\n\nd > e', true, 'blockquoteTag{a bTag(b)\nc} | d > e'],
  ['see ![the map](/map.png "Map")!', true, 'see the map!'],
  ['___ _a_', false, '___ _a_'],
])('links: %s, can be pressed: %s', (text, links, expected) => expect(card(text, links)).toBe(expected));

// With bullets on, the hyphens would be rewritten to symbols before the list rule could see them.
test('without bullets, lines with hyphens are a list', () => {
  expect(card('- a\n- b', false, false)).toBe('item{a} | item{b}');
});

// In story text `<b>` has to close on its own line, so the second one, broken over two, stays text
// along with its tags.
test.each([
  ['<b>a <i>b</i></b> <b>c\nd</b>', 'bTag(a <i>b</i>) <b>c\nd</b>'],
  ['[…] [elder_sign]<br>- a', '[…] kelmoraIcon=elder_sign()\n- a'],
  ['<blockquote>a\n\nb</blockquote>c', 'blockquoteTag{a | b} | c'],
  ['<center><game>a</game></center>', 'centerTag{gameTag(a)}'],
])('story text: %s', (text, expected) => expect(flavor(text)).toBe(expected));

test('a text full of beginnings without ends is read in a moment', () => {
  const began = performance.now();
  // Each beginning is repeated 20,000 times without its end, so a search that started over at
  // every one would take time by the square of the length.
  const texts = ['<b>', '[[', '**a ', '__a ', '_a ', '\n> ', '![a](', '![a', '[a](', '\n|a\n|-'].map((start) =>
    start.repeat(20_000),
  );
  // The extra text is a table whose dividing line fails only at the "x" behind 100,000 blanks,
  // which punishes a pattern that tries the blanks in many ways.
  for (const text of [...texts, `|a\n|-${' '.repeat(100_000)}x`]) {
    card(text, true);
    flavor(text);
  }
  expect(performance.now() - began).toBeLessThan(20_000);
});

test('a paragraph may hold any number of symbols', () => {
  // Each "[free]x" gives a symbol and a string, so 400,000 of them make 800,000 nodes, too many to
  // be passed on as arguments of one call. The line break that the paragraph rule adds belongs to
  // the last string and is trimmed, so it adds no node.
  const [paragraph] = readCardText(`<p>${'[free]x'.repeat(400_000)}</p>`, { links: false, bullets: false });
  expect(paragraph?.text).toHaveLength(800_000);
});

test('the points of a paragraph are parted from their bullets', () => {
  // Only a bullet at the beginning of a line is parted from it; the one after "Then" stays in the
  // text. "--" becomes a tab and a bullet, and that leading tab is what makes the last point
  // nested.
  const [paragraph] = readCardText('Then [bullet]:\n- one <b>a</b>\n-- two', { links: false, bullets: true });
  const lines = bulletLines(paragraph?.text ?? []);
  expect(lines?.map(({ bullet, nested, text }) => [!!bullet, nested, text.map(inline).join('')])).toEqual([
    [false, false, 'Then kelmoraIcon=bullet():'],
    [true, false, 'one bTag(a)'],
    [true, true, 'two'],
  ]);
});
