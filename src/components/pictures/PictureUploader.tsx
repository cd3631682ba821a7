import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useRef, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { getImageUrl, ImageFileType } from '../../api/Files';
import type { CameraMantleType } from '../../enums/AppEnums';
import { QMTScope } from '../../enums/SharedEnums';
import { Images } from '../../model/Images';
import { Toast } from '../../platform/Toast';
import { DeleteBadge } from '../buttons/DeleteBadge';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';
import { choosePicture } from './choosePicture';
import { EnlargeImageModal } from './EnlargeImageModal';
import { useUpload } from './useUpload';

/** `uri` is a file id or an address. */
export interface StoredPicture {
  uri: string;
}

interface Props {
  images?: StoredPicture[];
  maxLength?: number;
  cameraMantleType?: CameraMantleType;
  /** Gets the whole list after each upload and each deletion. Deleted pictures are only removed from the list. */
  onChangeImages?: (images: StoredPicture[]) => void;
}

const none: StoredPicture[] = [];

/** A row of pictures. A new picture is uploaded at once. */
export function PictureUploader({ images = none, maxLength, cameraMantleType, onChangeImages }: Props) {
  const viewer = useRef<EnlargeImageModal>(null);
  const { uploading, upload } = useUpload();
  // Two uploads may end before `images` has the first new picture, so remember the newest list here.
  const stored = useRef(images);
  const [followed, setFollowed] = useState(images);
  if (followed !== images) {
    setFollowed(images);
    stored.current = images;
  }

  const report = (next: StoredPicture[]) => {
    stored.current = next;
    onChangeImages?.(next);
  };

  const choose = async () => {
    const photo = await choosePicture({ cameraMantleType });
    return (
      photo && {
        imagePath: photo.uri,
        fileName: photo.fileName,
        type: 'image/jpeg',
        photoScope: QMTScope.ShipperRegister,
      }
    );
  };

  const add = () =>
    upload(choose(), uri => report([...stored.current, { uri }])).catch(() =>
      Toast.fail('请检查相机或相册使用权限!', 1),
    );

  const remove = (uri: string) => report(stored.current.filter(image => image.uri !== uri));

  const thumbnail = (address: string, enlarged = address) => (
    <OnceTouch accessibilityLabel="查看图片" onPress={() => viewer.current?.setEnlargeImgUrl(enlarged)}>
      <Image source={{ uri: address }} resizeMode="contain" style={styles.picture} />
    </OnceTouch>
  );

  return (
    <View style={styles.row}>
      {images.map(({ uri }) => (
        <View key={uri}>
          {thumbnail(getImageUrl(ImageFileType.Normal, uri, 'icon'), getImageUrl(ImageFileType.Normal, uri))}
          <DeleteBadge onPress={() => remove(uri)} />
        </View>
      ))}
      {uploading.map(({ imagePath: uri }) => (
        <View key={uri}>
          {thumbnail(uri)}
          <ActivityIndicator color={color.white_color} style={styles.progress} />
        </View>
      ))}
      {images.length + uploading.length < (maxLength || 2) && (
        <OnceTouch accessibilityLabel="添加图片" onPress={add}>
          <Image source={Images.icon_default_img} style={styles.picture} />
        </OnceTouch>
      )}
      <EnlargeImageModal ref={viewer} />
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  picture: { width: 100, height: 100, backgroundColor: color.bg_line_color },
  progress: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.3)', pointerEvents: 'none' },
});
