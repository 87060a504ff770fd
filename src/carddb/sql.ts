/** SQL whose pieces carry their own values, so conditions from many places go together without clashing names. */

export type Bind = string | number | null;

export class Sql {
  constructor(
    readonly text: string,
    readonly values: readonly Bind[] = [],
  ) {}
}

type Part = Sql | Bind | boolean | readonly Bind[];

/** Values become parameters, a list one parameter for each element; other pieces are taken in as they are. */
export function sql(strings: TemplateStringsArray, ...parts: Part[]): Sql {
  let text = strings[0] ?? '';
  const values: Bind[] = [];
  parts.forEach((part, i) => {
    if (part instanceof Sql) {
      text += part.text;
      values.push(...part.values);
    } else if (Array.isArray(part)) {
      text += part.map(() => '?').join(', ');
      for (const value of part) values.push(value);
    } else if (part === undefined) {
      throw new Error(`no value for part ${i} of: ${strings.join('…')}`);
    } else {
      text += '?';
      values.push(typeof part === 'boolean' ? Number(part) : (part as Bind));
    }
    text += strings[i + 1];
  });
  return new Sql(text, values);
}

type Maybe = Sql | undefined | false;

function join(list: readonly Maybe[], word: string, none: string): Sql {
  const used = list.filter((piece): piece is Sql => piece instanceof Sql);
  if (!used.length) return new Sql(none);
  return new Sql(
    `(${used.map((piece) => `(${piece.text})`).join(` ${word} `)})`,
    used.flatMap((piece) => piece.values),
  );
}

/** Missing conditions are left out; without any, everything matches. */
export const and = (...list: Maybe[]): Sql => join(list, 'AND', 'TRUE');
/** Missing conditions are left out; without any, nothing matches. */
export const or = (...list: Maybe[]): Sql => join(list, 'OR', 'FALSE');
export const not = (condition: Sql): Sql => sql`NOT (${condition})`;

/** Pieces in a row with a comma between them. */
export const list = (pieces: readonly Sql[]): Sql =>
  new Sql(
    pieces.map((piece) => piece.text).join(', '),
    pieces.flatMap((piece) => piece.values),
  );

const LIKE_SPECIAL = /[\\%_]/g;

/** Whether the column holds the text anywhere; what the user typed stays plain text. */
export const contains = (column: Sql, text: string): Sql =>
  sql`${column} LIKE ${`%${text.replace(LIKE_SPECIAL, '\\$&')}%`} ESCAPE '\\'`;

/** The columns of a record under an alias. Names come from the record's type, so a misspelt one doesn't compile. */
export function columns<T>(alias: string): { readonly [K in keyof T & string]-?: Sql } {
  return new Proxy({} as never, { get: (_, name: string) => new Sql(`${alias}."${name}"`) });
}
