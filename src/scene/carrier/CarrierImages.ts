import { pictureTable } from 'qmt-app-basic-module/src/pictureTable';

export const CarrierImages = pictureTable({
  qrcode_icon: require('../../assets/common/carrier_detail_qrcode_icon.png'),
});
