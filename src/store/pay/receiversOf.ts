import { BillReview } from '../../api/BillReview';
import type { SettleAccountPayWayEnum } from '../../enums/SharedEnums';

/** The accounts of a driver, or of his captain, to which a freight can go in this way. */
export async function receiversOf(
  payWay: SettleAccountPayWayEnum,
  driverId: string,
  belong?: string,
  search?: string,
) {
  const organisation = undefined;
  const isSearched = true;
  const isOnlyOfCaptain = false;
  const answer = await BillReview.getSettleAccountService().getPayData(
    payWay,
    driverId,
    search,
    organisation,
    'driver',
    'driverSettle',
    isSearched,
    belong,
    isOnlyOfCaptain,
  );
  return answer?.receiveList ?? [];
}
