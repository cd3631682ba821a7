import { pictureTable } from 'qmt-app-basic-module/src/pictureTable';

export const PayImages = pictureTable({
  mine_account_info_bg: require('./images/mine_account_info_bg.png'),
  charge: require('./images/charge.png'),
  cash_withdrawal: require('./images/cash_withdrawal.png'),
  wait_handle: require('./images/wait_handle.png'),
  detailed: require('./images/detailed.png'),
  bank_icon: require('../../assets/mine/bank_icon.png'),
  bank_card_null: require('../../assets/mine/bank_card_null.png'),
  bank_tilt_bg: require('../../assets/mine/bank_tilt_bg.png'),
  bank_edit_bg: require('../../assets/mine/bank_edit_bg.png'),
  pay_psd_setting: require('../../assets/common/pay_psd_setting.png'),
  oil_card_auxiliary_img: require('../../assets/mine/oil_card_auxiliary_img.png'),
  iol_card_icon: require('../../assets/mine/iol_card_icon.png'),
});
