import { observable, runInAction } from 'mobx';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { createRef } from 'react';
import { Image, View } from 'react-native';
import { RoundMainButton } from '../../../components/buttons/RoundMainButton';
import type { Pressable } from '../../../components/buttons/SubmitButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import type { CardTypeEnum } from '../../../enums/SharedEnums';
import { Validator } from '../../../model/checks/Validator';
import { Images } from '../../../model/Images';
import { Router } from '../../../platform/Router';
import type { SceneKey } from '../../../platform/SceneTable';
import { Toast } from '../../../platform/Toast';
import { LoginStore } from '../../../store/account/LoginStore';
import { BankCardPwdHelper } from '../../../store/pay/BankCardPwdHelper';
import { type Bank, bankIndex } from './bankIndex';

interface Props {
  param: {
    bankCode?: string;
    accountType: CardTypeEnum;
    cardNum: string;
    name: string;
    /** The scene to show after the card is bound. */
    screen?: SceneKey;
  };
}

const RESERVED_PHONE =
  '银行预留手机号是办理银行卡时所填写的的手机号码。手机号没有预留、忘记、已停用、请联系银行客服处理。';

/** Binds a person's bank card. The number and the holder were entered on the page before. */
export class BankCardInfo extends BaseScreen<Props> {
  private readonly form = observable({
    bank: bankIndex.flatMap(({ data }) => data).find(({ BankNo }) => BankNo === this.props.param.bankCode),
    phone: LoginStore.userInfo.accountName ?? '',
  });
  private readonly button = createRef<Pressable>();

  private askToLeave = () => {
    Toast.hide();
    this.showModal({ type: 'confirm', content: '确认不添加银行卡？', onSubmit: Router.pop });
  };

  private chooseBank = () =>
    Router.push('BankListSelect', {
      listener: (bank: Bank) =>
        runInAction(() => {
          this.form.bank = bank;
        }),
    });

  private rows(): RowConfig<typeof this.form>[] {
    return [
      {
        rowType: 'comPicker',
        label: '卡类型',
        placeholder: '请选择卡类型',
        select: this.form.bank?.name,
        callBack: this.chooseBank,
      },
      {
        rowType: 'input',
        name: 'phone',
        serverName: 'phoneNumber',
        label: '手机号',
        placeholder: '请输入银行预留手机号',
        maxLength: 11,
        keyboardType: 'number-pad',
        endView: explanation,
      },
    ];
  }

  private bind = () => {
    const { bank, phone } = this.form;
    const { accountType, cardNum, name, screen } = this.props.param;
    if (!bank) return Toast.fail('请选择卡类型');
    if (!Validator.phone(phone)) return;
    return BankCardPwdHelper.addBankCard(
      {
        cardType: accountType,
        cardNumber: cardNum,
        holderName: name,
        phoneNumber: phone,
        bankName: bank.name,
        bankCode: bank.BankNo,
      },
      screen,
    );
  };

  renderView() {
    return (
      <>
        <NavigationBar title="填写银行卡信息" onBack={this.askToLeave} />
        <FormScroll>
          <CommonRow array={this.rows()} values={this.form} submit={this.button} />
          <View style={styles.agreement}>
            <Text style={styles.view}>查看</Text>
            <OnceTouch
              accessibilityRole="link"
              style={styles.target}
              onPress={() => Router.push('ComAgreement', { TypeId: 'bankAgreement' })}
            >
              <Text style={styles.link}>《服务协议》</Text>
            </OnceTouch>
          </View>
          <RoundMainButton
            ref={this.button}
            text="同意协议并绑卡"
            subject="bankCard/new"
            input={() => this.form}
            action={this.bind}
          />
        </FormScroll>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  agreement: { flexDirection: 'row', alignItems: 'center', paddingVertical: 4, paddingHorizontal: 16 },
  view: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  target: { justifyContent: 'center', height: 44 },
  link: { color: color.main_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
  explain: { padding: 12, paddingRight: 16 },
  icon: { width: 20, height: 20 },
});

const explanation = (
  <OnceTouch
    accessibilityLabel="什么是银行预留手机号"
    style={styles.explain}
    onPress={() => Toast.fail(RESERVED_PHONE, 5)}
  >
    <Image source={Images.warning} style={styles.icon} />
  </OnceTouch>
);
