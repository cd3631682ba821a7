import { action, observable } from 'mobx';
import { createRef } from 'react';
import { View } from 'react-native';
import { AgreementCheck } from '../../components/AgreementCheck';
import { type Pressable, SubmitButton } from '../../components/buttons/SubmitButton';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import { FormScroll } from '../../components/forms/FormScroll';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { HelpCenterEnum } from '../../enums/AuthEnums';
import { QMTScope } from '../../enums/SharedEnums';
import { Validator } from '../../model/checks/Validator';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../../store/account/LoginStore';
import { WeChatLogin } from '../../store/account/WeChatLogin';
import { phoneRows } from './accountRows';
import { LoginStyles } from './LoginStyles';

/** Binds a phone number to a WeChat user who has no account yet. */
export class WXBindPhoe extends BaseScreen<{ openId: string }> {
  private form = observable({ phone: '', checkcode: '', isCheckAgree: false });
  private fields = createRef<CommonRow>();
  private button = createRef<Pressable>();

  private clickBind = () => {
    const { phone, checkcode, isCheckAgree } = this.form;
    if (!phone) return Toast.info('请输入手机号码');
    if (!Validator.phone(phone)) return;
    if (!checkcode) return Toast.info('请输入验证码');
    if (!Validator.checkcode(checkcode)) return;
    if (!isCheckAgree) return Toast.info('请先同意注册协议');
    return WeChatLogin.wxSmsLogin(this.props.openId, phone, checkcode);
  };

  renderView() {
    return (
      <View style={LoginStyles.registerBacgroundStyle}>
        <NavigationBar title="绑定手机号" />
        <FormScroll>
          <View style={styles.band} />
          <Text style={styles.hint}>已关联微信账号，请绑定您的手机号</Text>
          <CommonRow
            ref={this.fields}
            submit={this.button}
            values={this.form}
            valueChangedHandler={LoginStore.abandonLogin}
            array={phoneRows(this.form, QMTScope.Logon)}
          />
          <AgreementCheck
            TypeId={HelpCenterEnum.RegistrationAgreement}
            rowStytle={LoginStyles.registerAgreementContainer}
            isChecked={this.form.isCheckAgree}
            clickAgreenMentBack={action(isChecked => {
              this.form.isCheckAgree = isChecked;
            })}
          />
          <SubmitButton
            ref={this.button}
            form={this.fields}
            input={() => this.form}
            buttonText="完成绑定"
            style={LoginStyles.RegBtn}
            action={this.clickBind}
          />
        </FormScroll>
      </View>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  band: { height: 10, backgroundColor: color.bg_line_color },
  hint: { padding: 16, color: color.text_four_auxiliary_color, fontSize: 13 },
});
