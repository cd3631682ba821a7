import { AuthApi } from '../../api/AuthApi';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { Toast } from '../../platform/Toast';

/** Tells whether a paper of the driver or the car keeps them from leaving, and says which. */
export async function certificateExpired(driverId?: string, carId?: string) {
  if (AuthFieldSettingStore.CertificateExpired) return false;
  const [warning] = await AuthApi.getDriverServiceProxyService().getImgTops(driverId, carId);
  if (warning) Toast.fail(warning.error);
  return !!warning;
}
