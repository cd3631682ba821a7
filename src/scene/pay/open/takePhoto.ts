import { uploadFile } from '../../../api/Files';
import { choosePicture } from '../../../components/pictures/choosePicture';
import { CameraMantleType } from '../../../enums/AppEnums';
import { QMTScope } from '../../../enums/SharedEnums';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';

/** Takes a photo of a bank card, then opens the scene that reads its number. */
export async function takePhoto(callBack: (cardNumber: string) => void) {
  const here = Router.here();
  try {
    const photo = await choosePicture(
      { cameraMantleType: CameraMantleType.BankCard, cameraType: 'back' },
      { camera: '拍照' },
    );
    if (!photo) return;
    const imageId = await uploadFile({
      imagePath: photo.uri,
      fileName: photo.fileName,
      photoScope: QMTScope.DriverRegister,
      isCancelToastTip: true,
    });
    if (here.isOnTop()) Router.push('BankCardOcr', { imageId, callBack });
  } catch {
    Toast.fail('请检查相机或相册权限', 1);
  }
}
