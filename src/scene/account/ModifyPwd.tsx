import { RowType } from 'qmt-app-basic-module/src/RowType';
import { ScrollView, View } from 'react-native';
import { SubmitButton } from '../../components/buttons/SubmitButton';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { Router } from '../../platform/Router';
import { AccountStore } from '../../store/account/AccountStore';
import { LoginStyles } from './LoginStyles';

interface State {
  oldpwd: string;
  newpwd: string;
  againpwd: string;
}

const fields: [name: keyof State, label: string, placeholder: string][] = [
  ['oldpwd', '旧    密    码', '请输入您的密码'],
  ['newpwd', '新    密    码', '请输入您的新密码'],
  ['againpwd', '确认新密码', '请再次确认您的新密码'],
];

export class ModifyPwd extends BaseScreen<object, State> {
  state: State = { oldpwd: '', newpwd: '', againpwd: '' };
  /** An expired password leaves no other scene to go back to. */
  private canGoBack = Router.depth > 0;

  private change = (field: string, text: unknown) => this.setState({ [field]: text } as unknown as State);

  private rows = (): RowConfig[] =>
    fields.map(([name, label, placeholder]) => ({
      rowType: RowType.RowInput,
      secureTextEntry: true,
      maxLength: 20,
      name,
      label,
      placeholder,
      initValue: this.state[name],
    }));

  renderView() {
    return (
      <View style={LoginStyles.registerBacgroundStyle}>
        <NavigationBar title="修改密码" showGoBack={this.canGoBack} />
        <ScrollView keyboardShouldPersistTaps="handled">
          <CommonRow array={this.rows()} valueChangedHandler={this.change} />
          <SubmitButton
            buttonText="确认修改"
            style={LoginStyles.RegBtn}
            action={() => AccountStore.updateAccountPwd(this.state)}
          />
        </ScrollView>
      </View>
    );
  }
}
