import { observable } from 'mobx';
import { createRef } from 'react';
import { View } from 'react-native';
import { type Pressable, SubmitButton } from '../../components/buttons/SubmitButton';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../components/forms/FormScroll';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { Router } from '../../platform/Router';
import { AccountStore } from '../../store/account/AccountStore';
import { LoginStyles } from './LoginStyles';

interface Passwords {
  oldpwd: string;
  newpwd: string;
  againpwd: string;
}

const password = { rowType: 'input', secureTextEntry: true, maxLength: 20 } as const;

const rows: RowConfig<Passwords>[] = [
  {
    ...password,
    label: '旧    密    码',
    name: 'oldpwd',
    serverName: 'oldPassword',
    placeholder: '请输入您的密码',
    autoComplete: 'current-password',
  },
  {
    ...password,
    label: '新    密    码',
    name: 'newpwd',
    serverName: 'newPassword',
    placeholder: '请输入您的新密码',
    autoComplete: 'new-password',
  },
  {
    ...password,
    label: '确认新密码',
    name: 'againpwd',
    placeholder: '请再次确认您的新密码',
    autoComplete: 'new-password',
  },
];

export class ModifyPwd extends BaseScreen {
  private form: Passwords = observable({ oldpwd: '', newpwd: '', againpwd: '' });
  private fields = createRef<CommonRow>();
  private button = createRef<Pressable>();
  /** False after the password has expired: then this is the only scene. */
  private canGoBack = Router.depth > 0;

  renderView() {
    return (
      <View style={LoginStyles.registerBacgroundStyle}>
        <NavigationBar title="修改密码" showGoBack={this.canGoBack} />
        <FormScroll>
          <CommonRow ref={this.fields} submit={this.button} values={this.form} array={rows} />
          <SubmitButton
            ref={this.button}
            buttonText="确认修改"
            style={LoginStyles.RegBtn}
            form={this.fields}
            input={() => this.form}
            action={() => AccountStore.updateAccountPwd(this.form)}
          />
        </FormScroll>
      </View>
    );
  }
}
