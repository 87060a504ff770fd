/** Resolves when the files of the databases can be opened. */
export async function databaseFilesFree(): Promise<void> {
  // a phone runs one copy of the app at a time
}
