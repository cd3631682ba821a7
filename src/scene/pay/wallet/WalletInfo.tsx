import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { PayCenter } from '../../../api/PayCenter';
import type { MyWallet } from '../../../api/payCenter/WalletServiceProxy';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Screen } from '../../../platform/Screen';
import { MyWalletItem } from './MyWalletItem';

/** The list of wallets at 网商. There, an enterprise has one wallet for each operator of the platform. */
export function WalletInfo() {
  return (
    <>
      <NavigationBar title="账户信息" />
      <CommonList<MyWallet>
        onFetch={({ skip, take }) => PayCenter.getWalletService().getMyWalletList(undefined, skip, take)}
        rowKey={({ belong }) => belong}
        renderItem={(wallet, { refresh }) => <MyWalletItem wallet={wallet} onRefresh={refresh} />}
        separator={() => null}
        endSpace={16}
      />
      <Text style={styles.provider}>本项资金收付服务由浙江网商银行提供</Text>
    </>
  );
}

const styles = Styles.create({
  provider: {
    paddingTop: 12,
    paddingBottom: 12 + Screen.safetyHeight,
    textAlign: 'center',
    color: ThemeColors.color.text_four_auxiliary_color,
    fontSize: 11,
  },
});
