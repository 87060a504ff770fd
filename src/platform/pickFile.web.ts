/*
 * Returns the browser's own `File`, which already has `name` and `text()`, or undefined.
 */
import { getDocumentAsync } from 'expo-document-picker';
import type { PickedFile } from './pickFile';

export const pickFile = async (): Promise<PickedFile | undefined> =>
  (await getDocumentAsync({ base64: false })).assets?.[0]?.file;
