import NetInfo from '@react-native-community/netinfo';

/** Reports whether the phone has a connection, at once and at every change. */
export function onNetworkChange(listener: (isConnected: boolean) => void) {
  return NetInfo.addEventListener(({ isConnected }) => listener(isConnected !== false));
}
