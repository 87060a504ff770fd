import { translate } from '@/content/i18n/translate';

/** Names as a sentence lists them: "A", "A and B", "A, B, and C". */
export function stringList(things: readonly string[], separator: string): string {
  const lastThing = things.at(-1) ?? '';
  if (things.length < 2) return lastThing;
  if (things.length === 2) return translate`${things[0] ?? ''} and ${lastThing}`;
  const listOfThings = things.slice(0, -1).join(separator);
  return translate`${listOfThings}, and ${lastThing}`;
}
