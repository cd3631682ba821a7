import NetInfo from '@react-native-community/netinfo';

// The app wants to know only whether there is a network, not whether a foreign server answers.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Reports whether the phone has a connection, at once and at every change. */
export function onNetworkChange(listener: (isConnected: boolean) => void) {
  return NetInfo.addEventListener(({ isConnected }) => listener(isConnected !== false));
}
