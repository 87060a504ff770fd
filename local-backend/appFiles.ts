/*
 * Turns the path of a request into a file below one folder and sends it with headers for caching,
 * compressed if the browser takes that. Files are read once and kept in memory until their size or
 * time of change differs. False means that nothing has been sent, so the caller still has to
 * answer.
 */
import { readFile, stat } from 'node:fs/promises';
import { extname, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Exchange } from './http';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpeg': 'image/jpeg',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
/**
 * Compressing these again would cost time and gain next to nothing.
 */
const PACKED_ALREADY = /\.(jpe?g|png|webp|woff2)$/;
/** The export writes a digest of the content into these names, so a copy never gets old. */
const NAMED_BY_CONTENT = /[.-][0-9a-f]{32}\.[^/]+$/;

interface StoredFile {
  tag: string;
  body: Buffer;
  packed?: Buffer;
}

/** Serves the exported web app; addresses without a file ending open the app itself. False: there is no such file. */
export function appFiles(dir: string): (exchange: Exchange) => Promise<boolean> {
  const root = resolve(dir);
  const stored = new Map<string, StoredFile>();

  async function read(path: string): Promise<StoredFile | undefined> {
    const info = await stat(path).catch(() => undefined);
    if (!info?.isFile()) return undefined;
    // Size and time of change in base 36: 5000 bytes begin the tag with `3uw`. It serves both as
    // the ETag and to tell whether the copy in memory is still current.
    const tag = `"${info.size.toString(36)}-${Math.floor(info.mtimeMs).toString(36)}"`;
    const known = stored.get(path);
    if (known?.tag === tag) return known;
    const body = await readFile(path);
    const packed = PACKED_ALREADY.test(path) || body.length < 1000 ? undefined : await promisify(gzip)(body);
    const file = { tag, body, packed };
    stored.set(path, file);
    return file;
  }

  return async ({ request, response, url }) => {
    if (request.method !== 'GET' && request.method !== 'HEAD') return false;
    let path: string;
    try {
      // The dot makes the path relative; without it `resolve` would take `/x.js` as absolute and
      // forget the root.
      path = resolve(root, `.${decodeURIComponent(url.pathname)}`);
    } catch {
      return false;
    }
    // Comes after decoding, so an encoded `../` is seen too. The added separator lets the root
    // itself pass but not a neighbour such as `dist-old` beside `dist`.
    if (!`${path}${sep}`.startsWith(root + sep) || path.includes('\0')) return false;
    // `/decks/12` opens the app, while `/missing.js` keeps its ending and is reported as missing
    // instead of being answered with HTML.
    if (!extname(path)) path = resolve(root, 'index.html');
    const file = await read(path);
    if (!file) return false;
    const packed = /\bgzip\b/.test(request.headers['accept-encoding'] ?? '') ? file.packed : undefined;
    const headers: Record<string, string | number> = {
      'content-type': TYPES[extname(path)] ?? 'application/octet-stream',
      'cache-control': NAMED_BY_CONTENT.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      etag: file.tag,
      vary: 'accept-encoding',
    };
    // Answered before the encoding and length are added, as a 304 has no body.
    if (request.headers['if-none-match'] === file.tag) {
      response.writeHead(304, headers).end();
      return true;
    }
    if (packed) headers['content-encoding'] = 'gzip';
    const body = packed ?? file.body;
    // Counts the bytes that are really sent, so the compressed size if there is one. HEAD gets the
    // same number without the body.
    headers['content-length'] = body.length;
    response.writeHead(200, headers).end(request.method === 'HEAD' ? undefined : body);
    return true;
  };
}
