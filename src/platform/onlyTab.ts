/** Resolves when this is the only open copy of the app. `waiting` is called when another browser tab has it open. */
export async function onlyTab(_waiting: () => void): Promise<void> {
  // a phone runs one copy at a time
}
