import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';

/** A new random id (UUID version 4). */
export const newId = (): string => randomUUID();

/** SHA-1 of a text in UTF-8, as lower-case hexadecimal digits. */
export const sha1 = (text: string): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.SHA1, text);
