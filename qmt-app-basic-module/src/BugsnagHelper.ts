interface CrashReportClient {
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

  /** Takes whatever was thrown; a refusal, which is no error, is not sent. Nor is anything before `init`. */
  static notify(reason: unknown) {
    if (typeof reason === 'string') BugsnagHelper.notify(new Error(reason));
    else if (reason instanceof Error) BugsnagHelper.client?.notify(reason);
  }
}
