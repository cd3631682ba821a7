import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import type { BankCard } from '../../../api/payCenter/WalletServiceProxy';
import { tellFailure } from '../../../api/tellFailure';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { PubCardTypeEnum } from '../../../enums/SharedEnums';
import { ActionLocks } from '../../../model/actions/ActionLocks';
import { Router } from '../../../platform/Router';
import { BankCardPwdHelper } from '../../../store/pay/BankCardPwdHelper';
import { PayCardBuilder } from '../../../store/pay/PayCardBuilder';
import { PayCenterRouter } from '../../../store/pay/PayCenterRouter';
import { BankCardItem } from './BankCardItem';

/** One bank card. The wallet's channel decides whether it can be edited or unbound. */
export class BankDetails extends BaseScreen<{ item: BankCard }> {
  private edit = () => PayCenterRouter.editBank(this.props.item, () => Router.popTo('BankList'));

  private unbind = () => {
    const { item } = this.props;
    const { bankCardNumber } = PayCardBuilder.handleBankListCardCardData(item);
    const here = Router.here();
    // The password page is still on top, or the user has already left.
    const leave = () => here.isOpen() && Router.popTo('BankList');
    this.showModal({
      type: 'confirm',
      blankBackPress: false,
      content: (
        <Text style={styles.question}>
          确定解绑<Text style={styles.number}>{bankCardNumber}</Text>这张银行卡吗？
        </Text>
      ),
      onSubmit: () =>
        Router.push('CheckPayPwd', {
          pwdType: 4,
          checkPwdSuccess: () =>
            ActionLocks.send(`card/${item.id}`, BankCardPwdHelper.relieve(item.id, leave), {
              onLateFailure: tellFailure,
            }),
        }),
    });
  };

  renderView() {
    const { item } = this.props;
    // Only the platform can unbind accounts of an enterprise.
    const isPersonal = !item.pubCardType || item.pubCardType === PubCardTypeEnum.None;
    return (
      <>
        <NavigationBar title="银行卡详情" />
        <BankCardItem card={item} onEditPress={PayCenterRouter.isEditBank() ? this.edit : undefined} />
        {isPersonal && PayCenterRouter.isUnBindBank() && (
          <OnceTouch style={styles.unbind} onPress={this.unbind}>
            <Text style={styles.unbindText}>解绑银行卡</Text>
          </OnceTouch>
        )}
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  question: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 22 },
  number: { color: color.text_routine_color },
  unbind: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 16,
    backgroundColor: color.white_color,
  },
  unbindText: { color: color.warn_color, fontSize: 15 },
});
