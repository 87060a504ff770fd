export const bytesOf = (text: string) => new TextEncoder().encode(text);

const QUOTE = 0x22;
export const COMMA = 0x2c;

/** How an empty member of a JSON object ends. */
const END = bytesOf('":null');
const LAST = END.length - 1;
const LAST_BYTE = END[LAST];
/** By the byte that was found in place of the end's last one: how far on the next end can be at least. */
const STEPS = new Uint8Array(256).fill(END.length);
for (const [index, byte] of END.subarray(0, LAST).entries()) STEPS[byte] = LAST - index;

/** Whether these bytes are there. */
export function stands(wanted: Uint8Array, space: Uint8Array, at: number): boolean {
  for (let index = 0; index < wanted.length; index++) if (space[at + index] !== wanted[index]) return false;
  return true;
}

/**
 * Takes members of these names that are null out of the bytes of JSON, and returns where the rest ends. Most of what is
 * sent of a card is empty, and browsers take long to make text and objects of it.
 */
export function emptyMembers(names: readonly string[]) {
  const quoted = names.map((name) => bytesOf(`"${name}"`));
  let next = 0;
  const known = (space: Uint8Array, from: number, to: number) => {
    for (let tried = 0; tried < quoted.length; tried++) {
      const name = quoted[next] as Uint8Array;
      next = (next + 1) % quoted.length; // most come in the order of the names
      if (name.length === to - from && stands(name, space, from)) return true;
    }
    return false;
  };

  return (space: Uint8Array, from: number, to: number): number => {
    let end = from;
    let copied = from;
    const keep = (until: number) => {
      if (end !== copied) space.copyWithin(end, copied, until);
      end += until - copied;
    };
    for (let at = from + LAST; at < to; ) {
      if (space[at] !== LAST_BYTE || !stands(END, space, at - LAST)) {
        at += STEPS[space[at] ?? 0] ?? 1;
        continue;
      }
      let name = at - LAST - 1;
      while (name > from && space[name] !== QUOTE) name--;
      at += 1;
      if (known(space, name, at - LAST)) {
        // with the comma before it, or the one behind what is now the first member
        const first = name === copied || space[name - 1] !== COMMA;
        keep(first ? name : name - 1);
        copied = first && space[at] === COMMA ? at + 1 : at;
      }
      at += LAST;
    }
    keep(to);
    return end;
  };
}
