import { observer } from 'mobx-react';
import { useContext, useEffect } from 'react';
import { View } from 'react-native';
import { getImageUrl, ImageFileType } from '../../api/Files';
import type { OcrTyle } from '../../enums/AppEnums';
import type { FormPictures, PictureField } from '../../model/pictures/FormPictures';
import type { AuthFieldName } from '../../model/settings/AuthFieldSettingStore';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { ScreenUploads } from './ScreenUploads';
import { UploadImageCell, type UploadImageCellProps } from './UploadImageCell';

/** One picture in a form. */
export interface PictureSlot<Form> extends Omit<UploadImageCellProps, 'callback' | 'children' | 'imageUrl'> {
  /** The field of the form for the file id. */
  name: PictureField<Form>;
  /** The kind of document. If the server can read it, its data fills the form. */
  ocrType?: OcrTyle;
}

/** A picture that is required only if the platform's settings say so. */
export interface AskedPicture<Form> {
  slot: PictureSlot<Form>;
  /** The name of this setting. */
  rule: AuthFieldName;
  /** The message if the picture is missing. */
  missing: string;
}

/** Milliseconds that a pressed button waits while the server reads a picture. */
const LONGEST_READING = 5000;

interface Props<Form extends object> {
  pictures: FormPictures<Form>;
  slot: PictureSlot<Form>;
}

/** The field for a picture whose data fills the form. */
export const DocumentSlot = observer(
  <Form extends object>({ pictures, slot: { name, ocrType, ...cell } }: Props<Form>) => {
    const reading = pictures.reading(name);
    const screen = useContext(ScreenUploads);
    const isRead = reading === 'running';
    // Buttons wait until the picture is read, as its data changes other fields.
    useEffect(() => {
      if (!isRead) return;
      const end = screen.begin();
      const timer = setTimeout(end, LONGEST_READING);
      return () => {
        clearTimeout(timer);
        end();
      };
    }, [isRead, screen]);
    return (
      <UploadImageCell
        imgStyle={styles.picture}
        {...cell}
        imageUrl={getImageUrl(ImageFileType.Normal, pictures.fileId(name))}
        callback={fileId => (fileId ? pictures.put(name, fileId, ocrType) : pictures.remove(name))}
      >
        {reading && (
          <View style={[styles.cover, reading === 'failed' && styles.failed]}>
            <Text style={styles.text}>{reading === 'failed' ? '未识别出证件内容' : '识别中...'}</Text>
          </View>
        )}
      </UploadImageCell>
    );
  },
);

const { color } = ThemeColors;

const styles = Styles.create({
  picture: { width: 150, height: 94, borderRadius: 4, backgroundColor: color.bg_line_color },
  cover: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: 'rgba(0,0,0,0.4)',
    pointerEvents: 'none',
  },
  failed: { height: 24, backgroundColor: 'rgba(0,0,0,0.6)' },
  text: { color: color.white_color, fontSize: 11, fontWeight: 'bold' },
});
