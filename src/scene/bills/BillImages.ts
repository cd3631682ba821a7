import { pictureTable } from 'qmt-app-basic-module/src/pictureTable';

export const BillImages = pictureTable({
  over: require('../../assets/home/over.png'),
  refuse: require('../../assets/home/refuse.png'),
  no_sure: require('../../assets/home/no_sure.png'),
  sure: require('../../assets/home/sure.png'),
  loading_place: require('../../assets/home/loading_place.png'),
  loading: require('../../assets/home/loading.png'),
  in_transit: require('../../assets/home/in_transit.png'),
  order_refuse: require('../../assets/home/recept_order_refuse.png'),
  order_transport: require('../../assets/home/waybill_order_transport.png'),
  icon_wating: require('../../assets/bills/icon_wating.png'),
  icon_running: require('../../assets/bills/icon_running.png'),
  icon_exception: require('../../assets/bills/icon_exception.png'),
  way_bill_process_card: require('../../assets/bills/way_bill_process_card.png'),
  icon_evaluate: require('../../assets/bills/icon_evaluate.png'),
  icon_evaluate_sel: require('../../assets/bills/icon_evaluate_sel.png'),
  return_bill_loadtime_icon: require('../../assets/bills/return_bill_loadtime_icon.png'),
  return_bill_signtime_icon: require('../../assets/bills/return_bill_signtime_icon.png'),
});
