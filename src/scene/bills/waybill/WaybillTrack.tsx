import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { useCallback, useEffect, useState } from 'react';
import { BillReview } from '../../../api/BillReview';
import { mustExist } from '../../../api/mustExist';
import type { WebPageProps } from '../../../components/WebViewSwitch/WebPage';
import { WebViewSwitch } from '../../../components/WebViewSwitch/WebViewSwitch';
import { Toast } from '../../../platform/Toast';

interface Props {
  title?: string;
  /** The id of the waybill. */
  consignmentId?: string;
  /** The address of the page, if there is no `consignmentId`. */
  url?: string;
}

/** The way of a truck on a map, which is a web page of the platform. */
export function WaybillTrack({ title, consignmentId, url = '' }: Props) {
  const [address, setAddress] = useState(consignmentId ? '' : url);
  const [failure, setFailure] = useState<WebPageProps['failure']>();

  const find = useCallback(async () => {
    if (!consignmentId) return;
    setFailure(undefined);
    const endLoading = Toast.loading('加载中...');
    try {
      const page = await mustExist(BillReview.getConsignmentService().getTrackAddress());
      setAddress(`${page}?consignmentId=${consignmentId}&token=${ApiTokenService.getToken()}&isApp=true`);
    } catch (reason) {
      setFailure({ reason, findAgain: find });
    } finally {
      endLoading();
    }
  }, [consignmentId]);
  useEffect(() => {
    find();
  }, [find]);

  return <WebViewSwitch url={address} failure={failure} title={title} />;
}
