import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';

export interface PickedFile {
  name: string;
  text(): Promise<string>;
}

/** Lets the user choose a file of any type; nothing when they don't. The system's picker needs no permission. */
export async function pickFile(): Promise<PickedFile | undefined> {
  const [picked] = (await getDocumentAsync({ copyToCacheDirectory: true })).assets ?? [];
  return picked && { name: picked.name, text: () => safeReadFile(new File(picked.uri)) };
}

/** What is not UTF-8 is read as one letter a byte. */
const safeReadFile = (file: File): Promise<string> =>
  file.text().catch(async () => Array.from(await file.bytes(), (byte) => String.fromCharCode(byte)).join(''));
