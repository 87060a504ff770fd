/**
 * Makes ids and digests with the browser's Web Crypto, which needs a secure context for both.
 */
export const newId = (): string => crypto.randomUUID();

export async function sha1(text: string): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-1', new TextEncoder().encode(text));
  // Without the padding a byte of 10 would give "a" instead of "0a" and shorten the digest.
  return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, '0')).join('');
}
