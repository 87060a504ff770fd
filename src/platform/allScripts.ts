/** Resolves when all code that comes with the page has run. */
export async function allScripts(): Promise<void> {
  // a phone's code is one file
}
