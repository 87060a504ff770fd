/*
 * Runs the neighbouring script in the phone's realm and calls the installer it yields with Node's
 * database, fetch, abort and crypto functions.
 */
import { createHash, randomBytes, randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { PhoneParts } from './parts';

const SCRIPT = join(import.meta.dirname, 'expoInRealm.js');

export function expoModules(phone: PhoneParts): void {
  const install = phone.run(readFileSync(SCRIPT, 'utf8'), SCRIPT);
  install({
    phone,
    open: (path: string) => phone.storage.openDatabase(path),
    fetch: (url: string, init: RequestInit) => fetch(phone.address(url), init),
    stopper: () => new AbortController(),
    // 'SHA-256' becomes 'SHA256', a name that Node's createHash takes.
    digest: (kind: string, text: string, encoding: 'hex' | 'base64') =>
      createHash(kind.replace('-', '')).update(text).digest(encoding),
    randomUUID,
    randomBytes,
  });
}
