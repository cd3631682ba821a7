import { observer } from 'mobx-react';
import { DataChanges, SceneVisible } from 'qmt-app-basic-module/src/DataChanges';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { type ComponentType, useContext, useLayoutEffect, useState } from 'react';
import { Image, type ImageSourcePropType, Keyboard, View } from 'react-native';
import { FrameImages } from './components/frame/FrameImages';
import { WaitingScene } from './components/frame/WaitingScene';
import { Styles } from './components/Styles';
import { TestIds } from './components/TestIds';
import { Text } from './components/Text';
import { AccountSession } from './model/AccountSession';
import { Images } from './model/Images';
import { Events } from './platform/Events';
import { hidden } from './platform/hidden';
import { Router } from './platform/Router';
import { sceneComponent, showTab } from './platform/SceneTable';
import { Screen } from './platform/Screen';
import { StartupData } from './StartupData';
import { billsScenes } from './scene/bills/scenes';
import { mineScenes } from './scene/mine/scenes';
import { sourceScenes } from './scene/source/scenes';
import { GetUserAppLimitStore } from './store/account/GetUserAppLimitStore';
import { LoginStore } from './store/account/LoginStore';

/** Tells a scene that it is a tab, so it has no back button. */
type TabProps = { isTab?: boolean; isConnected?: boolean };

interface Tab {
  title: string;
  icon: ImageSourcePropType;
  activeIcon: ImageSourcePropType;
  testID: string;
  isShown: () => boolean | undefined;
  Content: ComponentType<{ params: TabProps }>;
}

const online: TabProps = { isTab: true, isConnected: true };
const offline: TabProps = { isTab: true, isConnected: false };

const always = () => true;

/** `selectedTab` is an index of this list, also if some tabs are hidden. */
const tabs: Tab[] = [
  {
    title: '发货',
    icon: Images.tab.icon_release,
    activeIcon: Images.tab.icon_release_active,
    testID: TestIds.TestTabbar.sendTab,
    isShown: () => GetUserAppLimitStore.SourceOrderIndexForShipper,
    Content: sceneComponent(sourceScenes.OrderSourceList, WaitingScene),
  },
  {
    title: '找货',
    icon: Images.tab.icon_seek,
    activeIcon: Images.tab.icon_seek_active,
    testID: TestIds.TestTabbar.findTab,
    isShown: () => GetUserAppLimitStore.CarrierOrderLimitBidding,
    Content: sceneComponent(sourceScenes.SeekGoods, WaitingScene),
  },
  {
    title: '单据',
    icon: Images.tab.icon_order,
    activeIcon: Images.tab.icon_order_active,
    testID: TestIds.TestTabbar.billTab,
    isShown: always,
    Content: sceneComponent(billsScenes.HomeScene, WaitingScene),
  },
  {
    title: '我的',
    icon: Images.tab.icon_mine,
    activeIcon: Images.tab.icon_mine_active,
    testID: TestIds.TestTabbar.mineTab,
    isShown: always,
    Content: sceneComponent(mineScenes.MineScene, WaitingScene),
  },
];

/** A press on a tab also reloads data, or asks a guest to log in. */
function refreshFor(title: string) {
  if (AccountSession.isLogin) {
    StartupData.renew('tab');
    if (title === '我的') StartupData.renew('mine');
  } else if (title === '找货' || title === '单据') {
    Router.reset('LoginScreen');
  }
  Events.emit('tabChange');
}

/** The home screen, with the tabs that the user's rights allow. */
export const MainScreen = observer(({ selectedTab = 0 }: { selectedTab?: number }) => {
  const isOnTop = useContext(SceneVisible);
  const [chosen, choose] = useState(selectedTab);
  const [opened, setOpened] = useState<ReadonlySet<number>>(new Set());

  // Until the user's rights are known, only the tabs for all users are shown.
  const isKnown = !AccountSession.isLogin || LoginStore.isSettled || GetUserAppLimitStore.isRemembered;
  const shown = tabs.map(({ isShown }) => (isKnown ? !!isShown() : isShown === always));
  const selected = !isKnown || shown[chosen] ? chosen : shown.indexOf(true);

  // If a hidden tab is shown again later, the user stays on the present one.
  if (selected !== chosen) choose(selected);
  // A tab is loaded when the user first opens it. Then it stays mounted.
  if (shown[selected] && !opened.has(selected)) setOpened(new Set([...opened, selected]));

  // Not while another scene is on top: `Router` would think that the user has left that scene.
  useLayoutEffect(() => {
    if (isOnTop) showTab(selected);
  }, [isOnTop, selected]);

  // The object must stay the same: otherwise all tabs are drawn again whenever a scene opens.
  const params = NetWorkStore.isConnected ? online : offline;

  const press = (index: number) => {
    if (index === selected) return;
    // On phones, it would stay open over the new tab, for the field of the old one.
    Keyboard.dismiss();
    // The new tab must show the newest data.
    DataChanges.markOld();
    choose(index);
    refreshFor(tabs[index].title);
  };

  return (
    <View style={styles.screen}>
      <View style={styles.screen}>
        {tabs.map(({ title, Content }, index) =>
          shown[index] && opened.has(index) ? (
            <View key={title} style={[styles.content, index !== selected && hidden]}>
              <SceneVisible.Provider value={isOnTop && index === selected}>
                <Content params={params} />
              </SceneVisible.Provider>
            </View>
          ) : null,
        )}
      </View>
      {/* Loads the icon of the back button now, as the next scene may open offline. */}
      <Image source={FrameImages.back} style={styles.ready} />
      <View style={styles.bar} accessibilityRole="tablist">
        {tabs.map(({ title, icon, activeIcon, testID }, index) => {
          if (!shown[index]) return null;
          const isSelected = index === selected;
          return (
            <OnceTouch
              key={title}
              onceTouchTime={10}
              style={styles.item}
              testID={testID}
              accessibilityRole="tab"
              accessibilityLabel={title}
              aria-selected={isSelected}
              onPress={() => press(index)}
            >
              <Image style={styles.icon} source={isSelected ? activeIcon : icon} />
              {/* Loads the other icon now, as the tab may be pressed offline. */}
              <Image style={styles.ready} source={isSelected ? icon : activeIcon} />
              <Text style={[styles.title, isSelected && styles.selected]}>{title}</Text>
            </OnceTouch>
          );
        })}
      </View>
    </View>
  );
});

const styles = Styles.create({
  screen: { flex: 1 },
  content: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  bar: {
    flexDirection: 'row',
    height: -(49 + Screen.safetyHeight),
    paddingBottom: -Screen.safetyHeight,
    backgroundColor: '#fff',
    borderTopWidth: 1,
    borderTopColor: '#f0f0f0',
  },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ready: { position: 'absolute', width: 0, height: 0 },
  icon: { width: -24, height: -24, resizeMode: 'contain' },
  title: { marginTop: 2, fontSize: 11, color: '#666' },
  selected: { color: '#FFA632', fontWeight: 'bold' },
});
