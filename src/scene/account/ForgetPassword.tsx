import { observable } from 'mobx';
import { createRef } from 'react';
import { View } from 'react-native';
import { type Pressable, SubmitButton } from '../../components/buttons/SubmitButton';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import { FormScroll } from '../../components/forms/FormScroll';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { QMTScope } from '../../enums/SharedEnums';
import { AccountStore } from '../../store/account/AccountStore';
import { phoneRows } from './accountRows';
import { LoginStyles } from './LoginStyles';

export class ForgetPassword extends BaseScreen<{ phone?: string }> {
  private form = observable({
    phone: this.props.phone ?? '',
    checkcode: '',
    passwrod: '',
    checkpasswrod: '',
  });

  private fields = createRef<CommonRow>();
  private button = createRef<Pressable>();

  renderView() {
    return (
      <View style={LoginStyles.registerBacgroundStyle}>
        <NavigationBar title="重置密码" />
        <FormScroll>
          <CommonRow
            ref={this.fields}
            submit={this.button}
            values={this.form}
            array={[
              ...phoneRows(this.form, QMTScope.ResetPassword),
              {
                rowType: 'pwdInput',
                label: '新密码',
                name: 'passwrod',
                serverName: 'newPassword',
                placeholder: '请输入新密码',
                maxLength: 20,
                autoComplete: 'new-password',
              },
              {
                rowType: 'pwdInput',
                label: '确认密码',
                name: 'checkpasswrod',
                placeholder: '请再次确认您的新密码',
                maxLength: 20,
                autoComplete: 'new-password',
              },
            ]}
          />
          <SubmitButton
            ref={this.button}
            form={this.fields}
            input={() => this.form}
            style={LoginStyles.RegBtn}
            action={() => AccountStore.findPwd(this.form)}
          />
        </FormScroll>
      </View>
    );
  }
}
