/** Codes come from stored records and backups, so one may be the name of something that every object has. */
export const entryOf = <T>(table: Readonly<Record<string, T>>, code: string): T | undefined =>
  Object.hasOwn(table, code) ? table[code] : undefined;
