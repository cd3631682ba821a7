import { pictureTable } from 'qmt-app-basic-module/src/pictureTable';

export const PayImages = pictureTable({
  mine_account_info_bg: require('./images/mine_account_info_bg.png'),
  charge: require('./images/charge.png'),
  cash_withdrawal: require('./images/cash_withdrawal.png'),
  wait_handle: require('./images/wait_handle.png'),
  default_cash_charge_process: require('./images/default_cash_charge_process.png'),
  success: require('./images/success.png'),
  fail: require('./images/fail.png'),
  balance_recharge: require('./images/balance_recharge.png'),
  balance_withdraw: require('./images/balance_withdraw.png'),
  shou_icon: require('./images/shou_icon.png'),
  zhi_icon: require('./images/zhi_icon.png'),
  card_camera: require('./images/card_camera.png'),
  detailed: require('./images/detailed.png'),
  bank_icon: require('../../assets/mine/bank_icon.png'),
  bank_card_null: require('../../assets/mine/bank_card_null.png'),
  bank_tilt_bg: require('../../assets/mine/bank_tilt_bg.png'),
  bank_edit_bg: require('../../assets/mine/bank_edit_bg.png'),
  pay_psd_setting: require('../../assets/common/pay_psd_setting.png'),
  oil_card_auxiliary_img: require('../../assets/mine/oil_card_auxiliary_img.png'),
  iol_card_icon: require('../../assets/mine/iol_card_icon.png'),
});
