import { SCREEN_HEIGHT, SCREEN_WIDTH } from 'qmt-app-basic-module/src/Scaling';
import { Platform } from 'react-native';
import { phoneBars } from './phoneBars';

const isIOS = Platform.OS === 'ios';

/** The sizes of the phone's screen, read once at the start. */
export const Screen = {
  width: SCREEN_WIDTH,
  height: SCREEN_HEIGHT,
  isIOS,
  statusBarHeight: phoneBars.top,
  /** The space for the bar at the bottom of iPhones. On Android, `UsableArea` leaves it free. */
  safetyHeight: isIOS ? phoneBars.bottom : 0,
};
