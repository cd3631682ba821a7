import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { LoginStore } from '../account/LoginStore';

/** The user works for the platform itself, or for an agent that transports in the platform's name. */
export const isPlatformSharing = () => {
  const { orgCode, isAgentCarrier } = LoginStore.userInfo;
  return orgCode === GlobalDataUtils.getOrgCode() || !!isAgentCarrier;
};
