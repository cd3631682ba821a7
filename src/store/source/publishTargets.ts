import type { AgentShipper } from '../../api/auth/EnterpriseServiceProxy';
import { RoleEnum } from '../../enums/AppEnums';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';

export interface Option {
  name: string;
  value: string;
}

type Offer = [name: string, value: string, isOffered?: boolean];

const offered = (offers: Offer[]): Option[] =>
  offers.flatMap(([name, value, isOffered]) => (isOffered ? [{ name, value }] : []));

const sourceOrderSet = () => LoginStore.patternSet.sourceOrderSet ?? {};

/** The possible targets of a goods source, such as carriers or drivers. They depend on the shipper's certifications. */
export function targetsFor(shipper?: Partial<AgentShipper>) {
  const { carrierBidding, assignCarrier, assignDrvier, delegatePlatform } = sourceOrderSet();
  const { isPlatformCarrier, isAgentCarrier } = shipper ?? LoginStore.userInfo;
  const hasDrivers = shipper
    ? shipper.carrierState === 'audited' && shipper.shipperState === 'audited'
    : assignDrvier && GlobalDataUtils.getAudited() === RoleEnum.CarrierAndBroker;
  return offered([
    ['外包承运商', 'carrierOrder', carrierBidding || assignCarrier],
    ['司机运输', 'consignment', hasDrivers],
    ['委托平台', 'platformAppoint', delegatePlatform && !isPlatformCarrier && !isAgentCarrier],
  ]);
}

/** The ways to publish for a target. */
export function modesFor(target?: string) {
  const { carrierBidding, assignCarrier, assignDrvier } = sourceOrderSet();
  return offered([
    ['委托平台', 'delegate', target === 'platformAppoint'],
    ['司机抢单', 'scramble', target === 'consignment' && assignDrvier],
    ['自选司机', 'driver', target === 'consignment' && assignDrvier],
    ['自选承运商', 'assign', target === 'carrierOrder' && assignCarrier],
    ['承运竞价', 'bidding', target === 'carrierOrder' && carrierBidding],
  ]);
}

/** The kinds of business. The platform can switch on more than the first one. */
export const patternsOffered = () =>
  offered([
    ['大宗业务模式', 'normal', true],
    ['砂石/土渣模式', 'dinas', sourceOrderSet().openDinas],
  ]);

/** Loads the platform's settings if they are missing or allow nothing. If the user may not publish at all, a toast says so. */
export async function prepareTargets() {
  if (!targetsFor().length) await LoginStore.getPatternSet();
  if (LoginStore.isPatternSetKnown && !targetsFor().length) Toast.fail('你没有创建货源权限！');
}
