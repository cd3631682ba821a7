import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { RowType } from 'qmt-app-basic-module/src/RowType';
import { createRef } from 'react';
import { ScrollView, View } from 'react-native';
import { AgreementCheck } from '../../components/AgreementCheck';
import { SubmitButton } from '../../components/buttons/SubmitButton';
import { PartnerInfoModal } from '../../components/dialogs/PartnerInfoModal';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { TestIds } from '../../components/TestIds';
import { Text } from '../../components/Text';
import { HelpCenterEnum } from '../../enums/AuthEnums';
import { QMTScope } from '../../enums/SharedEnums';
import { Router } from '../../platform/Router';
import { Screen } from '../../platform/Screen';
import { AccountStore, type RegisterForm } from '../../store/account/AccountStore';
import { PromoterSettingStore } from '../../store/auth/PromoterSettingStore';
import { passwordRow, phoneRows } from './accountRows';
import { LoginStyles } from './LoginStyles';

const PROMOTER_CODE_LENGTH = 4;
const ids = TestIds.TestRegister;

export class RegScreen extends BaseScreen<object, RegisterForm> {
  state: RegisterForm = { phone: '', checkcode: '', pwd: '', recommendCode: '', isCheckAgree: false };
  private partner = createRef<PartnerInfoModal>();

  fetchData() {
    PromoterSettingStore.getPromoterSetting();
  }

  private change = (field: string, text: unknown) => {
    this.setState({ [field]: text } as unknown as RegisterForm);
    if (field === 'recommendCode') this.showPartner(String(text));
  };

  private async showPartner(code: string) {
    if (code.length !== PROMOTER_CODE_LENGTH) return;
    const partner = await AccountStore.validatePromoterCodeAndRetrunInfos(code);
    if (this.state.recommendCode === code) this.partner.current?.showModal(partner);
  }

  private rows(): RowConfig[] {
    const { phone, checkcode, pwd, recommendCode } = this.state;
    const [phoneRow, codeRow] = phoneRows(phone, checkcode, QMTScope.EnterpriseRegister);
    return [
      { ...phoneRow, testID: ids.registerInputPhone },
      { ...codeRow, testID: ids.registerInputSmsCode },
      { ...passwordRow('密码', 'pwd', '请输入登录密码', pwd), testID: ids.registerInputPwd },
      {
        rowType: RowType.RowInput,
        label: '推广码',
        name: 'recommendCode',
        placeholder: '请输入推广码(选填)',
        maxLength: PROMOTER_CODE_LENGTH,
        initValue: recommendCode,
        hideRow: !PromoterSettingStore.open,
        testID: ids.registerInputPromotionCsode,
      },
    ];
  }

  renderView() {
    return (
      <View style={LoginStyles.registerBacgroundStyle} testID={ids.registerPage}>
        <NavigationBar title="用户注册" />
        <ScrollView keyboardShouldPersistTaps="handled">
          <CommonRow array={this.rows()} valueChangedHandler={this.change} />
          <AgreementCheck
            TypeId={HelpCenterEnum.RegistrationAgreement}
            rowStytle={LoginStyles.registerAgreementContainer}
            isChecked={this.state.isCheckAgree}
            clickAgreenMentBack={isCheckAgree => this.setState({ isCheckAgree })}
            testID={ids.registerAgreeCheckButton}
          />
          <SubmitButton
            buttonText="注册"
            style={LoginStyles.RegBtn}
            testID={ids.registerSubmitButton}
            action={() => AccountStore.registerAccount(this.state)}
          />
        </ScrollView>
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
