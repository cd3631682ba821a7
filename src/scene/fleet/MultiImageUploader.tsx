import { useRef } from 'react';
import { View } from 'react-native';
import { getImageUrl, ImageFileType } from '../../api/Files';
import { UploadImageCell } from '../../components/pictures/UploadImageCell';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import type { QMTScope } from '../../enums/SharedEnums';
import { FleetImages } from './FleetImages';

interface Props {
  title: string;
  scope: QMTScope;
  maxLength: number;
  /** The user can add and remove pictures. */
  canClick: boolean;
  /** If set, the pictures are masked, and a press shows this text. */
  privateTips?: string;
  fileIds: string[];
  /** Called after each change, with the ids of all pictures. */
  imagesUpdate: (fileIds: string[]) => void;
}

/** A list of pictures with a title. */
export function MultiImageUploader({ title, fileIds, imagesUpdate, maxLength, ...cell }: Props) {
  // The user may remove a picture while another one is uploading.
  const stored = useRef(fileIds);
  stored.current = fileIds;

  return (
    <View style={styles.block}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.pictures}>
        {fileIds.map(fileId => (
          <UploadImageCell
            {...cell}
            key={fileId}
            imgStyle={styles.picture}
            imageUrl={getImageUrl(ImageFileType.Normal, fileId)}
            callback={() => imagesUpdate(stored.current.filter(id => id !== fileId))}
          />
        ))}
        {cell.canClick && fileIds.length < maxLength && (
          <UploadImageCell
            {...cell}
            key="add"
            privateTips={undefined}
            imgStyle={styles.picture}
            placeHolderImage={FleetImages.add_max_img_icon}
            callback={fileId => imagesUpdate([...stored.current, fileId])}
          />
        )}
      </View>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  block: { paddingHorizontal: 16, paddingBottom: 16, backgroundColor: color.white_color },
  title: {
    paddingVertical: 14,
    color: color.text_routine_color,
    fontSize: 15,
    lineHeight: 20,
    fontWeight: 'bold',
  },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  picture: { width: 150, height: 94, borderRadius: 4, backgroundColor: color.bg_line_color },
});
