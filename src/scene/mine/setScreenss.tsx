import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { ScrollView, View } from 'react-native';
import { BaseScreen } from '../../components/BaseScreen';
import { MenuRow } from '../../components/MenuRow';
import { NavigationBar } from '../../components/NavigationBar';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { HelpCenterEnum } from '../../model/enums/AuthEnums';
import { GlobalDataUtils } from '../../model/GlobalDataUtils';
import { Router } from '../../platform/Router';
import { LoginStore } from '../../store/LoginStore';

const ofAccount = [
  { title: '账号与安全', page: 'AccountSafety' },
  { title: '修改密码', page: 'ModifyPwd' },
];
const ofEverybody = [
  { title: '退出机制公示', page: 'ComAgreement', TypeId: HelpCenterEnum.ExitMechanism },
  { title: '关于我们', page: 'AboutScene' },
  { title: '初始化sdk推送', page: 'JpushConfig' },
  { title: '法律声明', page: 'ComAgreement', TypeId: HelpCenterEnum.LegalDeclaration },
  { title: '隐私政策', page: 'ComAgreement', TypeId: HelpCenterEnum.PrivacyProtocol },
];

export class setScreenss extends BaseScreen {
  private isLogin = !!ApiTokenService.getToken();

  private askToLeave = () =>
    this.showModal({
      type: 'confirm',
      content: '确定要退出吗？',
      onSubmit: () => LoginStore.loginOut(),
    });

  renderView() {
    const rows = this.isLogin ? [...ofAccount, ...ofEverybody] : ofEverybody;
    return (
      <View style={styles.scene}>
        <NavigationBar title="设置" />
        <ScrollView>
          {rows.map(({ page, ...row }) => (
            <MenuRow key={row.title} title={row.title} onPress={() => Router.push(page, row)} />
          ))}
          <MenuRow title="版本号" status={GlobalDataUtils.getVersionCode()} showRightIcon={false} />
          {this.isLogin && (
            <OnceTouch style={styles.leave} onPress={this.askToLeave}>
              <Text style={styles.leaveText}>退出登录</Text>
            </OnceTouch>
          )}
        </ScrollView>
      </View>
    );
  }
}

const styles = Styles.create({
  scene: { flex: 1 },
  leave: { marginTop: 20, paddingVertical: 15, alignItems: 'center', backgroundColor: '#fff' },
  leaveText: { color: '#333', fontSize: 15 },
});
