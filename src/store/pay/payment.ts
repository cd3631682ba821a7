import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData } from '../../model/actions/DealData';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

interface Payment {
  subject: string;
  requestPromise: () => Promise<{ redirectUrl?: string }>;
  tellPaid: () => void;
  /** Called if the bank's page does not open, because the user has left or changed the payment. */
  tellUnpaid: () => void;
  /** Opens the next page after the payment. */
  goOn: () => void;
}

/** A payment. If its answer has a `redirectUrl`, the user pays on a page of the bank. */
export function payment({
  subject,
  requestPromise,
  tellPaid,
  tellUnpaid,
  goOn,
}: Payment): DealData<{ redirectUrl?: string }> {
  return {
    requestPromise,
    dealResponse(answer, isGoingOn) {
      if (!answer?.redirectUrl) return tellPaid();
      Toast.hideLoading();
      if (!isGoingOn) tellUnpaid();
    },
    goesOn: answer => !!answer?.redirectUrl,
    leadOn(answer) {
      if (!answer?.redirectUrl) return goOn();
      const callBack = () => {
        ActionLocks.settle(subject);
        tellPaid();
        goOn();
      };
      Router.push('CommonWebPage', { url: answer.redirectUrl, title: '单车结算', callBack });
    },
  };
}
