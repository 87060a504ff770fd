/** English text to its translation. */
export type TextTable = Readonly<Record<string, string | undefined>>;

const TEXT_FIELDS = new Set([
  'name',
  'title',
  'text',
  'description',
  'confirm_text',
  'note',
  'scenario_name',
  'header',
  'full_name',
  'prompt',
  'subtext',
  'example',
  'selected_text',
  'confirmation_text',
]);

/** A copy of shipped content with its texts in another language; what the table lacks stays English, as does all below a `kept` key. */
export function translated<T>(content: T, table: TextTable, kept?: string): T {
  const copy = (value: unknown, key: string): unknown => {
    if (typeof value === 'string')
      return (TEXT_FIELDS.has(key) && Object.hasOwn(table, value) && table[value]) || value;
    if (!value || typeof value !== 'object' || key === kept) return value;
    if (Array.isArray(value)) return value.map((item) => copy(item, ''));
    return Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, copy(inner, name)]));
  };
  return copy(content, '') as T;
}

/** Every text that `translated` would look up. */
export function textsIn(content: unknown, kept?: string): Set<string> {
  const texts = new Set<string>();
  const note = (_: object, text: string | symbol) => void texts.add(String(text));
  translated(content, new Proxy({}, { getOwnPropertyDescriptor: note }), kept);
  texts.delete('');
  return texts;
}
