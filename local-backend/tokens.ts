/*
 * Issues and checks HS256 tokens for the backend's users. A token is header, payload and signature
 * joined by dots, and the signature covers the first two parts as text. Reading checks the
 * signature first, then the expiry, and reading a header also asks for the claims.
 */
import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

/** Seconds. */
export const TOKEN_LIFETIME = 3600;
/** Only a token with this entry may use the backend. */
const CLAIMS_KEY = 'claims';

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

export const newSecret = (): string => randomBytes(32).toString('base64url');

export class TokenError extends Error {}

interface TokenPayload {
  sub: string;
  [entry: string]: unknown;
}

/** Makes and checks signed tokens. */
export class Tokens {
  /**
   * Without a given key, tokens are valid for this instance only.
   */
  constructor(private key = newSecret()) {}

  /** An ID token, with the backend's claims unless others are given. */
  issue(userId: string, claims: object = { [CLAIMS_KEY]: { userId } }): string {
    const now = Math.floor(Date.now() / 1000);
    // The claims are spread first, so they can't replace the user or the times.
    const payload = { ...claims, sub: userId, user_id: userId, iat: now, auth_time: now, exp: now + TOKEN_LIFETIME };
    const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(payload)}`;
    return `${text}.${this.sign(text)}`;
  }

  read(token: string): TokenPayload {
    // A token of another form leaves both parts empty, and the empty signature then fails the
    // length check.
    const [, text = '', signature = ''] = /^([\w-]+\.[\w-]+)\.([\w-]+)$/.exec(token) ?? [];
    const wanted = Buffer.from(this.sign(text));
    const given = Buffer.from(signature);
    // `timingSafeEqual` throws a RangeError on unequal lengths, so these are compared first.
    if (wanted.length !== given.length || !timingSafeEqual(wanted, given)) throw new TokenError('Could not verify JWT');
    const payload = JSON.parse(Buffer.from(text.split('.')[1] ?? '', 'base64url').toString());
    if (payload.exp * 1000 < Date.now()) throw new TokenError('Could not verify JWT: JWTExpired');
    return payload;
  }

  /** The user of an `Authorization` header; without a header nobody. */
  userOf(header: string | undefined): string | undefined {
    if (!header) return undefined;
    const payload = this.read(/^Bearer (.+)$/.exec(header)?.[1] ?? '');
    if (!payload[CLAIMS_KEY]) throw new TokenError('Could not verify JWT: claims key not found');
    return payload.sub;
  }

  private sign(text: string): string {
    return createHmac('sha256', this.key).update(text).digest('base64url');
  }
}
