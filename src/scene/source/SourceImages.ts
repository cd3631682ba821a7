import { pictureTable } from 'qmt-app-basic-module/src/pictureTable';

export const SourceImages = pictureTable({
  icon_bidding_success: require('../../assets/bills/biddin_success.png'),
  icon_bidding_success_new: require('../../assets/bills/bidding_success.png'),
  icon_bidding_fail: require('../../assets/bills/icon_bidding_fail.png'),
  auth_bg_icon: require('../../assets/bills/auth_bg_icon.png'),
  qrcode_icon: require('../../assets/common/carrier_detail_qrcode_icon.png'),
  contacts: require('./images/contacts.png'),
});
