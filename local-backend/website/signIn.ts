/*
 * Runs the website's sign-in on top of the oauth2-server library: requests are put into the
 * library's form, and its reply or refusal is written back as JSON. A sign-in comes through
 * `answer` twice, first for a code, which stays in memory, then to trade that code for an access
 * and a refresh token. Hashes of both go to the data file with their end times, so sign-ins
 * outlive a restart while codes don't. `admits` checks a request against the same section, which
 * `revokeAll` and `reset` empty.
 */
import { createHash } from 'node:crypto';
import OAuth from '@node-oauth/oauth2-server';
import type { DataFile, Section } from '../dataFile';
import { type Exchange, sendJson } from '../http';
import { USER_ID } from './decks';

interface SignInSwitches {
  /** The user says no. */
  cancel: boolean;
  /** Seconds that an access token lasts. */
  tokenLife: number;
}

const USUAL: SignInSwitches = { cancel: false, tokenLife: 3600 };
const APP_REDIRECT = 'dozovozorare://auth/redirect';
/** The web app, on any port of this machine. */
const WEB_REDIRECT = /^http:\/\/(localhost|127\.0\.0\.1)(:\d+)?\/auth\/redirect\.html$/;
const client = { id: 'app', grants: ['authorization_code', 'refresh_token'], redirectUris: [APP_REDIRECT] };
const user = { id: USER_ID };

/** The data file holds no token that could be used. */
const keyOf = (kind: 'access' | 'refresh', token: string) =>
  `${kind} ${createHash('sha256').update(token).digest('hex')}`;

/** The website's OAuth server. Its one user agrees at once, to any client. */
export class WebsiteSignIn {
  /**
   * Starts as the shared `USUAL` object, which `reset` puts back, so replace the whole object
   * instead of changing a field.
   */
  switches = USUAL;
  /** When each token ends, in milliseconds since 1970. */
  private readonly tokens: Section<Record<string, number>>;
  private readonly codes = new Map<string, OAuth.AuthorizationCode>();
  private readonly server: OAuth;

  constructor(data: DataFile) {
    this.tokens = data.section('websiteTokens', () => ({}));
    // The library compares real dates, so the stored number becomes one. An unknown key gives
    // undefined, which the library takes as no such token.
    const endOf = (key: string) => (this.tokens.value[key] ? new Date(this.tokens.value[key]) : undefined);
    const model: OAuth.AuthorizationCodeModel & OAuth.RefreshTokenModel = {
      getClient: async () => client,
      validateRedirectUri: async (uri) => uri === APP_REDIRECT || WEB_REDIRECT.test(uri),
      saveAuthorizationCode: async (code) => {
        // When the code is traded, the library reads the client and user from the code's own
        // record, so they are saved with it.
        const saved = { ...code, client, user };
        this.codes.set(code.authorizationCode, saved);
        return saved;
      },
      getAuthorizationCode: async (code) => this.codes.get(code),
      revokeAuthorizationCode: async ({ authorizationCode }) => this.codes.delete(authorizationCode),
      saveToken: async (given) => {
        const token: OAuth.Token = { ...given, accessToken: given.accessToken, client, user };
        // Each save also drops the entries that have ended, so the section doesn't keep them for
        // ever. With a `tokenLife` of 3600, the access entry ends 3,600,000 milliseconds after the
        // token is made.
        this.tokens.set({
          ...Object.fromEntries(Object.entries(this.tokens.value).filter(([, end]) => end > Date.now())),
          [keyOf('access', token.accessToken)]: Number(token.accessTokenExpiresAt),
          [keyOf('refresh', token.refreshToken ?? '')]: Number(token.refreshTokenExpiresAt),
        });
        return token;
      },
      getAccessToken: async (accessToken) => {
        const accessTokenExpiresAt = endOf(keyOf('access', accessToken));
        return accessTokenExpiresAt && { accessToken, accessTokenExpiresAt, client, user };
      },
      getRefreshToken: async (refreshToken) => {
        const refreshTokenExpiresAt = endOf(keyOf('refresh', refreshToken));
        return refreshTokenExpiresAt && { refreshToken, refreshTokenExpiresAt, client, user };
      },
      // On a refresh the library ends the old refresh token before it saves the new pair, and
      // refuses if this gives false.
      revokeToken: async ({ refreshToken }) => this.revoke(refreshToken),
    };
    // A refresh token lasts 365 × 86,400 = 31,536,000 seconds, a year, whatever `tokenLife` says.
    this.server = new OAuth({
      model,
      allowBearerTokensInQueryString: true,
      refreshTokenLifetime: 365 * 86_400,
      requireClientAuthentication: { authorization_code: false, refresh_token: false },
    });
  }

  /** Under `/oauth/v2/`. */
  async answer(exchange: Exchange): Promise<void> {
    const { request, response, url, body } = exchange;
    const reply = new OAuth.Response();
    const asked = requestOf(exchange);
    try {
      switch (`${request.method} ${url.pathname}`) {
        case 'GET /oauth/v2/auth':
          // The library reads `allowed=false` as the user's no: it throws, but first makes the
          // reply a redirect that carries `access_denied`.
          if (this.switches.cancel) Object.assign(asked.query ?? {}, { allowed: 'false' });
          await this.server.authorize(asked, reply, { authenticateHandler: { handle: () => user } });
          break;
        case 'POST /oauth/v2/token':
          await this.server.token(asked, reply, { accessTokenLifetime: this.switches.tokenLife });
          break;
        case 'POST /oauth/v2/revoke':
          this.revoke(new URLSearchParams(body).get('token') ?? '');
          break;
        default:
          return sendJson(response, 404, { error: 'Not found' });
      }
    } catch (error) {
      // a refusal that has a way back to the app takes it
      if (reply.status !== 302) return refuse(exchange, error);
    }
    // `setHeaders` takes a Map, not a plain object. A redirect's target travels here, so this must
    // come before the body is sent.
    response.setHeaders(new Map(Object.entries(reply.headers ?? {})));
    sendJson(response, reply.status ?? 200, reply.body);
  }

  /** False: the request has no good token, and is answered. */
  async admits(exchange: Exchange): Promise<boolean> {
    try {
      await this.server.authenticate(requestOf(exchange), new OAuth.Response());
      return true;
    } catch (error) {
      // An error that isn't the library's own is thrown on, so `admits` then rejects instead of
      // giving false.
      refuse(exchange, error);
      return false;
    }
  }

  /** As if the user had withdrawn the app's access on the website. */
  revokeAll(): void {
    this.tokens.set({});
  }

  reset(): void {
    this.switches = USUAL;
    this.revokeAll();
  }

  /**
   * The caller doesn't say which kind the token is, so both keys are tried. `known` has to be
   * worked out before the entries are dropped.
   */
  private revoke(token: string): boolean {
    const keys = [keyOf('access', token), keyOf('refresh', token)];
    const known = keys.some((key) => key in this.tokens.value);
    this.tokens.set(Object.fromEntries(Object.entries(this.tokens.value).filter(([key]) => !keys.includes(key))));
    return known;
  }
}

/** A build without settings has no client id, which the library insists on. */
const requestOf = ({ request, url, body }: Exchange) =>
  new OAuth.Request({
    method: request.method ?? 'GET',
    headers: request.headers as Record<string, string>,
    query: { ...Object.fromEntries(url.searchParams), client_id: client.id },
    body: { ...Object.fromEntries(new URLSearchParams(body)), client_id: client.id },
  });

/**
 * The library's `code` is the HTTP status: 400 for a redirect address that isn't allowed, 401 for
 * an unknown access token.
 */
function refuse({ response }: Exchange, error: unknown) {
  if (!(error instanceof OAuth.OAuthError)) throw error;
  sendJson(response, error.code, { error: error.name, error_description: error.message });
}
