/** The public side of the deck website: questions on cards, pictures, and the pages of cards and decks. */
import type { Engine } from './graphql/engine';
import { escapeMarkup, type Service, sendJson, sendPage } from './http';
import { cardFace, plainText } from './pictures/cardFace';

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

export function cardPictureService(engine: Engine): Service {
  return {
    path: '/bundles/cards/',
    answer({ response, url }) {
      const [, name = '', back] = /([^/]+?)(b?)\.(?:svg|png|jpg)$/.exec(url.pathname) ?? [];
      // a back is a card of its own, or the other side of its front
      const own = findCard(engine, `${name}${back}`);
      const card = own ?? findCard(engine, name);
      if (!card) {
        sendJson(response, 404, { error: 'Not found' });
        return;
      }
      const picture = cardFace(card, !own);
      response
        .writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' })
        .end(picture);
    },
  };
}

/** As printed, under no taboo list. */
const findCard = (engine: Engine, code: string) => engine.state.all_card?.find((row) => row.id === code);

/** The pages that the app opens in a browser. Without them the app itself would answer, in a second tab. */
export function websitePages(engine: Engine): Service[] {
  const note = '<p>This page stands in for the deck website. Close it to go back to the app.</p>';
  const card: Service = {
    path: '/card/',
    answer({ response, url }) {
      const row = findCard(engine, url.pathname.slice(card.path.length));
      if (!row) {
        sendPage(response, 404, 'Unknown card', note);
        return;
      }
      const text = `<p style="white-space: pre-line">${escapeMarkup(plainText(row.real_text))}</p>`;
      const picture = `<img alt="" style="max-width: 100%" src="/bundles/cards/${escapeMarkup(String(row.code))}.svg">`;
      sendPage(response, 200, String(row.real_name), picture + text + note);
    },
  };
  const deck: Service = {
    path: '/deck/view/',
    answer: ({ response, url }) => sendPage(response, 200, `Deck ${url.pathname.slice(deck.path.length)}`, note),
  };
  return [card, deck];
}
