import { Image, View } from 'react-native';
import { FormScroll } from '../../components/forms/FormScroll';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { Router } from '../../platform/Router';
import { whenIdle } from '../../platform/whenIdle';
import type { LoginStore } from '../../store/account/LoginStore';
import { LoginForm } from './LoginForm';
import { LoginImages } from './LoginImages';

interface Props {
  /** The screen was opened from another one. After the login or "跳过", the user goes back there. */
  showBack?: boolean;
  callBack?: () => void;
  /** The phone number of a new account, or of one with a new password. */
  phone?: string;
}

export class LoginScreen extends BaseScreen<Props, { isDrawn: boolean }> {
  state = { isDrawn: false };
  private store?: typeof LoginStore;

  async fetchData() {
    await whenIdle();
    if (this.isLeft) return;
    this.setState({ isDrawn: true });
    this.openStore();
  }

  /** The store is loaded after the screen is visible. This makes the first start faster. */
  private openStore = async () => {
    const { LoginStore } = await import('../../store/account/LoginStore');
    LoginStore.setLoginBack(!!this.props.showBack, this.props.callBack);
    this.store = LoginStore;
    return LoginStore;
  };

  private skip = () => (this.props.showBack ? Router.close('LoginScreen') : Router.replace('MainScreen'));

  /** Opens the dialog for the server addresses, see `isEditorPair`. */
  private editServer = async () => {
    const { showServerAddress } = await import('./ServerAddress');
    showServerAddress(this.showModal);
  };

  renderView() {
    return (
      <View style={styles.screen}>
        <Image style={styles.background} source={LoginImages.login_bg} />
        <NavigationBar
          style={styles.bar}
          isShowTitleLine={false}
          showGoBack={!!this.props.showBack}
          rightTitle="跳过"
          onRight={this.skip}
        />
        <FormScroll>
          <Text style={styles.heading} accessibilityRole="header">
            您好,请登录！
          </Text>
          <LoginForm
            account={this.props.phone}
            isDrawn={this.state.isDrawn}
            openStore={this.openStore}
            onNumber={() => this.store?.abandonLogin()}
            onServerAddress={this.editServer}
          />
        </FormScroll>
      </View>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  screen: { flex: 1, backgroundColor: color.white_color },
  background: { position: 'absolute', width: '100%', height: '100%', resizeMode: 'cover' },
  bar: { backgroundColor: 'transparent' },
  heading: {
    marginTop: 40,
    marginBottom: 36,
    marginHorizontal: 27,
    fontSize: 26,
    fontWeight: 'bold',
    color: color.text_routine_color,
  },
});
