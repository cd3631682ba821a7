import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { ScrollView } from 'react-native';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { MenuRow } from '../../components/MenuRow';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { HelpCenterEnum } from '../../enums/AuthEnums';
import { AccountSession } from '../../model/AccountSession';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { Router } from '../../platform/Router';
import { LoginStore } from '../../store/account/LoginStore';

const ofAccount = [
  { title: '账号与安全', open: () => Router.push('AccountSafety') },
  { title: '修改密码', open: () => Router.push('ModifyPwd') },
];
const ofEverybody = [
  {
    title: '退出机制公示',
    open: () => Router.push('ComAgreement', { TypeId: HelpCenterEnum.ExitMechanism }),
  },
  { title: '关于我们', open: () => Router.push('AboutScene') },
  { title: '初始化sdk推送', open: () => Router.push('JpushConfig') },
  { title: '法律声明', open: () => Router.push('ComAgreement', { TypeId: HelpCenterEnum.LegalDeclaration }) },
  { title: '隐私政策', open: () => Router.push('ComAgreement', { TypeId: HelpCenterEnum.PrivacyProtocol }) },
];

export class setScreenss extends BaseScreen {
  private isLogin = AccountSession.isLogin;

  private askToLeave = () =>
    this.showModal({
      type: 'confirm',
      content: '确定要退出吗？',
      onSubmit: () => LoginStore.loginOut(),
    });

  renderView() {
    const rows = this.isLogin ? [...ofAccount, ...ofEverybody] : ofEverybody;
    return (
      <>
        <NavigationBar title="设置" />
        <ScrollView>
          {rows.map(({ title, open }) => (
            <MenuRow key={title} title={title} onPress={open} />
          ))}
          <MenuRow title="版本号" status={GlobalDataUtils.getVersionCode()} showRightIcon={false} />
          {this.isLogin && (
            <OnceTouch style={styles.leave} onPress={this.askToLeave}>
              <Text style={styles.leaveText}>退出登录</Text>
            </OnceTouch>
          )}
        </ScrollView>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  leave: { marginTop: 20, paddingVertical: 15, alignItems: 'center', backgroundColor: color.white_color },
  leaveText: { color: color.text_routine_color, fontSize: 15 },
});
