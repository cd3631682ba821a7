import { ScrollView, View } from 'react-native';
import { AgreementCheck } from '../../components/AgreementCheck';
import { SubmitButton } from '../../components/buttons/SubmitButton';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { HelpCenterEnum } from '../../enums/AuthEnums';
import { QMTScope } from '../../enums/SharedEnums';
import { Validator } from '../../model/checks/Validator';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../../store/account/LoginStore';
import { phoneRows } from './accountRows';
import { LoginStyles } from './LoginStyles';

interface State {
  phone: string;
  checkcode: string;
  isCheckAgree: boolean;
}

/** Binds a phone to the WeChat identity that has no account yet. */
export class WXBindPhoe extends BaseScreen<object, State> {
  state: State = { phone: '', checkcode: '', isCheckAgree: false };

  private change = (field: string, text: unknown) => this.setState({ [field]: text } as unknown as State);

  private clickBind = () => {
    const { phone, checkcode, isCheckAgree } = this.state;
    if (!phone) return Toast.info('请输入手机号码');
    if (!Validator.phone(phone)) return;
    if (!checkcode) return Toast.info('请输入验证码');
    if (!Validator.checkcode(checkcode)) return;
    if (!isCheckAgree) return Toast.info('请先同意注册协议');
    return LoginStore.wxSmsLogin(phone, checkcode);
  };

  renderView() {
    const { phone, checkcode, isCheckAgree } = this.state;
    return (
      <View style={LoginStyles.registerBacgroundStyle}>
        <NavigationBar title="绑定手机号" />
        <ScrollView keyboardShouldPersistTaps="handled">
          <View style={styles.band} />
          <Text style={styles.hint}>已关联微信账号，请绑定您的手机号</Text>
          <CommonRow array={phoneRows(phone, checkcode, QMTScope.Logon)} valueChangedHandler={this.change} />
          <AgreementCheck
            TypeId={HelpCenterEnum.RegistrationAgreement}
            rowStytle={LoginStyles.registerAgreementContainer}
            isChecked={isCheckAgree}
            clickAgreenMentBack={isCheckAgree => this.setState({ isCheckAgree })}
          />
          <SubmitButton buttonText="完成绑定" style={LoginStyles.RegBtn} action={this.clickBind} />
        </ScrollView>
      </View>
    );
  }
}

const styles = Styles.create({
  band: { height: 10, backgroundColor: '#f5f5f5' },
  hint: { padding: 16, color: '#999', fontSize: 13 },
});
