import { createContext, useContext, useState } from 'react';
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

/** Whether the user who opened something of their account, as soon as it is `open`, isn't signed in any more. */
export function useUserGone(open = true): boolean {
  const { userId, loading } = useAuth();
  const [openedBy, setOpenedBy] = useState<string>();
  if (open && userId && !openedBy) setOpenedBy(userId);
  return !!openedBy && !loading && userId !== openedBy;
}
