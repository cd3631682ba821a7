/*
 * Answers the system settings. The two addresses stand after the spread, so they replace
 * configured ones.
 */
import type { SysConfig } from '../../../src/api/auth/SysConfigServiceServiceProxy';
import type { Call, Service } from '../../Service';

export const SysConfigService: Service = {
  get: {
    GetSysConfig: ({ platform: { settings, pagesUrl } }: Call): SysConfig => ({
      SysConfigObj: { ...settings.system, serviceURL: pagesUrl, apiServiceURL: '' },
    }),
  },
};
