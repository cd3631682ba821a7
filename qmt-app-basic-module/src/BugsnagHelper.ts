export interface CrashReportClient {
  notify(error: Error): void;
}

/** The one place through which errors go to the crash reports. */
export class BugsnagHelper {
  /** The app says here how its client is made; without one, errors go nowhere. */
  static createClient: () => CrashReportClient = () => ({ notify: () => {} });

  private static client?: CrashReportClient;

  static init() {
    BugsnagHelper.getBugsnag();
  }

  static getBugsnag() {
    BugsnagHelper.client ??= BugsnagHelper.createClient();
    return BugsnagHelper.client;
  }

  /** Before `init` nothing is sent: the user has not agreed to it yet. */
  static notify(error: Error | string) {
    BugsnagHelper.client?.notify(typeof error === 'string' ? new Error(error) : error);
  }
}
