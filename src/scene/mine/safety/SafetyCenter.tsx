import { View } from 'react-native';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { MenuRow } from '../../../components/MenuRow';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Router } from '../../../platform/Router';

export class SafetyCenter extends BaseScreen {
  renderView() {
    return (
      <View>
        <NavigationBar title="安全中心" />
        <View style={styles.gap} />
        <MenuRow title="禁用账号" onPress={() => Router.push('DeleteAccount')} />
        <Text style={styles.note}>禁用账号后，此账号将无法登录系统</Text>
      </View>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  gap: { height: 10 },
  note: { marginTop: 10, marginHorizontal: 16, color: color.text_four_auxiliary_color, fontSize: 13 },
});
