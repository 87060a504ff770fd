import type { StoreAction } from '@/model/actions';
import type { KeyValue } from '@/platform/keyValue';
import type { Account } from '@/sync/account';
import type { Server } from '@/sync/clients';
import type { Failure } from '../../failures';
import type { AppState } from '../../store/rootReducer';

/** What a connection needs of the device. */
export interface Surroundings {
  store: { dispatch(action: StoreAction): void; getState(): AppState };
  /** Resolves when the device has the store's present state. */
  saveStore(): Promise<void>;
  storage: KeyValue;
  account: Account;
  server: Server;
  newId(): string;
  sha1(text: string): Promise<string>;
  reportFailure(failure: Failure): void;
  /** The backend doesn't have the signed-in user. Resolves when the account service was asked whether it has. */
  onAccountMissing(userId: string): Promise<void>;
}
