import type { Call, Service } from '../../Service';

export const Consignment: Service = {
  get: {
    GetProcessSetting: ({ platform }: Call) => ({
      items: Object.entries(platform.settings.process).map(([currentStatus, picMaxNum]) => ({
        currentStatus,
        picMaxNum,
      })),
    }),
  },
};
