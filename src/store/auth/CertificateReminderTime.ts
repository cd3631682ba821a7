import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { LoginStore } from '../account/LoginStore';

/** Milliseconds between two reminders. */
const REST = 120_000;

const accountKey = () => `${StorageKeys.certificatesReturnKey}-${LoginStore.userInfo.accountName}`;
const today = () => String(new Date().getDate());

/** Stores when the reminder of expired certificates was last shown and closed. */
export const CertificateReminderTime = {
  /** True if the user has not closed the reminder today. */
  certificatesReturnLocalTime: async () => (await StorageUtil.getStringData(accountKey())) !== today(),

  saveCertificatesReturnLocalTime: () => StorageUtil.saveStringData(accountKey(), today()),

  setLocaTime: () => StorageUtil.saveStringData(StorageKeys.LocalTimeKey, String(Date.now())),

  contrastLocaTime: async () =>
    Date.now() - Number(await StorageUtil.getStringData(StorageKeys.LocalTimeKey)) > REST,
};
