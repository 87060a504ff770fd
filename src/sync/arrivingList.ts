/** Where an item ends, or one of a list within it. */
const BETWEEN = '},{"id":';

/**
 * Reads the first list of an answer while it arrives. Browsers take as long to put the text of all cards together as to
 * receive it.
 */
export function arrivingList<Item>(name: string) {
  const head = `{"data":{"${name}":[`;
  const items: Item[] = [];
  /** Takes out what is complete, and returns the rest. */
  const take = (text: string): string => {
    const end = text.startsWith(head) ? text.lastIndexOf(BETWEEN) : -1;
    if (end < 0) return text;
    try {
      for (const item of JSON.parse(`[${text.slice(head.length, end + 1)}]`)) items.push(item);
    } catch {
      return text; // it ended within an item, which only more text can tell
    }
    return head + text.slice(end + 2);
  };
  return { items, take };
}
