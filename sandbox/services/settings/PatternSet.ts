/*
 * Answers the app details, the rules and the pattern from the platform's settings.
 */
import type { Call, Service } from '../../Service';

export const PatternSet: Service = {
  get: {
    GetAppInfo: ({ platform: { settings } }: Call) => ({ app: settings.app, reg: settings.rules }),
    GetPatternSet: ({ platform: { settings } }: Call) => settings.pattern,
  },
};
