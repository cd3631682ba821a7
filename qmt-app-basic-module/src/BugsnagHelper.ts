interface CrashReportClient {
  notify(error: Error): void;
}

/** Sends errors to the crash reports. */
export class BugsnagHelper {
  /** The app sets this, to create its real client. The default client ignores errors. */
  static createClient: () => CrashReportClient = () => ({ notify: () => {} });

  private static client?: CrashReportClient;

  static init() {
    BugsnagHelper.getBugsnag();
  }

  static getBugsnag() {
    BugsnagHelper.client ??= BugsnagHelper.createClient();
    return BugsnagHelper.client;
  }

  /** Sends texts and `Error`s. The server's refusals are neither and are not sent. Before `init` nothing is sent. */
  static notify(reason: unknown) {
    if (typeof reason === 'string') BugsnagHelper.notify(new Error(reason));
    else if (reason instanceof Error) BugsnagHelper.client?.notify(reason);
  }
}
