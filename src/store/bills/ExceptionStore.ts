import { BillReview } from '../../api/BillReview';
import type {
  CarrierOrderException,
  ConsignmentException,
  DriverException,
} from '../../api/bill/AbnormalServiceProxy';
import { TROUBLE, untold } from '../../api/Refusal';
import { AccountSession } from '../../model/AccountSession';
import type { DealData } from '../../model/actions/DealData';
import { Toast } from '../../platform/Toast';
import { GetUserAppLimitStore } from '../account/GetUserAppLimitStore';

type Reported = Pick<DriverException, 'id' | 'consignmentId'>;
type Answered = Pick<DriverException, 'replyerStatus' | 'shipperConfirmStatus' | 'consignmentStatus'>;

/** The troubles of a waybill that has been signed for need no answer. */
const isUnderWay = ({ consignmentStatus }: Answered) => consignmentStatus !== 'acceptance';
const isUndisposed = (trouble: Answered) => trouble.replyerStatus === 'undisposed' && isUnderWay(trouble);

/** Shows what has changed; the buttons of the record are held until then. */
export type Done = () => void | Promise<void>;

const consignments = () => BillReview.getConsignmentService();

/** The reasons of requests that still run or have failed, by the id of the record. */
const sentReasons = new Map<string, string>();
AccountSession.onEnd(() => sentReasons.clear());

/** What can be done about trouble on the road, and who may do it when. */
export const ExceptionStore = {
  /** Why something is ignored or revoked, as it stands in the open reason box. */
  exceptionReply: '',

  setExceptionReply(text: string) {
    ExceptionStore.exceptionReply = text.replace(/\s/g, '');
  },

  /** What a reason box begins with: the reason of a request that has failed, or nothing. */
  beginReason(id: string) {
    ExceptionStore.exceptionReply = sentReasons.get(id) ?? '';
    return ExceptionStore.exceptionReply;
  },

  isRebilling: (trouble: Answered) =>
    !!GetUserAppLimitStore.UpdateExceptionToRebilling && isUndisposed(trouble),
  isToNoGoods: (trouble: Answered) =>
    !!GetUserAppLimitStore.UpdateExceptionToNoGoods && isUndisposed(trouble),
  isIgnore: (trouble: Answered) => !!GetUserAppLimitStore.UpdateExceptionToIgnore && isUndisposed(trouble),
  isShipperConfirm: (trouble: Answered) =>
    !!GetUserAppLimitStore.UpdateExceptionToShipperConfirm &&
    trouble.shipperConfirmStatus === 'confirmable' &&
    isUnderWay(trouble),
  isCarrierBackOut: ({ status }: Partial<Pick<CarrierOrderException, 'status'>>) =>
    !!GetUserAppLimitStore.UpdateStatusToBackout && !!status && status !== 'backout',
  isBackOut: ({ revocable }: Pick<ConsignmentException, 'revocable'>) =>
    !!GetUserAppLimitStore.UpdateConsignmentToCarrierBackout && revocable === true,
  /** The server sends `signable` only to those who have the right. */
  isAccept: ({ signable }: Pick<ConsignmentException, 'signable'>) => !!signable,

  toNoGoods: ({ id: exceptionId, consignmentId }: Reported, done: Done) =>
    send(() => consignments().updateExceptionToNoGoods({ consignmentId, exceptionId }), done),
  toIgnore: ({ id: exceptionId, consignmentId }: Reported, done: Done) =>
    sendReason(exceptionId, done, exceptionReply =>
      consignments().updateExceptionToIgnore({ exceptionReply, consignmentId, exceptionId }),
    ),
  toShipperConfirm: ({ id: exceptionId }: Reported, done: Done) =>
    send(() => consignments().updateExceptionToShipperConfirm({ exceptionId }), done),
  toBackout: (carrierOrderId: string, done: Done) =>
    sendReason(carrierOrderId, done, reason =>
      BillReview.getCarrierOrderService().updateStatusToBackout({ reason, carrierOrderId }),
    ),
  toCarrierBackout: (consignmentId: string, done: Done) =>
    sendReason(consignmentId, done, reason =>
      consignments().updateStatusToCarrierBackout({ reason, consignmentId }),
    ),
};

function sendReason(id: string, done: Done, request: (reason: string) => Promise<unknown>) {
  const { exceptionReply: reason } = ExceptionStore;
  sentReasons.set(id, reason);
  return send(
    () => request(reason),
    () => {
      sentReasons.delete(id);
      return done();
    },
  );
}

function send(requestPromise: () => Promise<unknown>, done: Done): DealData {
  Toast.loading('加载中...');
  return {
    requestPromise,
    dealResponse(isDone) {
      if (!isDone) throw untold(TROUBLE);
      Toast.success('处理成功');
      return done();
    },
  };
}
