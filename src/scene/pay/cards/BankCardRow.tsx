import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import { getImageUrl, ImageFileType } from '../../../api/Files';
import type { BankCard } from '../../../api/payCenter/WalletServiceProxy';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { whole } from '../../../model/format/UnitTexts';
import { Images } from '../../../model/Images';
import { cardTroubles } from '../../../store/pay/cardTroubles';

interface Props {
  item: BankCard;
  /** The icon at the end: "right" is an arrow, "gou" a tick. */
  iconType?: 'right' | 'gou' | 'none';
  onClickBank: () => void;
}

export function BankCardRow({ item, iconType = 'right', onClickBank }: Props) {
  const trouble = cardTroubles[item.auditStatus];
  return (
    <OnceTouch
      aria-selected={iconType === 'gou'}
      activeOpacity={0.7}
      style={styles.row}
      onPress={onClickBank}
    >
      <Image source={{ uri: getImageUrl(ImageFileType.Bank, item.bankIcon) }} style={styles.bank} />
      <View style={styles.texts}>
        <Text style={styles.name}>
          {item.bankName}
          {whole`(${item.cardNumber?.slice(-4)})`}
        </Text>
        <Text style={[styles.hint, !!trouble && styles.trouble]}>{trouble ?? '预计两小时到账'}</Text>
      </View>
      {iconType === 'right' && <Image source={Images.common.icon_right_arrow} style={styles.arrow} />}
      {iconType === 'gou' && <Image source={Images.common.selection_back_card} style={styles.tick} />}
    </OnceTouch>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 62,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: color.white_color,
  },
  bank: { width: 36, height: 36 },
  texts: { flex: 1, gap: 4 },
  name: { color: color.text_routine_color, fontSize: 15, fontWeight: 'bold' },
  hint: { color: color.text_four_auxiliary_color, fontSize: 11 },
  trouble: { color: color.warn_color },
  arrow: { width: 7, height: 12, resizeMode: 'contain' },
  tick: { width: 20, height: 20, resizeMode: 'contain' },
});
