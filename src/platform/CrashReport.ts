import { BuildConfig } from './BuildConfig';
import { ThirdParties } from './ThirdParties';

async function load() {
  const { bugsnagKey } = BuildConfig;
  await ThirdParties.consent;
  if (!bugsnagKey) return;
  const { default: Bugsnag } = await import('@bugsnag/expo');
  return Bugsnag.start({
    apiKey: bugsnagKey,
    // The client also takes what nobody has caught. A refusal is no crash, and holds what the server has said.
    onError: ({ originalError }) => originalError instanceof Error,
    // Queries carry tokens and phone numbers.
    onBreadcrumb({ metadata }) {
      if (metadata.url) metadata.url = String(metadata.url).split('?')[0];
    },
  });
}

/** Makes the crash-report client. It keeps what it is told until the user has consented. */
export function createCrashReport() {
  const client = load();
  return {
    async notify(error: Error) {
      (await client)?.notify(error);
    },
  };
}
