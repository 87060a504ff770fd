import { OAUTH_SITE } from '@/platform/buildSettings';
import { type LocalBackend, start } from '../local-backend/server';

type Answer = () => Response | Promise<Response>;

export const json =
  (body: unknown, status = 200): Answer =>
  () =>
    Response.json(body, { status });

const silence = () => Promise.reject(new TypeError('Failed to fetch'));

/** The local backend's deck website, on which requests can fail, be refused or lose their answers. */
export class TestWebsite {
  backend!: LocalBackend;
  sent: { path: string; options?: RequestInit }[] = [];
  /** Answers in the website's place. */
  instead: (path: string) => Answer | undefined = () => undefined;
  private readonly realFetch = fetch;

  /** For all tests of a file. */
  constructor() {
    beforeAll(async () => {
      this.backend = await start();
      vi.stubGlobal('fetch', async (address: string, options?: RequestInit) => {
        const path = address.slice(OAUTH_SITE.length);
        this.sent.push({ path, options });
        return this.instead(path)?.() ?? this.pass();
      });
    });
    afterAll(() => this.backend.close());
    beforeEach(() => {
      this.heal();
      this.backend.website.reset();
    });
  }

  get decks() {
    return this.backend.website.decks;
  }

  readonly requests = (part: string) => this.sent.filter(({ path }) => path.includes(part));

  readonly answer = (start: string, given: Answer) => {
    this.instead = (path) => (path.startsWith(`api/oauth2/${start}`) ? given : undefined);
  };

  readonly heal = () => {
    this.instead = () => undefined;
  };

  /** The website does as asked, but doesn't get to say so. `forGood`: all later requests fail too. */
  readonly loseAnswer = (start: string, forGood: boolean, instead: Answer = silence) =>
    this.answer(start, async () => {
      await this.pass();
      if (forGood) this.answer('', silence);
      return instead();
    });

  /** Hands the latest request on. */
  private pass() {
    const { path, options } = this.sent.at(-1) ?? {};
    return this.realFetch(`${this.backend.url}/${path}`, options);
  }
}
