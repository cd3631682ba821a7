import type { ImageSourcePropType } from 'react-native';

/** The pictures of bars and dialogs. Not part of `Images`, as the login screen would then load all pictures. */
export const FrameImages = {
  back: require('../../assets/common/newbank.png') as ImageSourcePropType,
  logo: require('../../assets/common/homeLogo.png') as ImageSourcePropType,
  close: require('../../assets/common/icon_close.png') as ImageSourcePropType,
  tips: require('../../assets/icon_tips_bg.png') as ImageSourcePropType,
};
