import * as Device from 'expo-device';
import { Platform } from 'react-native';

/** The text by which the server names this phone in a login. */
export const terminalName =
  Platform.OS === 'ios'
    ? `${Device.deviceName ?? ''} / ${Device.osName}${Device.osVersion}`
    : `${Device.brand} / ${Device.osVersion}`;
