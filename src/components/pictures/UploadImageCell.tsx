import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { SCREEN_WIDTH } from 'qmt-app-basic-module/src/Scaling';
import { useRef } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  View,
} from 'react-native';
import { deleteDiskImageFile, getFileId } from '../../api/Files';
import type { CameraMantleType } from '../../enums/AppEnums';
import { QMTScope } from '../../enums/SharedEnums';
import { Images } from '../../model/Images';
import { Toast } from '../../platform/Toast';
import { DeleteBadge } from '../buttons/DeleteBadge';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { choosePicture } from './choosePicture';
import { EnlargeImageModal } from './EnlargeImageModal';
import { useUpload } from './useUpload';

interface Props {
  /** The address of the stored picture; empty while there is none. */
  imageUrl?: string;
  placeHolderImage?: ImageSourcePropType;
  bottomTitle?: string;
  imgStyle?: StyleProp<ImageStyle>;
  bottomTextStyle?: StyleProp<TextStyle>;
  testID?: string;
  /** Offers to delete the picture. */
  canClick?: boolean;
  /** Masks the picture; shown when the slot is touched. */
  privateTips?: string;
  scope?: QMTScope;
  cameraMantleType?: CameraMantleType;
  /** Removes the stored file at once; otherwise the owner is given its id and decides. */
  isDeleteImg?: boolean;
  /** Receives the id of a new picture, and "" when the slot was emptied. */
  callback?: (fileId: string) => void;
  deleteImage?: (fileId: string) => void;
}

/** One picture of a form. It shows what its owner has stored. */
export function UploadImageCell({
  imageUrl = '',
  placeHolderImage,
  bottomTitle,
  imgStyle,
  bottomTextStyle,
  testID,
  canClick = true,
  privateTips,
  scope = QMTScope.CarrierRegister,
  cameraMantleType,
  isDeleteImg = true,
  callback,
  deleteImage,
}: Props) {
  const viewer = useRef<EnlargeImageModal>(null);
  const { upload } = useUpload();
  const isBusy = useRef(false);
  const isFilled = imageUrl.includes('http');
  const picture = imageUrl ? { uri: imageUrl } : placeHolderImage;

  /** One thing at a time: a late answer would otherwise clear the picture that came after it. */
  const alone = async (work: () => Promise<void>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    await work().finally(() => {
      isBusy.current = false;
    });
  };

  const fill = async () => {
    try {
      const photo = await choosePicture({ quality: 0.5, cameraMantleType });
      if (!photo) return;
      const options = {
        imagePath: photo.uri,
        fileName: photo.fileName,
        type: 'image/jpeg',
        photoScope: scope,
        isCancelToastTip: true,
        failTips: '图片上传失败!',
      };
      await upload(options, fileId => callback?.(fileId));
    } catch {
      Toast.fail('相机打开错误！');
    }
  };

  const press = () => {
    if (privateTips) Toast.info(privateTips);
    else if (isFilled) viewer.current?.setEnlargeImgUrl(imageUrl);
    else alone(fill);
  };

  const remove = async () => {
    const fileId = getFileId(imageUrl);
    if (isDeleteImg) await deleteDiskImageFile([fileId], true);
    else deleteImage?.(fileId);
    callback?.('');
  };

  return (
    <View>
      <View>
        <OnceTouch accessibilityLabel={bottomTitle || '图片'} testID={testID} onPress={press}>
          <Image
            source={privateTips ? Images.common.sensitive_icon : picture}
            resizeMode="contain"
            style={imgStyle ?? styles.picture}
          />
        </OnceTouch>
        {canClick && isFilled && <DeleteBadge onPress={() => alone(remove)} />}
      </View>
      {!!bottomTitle && <Text style={bottomTextStyle ?? styles.title}>{bottomTitle}</Text>}
      <EnlargeImageModal ref={viewer} />
    </View>
  );
}

/** Two slots stand side by side. */
const WIDTH = (SCREEN_WIDTH - 2 * 16 - 6) / 2;

const styles = Styles.create({
  picture: { width: -WIDTH, height: -WIDTH / 1.6, backgroundColor: '#f5f5f5' },
  title: { marginTop: 8, marginBottom: 10, textAlign: 'center', fontSize: 11, color: '#999' },
});
