/** Gives the index of the text to show for a count. */
export type PluralRule = (count: number) => number;

type Operation = (a: number, b: number) => number | boolean;

/** Two-sided operators, from the loosest binding to the tightest. */
const LEVELS: readonly Record<string, Operation>[] = [
  { '||': (a, b) => a || b },
  { '&&': (a, b) => a && b },
  { '==': (a, b) => a === b, '!=': (a, b) => a !== b, '!==': (a, b) => a !== b },
  { '<': (a, b) => a < b, '<=': (a, b) => a <= b, '>': (a, b) => a > b, '>=': (a, b) => a >= b },
  { '%': (a, b) => a % b },
];

/**
 * Reads a "Plural-Forms" header such as "nplurals=2; plural=(n != 1);". The expression is interpreted here and never
 * run as code, so a strict page policy doesn't stop it.
 */
export function parsePluralRule(header: string): PluralRule {
  const expression = /^\s*nplurals\s*=\s*\d+\s*;\s*plural\s*=\s*([^;]+);?\s*$/.exec(header)?.[1] ?? '';
  const tokens = expression.match(/\d+|[!=]==?|[<>]=?|&&|\|\||\S/g) ?? [];
  let next = 0;
  const take = (token: string) => tokens[next] === token && ++next > 0;
  const expect = (token: string) => {
    if (!take(token)) throw new Error(`Plural rule "${header}": "${token}" expected at token ${next + 1}`);
  };

  function choice(): PluralRule {
    const test = binary(0);
    if (!take('?')) return test;
    const yes = choice();
    expect(':');
    const no = choice();
    return (n) => (test(n) ? yes(n) : no(n));
  }

  function binary(level: number): PluralRule {
    const operators = LEVELS[level];
    if (!operators) return single();
    let left = binary(level + 1);
    for (;;) {
      const operation = operators[tokens[next] ?? ''];
      if (!operation) return left;
      next++;
      const a = left;
      const b = binary(level + 1);
      left = (n) => Number(operation(a(n), b(n)));
    }
  }

  function single(): PluralRule {
    if (take('n')) return (n) => n;
    const literal = tokens[next] ?? '';
    if (/^\d+$/.test(literal)) {
      next++;
      return () => Number(literal);
    }
    expect('(');
    const inner = choice();
    expect(')');
    return inner;
  }

  const rule = choice();
  if (next < tokens.length) throw new Error(`Plural rule "${header}": unexpected "${tokens[next]}"`);
  return rule;
}
