import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/** Where the text of the data lies between two runs. */
export interface Disk {
  read(): string | undefined;
  write(text: string): void;
  /** Keeps a text that can't be read from being written over. */
  putAside?(): void;
}

export function fileDisk(path: string): Disk {
  mkdirSync(dirname(path), { recursive: true, mode: 0o700 });
  return {
    read: () => (existsSync(path) ? readFileSync(path, 'utf8') : undefined),
    write(text) {
      writeFileSync(`${path}.new`, text, { flush: true, mode: 0o600 });
      renameSync(`${path}.new`, path);
    },
    putAside() {
      const aside = `${path}.damaged-${Date.now()}`;
      renameSync(path, aside);
      console.error(`The data in ${path} can't be read. It now lies in ${aside}; the backend starts without it.`);
    },
  };
}

/** One service's share of the data: plain JSON that is replaced, never changed in place. */
export interface Section<T> {
  readonly value: T;
  /** On the disk when it returns. When that fails, the old value stays. */
  set(value: T): void;
}

/** What the services keep from one run to the next, in one text. Without a disk it ends with the process. */
export class DataFile {
  private sections: Record<string, unknown>;

  constructor(private disk?: Disk) {
    this.sections = this.load();
  }

  section<T>(name: string, initial: () => T): Section<T> {
    const file = this;
    // written with the first change of any section
    this.sections[name] ??= initial();
    return {
      get value() {
        return file.sections[name] as T;
      },
      set(value) {
        const changed = { ...file.sections, [name]: value };
        file.disk?.write(JSON.stringify(changed));
        file.sections = changed;
      },
    };
  }

  private load(): Record<string, unknown> {
    const text = this.disk?.read();
    if (text === undefined) return {};
    try {
      const sections = JSON.parse(text);
      if (sections?.constructor === Object) return sections;
    } catch {
      // put aside below
    }
    this.disk?.putAside?.();
    return {};
  }
}
