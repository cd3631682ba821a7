import { FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { ScrollView } from 'react-native';
import { ChoiceList } from '../../../components/dialogs/ChoiceList';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { MenuRow } from '../../../components/MenuRow';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Screen } from '../../../platform/Screen';
import { PayCenterRouter } from '../../../store/pay/PayCenterRouter';
import { PayStore } from '../../../store/pay/PayStore';
import { PayImages } from '../PayImages';
import { WalletBalanceHeader } from './WalletBalanceHeader';

/** The home page of the wallet, with a menu of everything it offers. */
export class MineWallet extends BaseScreen<{ belong?: string }> {
  fetchData() {
    PayStore.showWallet(this.props.belong);
  }

  clearData() {
    if (this.props.belong) PayStore.showWallet();
  }

  private askForCard = () =>
    this.showModal({
      type: 'confirm',
      blankBackPress: false,
      hideTitle: true,
      content: '请完成绑卡',
      cancelText: '知道了',
      submitText: '去绑卡',
      onSubmit: () => PayCenterRouter.jump2BindBank('MineWallet'),
    });

  private choosePasswordStep = () => {
    const { belong } = this.props;
    const step = (run?: () => unknown) => () => {
      this.hideModal();
      run?.();
    };
    this.showModal({
      type: 'custom',
      content: (
        <ChoiceList
          title="支付密码设置"
          choices={[
            ['修改密码', step(() => PayCenterRouter.jump2UpdatePwd({ belong }))],
            ['重置密码', step(() => PayCenterRouter.jump2ResetPwd({ belong }))],
            ['取消', step()],
          ]}
        />
      ),
    });
  };

  private rows() {
    const wish = { dataCall: this.askForCard };
    const { charge, cash_withdrawal, detailed, bank_icon, pay_psd_setting } = PayImages;
    return [
      PayCenterRouter.isSupportCharge() && {
        title: '充值',
        image: charge,
        onPress: () => PayCenterRouter.jump2BalanceCharge(wish),
      },
      PayCenterRouter.getNodeJurisdiction('withdrawal') && {
        title: '提现',
        image: cash_withdrawal,
        onPress: () => PayCenterRouter.jump2BalanceCash(wish),
      },
      { title: '余额明细', image: detailed, onPress: PayCenterRouter.jump2BalanceList },
      { title: '银行卡', image: bank_icon, onPress: PayCenterRouter.jump2MyBank },
      { title: '支付密码设置', image: pay_psd_setting, onPress: this.choosePasswordStep },
    ].filter(row => !!row);
  }

  renderView() {
    const rows = this.rows();
    return (
      <>
        <FollowChanges renew={PayStore.getBalance} />
        <NavigationBar title={PayCenterRouter.getWalletTitleText()} />
        <ScrollView contentContainerStyle={styles.content}>
          <WalletBalanceHeader />
          {rows.map((row, index) => (
            <MenuRow key={row.title} {...row} showBottomLine={index < rows.length - 1} />
          ))}
          <Text style={styles.service}>{PayCenterRouter.getWalletChangelText()}</Text>
        </ScrollView>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  content: { flexGrow: 1 },
  service: {
    marginTop: 'auto',
    paddingTop: 24,
    paddingBottom: 24 + Screen.safetyHeight,
    textAlign: 'center',
    color: color.text_four_auxiliary_color,
    fontSize: 11,
  },
});
