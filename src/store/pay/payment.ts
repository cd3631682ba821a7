import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData } from '../../model/actions/DealData';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

interface Payment {
  subject: string;
  requestPromise: () => Promise<{ redirectUrl?: string }>;
  /** False if the user has left the payment, or has typed another one before a late answer. */
  isShown: () => boolean;
  tellPaid: () => void;
  tellUnpaid: () => void;
  /** Opens the next page after the payment. */
  goOn: () => void;
}

/** A payment. If its answer has a `redirectUrl`, the user pays on a page of the bank. */
export const payment = ({
  subject,
  requestPromise,
  isShown,
  tellPaid,
  tellUnpaid,
  goOn,
}: Payment): DealData<{ redirectUrl?: string }> => ({
  requestPromise,
  dealResponse(answer) {
    if (!answer?.redirectUrl) return tellPaid();
    Toast.hideLoading();
    if (!isShown()) tellUnpaid();
  },
  goesOn: answer => !!answer?.redirectUrl && isShown(),
  leadOn(answer) {
    const url = answer?.redirectUrl;
    if (!isShown()) return url ? tellUnpaid() : undefined;
    if (!url) return goOn();
    const callBack = () => {
      ActionLocks.settle(subject);
      tellPaid();
      goOn();
    };
    Router.push('CommonWebPage', { url, title: '单车结算', callBack });
  },
});
