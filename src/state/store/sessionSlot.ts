import type { Connection } from '../account/online/connection';
import type { Session } from '../account/online/createSession';

/**
 * How actions and hooks reach the session of the account backend. Its code is large and most starts do without it, so
 * the app hands in the way to load it; a store without one never has a connection.
 */
export class SessionSlot {
  private loader: (() => Promise<Session>) | undefined;
  private loading: Promise<Session> | undefined;
  private session: Session | undefined;
  private readonly listeners = new Set<() => void>();

  provide(loader: () => Promise<Session>): void {
    this.loader = loader;
  }

  /** Of the signed-in account, if the session is loaded. */
  connection(): Connection | undefined {
    return this.session?.connection();
  }

  /** Loads the session first. After a failure the next call tries again. */
  async load(): Promise<Connection | undefined> {
    this.loading ??= this.loader?.().then(
      (session) => {
        this.session = session;
        session.subscribe(this.tell);
        this.tell();
        return session;
      },
      (error: unknown) => {
        this.loading = undefined;
        throw error;
      },
    );
    await (await this.loading)?.settled();
    return this.connection();
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private readonly tell = () => {
    for (const listener of [...this.listeners]) listener();
  };
}
