import { BuildConfig } from './BuildConfig';
import { ThirdParties } from './ThirdParties';

async function load() {
  const { bugsnagKey } = BuildConfig;
  await ThirdParties.consent;
  if (!bugsnagKey) return;
  const { default: Bugsnag } = await import('@bugsnag/expo');
  return Bugsnag.start({
    apiKey: bugsnagKey,
    // The client also reports unhandled rejections. A `Refusal` is no crash, and may contain personal data.
    onError: ({ originalError }) => originalError instanceof Error,
    // Queries contain tokens and phone numbers.
    onBreadcrumb({ metadata }) {
      if (metadata.url) metadata.url = String(metadata.url).split('?')[0];
    },
  });
}

/** Creates the client for crash reports. Until the user has consented, errors wait and are not sent. */
export function createCrashReport() {
  const client = load();
  return {
    async notify(error: Error) {
      // biome-ignore lint/suspicious/noConsole: only during development
      if (__DEV__) console.error(error);
      (await client)?.notify(error);
    },
  };
}
