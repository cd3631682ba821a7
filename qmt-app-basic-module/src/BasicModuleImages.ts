import { pictureTable } from './pictureTable';

export const BasicModuleImages = {
  default: pictureTable({
    no_data: require('./assets/no_data.png'),
    no_network: require('./assets/no_network.png'),
  }),
  ...pictureTable({
    icon_clear_new: require('./assets/clear.png'),
    switch_icon: require('./assets/switch_icon.png'),
    right_arrow: require('./assets/right_arrow.png'),
    icon_clear: require('./assets/icon_clear.png'),
    icon_search_new: require('./assets/icon_search_new.png'),
    check_selected: require('./assets/reedselect.png'),
    check_normal: require('./assets/reednormal.png'),
  }),
};
