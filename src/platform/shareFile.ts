import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

export interface SharedFile {
  /** With its extension. */
  name: string;
  text: string;
  mimeType: string;
  /** Heads the system's share dialog. */
  title: string;
}

/** Hands a text to the user as a file to save or send on. */
export async function shareFile({ name, text, mimeType, title }: SharedFile): Promise<void> {
  const file = new File(Paths.cache, name);
  file.write(text);
  await shareAsync(file.uri, { mimeType, dialogTitle: title });
}
