import { Image, type ImageSourcePropType, View } from 'react-native';
import { RoundMainButton } from '../../../components/buttons/RoundMainButton';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { InfoBlock } from '../../../components/order/InfoBlock';
import { InfoLine } from '../../../components/order/InfoLine';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import type { ETransactionStatus } from '../../../enums/SharedEnums';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { whole } from '../../../model/format/UnitTexts';
import { PayImages } from '../PayImages';
import { returnToWallet } from './returnToWallet';

interface Props {
  /** As the user typed it. */
  chargeMoney: string;
  bankName?: string;
  bankNumber?: string;
  chargeStatus: ETransactionStatus;
  isShowButton?: boolean;
}

const outcomes: Partial<Record<ETransactionStatus, [picture: ImageSourcePropType, text: string]>> = {
  待处理: [PayImages.wait_handle, '待处理'],
  处理中: [PayImages.wait_handle, '处理中'],
  成功: [PayImages.success, '充值成功'],
  失败: [PayImages.fail, '充值失败'],
};

/** Shown after a recharge was sent. */
export function BalanceChargeResult({
  chargeMoney,
  bankName = '',
  bankNumber,
  chargeStatus,
  isShowButton,
}: Props) {
  const [picture, text] = outcomes[chargeStatus] ?? [];
  return (
    <>
      <NavigationBar title="充值详情" showGoBack={false} />
      <View style={styles.head}>
        {picture && <Image source={picture} style={styles.picture} />}
        <Text style={styles.text}>{text}</Text>
      </View>
      <InfoBlock>
        <InfoLine title="储蓄卡" value={`${bankName}${whole`(${bankNumber?.slice(-4)})`}`} />
        <InfoLine title="充值金额" value={`￥${NumberFormatRules.formatMoneyNumber(chargeMoney)}`} />
      </InfoBlock>
      {isShowButton && <RoundMainButton buttonStyle={styles.button} onClick={returnToWallet} />}
    </>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  head: {
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    paddingTop: 32,
    paddingBottom: 16,
    backgroundColor: color.white_color,
  },
  picture: { width: 64, height: 64 },
  text: { color: color.text_routine_color, fontSize: 15, fontWeight: 'bold' },
  button: { width: 160, marginVertical: 22, marginHorizontal: 'auto' },
});
