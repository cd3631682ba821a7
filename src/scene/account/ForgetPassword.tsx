import { ScrollView, View } from 'react-native';
import { SubmitButton } from '../../components/buttons/SubmitButton';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { QMTScope } from '../../enums/SharedEnums';
import { AccountStore } from '../../store/account/AccountStore';
import { passwordRow, phoneRows } from './accountRows';
import { LoginStyles } from './LoginStyles';

interface State {
  phone: string;
  checkcode: string;
  passwrod: string;
  checkpasswrod: string;
}

export class ForgetPassword extends BaseScreen<{ phone?: string }, State> {
  state: State = { phone: this.props.phone ?? '', checkcode: '', passwrod: '', checkpasswrod: '' };

  private change = (field: string, text: unknown) => this.setState({ [field]: text } as unknown as State);

  private rows() {
    const { phone, checkcode, passwrod, checkpasswrod } = this.state;
    return [
      ...phoneRows(phone, checkcode, QMTScope.ResetPassword),
      passwordRow('新密码', 'passwrod', '请输入新密码', passwrod),
      passwordRow('确认密码', 'checkpasswrod', '请再次确认您的新密码', checkpasswrod),
    ];
  }

  renderView() {
    return (
      <View style={LoginStyles.registerBacgroundStyle}>
        <NavigationBar title="重置密码" />
        <ScrollView keyboardShouldPersistTaps="handled">
          <CommonRow array={this.rows()} valueChangedHandler={this.change} />
          <SubmitButton style={LoginStyles.RegBtn} action={() => AccountStore.findPwd(this.state)} />
        </ScrollView>
      </View>
    );
  }
}
