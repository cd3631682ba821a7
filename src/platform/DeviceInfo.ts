import * as Device from 'expo-device';
import { Platform } from 'react-native';

/** Describes this phone to the server at login. */
export const terminalName =
  Platform.OS === 'ios'
    ? `${Device.deviceName ?? ''} / ${Device.osName}${Device.osVersion}`
    : `${Device.brand} / ${Device.osVersion}`;
