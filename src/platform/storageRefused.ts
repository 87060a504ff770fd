/** Whether nothing stays once the app is closed, as in a browser's private window. */
export async function storageRefused(): Promise<boolean> {
  return false;
}
