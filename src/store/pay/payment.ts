import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData } from '../../model/actions/DealData';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

interface Payment {
  subject: string;
  requestPromise: () => Promise<{ redirectUrl?: string }>;
  tellPaid: () => void;
  /** Called if the bank's page cannot open, because the user has left the payment. */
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
  const { isOpen } = Router.here();
  return {
    requestPromise,
    dealResponse(answer) {
      if (!answer?.redirectUrl) return tellPaid();
      Toast.hideLoading();
      if (!isOpen()) tellUnpaid();
    },
    goesOn: answer => !!answer?.redirectUrl && isOpen(),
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
