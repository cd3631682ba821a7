import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import type { BankCard } from '../../../api/payCenter/WalletServiceProxy';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { PayCardBuilder } from '../../../store/pay/PayCardBuilder';
import { PayImages } from '../PayImages';

interface Props {
  card: BankCard;
  onPress?: () => void;
  /** Without it, there is no edit button. */
  onEditPress?: () => void;
}

export function BankCardItem({ card, onPress, onEditPress }: Props) {
  const item = PayCardBuilder.handleBankListCardCardData(card);
  return (
    <OnceTouch
      accessibilityRole={onPress ? 'button' : 'text'}
      disable={!onPress && !onEditPress}
      style={[styles.card, !item.isNormal && styles.notAudited]}
      onPress={onPress}
    >
      <View style={styles.circle}>
        <Image source={{ uri: item.bankIcon }} style={styles.icon} />
      </View>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={styles.name}>{item.bankName}</Text>
          {onEditPress && (
            <OnceTouch accessibilityLabel="修改银行卡" style={styles.edit} onPress={onEditPress}>
              <Image source={PayImages.bank_edit_bg} style={styles.pencil} />
            </OnceTouch>
          )}
        </View>
        <View style={styles.line}>
          <Text style={styles.kind}>{item.bankDescribe}</Text>
          {!!item.trouble && <Text style={styles.trouble}>{item.trouble}</Text>}
        </View>
        <Text style={styles.number}>{item.bankCardNumber}</Text>
      </View>
    </OnceTouch>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  card: {
    flexDirection: 'row',
    marginHorizontal: 16,
    marginTop: 12,
    padding: 16,
    paddingVertical: 20,
    borderRadius: 8,
    backgroundColor: '#5083F0',
  },
  notAudited: { backgroundColor: color.hint },
  circle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: color.white_color,
  },
  icon: { width: 28, height: 28 },
  texts: { flex: 1, marginLeft: 12 },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  name: { flexShrink: 1, color: color.white_color, fontSize: 17, fontWeight: 'bold' },
  edit: { margin: -12, marginLeft: 0, padding: 12 },
  pencil: { width: 20, height: 20 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 4 },
  kind: { flexShrink: 1, color: color.white_color, fontSize: 13 },
  trouble: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: color.white_color,
    color: color.text_second_auxiliary_color,
    fontSize: 11,
  },
  number: { marginTop: 16, color: color.white_color, fontSize: 17, fontWeight: 'bold', letterSpacing: 1 },
});
