import NetInfo from '@react-native-community/netinfo';

// Without this, the package regularly calls a server on the internet to test the connection.
NetInfo.configure({ reachabilityShouldRun: () => false });

/**
 * Tells the listener whether the phone is connected, at once and after every change. A phone that has just started does
 * not know it yet, and counts as connected.
 */
export function onNetworkChange(listener: (isConnected: boolean) => void) {
  return NetInfo.addEventListener(({ type }) => listener(type !== 'none'));
}
