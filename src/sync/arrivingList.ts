import { bytesOf, COMMA, emptyMembers, stands } from './emptyMembers';
import type { Gathering } from './watchedFetch';

/** Where an item ends, or one of a list within it. */
const BETWEEN = bytesOf('},{"id":');
const CLOSE = 0x7d;
const END_OF_LIST = 0x5d;

/**
 * Reads the first list of an answer while it arrives, straight from its bytes: browsers take longer to put the text of
 * all cards together than to receive it. All items have the members of the first one.
 */
export function arrivingList<Item extends object>(name: string, arrived?: (item: Item) => void) {
  const head = bytesOf(`{"data":{"${name}":[`);
  const items: Item[] = [];
  const decoder = new TextDecoder();
  /** What has come but isn't in the list: the head, and what follows the last complete item. */
  let space = new Uint8Array(256 * 1024);
  let used = 0;
  /** An item without any values, and what takes its members out of others. */
  let empty: object | undefined;
  let drop: ReturnType<typeof emptyMembers> | undefined;

  /** The comma after the last item that may be complete. */
  const lastComma = () => {
    // what follows is left from earlier pieces
    let end = used - BETWEEN.length + 1;
    do end = space.lastIndexOf(CLOSE, end - 1);
    while (end > head.length && !stands(BETWEEN, space, end));
    return end > head.length ? end + 1 : undefined;
  };

  const gathering: Gathering = {
    take(piece) {
      if (used + piece.length > space.length) {
        const larger = new Uint8Array(2 * (used + piece.length));
        larger.set(space.subarray(0, used));
        space = larger;
      }
      space.set(piece, used);
      used += piece.length;
      const comma = stands(head, space, 0) && lastComma();
      if (!comma) return;
      const end = drop?.(space, head.length, comma) ?? comma;
      space.copyWithin(end, comma, used);
      used -= comma - end;
      space[end] = END_OF_LIST;
      let newest: Item[];
      try {
        newest = JSON.parse(decoder.decode(space.subarray(head.length - 1, end + 1)));
      } catch {
        space[end] = COMMA; // it is within an item, which only more of the answer can tell
        return;
      }
      space.copyWithin(head.length, end + 1, used);
      used -= end + 1 - head.length;
      if (!drop) {
        const names = Object.keys(newest[0] ?? {});
        empty = Object.fromEntries(names.map((name) => [name, null]));
        drop = emptyMembers(names);
      }
      for (const some of newest) {
        const item = { ...empty, ...some };
        items.push(item);
        arrived?.(item);
      }
    },
    rest: () => decoder.decode(space.subarray(0, used)),
  };
  /** The whole list, with those of its items that are in the rest. */
  const whole = (last: readonly Item[] = []): Item[] => [...items, ...last.map((item) => ({ ...empty, ...item }))];
  return { gathering, whole };
}
