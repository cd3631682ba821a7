import { pictureTable } from 'qmt-app-basic-module/src/pictureTable';

export const LoginImages = pictureTable({
  icon_login_openaim: require('./assets/openaim.png'),
  icon_login_closeaim: require('./assets/closeaim.png'),
  login_bg: require('./assets/login_bg.png'),
  weixin_icon: require('./assets/weixin_icon.png'),
});
