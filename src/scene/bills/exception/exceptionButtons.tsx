import { useState } from 'react';
import type {
  CarrierOrderException,
  ConsignmentException,
  DriverException,
} from '../../../api/bill/AbnormalServiceProxy';
import type { OfferedButton } from '../../../components/buttons/PressButton';
import { ReasonInputView } from '../../../components/dialogs/ReasonInputView';
import { Router } from '../../../platform/Router';
import { type Done, ExceptionStore } from '../../../store/bills/ExceptionStore';

type Offered = OfferedButton | false;

const offered = (buttons: Offered[]) => buttons.filter(button => !!button);

const asks = (content: string) => ({ hideTitle: false, content });
const asksWhy = (id: string, title: string, content: string) => ({
  hideTitle: false,
  height: 300,
  content: <Reason {...{ id, title, content }} />,
  faultOf: () => (ExceptionStore.exceptionReply ? undefined : `请填写${content}`),
});

function Reason({ id, ...texts }: { id: string; title: string; content: string }) {
  const [reason] = useState(() => ExceptionStore.beginReason(id));
  return <ReasonInputView {...texts} reason={reason} onChangeText={ExceptionStore.setExceptionReply} />;
}

const revocation = (id: string) => ({
  text: '撤销',
  confirmModalConfig: asksWhy(id, '此操作将撤销该运单', '撤销原因'),
});

interface Place {
  /** Called after an action on this page, or on a page that a button has opened. */
  done: Done;
  /** The buttons are on a card in a list. There, their order is different. */
  isCard?: boolean;
}

/** The buttons for a problem that a driver has reported. */
export function driverButtons(trouble: DriverException, { done, isCard }: Place) {
  const subject = `waybill/${trouble.consignmentId}`;
  const isIgnore = ExceptionStore.isIgnore(trouble);
  const isToNoGoods = ExceptionStore.isToNoGoods(trouble);
  const gone = () => done('gone');
  const confirmation: Offered = ExceptionStore.isShipperConfirm(trouble) && {
    text: '确认异常',
    type: 'main',
    subject,
    confirmModalConfig: asks('该操作将确认已知异常，是否继续？'),
    action: () => ExceptionStore.toShipperConfirm(trouble, gone),
  };
  return offered([
    !isCard && confirmation,
    ExceptionStore.isRebilling(trouble) && {
      text: '重开单',
      type: isToNoGoods || isIgnore ? 'auxiliary' : 'main',
      onClick: () =>
        Router.push('ExceptionDispatch', { orderId: trouble.id, dispatchCallBack: gone, isExcept: isCard }),
    },
    isToNoGoods && {
      text: '批复无货',
      type: isIgnore ? 'auxiliary' : 'main',
      subject,
      confirmModalConfig: asks('该操作将确认该异常为无货，是否继续？'),
      // The shipper must still confirm this. If he is the same company, the problem stays in the list.
      action: () =>
        ExceptionStore.toNoGoods(trouble, trouble.shipperConfirmStatus === 'confirmable' ? done : gone),
    },
    isIgnore && {
      text: '忽略异常',
      type: 'main',
      subject,
      confirmModalConfig: asksWhy(trouble.id, '此操作将忽略该运单异常', '忽略原因'),
      action: () => ExceptionStore.toIgnore(trouble, gone),
    },
    !!isCard && confirmation,
  ]);
}

/** The buttons for a carrier order. `order` comes from the list, or newer from the order's page. */
export const orderButtons = (
  carrierOrderId: string,
  order: Partial<Pick<CarrierOrderException, 'status'>>,
  { done }: Place,
) =>
  offered([
    ExceptionStore.isCarrierBackOut(order) && {
      ...revocation(carrierOrderId),
      type: 'main',
      subject: `carrierOrder/${carrierOrderId}`,
      action: () => ExceptionStore.toBackout(carrierOrderId, done),
    },
  ]);

/** The buttons for a waybill. `between` is an additional button in the middle. */
export function waybillButtons(waybill: ConsignmentException, { done }: Place, between: Offered = false) {
  const { consignmentId: ConsignmentId, plateNumber: carNo } = waybill;
  const isAccept = ExceptionStore.isAccept(waybill);
  return offered([
    ExceptionStore.isBackOut(waybill) && {
      ...revocation(ConsignmentId),
      type: isAccept ? 'auxiliary' : 'main',
      subject: `waybill/${ConsignmentId}`,
      action: () => ExceptionStore.toCarrierBackout(ConsignmentId, done),
    },
    between,
    isAccept && {
      text: '一键签收',
      type: 'main',
      onClick: () =>
        Router.push('ExceptiomSignOrder', { dispatchCallBack: () => done('gone'), ConsignmentId, carNo }),
    },
  ]);
}
