import { Storage } from '../../platform/Storage';

/** Stores texts and objects on the phone. Errors are ignored: damaged data reads as if there were none. */
export class StorageUtil {
  static async saveStringData(key: string, text: string) {
    await Storage.write(key, text).catch(() => {});
  }

  /** Removes double quotes, because some texts are stored as JSON. */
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
