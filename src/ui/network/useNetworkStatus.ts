import { useCallback, useEffect, useState } from 'react';
import { NetworkStateType, type NetworkStatus, networkStatus, onNetworkStatus } from '@/platform/network';

/** The device's connection, and an operation that has it looked at anew. */
export function useNetworkStatus(): [status: NetworkStatus, refresh: () => void] {
  // taken for connected until the device has answered: a banner must not flash up at each start
  const [status, setStatus] = useState<NetworkStatus>({ networkType: NetworkStateType.UNKNOWN, isConnected: true });
  const refresh = useCallback(() => {
    networkStatus().then(setStatus, (error) => console.warn('The connection can’t be determined', error));
  }, []);
  useEffect(() => {
    refresh();
    return onNetworkStatus(setStatus);
  }, [refresh]);
  return [status, refresh];
}
