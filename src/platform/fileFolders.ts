import { Directory, File, Paths } from 'expo-file-system';

export interface FolderEntry {
  name: string;
  path: string;
}

/** Text files in the app's documents folder. Paths start there: "Backups/today.json". */
export interface FileFolders {
  /** Makes a folder with those above it; one that exists stays as it is. */
  makeFolder(path: string): Promise<void>;
  /** Fails when there is no such folder. */
  list(path: string): Promise<FolderEntry[]>;
  /** Fails when there is no such file. */
  read(path: string): Promise<string>;
  /** Replaces a file that exists. */
  write(path: string, text: string): Promise<void>;
  /** Replaces a file that has the new path already. */
  move(from: string, to: string): Promise<void>;
  /** Does nothing when there is no such file. */
  remove(path: string): Promise<void>;
}

const file = (path: string) => new File(Paths.document, path);

export const fileFolders: FileFolders = {
  async makeFolder(path) {
    new Directory(Paths.document, path).create({ intermediates: true, idempotent: true });
  },
  async list(path) {
    return new Directory(Paths.document, path).list().map(({ name }) => ({ name, path: `${path}/${name}` }));
  },
  read: (path) => file(path).text(),
  async write(path, text) {
    // the old text stays whole until the new one is
    const part = file(`${path}.part`);
    part.write(text);
    await part.move(file(path), { overwrite: true });
  },
  move: (from, to) => file(from).move(file(to), { overwrite: true }),
  async remove(path) {
    if (file(path).exists) file(path).delete();
  },
};
