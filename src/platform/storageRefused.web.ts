/** Private windows of Firefox and Safari refuse files, and forget all else when they are closed. */
export async function storageRefused(): Promise<boolean> {
  try {
    await navigator.storage?.getDirectory?.();
    return false;
  } catch {
    return true;
  }
}
