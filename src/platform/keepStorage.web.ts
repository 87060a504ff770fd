/** Some browsers ask the user, others decide by how often the page is used. */
export async function keepStorage(): Promise<boolean> {
  return (await navigator.storage?.persist?.()) ?? false;
}
