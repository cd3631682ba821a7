import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { whole } from '../../../model/format/UnitTexts';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { PayImages } from '../PayImages';

export interface OwnOilCard {
  agentName: string;
  balance?: number;
  cardNum?: string;
}

const open = ({ cardNum }: OwnOilCard) =>
  cardNum ? Router.push('OilList', { cardNum }) : Toast.info('卡号异常，请刷新数据后再试');

/** An oil card and its balance. A press opens its payments. */
export const OilCardItem = ({ card }: { card: OwnOilCard }) => (
  <OnceTouch activeOpacity={0.7} style={styles.card} onPress={() => open(card)}>
    <Image source={PayImages.oil_card_auxiliary_img} style={styles.picture} />
    <Text style={styles.agent}>{card.agentName}</Text>
    {card.balance !== undefined && (
      <View style={styles.row}>
        <Image source={PayImages.iol_card_icon} style={styles.icon} />
        <Text style={styles.balance}>￥{card.balance}元</Text>
      </View>
    )}
    <View style={styles.row}>
      <Text style={styles.number}>{whole`卡号：${card.cardNum}`}</Text>
      <Text style={styles.detail}>详情</Text>
    </View>
  </OnceTouch>
);

const { color } = ThemeColors;

const styles = Styles.create({
  card: {
    gap: 16,
    marginTop: 16,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#333',
  },
  picture: { position: 'absolute', top: 0, right: 0 },
  // Leaves room for the drop in the picture.
  agent: { marginRight: 56, color: color.white_color, fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 24, height: 24 },
  balance: { flexShrink: 1, color: color.white_color, fontSize: 20, fontWeight: 'bold' },
  number: { flex: 1, color: ThemeColors.color.hint, fontSize: 13 },
  detail: { color: ThemeColors.color.main_color, fontSize: 13, fontWeight: 'bold' },
});
