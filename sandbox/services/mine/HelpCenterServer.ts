/*
 * Builds the address of the help page from the platform's pagesUrl.
 */
import type { Call, Service } from '../../Service';

export const HelpCenterServer: Service = {
  get: { GetHelpCenterUrl: ({ platform }: Call) => ({ url: `${platform.pagesUrl}/help` }) },
};
