import { memo } from 'react';
import { Image, Pressable, View } from 'react-native';
import type { FeedbackThreadEntry } from '../../../api/auth/FeedBackServiceProxy';
import { getImageUrl, ImageFileType } from '../../../api/Files';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { FeedBackFrom } from '../../../enums/AuthEnums';
import { decodeHtml } from '../../../model/format/HtmlText';
import { Images } from '../../../model/Images';
import { MineImages } from '../MineImages';

interface Props {
  entry: FeedbackThreadEntry;
  onPicture: (url: string) => void;
}

/** One message of a feedback: the platform's on the left, the user's on the right. */
export const FeedbackBubble = memo(({ entry, onPicture }: Props) => {
  const isPlatform = entry.feedBackFrom === FeedBackFrom.FromPlate;
  return (
    <View style={styles.entry}>
      <Text style={styles.time}>{entry.datetime_str}</Text>
      <View style={[styles.line, !isPlatform && styles.own]}>
        <Image
          source={isPlatform ? MineImages.icon_my_kefu_header : Images.icon_my_defautp}
          style={styles.avatar}
        />
        <View style={styles.bubble}>
          <Text style={styles.text}>{decodeHtml(entry.contetns)}</Text>
          <View style={styles.pictures}>
            {entry.picID?.filter(Boolean).map(id => (
              <Pressable
                key={id}
                accessibilityRole="imagebutton"
                accessibilityLabel="放大图片"
                onPress={() => onPicture(getImageUrl(ImageFileType.Normal, id, 'source'))}
              >
                <Image source={{ uri: getImageUrl(ImageFileType.Normal, id) }} style={styles.picture} />
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </View>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  entry: { paddingTop: 20, paddingHorizontal: 16 },
  time: {
    alignSelf: 'center',
    marginBottom: 12,
    paddingHorizontal: 8,
    paddingVertical: 3,
    color: color.white_color,
    fontSize: 11,
    backgroundColor: color.hint,
    borderRadius: 3,
    overflow: 'hidden',
  },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  own: { flexDirection: 'row-reverse' },
  avatar: { width: 36, height: 36, borderRadius: 18 },
  bubble: { flexShrink: 1, maxWidth: 260, padding: 12, backgroundColor: color.white_color, borderRadius: 6 },
  text: { color: color.text_routine_color, fontSize: 15, lineHeight: 22 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  picture: { width: 80, height: 80, marginTop: 8, backgroundColor: color.bg_line_color },
});
