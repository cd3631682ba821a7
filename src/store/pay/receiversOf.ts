import { BillReview } from '../../api/BillReview';
import type { SettleAccountPayWayEnum } from '../../enums/SharedEnums';

/** The accounts of a driver, or of his captain, that can receive the freight. */
export async function receiversOf(
  payWay: SettleAccountPayWayEnum,
  driverId: string,
  belong?: string,
  search?: string,
) {
  const answer = await BillReview.getSettleAccountService().getPayData(
    payWay,
    driverId,
    search,
    /* receiverOrgCode */ undefined,
    'driver',
    'driverSettle',
    /* isUseReceiverName */ true,
    belong,
    /* isOnlyDriverCaptionData */ false,
  );
  return answer?.receiveList ?? [];
}
