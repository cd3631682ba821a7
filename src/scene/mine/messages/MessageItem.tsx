import { memo } from 'react';
import { Image, TouchableOpacity, View } from 'react-native';
import type { MessageRecord } from '../../../api/bill/MessageServiceServiceProxy';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { MineImages } from '../MineImages';

interface Props {
  message: MessageRecord;
  onPress: (message: MessageRecord) => void;
}

export const MessageItem = memo(({ message, onPress }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.7}
    style={styles.item}
    onPress={() => onPress(message)}
  >
    <View style={styles.head}>
      <Image source={MineImages.icon_msg} style={styles.picture} />
      {!message.isRead && <View accessibilityLabel="未读" style={styles.dot} />}
      <Text style={styles.title}>{message.title}</Text>
      <Text style={styles.time}>{message.creationTime}</Text>
    </View>
    <Text style={styles.content}>{message.content}</Text>
  </TouchableOpacity>
));

const { color } = ThemeColors;

const styles = Styles.create({
  item: { padding: 16, backgroundColor: color.white_color },
  head: { flexDirection: 'row' },
  picture: { width: 20, height: 20 },
  dot: {
    position: 'absolute',
    top: -2,
    left: 15,
    width: 7,
    height: 7,
    borderRadius: 4,
    backgroundColor: color.news,
  },
  title: {
    flex: 1,
    marginHorizontal: 10,
    color: color.text_routine_color,
    fontSize: 15,
    lineHeight: 20,
    fontWeight: 'bold',
  },
  time: { color: color.text_four_auxiliary_color, fontSize: 11, lineHeight: 20 },
  content: {
    marginTop: 8,
    marginLeft: 30,
    color: color.text_second_auxiliary_color,
    fontSize: 13,
    lineHeight: 20,
  },
});
