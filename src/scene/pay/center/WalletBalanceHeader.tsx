import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { ImageBackground } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { PayStore } from '../../../store/pay/PayStore';
import { PayImages } from '../PayImages';

export const WalletBalanceHeader = observer(() => {
  const { payBalance, isBalanceMissing, getBalance } = PayStore;
  return (
    <ImageBackground source={PayImages.mine_account_info_bg} style={styles.card} imageStyle={styles.picture}>
      <Text style={styles.label}>钱包余额(元)</Text>
      {payBalance !== undefined && (
        <Text style={styles.balance} adjustsFontSizeToFit numberOfLines={1}>
          ¥{NumberFormatRules.formatMoneyNumber(payBalance)}
        </Text>
      )}
      {isBalanceMissing && (
        <OnceTouch style={styles.retry} onPress={getBalance}>
          <Text style={styles.label}>余额加载失败，点击重试</Text>
        </OnceTouch>
      )}
    </ImageBackground>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  card: {
    height: 146,
    margin: 16,
    paddingTop: 32,
    paddingHorizontal: 24,
    borderRadius: 8,
    overflow: 'hidden',
    // Visible until the picture is loaded.
    backgroundColor: '#3F434A',
  },
  picture: { width: 'auto' },
  label: { color: color.white_color, fontSize: 13 },
  retry: { height: 44, justifyContent: 'center' },
  balance: { marginTop: 8, color: color.white_color, fontSize: 32, fontWeight: 'bold' },
});
