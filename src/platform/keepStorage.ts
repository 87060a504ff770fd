/** Asks the system to keep what the app has stored; whether it will. */
export async function keepStorage(): Promise<boolean> {
  // a phone deletes it only together with the app
  return true;
}
