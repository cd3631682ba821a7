import { pictureTable } from 'qmt-app-basic-module/src/pictureTable';

export const FleetImages = pictureTable({
  car_list_icon: require('../../assets/common/car_list_icon.png'),
  add_max_img_icon: require('../../assets/mine/add_max_img_icon.png'),
});
