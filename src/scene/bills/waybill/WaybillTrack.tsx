import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { useCallback, useEffect, useState } from 'react';
import { BillReview } from '../../../api/BillReview';
import { WebViewSwitch } from '../../../components/WebViewSwitch/WebViewSwitch';
import { Toast } from '../../../platform/Toast';

interface Props {
  title?: string;
  /** The waybill whose way is shown. */
  consignmentId?: string;
  /** The address of another track page, used where no waybill is given. */
  url?: string;
}

/** The way of a truck on a page of the platform. */
export function WaybillTrack({ title, consignmentId, url = '' }: Props) {
  const [address, setAddress] = useState(consignmentId ? '' : url);
  const [isFailed, setFailed] = useState(false);

  const find = useCallback(async () => {
    if (!consignmentId) return;
    setFailed(false);
    const endLoading = Toast.loading('加载中...');
    const page = await BillReview.getConsignmentService()
      .getTrackAddress()
      .catch(() => '');
    endLoading();
    if (page)
      setAddress(`${page}?consignmentId=${consignmentId}&token=${ApiTokenService.getToken()}&isApp=true`);
    setFailed(!page);
  }, [consignmentId]);
  useEffect(() => {
    find();
  }, [find]);

  return <WebViewSwitch url={address} findAgain={isFailed ? find : undefined} title={title} />;
}
