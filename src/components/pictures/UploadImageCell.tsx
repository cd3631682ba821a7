import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { SCREEN_WIDTH } from 'qmt-app-basic-module/src/Scaling';
import { type ReactNode, useRef } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  View,
} from 'react-native';
import type { CameraMantleType } from '../../enums/AppEnums';
import { QMTScope } from '../../enums/SharedEnums';
import { Images } from '../../model/Images';
import { Toast } from '../../platform/Toast';
import { DeleteBadge } from '../buttons/DeleteBadge';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { choosePicture } from './choosePicture';
import { EnlargeImageModal } from './EnlargeImageModal';
import { useUpload } from './useUpload';

export interface UploadImageCellProps {
  /** The address of the stored picture. Empty if there is none. */
  imageUrl?: string;
  placeHolderImage?: ImageSourcePropType;
  bottomTitle?: string;
  imgStyle?: StyleProp<ImageStyle>;
  bottomTextStyle?: StyleProp<TextStyle>;
  testID?: string;
  /** Whether the user can choose another picture. */
  canClick?: boolean;
  /** If set, the picture is hidden, and a touch shows this text. */
  privateTips?: string;
  scope?: QMTScope;
  cameraMantleType?: CameraMantleType;
  /** Gets the file id of the new picture, or "" if the user has deleted it. */
  callback?: (fileId: string) => void;
  /** Shown on top of the picture. */
  children?: ReactNode;
}

/** The field for one picture in a form. */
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
  callback,
  children,
}: UploadImageCellProps) {
  const viewer = useRef<EnlargeImageModal>(null);
  const { upload } = useUpload();
  const isBusy = useRef(false);
  const isFilled = imageUrl.includes('http');
  const picture = imageUrl ? { uri: imageUrl } : placeHolderImage;

  const choose = async () => {
    const photo = await choosePicture({ quality: 0.5, cameraMantleType });
    if (!photo) return;
    return {
      imagePath: photo.uri,
      fileName: photo.fileName,
      type: 'image/jpeg',
      photoScope: scope,
      isCancelToastTip: true,
      failTips: '图片上传失败!',
    };
  };

  const fill = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    try {
      await upload(choose(), fileId => callback?.(fileId));
    } catch {
      Toast.fail('相机打开错误！');
    } finally {
      isBusy.current = false;
    }
  };

  const press = () => {
    if (privateTips) Toast.info(privateTips);
    else if (isFilled) viewer.current?.setEnlargeImgUrl(imageUrl);
    else if (canClick) fill();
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
        {children}
        {canClick && isFilled && <DeleteBadge onPress={() => callback?.('')} />}
      </View>
      {!!bottomTitle && <Text style={bottomTextStyle ?? styles.title}>{bottomTitle}</Text>}
      <EnlargeImageModal ref={viewer} />
    </View>
  );
}

/** Two pictures fit side by side. */
const WIDTH = (SCREEN_WIDTH - 2 * 16 - 6) / 2;

const { color } = ThemeColors;

const styles = Styles.create({
  picture: { width: -WIDTH, height: -WIDTH / 1.6, backgroundColor: color.bg_line_color },
  title: {
    marginTop: 8,
    marginBottom: 10,
    textAlign: 'center',
    fontSize: 11,
    color: color.text_second_auxiliary_color,
  },
});
