import { addNetworkStateListener, getNetworkStateAsync, type NetworkState, NetworkStateType } from 'expo-network';

export interface NetworkStatus {
  /** `NetworkStateType.NONE` without a connection; browsers only tell that and `UNKNOWN`. */
  networkType: NetworkStateType;
  isConnected: boolean;
}

const status = ({ type, isConnected }: NetworkState): NetworkStatus => ({
  networkType: type ?? NetworkStateType.UNKNOWN,
  isConnected: isConnected ?? false,
});

/** Asks the device anew. */
export const networkStatus = async (): Promise<NetworkStatus> => status(await getNetworkStateAsync());

/** Calls `listener` on every change until the returned function is called. */
export function onNetworkStatus(listener: (status: NetworkStatus) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(status(state)));
  return () => subscription.remove();
}

export { NetworkStateType };
