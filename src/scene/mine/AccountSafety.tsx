import { View } from 'react-native';
import { BaseScreen } from '../../components/BaseScreen';
import { MenuRow } from '../../components/MenuRow';
import { NavigationBar } from '../../components/NavigationBar';
import { Router } from '../../platform/Router';
import { LoginStore } from '../../store/LoginStore';

export class AccountSafety extends BaseScreen {
  renderView() {
    const { orgName, accountName } = LoginStore.userInfo;
    return (
      <View>
        <NavigationBar title="账号与安全" />
        <MenuRow title="账户名称" status={orgName} showRightIcon={false} />
        <MenuRow title="账号" status={accountName} showRightIcon={false} />
        <MenuRow title="安全中心" onPress={() => Router.push('SafetyCenter')} />
      </View>
    );
  }
}
