import { action, observable } from 'mobx';
import { FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { createRef } from 'react';
import { View } from 'react-native';
import { AgreementCheck } from '../../components/AgreementCheck';
import { type Pressable, SubmitButton } from '../../components/buttons/SubmitButton';
import { PartnerInfoModal } from '../../components/dialogs/PartnerInfoModal';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../components/forms/FormScroll';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { TestIds } from '../../components/TestIds';
import { Text } from '../../components/Text';
import { HelpCenterEnum } from '../../enums/AuthEnums';
import { QMTScope } from '../../enums/SharedEnums';
import { Router } from '../../platform/Router';
import { Screen } from '../../platform/Screen';
import { AccountStore, type RegisterForm } from '../../store/account/AccountStore';
import { PromoterSettingStore } from '../../store/account/PromoterSettingStore';
import { phoneRows } from './accountRows';
import { LoginStyles } from './LoginStyles';

const PROMOTER_CODE_LENGTH = 4;
const ids = TestIds.TestRegister;

interface State {
  /** It is known whether there is a row for the promoter code, so nothing below it will move. */
  isWhole?: boolean;
}

export class RegScreen extends BaseScreen<object, State> {
  state: State = {};
  private form: RegisterForm = observable({
    phone: '',
    checkcode: '',
    pwd: '',
    recommendCode: '',
    isCheckAgree: false,
  });
  private fields = createRef<CommonRow>();
  private button = createRef<Pressable>();
  private partner = createRef<PartnerInfoModal>();

  fetchData() {
    PromoterSettingStore.getPromoterSetting().finally(() => this.setState({ isWhole: true }));
  }

  private showPartner = async (code: string) => {
    if (code.length !== PROMOTER_CODE_LENGTH) return;
    const partner = await AccountStore.validatePromoterCodeAndRetrunInfos(code);
    if (this.form.recommendCode === code) this.partner.current?.showModal(partner);
  };

  private rows(): RowConfig<RegisterForm>[] {
    const [phoneRow, codeRow] = phoneRows(this.form, QMTScope.EnterpriseRegister);
    return [
      { ...phoneRow, testID: ids.registerInputPhone },
      { ...codeRow, testID: ids.registerInputSmsCode },
      {
        rowType: 'pwdInput',
        label: '密码',
        name: 'pwd',
        serverName: 'password',
        placeholder: '请输入登录密码',
        maxLength: 20,
        autoComplete: 'new-password',
        testID: ids.registerInputPwd,
      },
      {
        rowType: 'input',
        label: '推广码',
        name: 'recommendCode',
        serverName: 'code',
        placeholder: '请输入推广码(选填)',
        maxLength: PROMOTER_CODE_LENGTH,
        autoCapitalize: 'none',
        hideRow: !PromoterSettingStore.open,
        onChange: this.showPartner,
        testID: ids.registerInputPromotionCsode,
      },
    ];
  }

  renderView() {
    return (
      <View style={LoginStyles.registerBacgroundStyle} testID={ids.registerPage}>
        <NavigationBar title="用户注册" />
        <FollowChanges renew={PromoterSettingStore.getPromoterSetting} />
        <FormScroll>
          <CommonRow ref={this.fields} submit={this.button} values={this.form} array={this.rows()} />
          {this.state.isWhole && (
            <>
              <AgreementCheck
                TypeId={HelpCenterEnum.RegistrationAgreement}
                rowStytle={LoginStyles.registerAgreementContainer}
                isChecked={this.form.isCheckAgree}
                clickAgreenMentBack={action(isChecked => {
                  this.form.isCheckAgree = isChecked;
                })}
                testID={ids.registerAgreeCheckButton}
              />
              <SubmitButton
                ref={this.button}
                buttonText="注册"
                style={LoginStyles.RegBtn}
                testID={ids.registerSubmitButton}
                form={this.fields}
                input={() => this.form}
                action={() => AccountStore.registerAccount(this.form)}
              />
            </>
          )}
        </FormScroll>
        <OnceTouch
          style={[LoginStyles.regiterBottomBtnContainer, { marginBottom: Screen.safetyHeight }]}
          onPress={Router.pop}
        >
          <Text style={LoginStyles.buttonText}>
            已有账号，<Text style={LoginStyles.registerGoLoginBtnText}>去登录</Text>
          </Text>
        </OnceTouch>
        <PartnerInfoModal ref={this.partner} />
      </View>
    );
  }
}
