import type { Call, Service } from '../Service';

export const SysConfigService: Service = {
  get: {
    GetSysConfig: ({ platform: { settings, pagesUrl } }: Call) => ({
      SysConfigObj: { ...settings.system, serviceURL: pagesUrl, apiServiceURL: '' },
    }),
  },
};
