import { AuthApi } from '../../api/AuthApi';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { Toast } from '../../platform/Toast';

/** Checks whether papers of the driver or the car have expired. If so, a toast says which. */
export async function certificateExpired(driverId?: string, carId?: string) {
  if (AuthFieldSettingStore.CertificateExpired) return false;
  const [warning] = await AuthApi.getDriverServiceProxyService().getImgTops(driverId, carId);
  if (warning) Toast.fail(warning.error);
  return !!warning;
}
