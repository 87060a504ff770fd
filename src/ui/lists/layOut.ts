export interface ListEntry<T> {
  item: T;
  layout?: { index: number; offset: number; length: number };
}

/** The items with their places under each other, where their heights are known. */
export function layOut<T>(items: readonly T[], heightForItem?: (item: T) => number): ListEntry<T>[] {
  let offset = 0;
  return items.map((item, index) => {
    if (!heightForItem) return { item };
    const layout = { index, offset, length: heightForItem(item) };
    offset += layout.length;
    return { item, layout };
  });
}
