/*
 * Makes 2000 loads once, when the module loads, and serves them to the list in slices from memory,
 * so that no network time enters the benchmark. The id decides the state, the quantities and the
 * permitted actions of a load, which gives a repeatable mix of different rows. Opening a row shows
 * its bill code in a toast.
 */
import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import type { SourceOrderRecord } from '../api/bill/SourceOrderServiceProxy';
import { NavigationBar } from '../components/frame/NavigationBar';
import { Toast } from '../platform/Toast';
import { SourceRow } from '../scene/source/list/SourceRow';
import { orders } from './Card';

/**
 * Each entry keeps a status together with its assign mode and both texts, so that a load never
 * combines parts of different states. Neighbouring ids get different entries, as the id is taken
 * modulo 4.
 */
const states = [
  { runStatus: 'scramble', runStatus_Text: '抢单中', assignMode: 'scramble', assignMode_Text: '司机抢单' },
  { runStatus: 'bidding', runStatus_Text: '竞价中', assignMode: 'bidding', assignMode_Text: '承运竞价' },
  {
    runStatus: 'unpublished',
    runStatus_Text: '未发布',
    assignMode: 'assign',
    assignMode_Text: '自选承运商',
  },
  { runStatus: 'toDriver', runStatus_Text: '已派车', assignMode: 'driver', assignMode_Text: '自选司机' },
] as const;

/**
 * Everything that varies is derived from the id. For 321, the state is bidding (321 % 4 = 1), the
 * bill code ends in 0321, dispatchQty is 1, dispatchOrderCount is 6, finishing is not allowed and
 * backing out is. The modulo 320 keeps dispatchQty below the planned 320.
 */
const sources = orders(0, 2000).map(
  ({ id, from, to }): SourceOrderRecord => ({
    ...states[id % states.length],
    id: String(id),
    billCode: `HY20261222${String(id).padStart(4, '0')}`,
    goodsName: 'P.O 42.5 散装水泥',
    planQty: 320,
    publishQty: 320,
    dispatchQty: id % 320,
    unitName: '吨',
    adPrice: 65,
    unitPrice: 65,
    priceUnit_txt: '元/吨',
    dispatchOrderCount: id % 9,
    deliveryName: '济南山水水泥熟料基地',
    deliveryAddress: `${from}归德街道220国道东侧`,
    deliveryContacts: '王建国',
    deliveryMobileNo: '13864071122',
    receivingName: '中铁十局济郑高铁三标拌和站',
    receivingAddress: `${to}工业路8号`,
    receivingContacts: '李海波',
    receivingMobileNo: '15963520418',
    isSameAgency: true,
    isAllowFinish: id % 2 === 0,
    isAllowBackout: id % 3 === 0,
  }),
);

/**
 * Stands outside the component, so each row gets the same function at every render. The default
 * covers records without a bill code, as the field is optional.
 */
const open = ({ billCode = '' }: SourceOrderRecord) => Toast.show(billCode);

/** For the benchmark: the shipper's list with 2000 loads. */
export const Sources2000 = () => (
  <>
    <NavigationBar title="2000 张货源" />
    <CommonList<SourceOrderRecord>
      separator={() => null}
      isReusingCards
      partsOf={({ runStatus }) => runStatus}
      onFetch={async ({ skip, take }) => ({ items: sources.slice(skip, skip + take) })}
      renderItem={source => <SourceRow source={source} onOpen={open} showInfo={Toast.show} />}
    />
  </>
);
