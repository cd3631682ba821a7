import { View } from 'react-native';
import type { MyWallet } from '../../../api/payCenter/WalletServiceProxy';
import { RoundMainButton } from '../../../components/buttons/RoundMainButton';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { whole } from '../../../model/format/UnitTexts';
import { Router } from '../../../platform/Router';
import { PayStore } from '../../../store/pay/PayStore';

interface Props {
  wallet: MyWallet;
  onRefresh: () => void;
}

/** One wallet in the list. Without a number, it has no bank account yet. */
export function MyWalletItem({ wallet: { platName, walletNo, balance, belong }, onRefresh }: Props) {
  const open = () => {
    if (!walletNo) return Router.push('OpenWalletWS', { belong, onRefresh });
    PayStore.showWallet(belong, balance);
    Router.push('MineWallet', { belong });
  };
  return (
    <View style={styles.card}>
      <Text style={styles.line}>{whole`收款名称：${platName}`}</Text>
      <Text style={styles.line}>收款编号：{walletNo || '————'}</Text>
      {balance !== undefined && (
        <Text style={styles.line}>
          账户余额：<Text style={styles.balance}>{balance}元</Text>
        </Text>
      )}
      <RoundMainButton text={walletNo ? '更多操作' : '绑卡'} buttonStyle={styles.button} onClick={open} />
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  card: {
    gap: 8,
    marginHorizontal: 16,
    marginTop: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: color.white_color,
  },
  line: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  balance: { color: color.text_routine_color, fontSize: 17, fontWeight: 'bold' },
  button: { width: '100%', marginHorizontal: 0, marginTop: 6 },
});
