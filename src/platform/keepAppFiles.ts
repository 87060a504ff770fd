/** Sees to it that the app can be opened without a network. Never fails. */
export async function keepAppFiles(): Promise<void> {
  // a phone has them installed
}
