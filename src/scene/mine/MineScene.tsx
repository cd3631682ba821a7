import { reaction } from 'mobx';
import { FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { Animated, AppState, StyleSheet, View } from 'react-native';
import { silently } from '../../api/silently';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { MessageButton } from '../../components/lists/MessageButton';
import { MenuRow } from '../../components/MenuRow';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { EWalletChannel } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { PickerDataStore } from '../../model/settings/PickerDataStore';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';
import { LoginStore } from '../../store/account/LoginStore';
import { AuthStore } from '../../store/auth/AuthStore';
import { mayContinue } from '../../store/auth/mayContinue';
import { FeedbackStore } from '../../store/mine/FeedbackStore';
import { MessageStore } from '../../store/mine/MessageStore';
import { OilCardStore } from '../../store/pay/OilCardStore';
import { PayCenterRouter } from '../../store/pay/PayCenterRouter';
import { PayStore } from '../../store/pay/PayStore';
import { MineHeader } from './MineHeader';
import { mineMenu } from './mineMenu';

/** The scroll distance after which the title bar is fully visible. */
const FADE = 60;

export class MineScene extends BaseScreen {
  private offset = new Animated.Value(0);

  fetchData() {
    this.load();
    const appState = AppState.addEventListener('change', state => state === 'active' && this.load());
    this.endWhenLeft(
      () => appState.remove(),
      reaction(() => NetWorkStore.isConnected, this.reload),
      reaction(
        () => PayCenterRouter.mustOpenOnComputer,
        mustOpen => mustOpen && this.sendToComputer(),
        { fireImmediately: true },
      ),
    );
  }

  private load = () => {
    if (!AccountSession.isLogin || GlobalDataUtils.getIsDriver()) return;
    // Before the first answer, `StartupData` is loading it already.
    if (SysConfigUtils.setting.isAnswered) SysConfigUtils.getSysConfig();
    this.loadMoney();
    PickerDataStore.getDataDictionaries();
  };

  private loadMoney = () => {
    if (GlobalDataUtils.getIsDriver()) return;
    silently(PayStore.refreshBalance);
    silently(OilCardStore.refreshOilCard);
  };

  private reload = (isConnected: boolean) => {
    if (!isConnected || !AccountSession.isLogin) return;
    silently(LoginStore.getUserInfo);
    silently(FeedbackStore.hasNewFeedMessage);
    if (PayStore.isOpenPay) silently(PayStore.refresh);
  };

  private sendToComputer() {
    this.showModal({
      type: 'alert',
      content: '请前往PC端进行企业钱包开户操作',
      submitText: '知道了',
      blankBackPress: false,
      backdropPressToClose: false,
      onSubmit: () => PayCenterRouter.setNextNodeInfo(EWalletChannel.None, '', 'default'),
    });
  }

  private openWallet = async () => {
    if (await mayContinue({ driver: '司机账号无法进行相关操作!' })) PayCenterRouter.jump2Wallet();
  };

  renderView() {
    const opacity = this.offset.interpolate({
      inputRange: [0, FADE],
      outputRange: [0, 1],
      extrapolate: 'clamp',
    });
    // The certification adds rows and the credit score at the top. Nothing below may move when it comes.
    const rows = AuthStore.isSettled ? mineMenu() : [];
    return (
      <>
        <Animated.ScrollView
          scrollEventThrottle={16}
          onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: this.offset } } }], {
            useNativeDriver: true,
          })}
        >
          <FollowChanges renew={this.loadMoney} />
          <MineHeader accountCallBack={this.openWallet} />
          <View style={styles.menu}>
            {!AuthStore.isSettled && <Text style={styles.loading}>加载中...</Text>}
            {rows.map((row, index) => (
              <MenuRow key={row.title} {...row} showBottomLine={index < rows.length - 1} />
            ))}
          </View>
        </Animated.ScrollView>
        <Animated.View style={[styles.bar, { opacity }]} pointerEvents="none">
          <NavigationBar title="我的" showGoBack={false} isShowTitleLine={false} />
        </Animated.View>
        <MessageButton showBadge={MessageStore.isShowBadge} refreshData={this.load} />
      </>
    );
  }
}

const styles = Styles.create({
  menu: { marginTop: 10, marginBottom: 20 },
  loading: { marginTop: 40, textAlign: 'center', color: ThemeColors.color.text_second_auxiliary_color },
  bar: { ...StyleSheet.absoluteFill, bottom: undefined },
});
