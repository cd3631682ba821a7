import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { memo } from 'react';
import { Image, View } from 'react-native';
import type { FeedbackRecord } from '../../../api/auth/FeedBackServiceProxy';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { FeedBackSpeed, FeedBackStatus } from '../../../enums/AuthEnums';
import { decodeHtml } from '../../../model/format/HtmlText';
import { Images } from '../../../model/Images';

function Status({ feedback }: { feedback: FeedbackRecord }) {
  if (feedback.feedBackStatus === FeedBackStatus.Solved)
    return <Text style={styles.solved}>{feedback.feedBackStatus_Text}</Text>;
  if (feedback.feedBackSpeed === FeedBackSpeed.PlateReply)
    return <Text style={styles.answered}>{feedback.feedBackSpeed_Text}</Text>;
  return null;
}

interface Props {
  feedback: FeedbackRecord;
  onPress: (feedback: FeedbackRecord) => void;
}

export const FeedbackItem = memo(({ feedback, onPress }: Props) => (
  <OnceTouch style={styles.item} onPress={() => onPress(feedback)}>
    <View style={styles.text}>
      <Text style={styles.content} numberOfLines={1}>
        {decodeHtml(feedback.contents)}
      </Text>
      <Text style={styles.time}>{feedback.operTime}</Text>
    </View>
    <Status feedback={feedback} />
    <Image source={Images.common.icon_right_arrow} style={styles.arrow} />
  </OnceTouch>
));

const { color } = ThemeColors;

const styles = Styles.create({
  item: { flexDirection: 'row', alignItems: 'center', padding: 16, backgroundColor: color.white_color },
  text: { flex: 1, marginRight: 16 },
  content: { color: color.text_routine_color, fontSize: 15 },
  time: { marginTop: 6, color: color.text_four_auxiliary_color, fontSize: 11 },
  solved: { color: color.text_four_auxiliary_color, fontSize: 13 },
  answered: { color: color.main_color, fontSize: 13, fontWeight: 'bold' },
  arrow: { width: 12, height: 12, marginLeft: 10, resizeMode: 'contain' },
});
