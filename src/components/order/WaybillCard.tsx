import { Router } from '../../platform/Router';
import { CardButton } from '../buttons/CardButton';
import { BillCard } from './BillCard';
import { BillHead } from './BillHead';
import { CardButtons } from './CardButtons';
import { RouteLines } from './RouteLines';
import { TagRow } from './TagRow';

/** The texts of the card. `CardDataBuilder` creates them from a waybill, a return bill or a payment. */
interface CardItem {
  consignmentId?: string;
  driverName?: string;
  carNum?: string;
  insuredStatus_Text?: string;
  status?: string;
  carrierName?: string;
  /** The side that must act next. Shown if there is no `carrierName`. */
  waitsFor?: string;
  publishTime?: string;
  pick_up_company?: string;
  pickupAddress?: string;
  dischargeCompany?: string;
  dischargeAddress?: string;
  goods?: string;
  unit?: string;
  price?: string;
  dischargeDistance?: string;
  showButton?: boolean;
  showJudgeBtn?: boolean;
  isReturnItem?: boolean;
  isStraight?: boolean;
}

interface Props<Item> {
  item: Item;
  callBack: (item: Item) => void;
  evaluateCall?: () => void;
  /** The test id of the button 运单轨迹. */
  testID?: string;
}

export function WaybillCard<Item extends CardItem>({ item, callBack, evaluateCall, testID }: Props<Item>) {
  const { consignmentId, isReturnItem, isStraight, showJudgeBtn } = item;
  return (
    <>
      <BillCard onPress={() => callBack(item)}>
        <BillHead
          title={[item.driverName, item.carNum]}
          insurance={isReturnItem ? '' : item.insuredStatus_Text}
          note={item.carrierName || item.waitsFor}
          time={item.publishTime}
          status={item.status}
        />
        <RouteLines
          bill={{
            deliveryName: item.pick_up_company,
            deliveryAddress: item.pickupAddress,
            receivingName: item.dischargeCompany,
            receivingAddress: item.dischargeAddress,
          }}
        />
        <TagRow
          items={[item.goods, item.unit, !isStraight && item.price, !isReturnItem && item.dischargeDistance]}
        />
      </BillCard>
      <CardButtons>
        {item.showButton && (
          <CardButton
            text="运单轨迹"
            type={showJudgeBtn ? 'auxiliary' : 'main'}
            testID={testID}
            onClick={() => Router.push('WaybillTrack', { title: '运单轨迹', consignmentId })}
          />
        )}
        {showJudgeBtn && <CardButton text="评论" type="main" onClick={() => evaluateCall?.()} />}
      </CardButtons>
    </>
  );
}
