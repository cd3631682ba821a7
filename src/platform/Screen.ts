import { SCREEN_HEIGHT, SCREEN_WIDTH } from 'qmt-app-basic-module/src/Scaling';
import { Dimensions, Platform, StatusBar } from 'react-native';

const isIOS = Platform.OS === 'ios';
/** The phones with a notch are those whose screen is at least this long. */
const isIPhoneX = isIOS && SCREEN_HEIGHT >= 780;

/** The measures of the phone, read once at the start. */
export const Screen = {
  width: SCREEN_WIDTH,
  height: SCREEN_HEIGHT,
  fullHeight: Dimensions.get('screen').height,
  isIOS,
  isIPhoneX,
  statusBarHeight: isIOS ? (isIPhoneX ? 44 : 20) : (StatusBar.currentHeight ?? 0),
  safetyHeight: isIPhoneX ? 34 : 0,
};
