import { applicationId } from 'expo-application';
import { Linking } from 'react-native';
import { BuildConfig } from './BuildConfig';

interface StoreRecord {
  trackName?: string;
  trackViewUrl?: string;
  version?: string;
}

const LOOKUP = 'https://itunes.apple.com/cn/lookup';

async function lookUp(query: string): Promise<StoreRecord | undefined> {
  const answer = await fetch(`${LOOKUP}?${query}`).then(response => response.json());
  return answer.results?.[0];
}

/** Compares the numbers between the dots, as far as both versions have them. */
function isNewer(version: string, installed: string) {
  const other = installed.split('.');
  for (const [index, segment] of version.split('.').entries()) {
    const difference = Number(segment) - Number(other[index]);
    if (difference) return difference > 0;
  }
  return false;
}

/** Opens the app's page in the App Store if there is a newer version. Answers whether there is one. */
export async function openNewerStoreVersion() {
  const { appleId, appName, currentVersion } = BuildConfig;
  const byBundle = applicationId
    ? await lookUp(`bundleId=${applicationId}`).catch(() => undefined)
    : undefined;
  const record = byBundle ?? (appleId ? await lookUp(`id=${appleId}`) : undefined);
  if (!record?.trackName?.includes(appName) || !record.trackViewUrl || !record.version)
    throw new Error('The App Store does not name the app');
  const isNew = isNewer(record.version, currentVersion);
  if (isNew) await Linking.openURL(record.trackViewUrl);
  return isNew;
}
