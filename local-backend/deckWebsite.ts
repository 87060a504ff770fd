/** The public side of the deck website: questions on cards, and pictures. */
import { deflateSync } from 'node:zlib';
import type { Engine } from './graphql/engine';
import { type Service, sendJson } from './http';

/** Day of the last change of all answers. */
const FAQ_DATE = new Date('2026-01-05T12:00:00Z');

export function cardFaqService(engine: Engine): Service {
  return {
    path: '/api/public/faq/',
    answer({ request, response, url }) {
      response.setHeader('last-modified', FAQ_DATE.toUTCString());
      if (Date.parse(request.headers['if-modified-since'] ?? '') >= FAQ_DATE.getTime()) {
        response.writeHead(304).end();
        return;
      }
      const code = /([^/]+)\.json$/.exec(url.pathname)?.[1];
      const found = engine.state.faq?.filter((row) => row.code === code) ?? [];
      const updated = { date: FAQ_DATE.toISOString().slice(0, 19).replace('T', ' '), timezone: 'UTC' };
      sendJson(
        response,
        200,
        found.map(({ text }) => ({ code, text, updated })),
      );
    },
  };
}

const COLORS: Record<string, [number, number, number]> = {
  guardian: [62, 99, 146],
  seeker: [176, 122, 40],
  rogue: [52, 110, 70],
  mystic: [92, 72, 138],
  survivor: [158, 52, 48],
  neutral: [112, 112, 106],
  mythos: [60, 52, 50],
};
/** Printed across the card, not upright. */
const LYING = ['investigator', 'act', 'agenda'];

export function cardPictureService(engine: Engine): Service {
  return {
    path: '/bundles/cards/',
    answer({ response, url }) {
      const [, name = '', back] = /([^/]+?)(b?)\.(?:png|jpg)$/.exec(url.pathname) ?? [];
      const cards = engine.state.all_card ?? [];
      // a back is a card of its own, or the other side of its front
      const card = cards.find((row) => row.code === `${name}${back}`) ?? cards.find((row) => row.code === name);
      if (!card) {
        sendJson(response, 404, { error: 'Not found' });
        return;
      }
      const [width, height] = LYING.includes(String(card.type_code)) ? [420, 300] : [300, 420];
      const picture = drawPicture(width, height, COLORS[String(card.faction_code)] ?? [90, 90, 90], `${name}${back}`);
      response.writeHead(200, { 'content-type': 'image/png', 'cache-control': 'public, max-age=86400' }).end(picture);
    },
  };
}

/** A frame in the color of the class around tiles that differ from card to card. */
function drawPicture(
  width: number,
  height: number,
  [red, green, blue]: [number, number, number],
  seed: string,
): Buffer {
  const tile = 20;
  const noise = (x: number, y: number) => {
    let value = x * 374761393 + y * 668265263;
    for (const letter of seed) value = Math.imul(value ^ letter.charCodeAt(0), 1274126177);
    return ((value ^ (value >>> 13)) >>> 0) % 64;
  };
  const rows = Buffer.alloc((width * 3 + 1) * height);
  for (let y = 0, at = 0; y < height; y++) {
    at += 1; // Each row begins with its filter, 0 for none.
    for (let x = 0; x < width; x++) {
      const isFrame = Math.min(x, y, width - 1 - x, height - 1 - y) < 12;
      const column = Math.min(x, width - 1 - x);
      const light = isFrame ? -30 : noise(Math.floor(column / tile), Math.floor(y / tile));
      for (const part of [red, green, blue]) rows[at++] = Math.max(part + light, 0);
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 2, 0, 0, 0], 8);
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type), data]);
  const out = Buffer.alloc(body.length + 8);
  out.writeUInt32BE(data.length, 0);
  body.copy(out, 4);
  out.writeUInt32BE(checksum(body), body.length + 4);
  return out;
}

function checksum(bytes: Buffer): number {
  let value = -1;
  for (const byte of bytes) {
    value ^= byte;
    for (let bit = 0; bit < 8; bit++) value = (value >>> 1) ^ (0xedb88320 & -(value & 1));
  }
  return ~value >>> 0;
}
