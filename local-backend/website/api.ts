/*
 * Answers the deck website's API by turning requests into calls on the sign-in and the decks. The
 * server picks a service by the beginning of the path. Requests for a user's own decks must first
 * be admitted by the sign-in, then go to one switch over method and path, while public decks skip
 * both.
 */
import type { DataFile } from '../dataFile';
import { type Exchange, type Service, sendJson } from '../http';
import { Refused, type WebsiteDeck, WebsiteDecks } from './decks';
import { WebsiteSignIn } from './signIn';

/** The side of the deck website that needs a sign-in, and its public decks. */
export class Website {
  readonly signIn: WebsiteSignIn;
  readonly decks: WebsiteDecks;

  constructor(data: DataFile) {
    this.signIn = new WebsiteSignIn(data);
    this.decks = new WebsiteDecks(data);
  }

  services(): Service[] {
    return [
      { path: '/oauth/v2/', answer: (exchange) => this.signIn.answer(exchange) },
      {
        path: '/api/oauth2/',
        answer: async (exchange) => {
          if (await this.signIn.admits(exchange)) this.answer(exchange);
        },
      },
      {
        // also "decklist"
        path: '/api/public/deck',
        answer: ({ response, url }) => {
          const deck = this.deckAt(url);
          sendJson(response, deck ? 200 : 404, deck ?? { error: 'Not found' });
        },
      },
    ];
  }

  reset(): void {
    this.signIn.reset();
    this.decks.reset();
  }

  /**
   * The id is the last part of the path. Anything that isn't a number becomes NaN, which equals no
   * id, so no deck is found.
   */
  private deckAt({ pathname }: URL) {
    return this.decks.find(Number(pathname.split('/').at(-1)));
  }

  private answer({ request, response, url, body }: Exchange) {
    const { decks } = this;
    const form = new URLSearchParams(body);
    // The change runs inside the `try`, so a refusal reaches the user as a 200 with `success:
    // false`. Other errors go on to the server, which answers 500.
    const write = (change: () => number) => {
      try {
        sendJson(response, 200, { success: true, msg: change() });
      } catch (error) {
        if (!(error instanceof Refused)) throw error;
        sendJson(response, 200, { success: false, msg: error.message });
      }
    };
    // The real website has no other answer for a deck that it doesn't have.
    const withDeck = (use: (deck: WebsiteDeck) => void) => {
      const deck = this.deckAt(url);
      if (deck) use(deck);
      else sendJson(response, 500, { error: 'Internal error' });
    };
    response.setHeader('cache-control', 'no-store');
    // Both the prefix and a closing id are cut off, so "PUT /api/oauth2/deck/save/1001" becomes
    // "PUT deck/save".
    switch (`${request.method} ${url.pathname.replace(/^\/api\/oauth2\/|\/\d+$/g, '')}`) {
      case 'GET decks':
        response.setHeader('last-modified', decks.lastModified);
        // The dates are compared as text, which is enough because every change moves the date by
        // at least a second.
        if (request.headers['if-modified-since'] === decks.lastModified) response.writeHead(304).end();
        else sendJson(response, 200, decks.all);
        return;
      case 'GET deck/load':
        return withDeck((deck) => sendJson(response, 200, deck));
      case 'POST deck/new':
        return write(() => decks.create(form));
      case 'PUT deck/save':
        return withDeck((deck) => write(() => decks.save(deck, form)));
      case 'PUT deck/upgrade':
        return withDeck((deck) => write(() => decks.upgrade(deck, form)));
      case 'DELETE deck/delete':
        // The mere presence of `all` counts, whatever its value.
        return withDeck((deck) => write(() => decks.delete(deck, url.searchParams.has('all'))));
      default:
        sendJson(response, 404, { error: 'Not found' });
    }
  }
}
