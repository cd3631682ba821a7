import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { LoginStore } from '../account/LoginStore';

const accountKey = () => `${StorageKeys.certificatesReturnKey}-${LoginStore.userInfo.accountName}`;
const today = () => String(new Date().getDate());

/** When the reminder of expired certificates was closed last. */
export const CertificateReminderTime = {
  /** Whether the account has not closed the reminder today. */
  certificatesReturnLocalTime: async () => (await StorageUtil.getStringData(accountKey())) !== today(),

  saveCertificatesReturnLocalTime: () => StorageUtil.saveStringData(accountKey(), today()),
};
