import type { IncomingMessage, ServerResponse } from 'node:http';

export interface Exchange {
  request: IncomingMessage;
  response: ServerResponse;
  /** The address as the client knows it. */
  url: URL;
  body: string;
}

/** Plays one outside service under the addresses that begin with `path`. */
export interface Service {
  path: string;
  answer(exchange: Exchange): void | Promise<void>;
}

export async function readBody(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks).toString();
}

export const JSON_HEADERS = { 'content-type': 'application/json; charset=utf-8' };

export function sendJson(response: ServerResponse, status: number, body: unknown) {
  response.writeHead(status, JSON_HEADERS);
  response.end(JSON.stringify(body));
}

/** The object in a JSON text; any other text has no fields. */
export function jsonOf(text: string): Readonly<Record<string, unknown>> {
  try {
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
}

export const escapeMarkup = (text: string): string => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A plain page. `content` is HTML. */
export function sendPage(response: ServerResponse, status: number, title: string, content: string) {
  response.writeHead(status, { 'content-type': 'text/html; charset=utf-8' });
  response.end(`<!DOCTYPE html>
<html lang="en">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="color-scheme" content="light dark">
<title>${escapeMarkup(title)}</title>
<main style="font: 18px system-ui; max-width: 26em; margin: 3em auto; padding: 0 1em">
<h1>${escapeMarkup(title)}</h1>
${content}
</main>`);
}
