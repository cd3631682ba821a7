import type { AuditState } from '../../enums/AuthEnums';
import { LoginStore } from './LoginStore';

const progress: Partial<Record<AuditState, string>> = {
  auditing: '认证还未通过',
  auditReject: '认证被拒绝',
  auditRepulse: '认证被拒绝',
};

/** Why a user without certification may not continue. `missing` is for a user who has not handed one in. */
export function whyUncertified(missing: string, state?: AuditState, kind = '企业', purpose = '使用该功能') {
  const news = state && progress[state];
  return news ? `您${kind}${news}，暂时无法${purpose}` : missing;
}

/** For a user who is neither a certified shipper nor a certified carrier. */
export function whyNoRole() {
  const { carrierState, shipperState } = LoginStore.userInfo;
  const state = [carrierState, shipperState].find(state => state && state !== 'none');
  return whyUncertified('请先完成企业认证!', state);
}
