/** The account service as its SDK asks it. */
import { jsonOf, type Service, sendJson } from '../http';
import { newSecret, TOKEN_LIFETIME } from '../tokens';
import { type Account, AccountError, type Accounts, type SignIn } from './accounts';
import { type Mailbox, RESET_PATH } from './passwordReset';

/**
 * The services give the lifetime as text, not as a number.
 */
const expiresIn = String(TOKEN_LIFETIME);

const signedIn = ({ account, idToken, refreshToken }: SignIn) => ({
  idToken,
  refreshToken,
  expiresIn,
  localId: account.id,
  email: account.email,
});

/**
 * A password counts as one more provider, with the address as its id. An account with a
 * `google.com` id and a password is described by two entries, one with neither by none.
 */
const described = ({ id, email, password, providers }: Account) => ({
  localId: id,
  email,
  providerUserInfo: Object.entries({ ...providers, ...(password && { password: email }) }).map(
    ([providerId, rawId]) => ({ providerId, rawId, email }),
  ),
});

/**
 * The answer is worked out before anything is sent, so an `AccountError` can still become a 400
 * with its reason. Other errors are thrown on to the caller.
 */
const service = (path: string, answer: (url: URL, body: string) => object): Service => ({
  path,
  answer({ response, url, body }) {
    try {
      sendJson(response, 200, answer(url, body));
    } catch (error) {
      if (!(error instanceof AccountError)) throw error;
      sendJson(response, 400, { error: { code: 400, message: error.message } });
    }
  },
});

export function accountServices(accounts: Accounts, mailbox: Mailbox): Service[] {
  const identity = service('/identitytoolkit.googleapis.com/v1/accounts:', (url, body) => {
    const fields = jsonOf(body);
    // A missing field becomes an empty text, so it meets the same checks as a wrong one: a sign-up
    // without an address ends in INVALID_EMAIL.
    const text = (name: string) => String(fields[name] ?? '');
    // The action follows the last colon of the path: `accounts:signUp` gives `signUp`.
    switch (url.pathname.split(':').pop()) {
      case 'signUp':
        return signedIn(accounts.signUp(text('email'), text('password')));
      case 'signInWithPassword':
        return signedIn(accounts.signIn(text('email'), text('password')));
      case 'signInWithIdp': {
        // The provider's answer is a form-encoded text within the JSON body, so it has to be
        // parsed a second time.
        const post = new URLSearchParams(text('postBody'));
        const providerId = post.get('providerId') ?? '';
        const signIn = accounts.signInWithProvider(providerId, post.get('id_token') ?? '');
        return { ...signedIn(signIn), providerId, isNewUser: signIn.isNewUser };
      }
      case 'lookup':
        return { users: [described(accounts.lookUp(text('idToken')))] };
      case 'sendOobCode': {
        if (fields.requestType !== 'PASSWORD_RESET') throw new AccountError('OPERATION_NOT_ALLOWED');
        const email = text('email');
        const code = accounts.startReset(email);
        // Without a code no mail is sent, yet the answer is the same, so it doesn't tell whether a
        // hidden address is known.
        if (code) mailbox.send(email, `${RESET_PATH}?oobCode=${code}`);
        return { email };
      }
      default:
        throw new AccountError('OPERATION_NOT_ALLOWED');
    }
  });

  // Unlike the service above, this one is asked with a form and answers in snake case. The ID
  // token also serves as the access token.
  const renewal = service('/securetoken.googleapis.com/v1/token', (_url, body) => {
    const { account, idToken, refreshToken } = accounts.refresh(new URLSearchParams(body).get('refresh_token') ?? '');
    const tokens = { id_token: idToken, access_token: idToken, refresh_token: refreshToken };
    return { ...tokens, expires_in: expiresIn, user_id: account.id };
  });

  // No Apple is behind these two, so their tokens open nothing.
  const apple: Service[] = [
    {
      path: '/apple-getRefreshToken',
      answer({ response, url }) {
        if (url.searchParams.get('code')) response.writeHead(200, { 'content-type': 'text/plain' }).end(newSecret());
        else response.writeHead(400).end();
      },
    },
    {
      path: '/apple-revokeToken',
      // Only the presence of a token counts; nothing is looked up or revoked.
      answer: ({ response, url }) => void response.writeHead(url.searchParams.get('refresh_token') ? 200 : 400).end(),
    },
  ];
  return [identity, renewal, ...apple];
}
