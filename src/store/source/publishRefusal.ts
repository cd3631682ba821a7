import type { AssignMode } from '../../enums/SharedEnums';
import { GetUserAppLimitStore } from '../account/GetUserAppLimitStore';

const needed = {
  assign: ['SourceOrderLimitAssign', '你没有权限指派承运方'],
  driver: ['SourceOrderLimitDispatch', '你没有货源直发权限'],
  scramble: ['SourceOrderLimitScrabmle', '你没有发布抢单权限'],
  bidding: ['SourceOrderLimitBidding', '你没有发布承运竞价权限'],
} as const;

/** The reason why the user may not publish in this way. Undefined if he may. */
export function publishRefusal(mode?: AssignMode) {
  const [right, refusal] = needed[mode as keyof typeof needed] ?? [];
  return right && !GetUserAppLimitStore[right] ? refusal : undefined;
}
