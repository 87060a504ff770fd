/** Phones draw nothing that isn't seen. */
export const ListRow = undefined;
