import { Storage } from '../../platform/Storage';

/** Keeps texts and records on the phone. No operation fails: a damaged copy reads like a missing one. */
export class StorageUtil {
  static async saveStringData(key: string, text: string) {
    await Storage.write(key, text).catch(() => {});
  }

  /** Double quotes are dropped: a text that was once stored as JSON reads like any other. */
  static async getStringData(key: string) {
    const text = await Storage.read(key).catch(() => null);
    return text?.replace(/"/g, '') ?? '';
  }

  static saveObjectData(key: string, value: unknown) {
    return StorageUtil.saveStringData(key, JSON.stringify(value));
  }

  static async getObjectData<T>(key: string): Promise<T | undefined> {
    try {
      return JSON.parse((await Storage.read(key)) ?? '') ?? undefined;
    } catch {
      return undefined;
    }
  }

  static async clearData(key: string) {
    await Storage.remove(key).catch(() => {});
  }
}
