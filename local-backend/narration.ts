/*
 * Signs a user in by a code and a token, then serves recordings that are computed instead of
 * stored. An authorize request redirects back with a one-time code, a POST trades it for a bearer
 * token, and that token opens the scene addresses; the audio addresses ask for none. Codes live in
 * memory and end with the process, while token digests go into a section of the data file. The
 * notes depend on nothing but the id in the address, so one id gives the same bytes on each
 * request, and byte ranges of separate requests fit together.
 */
import { createHash } from 'node:crypto';
import type { DataFile } from './dataFile';
import { type Exchange, jsonOf, type Service, sendJson } from './http';
import { newSecret } from './tokens';

/** The app on a phone, or the web app on any port of this machine. */
const REDIRECT =
  /^(dozovozorare:\/\/murmurel\/redirect|http:\/\/(localhost|127\.0\.0\.1)(:\d+)?\/auth\/redirect\.html)$/;
const SAMPLE_RATE = 8000;
const SECONDS = 12;
const SCALE = [262, 294, 330, 392, 440];

const digest = (text: string) => createHash('sha256').update(text).digest();

/** The narration provider, whose every visitor is a patron, and the recordings of the static file host. */
export function narrationServices(data: DataFile): Service[] {
  const codes = new Set<string>();
  /** Digests: the data file holds no token that could be used. */
  const tokens = data.section<string[]>('narrationTokens', () => []);

  function authorize({ response, url: { searchParams: query } }: Exchange) {
    const redirect = query.get('redirect_uri') ?? '';
    // Checked before a code is made, so a refused request leaves nothing behind. The pattern
    // admits no query in the redirect address, which is why the answer can be joined to it with a
    // plain question mark.
    if (query.get('type') !== 'app' || !REDIRECT.test(redirect))
      return sendJson(response, 400, { error: 'Bad request' });
    const code = newSecret();
    codes.add(code);
    const answer = new URLSearchParams({ code, state: query.get('state') ?? '' });
    response.writeHead(302, { location: `${redirect}?${answer}` }).end();
  }

  function trade({ request, response, body }: Exchange) {
    const { code, type } = jsonOf(body);
    // Deleting both checks the code and uses it up. It comes last, so a wrong method or type
    // doesn't spend a valid code.
    if (request.method !== 'POST' || type !== 'app' || !codes.delete(String(code))) {
      return sendJson(response, 401, { error: 'Invalid code' });
    }
    const token = newSecret();
    tokens.set([...tokens.value, digest(token).toString('hex')]);
    sendJson(response, 200, { token, is_patron: true });
  }

  function listen(exchange: Exchange) {
    const token = /^Bearer (.+)$/.exec(exchange.request.headers.authorization ?? '')?.[1] ?? '';
    if (tokens.value.includes(digest(token).toString('hex'))) sendTune(exchange, /^\/api\/scene\/([^/]+)\/listen$/);
    else sendJson(exchange.response, 401, { error: 'Invalid token' });
  }

  return [
    { path: '/api/authorize', answer: authorize },
    { path: '/api/token', answer: trade },
    { path: '/api/scene/', answer: listen },
    { path: '/audio/', answer: (exchange) => sendTune(exchange, /^\/audio\/[a-z]+\/([^/]+)\.mp3$/) },
  ];
}

/** Players can seek only where the server answers `Range`. */
function sendTune({ request, response, url }: Exchange, address: RegExp) {
  const id = address.exec(url.pathname)?.[1];
  if (!id) return sendJson(response, 404, { error: 'Not found' });
  const file = tune(id);
  const headers = { 'content-type': 'audio/wav', 'accept-ranges': 'bytes' };
  // A header of another form, also one with several ranges, gets the whole file with status 200.
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  if (!from && !to) return void response.writeHead(200, { ...headers, 'content-length': file.length }).end(file);
  // Without a start the number counts from the end: of 192,044 bytes, "bytes=-500" gives 191,544
  // to 192,043.
  const first = from ? Number(from) : Math.max(0, file.length - Number(to));
  const last = Math.min(from && to ? Number(to) : file.length, file.length - 1);
  if (first > last) return void response.writeHead(416, { 'content-range': `bytes */${file.length}` }).end();
  const range = { 'content-range': `bytes ${first}-${last}/${file.length}`, 'content-length': last - first + 1 };
  response.writeHead(206, { ...headers, ...range }).end(file.subarray(first, last + 1));
}

/** A quiet note each second, other ones for each narration. WAV under any name: it needs no encoder. */
function tune(id: string): Buffer {
  // The digest has 32 bytes and each second reads one, so SECONDS can't go above 32.
  const notes = digest(id);
  const samples = SECONDS * SAMPLE_RATE;
  const file = Buffer.alloc(44 + 2 * samples);
  file.write('RIFF', 0);
  // The size leaves out the eight bytes up to and including itself.
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20); // plain samples
  file.writeUInt16LE(1, 22); // one channel
  file.writeUInt32LE(SAMPLE_RATE, 24);
  file.writeUInt32LE(2 * SAMPLE_RATE, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(2 * samples, 40);
  for (let sample = 0; sample < samples; sample++) {
    const time = sample / SAMPLE_RATE;
    const pitch = SCALE[notes.readUInt8(Math.floor(time)) % SCALE.length] ?? 0;
    // Falls from 5000 to about 12 within each second. The pitches are whole numbers, so the wave
    // is also at zero when the next note starts.
    const loudness = 5000 * Math.exp(-6 * (time % 1));
    file.writeInt16LE(Math.round(loudness * Math.sin(2 * Math.PI * pitch * time)), 44 + 2 * sample);
  }
  return file;
}
