import { SCREEN_HEIGHT, SCREEN_WIDTH } from 'qmt-app-basic-module/src/Scaling';
import { Platform } from 'react-native';
import { phoneBars } from './phoneBars';

const isIOS = Platform.OS === 'ios';

/** The measures of the phone, read once at the start. */
export const Screen = {
  width: SCREEN_WIDTH,
  height: SCREEN_HEIGHT,
  isIOS,
  statusBarHeight: phoneBars.top,
  /** The app ends above Android's own buttons. */
  safetyHeight: isIOS ? phoneBars.bottom : 0,
};
