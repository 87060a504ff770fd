/*
 * Reads story text into blocks. `breakLines` first turns "/n" into line breaks, then the rule set
 * parses the result, trying rules with the same first character in the order of the list.
 */
import { breakLines } from './breakLines';
import { type Block, pattern, type Rule, RuleSet, remembered, tag } from './markup';
import { SYMBOL } from './symbols';

/** The markup of story texts: fewer forms than card texts have, and faces of its own for letters and notes. */

const ONE_LINE = { oneLine: true };

const RULES: Rule[] = [
  tag('blockquoteTag', 'blockquote', { block: true, ownLine: true }),
  tag('bTag', 'b', { oneLine: true, plain: true }),
  pattern('brTag', '<', /<br\/*>/y, () => ({ plain: '\n' }), { dissolves: true }),
  tag('citeTag', 'cite', { oneLine: true, plain: true }),
  {
    ...SYMBOL,
    // An ellipsis in brackets, "[…]", marks words left out: the symbol's match is dropped and the
    // brackets stay text.
    find(reader, at) {
      const match = SYMBOL.find(reader, at);
      return match?.value?.includes('…') ? undefined : match;
    },
  },
  tag('strikeTag', 'strike', ONE_LINE),
  tag('uTag', 'u', { oneLine: true, plain: true }),
  tag('fancyTag', 'fancy'),
  tag('fancyUTag', 'fancy_u'),
  tag('gameTag', 'game'),
  tag('iTag', 'i'),
  tag('innsmouthTag', 'innsmouth'),
  tag('miniCapsTag', 'minicaps', { plain: true }),
  tag('redTag', 'red'),
  tag('smallCapsTag', 'smallcaps'),
  tag('typewriterTag', 'typewriter'),
  tag('centerTag', 'center', { block: true }),
  tag('rightTag', 'right', { block: true }),
];

const SET = new RuleSet(RULES);

/**
 * The same text gives the same array while it is remembered, so callers share the blocks and must
 * not change them.
 */
export const readFlavorText: (text: string) => readonly Block[] = remembered(1000, (text) =>
  SET.read(breakLines(text)),
);
