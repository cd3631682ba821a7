import { View } from 'react-native';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { MenuRow } from '../../../components/MenuRow';
import { Router } from '../../../platform/Router';
import { LoginStore } from '../../../store/account/LoginStore';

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
