import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

const LIFETIME = 3600;
const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** Makes and checks the ID tokens of this process; tokens of another run aren't known. */
export class Tokens {
  private key = randomBytes(32);

  issue(userId: string, claims: object = {}): string {
    const now = Math.floor(Date.now() / 1000);
    const payload = { ...claims, sub: userId, iat: now, auth_time: now, exp: now + LIFETIME };
    const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(payload)}`;
    return `${text}.${this.sign(text)}`;
  }

  /** The user of an `Authorization` header; without a header nobody. */
  userOf(header: string | undefined): string | undefined {
    if (!header) return undefined;
    const [, text = '', signature = ''] = /^Bearer ([\w-]+\.[\w-]+)\.([\w-]+)$/.exec(header) ?? [];
    const wanted = Buffer.from(this.sign(text));
    const given = Buffer.from(signature);
    if (wanted.length !== given.length || !timingSafeEqual(wanted, given)) throw new Error('Could not verify JWT');
    const payload = JSON.parse(Buffer.from(text.split('.')[1] ?? '', 'base64url').toString());
    if (payload.exp * 1000 < Date.now()) throw new Error('Could not verify JWT: JWTExpired');
    return payload.sub;
  }

  private sign(text: string): string {
    return createHmac('sha256', this.key).update(text).digest('base64url');
  }
}
