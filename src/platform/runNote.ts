import Storage from 'expo-sqlite/kv-store';

/** One short text that is on the disk when `write` returns, even if the app ends with the next line. */
export const runNote = {
  read: (): string | null => Storage.getItemSync('run'),
  write: (text: string): void => Storage.setItemSync('run', text),
};
