import { GetUserAppLimitStore } from '../../../store/account/GetUserAppLimitStore';

export function mayBid({ showInfo }: { showInfo: (text: string) => void }) {
  const { CarrierOrderLimitBidding } = GetUserAppLimitStore;
  if (!CarrierOrderLimitBidding) showInfo('你没有权限访问该模块');
  return !!CarrierOrderLimitBidding;
}
