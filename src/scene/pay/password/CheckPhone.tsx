import { observable } from 'mobx';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { createRef } from 'react';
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
import { QMTScope } from '../../../enums/SharedEnums';
import { Validator } from '../../../model/checks/Validator';
import { desensitizationUtil } from '../../../model/format/desensitizationUtil';
import { Router } from '../../../platform/Router';
import { LoginStore } from '../../../store/account/LoginStore';
import { BankCardPwdHelper } from '../../../store/pay/BankCardPwdHelper';

/** For users who have forgotten the pay password: an SMS code proves that the phone of the account is theirs. */
export class CheckPhone extends BaseScreen<{ belong?: string }> {
  private readonly phone = LoginStore.userInfo.accountName ?? '';
  private readonly masked = desensitizationUtil(this.phone);
  private readonly form = observable({ code: '' });
  private readonly button = createRef<Pressable>();
  private readonly rows: RowConfig<typeof this.form>[] = [
    { ...codeRow(() => this.phone, QMTScope.ResetPassword), name: 'code' },
  ];

  private check = () => {
    const { code } = this.form;
    return (
      Validator.checkcode(code) && BankCardPwdHelper.checkVerifyCode(QMTScope.ResetPassword, this.phone, code)
    );
  };

  private openPassword = () =>
    Router.replace('CheckPayPwd', {
      pwdType: 2,
      screen: 'MineWallet',
      belong: this.props.belong,
      param: { verifyCode: this.form.code, phoneNumber: this.phone },
    });

  private help = () =>
    this.showModal({
      type: 'alert',
      blankBackPress: false,
      title: '收不到验证码？',
      submitText: '知道了',
      content: [
        `1.请确认当前是否使用${this.masked}手机号码`,
        '2.请检查短信是否被安全软件拦截',
        '3.由于运营商网络原因，可能存在短信延迟，请耐心等待',
        '4.获取更多帮助，可联系客服',
      ].join('\n'),
    });

  renderView() {
    return (
      <>
        <NavigationBar title="验证手机号" />
        <FormScroll>
          <Text style={styles.hint}>
            请输入短信验证码，验证码已发送至您的手机 <Text style={styles.phone}>{this.masked}</Text>
          </Text>
          <CommonRow array={this.rows} values={this.form} submit={this.button} />
          <OnceTouch style={styles.help} onPress={this.help}>
            <Text style={styles.helpText}>收不到验证码？</Text>
          </OnceTouch>
          <RoundMainButton
            ref={this.button}
            text="完成验证"
            input={() => this.form}
            isCanRequest={this.check}
            action={this.openPassword}
          />
        </FormScroll>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  hint: { padding: 16, color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  phone: { color: color.text_routine_color },
  help: {
    alignSelf: 'flex-end',
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    marginBottom: 12,
  },
  helpText: { color: color.main_color, fontSize: 13, fontWeight: 'bold' },
});
