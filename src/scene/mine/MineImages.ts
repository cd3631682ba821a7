import { pictureTable } from 'qmt-app-basic-module/src/pictureTable';

export const MineImages = pictureTable({
  about_me_logo: require('../../assets/mine/about_me_logo.png'),
  user_acount_money_item: require('../../assets/mine/user_acount_money_item.png'),
  user_oil_money_item: require('../../assets/mine/user_oil_money_item.png'),
  bg: require('../../assets/theme/mine_header_bg.png'),
  icon_my_kefu_header: require('../../assets/mine/icon_my_kefu_header.png'),
  icon_msg: require('../../assets/common/icon_msg.png'),
});
