import { Image, View } from 'react-native';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Images } from '../../../model/Images';

const REASON = '理由：';

interface Props {
  item: {
    content?: string;
    StartingAddress?: string;
    DestinationAddress?: string;
    GoodsName?: string;
    Weight?: string;
    AddTime?: string;
  };
  goback?: () => void;
  freshback?: () => void;
}

/** A message about an order. If it has a reason for a refusal, that is on its own line. */
export class MsgDetail extends BaseScreen<Props> {
  clearData() {
    this.props.goback?.();
    this.props.freshback?.();
  }

  renderView() {
    const { content = '', StartingAddress, DestinationAddress, GoodsName, Weight, AddTime } = this.props.item;
    const [text, reason] = content.split(REASON);
    return (
      <View>
        <NavigationBar title="消息详情" />
        <View style={styles.message}>
          <Text style={styles.content}>{text}</Text>
          {reason !== undefined && <Text style={styles.content}>理由: {reason}</Text>}
          {DestinationAddress && (
            <View style={styles.way}>
              <Text style={styles.detail}>{StartingAddress}</Text>
              <Image source={Images.newbroker.right_arrow} style={styles.arrow} />
              <Text style={styles.detail}>{DestinationAddress}</Text>
            </View>
          )}
          <Text style={styles.detail}>{[GoodsName, Weight].filter(Boolean).join(' | ')}</Text>
          <Text style={styles.time}>{AddTime}</Text>
        </View>
      </View>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  message: { marginTop: 10, padding: 16, backgroundColor: color.white_color },
  content: { marginBottom: 8, color: color.text_routine_color, fontSize: 15, lineHeight: 22 },
  way: { flexDirection: 'row', alignItems: 'center', marginVertical: 8 },
  arrow: { width: 16, height: 10, marginHorizontal: 10, resizeMode: 'contain' },
  detail: { color: color.text_second_auxiliary_color, fontSize: 13 },
  time: { marginTop: 8, color: color.text_four_auxiliary_color, fontSize: 11 },
});
