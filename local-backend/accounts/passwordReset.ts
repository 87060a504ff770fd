import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Service, sendPage } from '../http';
import { AccountError, type Accounts } from './accounts';

export const RESET_PATH = '/__/auth/action';

interface Mail {
  to: string;
  link: string;
}

/** No mail leaves this machine: each is a file in a folder, or else an entry of `sent`. */
export class Mailbox {
  sent: Mail[] = [];

  /** `origin` is the server's own address: that of a request can be made up, and would lead the code to a stranger. */
  constructor(
    private origin: string,
    private folder?: string,
  ) {}

  send(to: string, path: string) {
    const link = `${this.origin}${path}`;
    if (!this.folder) {
      this.sent.push({ to, link });
      return;
    }
    mkdirSync(this.folder, { recursive: true, mode: 0o700 });
    const file = join(this.folder, `${Date.now()}.txt`);
    writeFileSync(file, `To: ${to}\n\nChoose a new password for Vizedav Ederi here:\n${link}\n`, { mode: 0o600 });
    console.log(`A mail for a new password lies in ${file}`);
  }
}

const FORM = `<form method="post">
<p><label>New password <input name="password" type="password" autocomplete="new-password" minlength="6" required autofocus></label>
<p><button>Save</button>
</form>`;

/** The page that the mail leads to. */
export function passwordResetService(accounts: Accounts): Service {
  function save(code: string, password: string): [status: number, content: string] {
    try {
      accounts.finishReset(code, password);
      return [200, '<p>Your password has been changed. You can now sign in to the app with it.'];
    } catch (error) {
      if (!(error instanceof AccountError)) throw error;
      if (error.message.startsWith('WEAK_PASSWORD')) return [400, `<p>Choose at least 6 characters.${FORM}`];
      return [400, '<p>This link has expired or was used before. Ask for a new mail in the app.'];
    }
  }
  return {
    path: RESET_PATH,
    answer({ request, response, url, body }) {
      const password = new URLSearchParams(body).get('password') ?? '';
      const [status, content] =
        request.method === 'POST' ? save(url.searchParams.get('oobCode') ?? '', password) : [200, FORM];
      sendPage(response, status, 'Vizedav Ederi: new password', content);
    },
  };
}
