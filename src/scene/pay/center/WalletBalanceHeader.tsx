import { observer } from 'mobx-react';
import { ImageBackground } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { PayStore } from '../../../store/pay/PayStore';
import { PayImages } from '../PayImages';

/** What the wallet holds; nothing while that is not known. */
export const WalletBalanceHeader = observer(() => {
  const { payBalance } = PayStore;
  return (
    <ImageBackground source={PayImages.mine_account_info_bg} style={styles.card} imageStyle={styles.picture}>
      <Text style={styles.label}>钱包余额(元)</Text>
      <Text style={styles.balance} adjustsFontSizeToFit numberOfLines={1}>
        {payBalance !== undefined && `¥${NumberFormatRules.formatMoneyNumber(payBalance)}`}
      </Text>
    </ImageBackground>
  );
});

const styles = Styles.create({
  card: {
    height: 146,
    margin: 16,
    paddingTop: 32,
    paddingHorizontal: 24,
    borderRadius: 8,
    overflow: 'hidden',
    // Until the picture has come.
    backgroundColor: '#3F434A',
  },
  picture: { width: '100%' },
  label: { color: '#fff', fontSize: 13 },
  balance: { marginTop: 8, color: '#fff', fontSize: 32, fontWeight: 'bold' },
});
