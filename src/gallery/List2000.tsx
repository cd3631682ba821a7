/*
 * Makes 2000 waybills once, when the module loads, and lets the list page through them in memory.
 * Each query gets a slice without delay, and a slice past the end is simply empty, so the time
 * spent goes into drawing rather than into loading. Tapping a card shows its order code.
 */
import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { NavigationBar } from '../components/frame/NavigationBar';
import { WaybillCard } from '../components/order/WaybillCard';
import { Toast } from '../platform/Toast';
import { orders } from './Card';

/**
 * Only the id decides which buttons a card has: 4 gets showButton, 9 gets showJudgeBtn, 6 gets
 * both and 7 neither. The order code travels in pick_up_company, where the toast reads it.
 */
const waybills = orders(0, 2000).map(({ id, code, from, to, goods, status }) => ({
  id,
  driverName: '周大勇',
  carNum: '鲁A7K562',
  insuredStatus_Text: '投保成功',
  status,
  carrierName: '德州顺达运输有限公司',
  publishTime: '2026-12-22 16:42',
  pick_up_company: code,
  pickupAddress: `${from}归德街道220国道东侧`,
  dischargeCompany: '中铁十局济郑高铁三标拌和站',
  dischargeAddress: `${to}工业路8号`,
  goods,
  unit: '31.86吨',
  price: '65.00元/吨',
  dischargeDistance: '118公里',
  showButton: id % 2 === 0,
  showJudgeBtn: id % 3 === 0,
}));

/** For the benchmark: however long the list is, only few cards may be drawn. */
export const List2000 = () => (
  <>
    <NavigationBar title="2000 张运单" />
    <CommonList<(typeof waybills)[number]>
      separator={() => null}
      isReusingCards
      onFetch={async ({ skip, take }) => ({ items: waybills.slice(skip, skip + take) })}
      renderItem={waybill => (
        <WaybillCard item={waybill} callBack={() => Toast.show(waybill.pick_up_company)} />
      )}
    />
  </>
);
