import { observable } from 'mobx';
import { createRef } from 'react';
import { View } from 'react-native';
import { RoundMainButton } from '../../../components/buttons/RoundMainButton';
import type { Pressable } from '../../../components/buttons/SubmitButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { codeRow } from '../../../components/forms/codeRow';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { type CardTypeEnum, QMTScope } from '../../../enums/SharedEnums';
import { Toast } from '../../../platform/Toast';
import { BankCardPwdHelper } from '../../../store/pay/BankCardPwdHelper';

interface Props {
  param: {
    phone: string;
    accountType: CardTypeEnum;
    cardNum: string;
    /** The name of the bank. `code` is its code. */
    cardType: string;
    code: string;
    name: string;
  };
}

/** Binds a person's bank card after an SMS code was sent to the phone number that the bank knows. */
export class VerifyPhoneNumber extends BaseScreen<Props> {
  private readonly form = observable({ code: '' });
  private readonly button = createRef<Pressable>();
  private readonly rows: RowConfig<typeof this.form>[] = [
    {
      ...codeRow(() => this.props.param.phone, QMTScope.CarManage),
      name: 'code',
    },
  ];

  private check = async () => {
    const { code } = this.form;
    if (code) return BankCardPwdHelper.checkVerifyCode(QMTScope.CarManage, this.props.param.phone, code);
    Toast.fail('请输入验证码');
    return false;
  };

  private bind = () => {
    const { phone, accountType, cardNum, cardType, code: bankCode, name } = this.props.param;
    return BankCardPwdHelper.addBankCard({
      cardType: accountType,
      cardNumber: cardNum,
      holderName: name,
      phoneNumber: phone,
      bankName: cardType,
      bankCode,
    });
  };

  renderView() {
    return (
      <>
        <NavigationBar title="验证手机号" />
        <FormScroll>
          <View style={styles.head}>
            <Text style={styles.text}>本次操作需要短信确认，请输入</Text>
            <Text style={styles.text}>
              <Text style={styles.phone}>{this.props.param.phone}</Text> 收到的短信验证校验码
            </Text>
          </View>
          <CommonRow array={this.rows} values={this.form} submit={this.button} />
          <RoundMainButton
            ref={this.button}
            text="下一步"
            buttonStyle={styles.button}
            subject="bankCard/new"
            input={() => this.form}
            isCanRequest={this.check}
            action={this.bind}
          />
        </FormScroll>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  head: { padding: 16 },
  text: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  phone: { color: color.text_routine_color, fontWeight: 'bold' },
  button: { marginTop: 22 },
});
