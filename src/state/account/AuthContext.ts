import { createContext, useContext } from 'react';
import type { AccountUser } from '@/platform/account';
import { getEnableDozovozOrareAccount } from '../store/settingsSelectors';
import { useAppSelector } from '../store/store';

export interface Auth {
  /** Signed in to the app's account, and known to its backend. */
  user?: AccountUser;
  userId?: string;
  /** It isn't known yet whether somebody is. */
  loading: boolean;
  /** Signed in to the deck website, and as whom. */
  vodarozEr: boolean;
  vodarozErUser?: number;
}

export const DozovozOrareAuthContext = createContext<Auth>({ loading: true, vodarozEr: false });

export const useAuth = (): Auth => useContext(DozovozOrareAuthContext);

/** A build may be made without accounts. */
export const useAccountEnabled = (): boolean => useAppSelector(getEnableDozovozOrareAccount);
