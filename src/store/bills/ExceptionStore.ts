import { BillReview } from '../../api/BillReview';
import type {
  CarrierOrderException,
  ConsignmentException,
  DriverException,
} from '../../api/bill/AbnormalServiceProxy';
import { notShown, TROUBLE } from '../../api/Refusal';
import { AccountSession } from '../../model/AccountSession';
import type { DealData } from '../../model/actions/DealData';
import { Toast } from '../../platform/Toast';
import { GetUserAppLimitStore } from '../account/GetUserAppLimitStore';

type Reported = Pick<DriverException, 'id' | 'consignmentId'>;
type Answered = Pick<DriverException, 'replyerStatus' | 'shipperConfirmStatus' | 'consignmentStatus'>;

/** After the waybill is signed, its problems need no answer. */
const isUnderWay = ({ consignmentStatus }: Answered) => consignmentStatus !== 'acceptance';
const isUndisposed = (trouble: Answered) => trouble.replyerStatus === 'undisposed' && isUnderWay(trouble);

/** Reloads the changed record. Its buttons stay locked until then. `now`: the record has left its list. */
export type Done = (now?: 'gone') => void | Promise<void>;

const consignments = () => BillReview.getConsignmentService();

/**
 * The reasons that were sent, but whose request is still running or has failed. The keys are the ids of the records.
 */
const sentReasons = new Map<string, string>();
AccountSession.onEnd(() => sentReasons.clear());

/** Problems on the road: the possible actions, and the rights and states that they need. */
export const ExceptionStore = {
  /** The text in the open dialog for a reason. */
  exceptionReply: '',

  setExceptionReply(text: string) {
    ExceptionStore.exceptionReply = text;
  },

  /** The initial text of the dialog. After a failed request, it is the last reason. */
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
  /** The server sets `signable` only for users with this right. */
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
      if (!isDone) throw notShown(TROUBLE);
      Toast.success('处理成功');
      return done();
    },
  };
}
