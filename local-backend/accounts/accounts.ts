/*
 * Keeps the accounts in one section of the data file and issues the tokens that prove a sign-in.
 * Sign-up, password and provider all lead to `admit`, which stores the digest of a new refresh
 * token and adds an ID token. Claims come later, through `giveClaims`, and `refreshTime` decides
 * which kind of ID token an account gets. Changes go through `put`, which stores a new object in
 * place of the old, so an `Account` read before a change doesn't show it.
 */
import { createHash, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { DataFile, Section } from '../dataFile';
import type { Engine } from '../graphql/engine';
import { newSecret, TOKEN_LIFETIME, TokenError, Tokens } from '../tokens';

export interface Account {
  id: string;
  email: string;
  /**
   * Absent if the account was made through a provider; a finished reset adds one.
   */
  password?: { salt: string; hash: string };
  /** The user's id at Apple or Google, by provider. */
  providers: Record<string, string>;
  /** Digests, one for each sign-in. */
  refreshTokens: string[];
  /**
   * `until` is in milliseconds since 1970. The code itself is not kept, only its digest.
   */
  reset?: { digest: string; until: number };
  /** When the backend gave the account its claims. */
  refreshTime?: number;
  disabled?: boolean;
}

export interface SignIn {
  account: Account;
  idToken: string;
  refreshToken: string;
}

/** Its message is the service's name for the reason. */
export class AccountError extends Error {}

/**
 * With 50 digests stored, the next sign-in drops the oldest, and refreshing with that one then
 * fails with TOKEN_EXPIRED.
 */
const MOST_SIGN_INS = 50;
/**
 * Has no salt, because refresh tokens and reset codes are found by their digest and so must give
 * the same one each time.
 */
const digestOf = (secret: string) => createHash('sha256').update(secret).digest('base64url');
/**
 * The length must match that of the stored hashes: `timingSafeEqual` throws if its two buffers
 * differ in length.
 */
const hashOf = (password: string, salt: string) => scryptSync(password, salt, 32);

function sealed(password: string) {
  if (password.length < 6) throw new AccountError('WEAK_PASSWORD : Password should be at least 6 characters');
  const salt = newSecret();
  return { salt, hash: hashOf(password, salt).toString('base64url') };
}

/**
 * Lower case makes addresses that differ only in case one account. Every search by address has to
 * go through here first.
 */
function addressOf(email: string): string {
  if (email.length > 254 || !/^[^\s@]+@[^\s@]+$/.test(email)) throw new AccountError('INVALID_EMAIL');
  return email.toLowerCase();
}

/** The accounts that users sign in to. */
export class Accounts {
  /** Milliseconds from a sign-up to its claims. */
  claimsDelay = 200;
  /** Newer projects don't tell a wrong password from an unknown address. */
  hidesAddresses = false;
  /** Signs in the place of Apple and Google. */
  private providerTokens = new Tokens();
  private kept: Section<readonly Account[]>;
  private listeners = new Set<(userId: string) => void>();
  private timers = new Set<ReturnType<typeof setTimeout>>();

  constructor(
    data: DataFile,
    private engine: Engine,
    private tokens: Tokens,
  ) {
    this.kept = data.section<readonly Account[]>('accounts', () => []);
    // Timers end with the process, so accounts that were still waiting get their claims at the
    // next start. `put` stores a new array, so this loop over the old one is not disturbed.
    for (const { id, refreshTime } of this.kept.value) if (!refreshTime) this.giveClaims(id);
  }

  byId = (id: string): Account | undefined => this.kept.value.find((account) => account.id === id);

  signUp(email: string, password: string): SignIn {
    const address = addressOf(email);
    if (this.byEmail(address)) throw new AccountError('EMAIL_EXISTS');
    return this.admit(this.create({ email: address, password: sealed(password), providers: {} }));
  }

  signIn(email: string, password: string): SignIn {
    // Either false or the one reason for both failures. If addresses are not hidden, `undefined`
    // lets `existing` fall back to EMAIL_NOT_FOUND, and a wrong password gives INVALID_PASSWORD.
    const wrong = this.hidesAddresses && 'INVALID_LOGIN_CREDENTIALS';
    const account = this.existing(email, wrong || undefined);
    const known = account.password;
    if (!known || !timingSafeEqual(hashOf(password, known.salt), Buffer.from(known.hash, 'base64url'))) {
      throw new AccountError(wrong || 'INVALID_PASSWORD');
    }
    return this.admit(account);
  }

  /** What "apple.com" or "google.com" would hand to a device whose user has signed in there. */
  providerToken = (provider: string, subject: string, email: string): string =>
    this.providerTokens.issue(subject, { iss: provider, email });

  signInWithProvider(provider: string, token: string): SignIn & { isNewUser: boolean } {
    const { iss, sub, email } = readOr('INVALID_IDP_RESPONSE', this.providerTokens, token);
    if (iss !== provider) throw new AccountError('INVALID_IDP_RESPONSE');
    // The provider's own id decides, not the address, so a known user gets in whatever address the
    // token carries.
    const known = this.kept.value.find(({ providers }) => providers[provider] === sub);
    if (known) return { ...this.admit(known), isNewUser: false };
    const address = addressOf(String(email));
    // An account that already has this address is not linked to the provider; the sign-in fails
    // instead.
    if (this.byEmail(address)) throw new AccountError('EMAIL_EXISTS');
    return { ...this.admit(this.create({ email: address, providers: { [provider]: sub } })), isNewUser: true };
  }

  /** The account of an ID token, with or without claims. */
  lookUp(idToken: string): Account {
    return usable(this.byId(readOr('INVALID_ID_TOKEN', this.tokens, idToken).sub), 'USER_NOT_FOUND');
  }

  /**
   * The refresh token stays the same and only the ID token is new. This is how a device gets a
   * token with claims once `refreshTime` is set.
   */
  refresh(refreshToken: string): SignIn {
    const digest = digestOf(refreshToken);
    const found = this.kept.value.find(({ refreshTokens }) => refreshTokens.includes(digest));
    const account = usable(found, 'TOKEN_EXPIRED');
    return { account, refreshToken, idToken: this.idToken(account) };
  }

  /** The code that sets a new password, once and within an hour. None for an unknown address, if those are hidden. */
  startReset(email: string): string | undefined {
    // A malformed address still throws INVALID_EMAIL here, even when unknown ones are hidden.
    if (this.hidesAddresses && !this.byEmail(addressOf(email))) return undefined;
    const code = newSecret();
    // An account has room for one code, so asking again makes the former code useless.
    this.put({ ...this.existing(email), reset: { digest: digestOf(code), until: Date.now() + TOKEN_LIFETIME * 1000 } });
    return code;
  }

  /** Also ends the account's sign-ins. */
  finishReset(code: string, password: string) {
    const digest = digestOf(code);
    const found = this.kept.value.find(({ reset }) => reset?.digest === digest && reset.until > Date.now());
    // `sealed` throws before anything is stored, so a password that is too short doesn't use up
    // the code.
    this.put({ ...usable(found, 'INVALID_OOB_CODE'), password: sealed(password), reset: undefined, refreshTokens: [] });
  }

  /**
   * The digests stay, but `usable` turns the account away at sign-in, refresh, look-up and reset.
   */
  disable(id: string) {
    this.put({ ...usable(this.byId(id), 'USER_NOT_FOUND'), disabled: true });
  }

  /**
   * An unknown id changes nothing. If the claims are still due, `giveClaims` finds no account and
   * stops.
   */
  remove(id: string) {
    this.kept.set(this.kept.value.filter((account) => account.id !== id));
  }

  onClaims(listener: (userId: string) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  reset() {
    this.close();
    this.kept.set([]);
  }

  close() {
    for (const timer of this.timers) clearTimeout(timer);
  }

  private byEmail = (address: string) => this.kept.value.find(({ email }) => email === address);

  private existing = (email: string, missing = 'EMAIL_NOT_FOUND') => usable(this.byEmail(addressOf(email)), missing);

  private idToken = ({ id, refreshTime }: Account) => this.tokens.issue(id, refreshTime ? undefined : {});

  private put(account: Account): Account {
    this.kept.set([...this.kept.value.filter(({ id }) => id !== account.id), account]);
    return account;
  }

  /**
   * Doesn't store the account: the caller passes it to `admit`, which does. Both run without a
   * pause, so the timer can't fire in between, even with a delay of 0.
   */
  private create(fields: Pick<Account, 'email' | 'password' | 'providers'>): Account {
    const id = randomBytes(14).toString('hex');
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      this.giveClaims(id);
    }, this.claimsDelay);
    this.timers.add(timer);
    return { ...fields, id, refreshTokens: [] };
  }

  private admit(known: Account): SignIn {
    const refreshToken = newSecret();
    // `known` is always given, so `usable` serves only to refuse a disabled account. For a known
    // provider user this is the only such check.
    const refreshTokens = [...usable(known, '').refreshTokens, digestOf(refreshToken)].slice(-MOST_SIGN_INS);
    const account = this.put({ ...known, refreshTokens });
    return { account, refreshToken, idToken: this.idToken(account) };
  }

  private giveClaims(id: string) {
    const account = this.byId(id);
    if (!account) return;
    // Looks for the row before inserting it, so an account whose row exists already doesn't get a
    // second one.
    this.engine.administer((rows) => rows.find('users', { id })[0] ?? rows.insert('users', { id }));
    this.put({ ...account, refreshTime: Date.now() });
    // Comes last, so a listener that asks `byId` finds the new `refreshTime`. The copy keeps
    // listeners that are added meanwhile out of this round.
    for (const listener of [...this.listeners]) listener(id);
  }
}

function usable(account: Account | undefined, missing: string): Account {
  if (!account) throw new AccountError(missing);
  if (account.disabled) throw new AccountError('USER_DISABLED');
  return account;
}

/**
 * Only a `TokenError` is the caller's fault and gets the service's reason; other errors pass
 * through unchanged.
 */
function readOr(reason: string, tokens: Tokens, token: string) {
  try {
    return tokens.read(token);
  } catch (error) {
    throw error instanceof TokenError ? new AccountError(reason) : error;
  }
}
