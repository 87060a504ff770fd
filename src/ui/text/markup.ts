/**
 * Reads text markup. Rules are tried in their order wherever one of them may begin; what none of them knows stays text.
 * The texts are strangers' too, so no text may take more time than its length calls for: an end is looked for once, not
 * again for every beginning.
 */

/** A piece of running text: words, or what a rule found. */
export type Inline = string | Found;

export interface Found {
  /** The rule that found it; decides what it looks like. */
  key: string;
  /** The name of a symbol, the address of a link. */
  value?: string;
  children: readonly Inline[];
  /** It stands on lines of its own. */
  block?: boolean;
  /** Of a table: its rows and their cells. */
  rows?: readonly (readonly Inline[])[][];
}

/** What stands under each other on the page. */
export interface Block {
  key: string;
  value?: string;
  /** Of a paragraph. */
  text?: readonly Inline[];
  /** Of everything else. */
  blocks?: readonly Block[];
  rows?: readonly (readonly Block[])[][];
}

export interface Match {
  /** Where the text goes on. */
  end: number;
  value?: string;
  /** Holds more markup. */
  inner?: string;
  /** Is shown as it is. */
  plain?: string;
  cells?: string[][];
  block?: boolean;
}

export interface Rule {
  key: string;
  /** Its first character. */
  start: string;
  /** Only at the beginning of a line, where blanks may stand before it. */
  ownLine?: boolean;
  block?: boolean;
  /** Its content takes its place: it has no look of its own. */
  dissolves?: boolean;
  find(reader: Reader, at: number): Match | undefined;
}

export class Reader {
  private readonly known = new Map<string, number>();

  constructor(readonly text: string) {}

  /** Where `what` comes next, or -1. A reader only goes forward: `from` is never less than the last time. */
  next(what: string, from: number): number {
    const last = this.known.get(what);
    if (last !== undefined && (last < 0 || last >= from)) return last;
    const at = this.text.indexOf(what, from);
    this.known.set(what, at);
    return at;
  }

  /** Whether there is a `what` in this piece of the text. */
  has(what: string, from: number, end: number): boolean {
    const at = this.next(what, from);
    return at >= 0 && at < end;
  }

  match(pattern: RegExp, at: number): RegExpExecArray | null {
    pattern.lastIndex = at;
    return pattern.exec(this.text);
  }
}

interface Limits {
  /** Beginning and end stand on one line. */
  oneLine?: boolean;
  /** Tags inside are shown as they are written. */
  plain?: boolean;
  /** A tag inside makes it no match. */
  noTags?: boolean;
  block?: boolean;
  ownLine?: boolean;
  dissolves?: boolean;
}

/** At least one character between a beginning and the first end behind it. */
export function enclosed(key: string, open: string, close: string, limits: Limits = {}): Rule {
  const { oneLine, plain, noTags, block, ownLine, dissolves } = limits;
  return {
    key,
    start: open.charAt(0),
    block,
    ownLine,
    dissolves,
    find(reader, at) {
      if (!reader.text.startsWith(open, at)) return undefined;
      const from = at + open.length;
      const end = reader.next(close, from + 1);
      if (end < 0 || (oneLine && reader.has('\n', from, end)) || (noTags && reader.has('<', from, end)))
        return undefined;
      const content = reader.text.slice(from, end);
      return { end: end + close.length, [plain ? 'plain' : 'inner']: content };
    },
  };
}

/** `<name>…</name>` */
export const tag = (key: string, name: string, limits?: Limits): Rule =>
  enclosed(key, `<${name}>`, `</${name}>`, limits);

/** What a sticky pattern matches. */
export const pattern = (
  key: string,
  start: string,
  expression: RegExp,
  content: (match: RegExpExecArray) => Omit<Match, 'end'>,
  place: Pick<Rule, 'block' | 'ownLine' | 'dissolves'> = {},
): Rule => ({
  key,
  start,
  ...place,
  find(reader, at) {
    const match = reader.match(expression, at);
    return match ? { end: at + match[0].length, ...content(match) } : undefined;
  },
});

/** Rules in the order in which they are tried. */
export class RuleSet {
  private readonly byStart = new Map<string, Rule[]>();
  private readonly starts: RegExp;

  constructor(rules: readonly Rule[]) {
    for (const rule of rules) this.byStart.set(rule.start, [...(this.byStart.get(rule.start) ?? []), rule]);
    this.starts = new RegExp(`[${[...this.byStart.keys()].map((start) => `\\${start}`).join('')}]`, 'g');
  }

  /** The blocks of a text. */
  read(text: string): readonly Block[] {
    return Page.of(this.parse(text, true));
  }

  private parse(text: string, wholeLines: boolean): Inline[] {
    const reader = new Reader(text);
    const result: Inline[] = [];
    let plain = 0;
    for (let at = this.seek(text, 0); at >= 0; ) {
      const found = this.findAt(reader, at, wholeLines);
      if (found) {
        if (at > plain) result.push(text.slice(plain, at));
        // not spread: a long note has more nodes than a call takes arguments
        for (const node of found.nodes) result.push(node);
        plain = found.end;
      }
      at = this.seek(text, found ? plain : at + 1);
    }
    if (plain < text.length) result.push(text.slice(plain));
    return result;
  }

  private seek(text: string, from: number): number {
    this.starts.lastIndex = from;
    return this.starts.test(text) ? this.starts.lastIndex - 1 : -1;
  }

  private findAt(reader: Reader, at: number, wholeLines: boolean): { nodes: Inline[]; end: number } | undefined {
    for (const rule of this.byStart.get(reader.text.charAt(at)) ?? []) {
      if (rule.ownLine && !(wholeLines && beginsLine(reader.text, at))) continue;
      const match = rule.find(reader, at);
      if (!match) continue;
      const { end, value, inner, plain, cells, block = rule.block } = match;
      const children =
        inner === undefined ? (plain === undefined ? [] : [plain]) : this.parse(inner, !!rule.block && !rule.ownLine);
      if (rule.dissolves) return { nodes: children, end };
      const rows = cells?.map((row) => row.map((cell) => this.parse(cell, false)));
      return { nodes: [{ key: rule.key, value, children, block, rows }], end };
    }
    return undefined;
  }
}

function beginsLine(text: string, at: number): boolean {
  let before = at - 1;
  while (text[before] === ' ') before--;
  return before < 0 || text[before] === '\n';
}

const EMPTY_LINES = /\n(?:[^\S\n]*\n)+/;

/** Something inside stands on lines of its own, so that the tag around has to be divided. */
const isDivided = ({ children }: Found): boolean =>
  children.some((child) => (typeof child === 'string' ? EMPTY_LINES.test(child) : child.block || isDivided(child)));

/** Puts a piece of text into the tags that stood around it. */
const within = (around: readonly Found[], inline: Inline): Inline =>
  around.reduceRight<Inline>((inner, outer) => ({ ...outer, children: [inner] }), inline);

/** Empty lines, and what stands by itself, divide a text; a tag that goes on behind them holds there too. */
class Page {
  private readonly blocks: Block[] = [];
  private text: Inline[] = [];

  static of(nodes: readonly Inline[], around: readonly Found[] = []): readonly Block[] {
    const page = new Page();
    for (const node of nodes) page.add(node, around);
    page.endParagraph();
    return page.blocks;
  }

  private add(node: Inline, around: readonly Found[]): void {
    if (typeof node === 'string') {
      node.split(EMPTY_LINES).forEach((part, i) => {
        if (i) this.endParagraph();
        if (part) this.text.push(within(around, part));
      });
    } else if (node.block) {
      this.endParagraph();
      const { key, value, children, rows } = node;
      this.blocks.push({
        key,
        value,
        blocks: Page.of(children, around),
        rows: rows?.map((row) => row.map((cell) => Page.of(cell, around))),
      });
    } else if (isDivided(node)) {
      for (const child of node.children) this.add(child, [...around, node]);
    } else {
      this.text.push(within(around, node));
    }
  }

  private endParagraph(): void {
    const text = trimLines(this.text);
    if (text.length) this.blocks.push({ key: 'paragraph', text });
    this.text = [];
  }
}

/** Without the blanks and line breaks at both ends, which the space between blocks stands for. */
function trimLines(nodes: readonly Inline[]): readonly Inline[] {
  const [first, last] = [nodes[0], nodes.at(-1)];
  const trimmed = [...nodes];
  if (typeof first === 'string') trimmed[0] = first.replace(/^(?:[^\S\n]*\n)* */, '');
  if (typeof last === 'string') trimmed[trimmed.length - 1] = String(trimmed.at(-1)).trimEnd();
  return trimmed.filter((node) => node !== '');
}

/** Keeps the answers of `make` for the newest `size` questions. */
export function remembered<T>(size: number, make: (text: string) => T): (text: string) => T {
  const known = new Map<string, T>();
  return (text) => {
    const old = known.get(text);
    if (old !== undefined) return old;
    const made = make(text);
    if (known.size >= size) known.delete(known.keys().next().value as string);
    known.set(text, made);
    return made;
  };
}
