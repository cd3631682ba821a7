import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { createRef } from 'react';
import { AppState, View } from 'react-native';
import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { tellFailure, tellNoAnswer } from '../../../api/tellFailure';
import { PressButton } from '../../../components/buttons/PressButton';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { DropdownMenu } from '../../../components/lists/DropdownMenu';
import { TabSwitchBar } from '../../../components/lists/TabSwitchBar';
import { Styles } from '../../../components/Styles';
import { TestIds } from '../../../components/TestIds';
import { ThemeColors } from '../../../components/ThemeColors';
import type { SourceOrderImplementWay, SourceOrderTabs } from '../../../enums/SharedEnums';
import { AccountSession } from '../../../model/AccountSession';
import { GlobalDataUtils } from '../../../model/settings/GlobalDataUtils';
import { Events } from '../../../platform/Events';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { GetUserAppLimitStore } from '../../../store/account/GetUserAppLimitStore';
import { LoginStore } from '../../../store/account/LoginStore';
import { whyUncertified } from '../../../store/account/whyUncertified';
import { MessageStore } from '../../../store/mine/MessageStore';
import { selectItem } from '../../../store/source/selectItem';
import { sourcesOf } from '../../../store/source/sourcesOf';
import { noSources } from '../noSources';
import { openSourceForm } from '../openSourceForm';
import { SourceRow } from './SourceRow';

const tabs: [title: string, status: SourceOrderTabs][] = [
  ['进行中', 'underway'],
  ['已结束', 'ended'],
];

interface State {
  way: SourceOrderImplementWay;
  tab: SourceOrderTabs;
}

export class OrderSourceList extends BaseScreen<object, State> {
  state: State = { way: 'none', tab: 'underway' };
  private list = createRef<CommonList<SourceOrderRecord>>();
  private menu = createRef<DropdownMenu<{ title: string; value: string }>>();

  fetchData() {
    const appState = AppState.addEventListener('change', state => {
      if (state === 'active') LoginStore.getPatternSet();
    });
    this.endWhenLeft(
      () => appState.remove(),
      Events.on('tabChange', () => this.menu.current?.close()),
      Events.on('sourceCreated', mode => {
        const { way } = this.state;
        if (way !== 'none' && way !== mode) this.menu.current?.choose(0, 0);
        this.setState({ tab: 'underway' });
        this.list.current?.showNewest();
      }),
      Events.on('sourceChanged', ({ id, now }) => this.list.current?.refreshAfter([id], now)),
      Events.on('updateList', () => this.list.current?.onRefresh()),
    );
  }

  private load = async (query: ListQuery) => {
    if (!AccountSession.isLogin) return {};
    if (GlobalDataUtils.getIsDriver()) {
      Toast.fail('司机账号无法查看相关信息!');
      return {};
    }
    if (GlobalDataUtils.getAudited() === 'none') return {};
    return sourcesOf(query, this.state.way, this.state.tab);
  };

  private open = (source: SourceOrderRecord) => {
    const { id, sourceOrderTrend } = source;
    if (source.runStatus !== 'unpublished')
      return Router.push('SourceDetail', { orderId: id, sourceOrderTrend });
    if (!GetUserAppLimitStore.SourceOrderLimitEdit) return this.showInfo('你没有权限编辑货源');
    openSourceForm(id, 'update').catch(tellFailure);
  };

  private create = async () => {
    if (!AccountSession.isLogin) return Router.push('LoginScreen', { showBack: true });
    const here = Router.here();
    if (!LoginStore.isUserKnown) await LoginStore.getUserInfo().finally(Toast.loading('加载中...'));
    if (!here.hasStayed()) return;
    if (!LoginStore.isUserKnown) return tellNoAnswer();
    const { shipperState } = LoginStore.userInfo;
    if (shipperState === 'audited') return Router.push('Create');
    Toast.fail(whyUncertified('您还没有进行货主认证，暂时无法发布货源', shipperState, '货主', '发布货源'));
  };

  private renderSource = (source: SourceOrderRecord) => (
    <SourceRow source={source} onOpen={this.open} showInfo={this.showInfo} />
  );

  renderView() {
    const { way, tab } = this.state;
    return (
      <>
        <DropdownMenu
          ref={this.menu}
          config={selectItem()}
          showBadge={MessageStore.isShowBadge}
          onSelectMenu={(_, __, { value }) => this.setState({ way: value as SourceOrderImplementWay })}
        />
        <TabSwitchBar
          tabs={tabs.map(([title]) => title)}
          selected={tabs.findIndex(([, status]) => status === tab)}
          onChangeTab={index => this.setState({ tab: tabs[index][1] })}
        />
        <CommonList<SourceOrderRecord>
          ref={this.list}
          // The role may be loaded after the list. Then the list loads again.
          filter={GlobalDataUtils.getAudited()}
          kind={`${way}/${tab}`}
          onFetch={this.load}
          timeViewType="按天视图"
          dateType="货源"
          isShowSearch
          separator={() => null}
          isReusingCards
          partsOf={({ runStatus }) => runStatus}
          endSpace={76}
          emptyView={noSources}
          renderItem={this.renderSource}
        />
        {GetUserAppLimitStore.SourceOrderLimitCreate && (
          <View style={styles.floating}>
            <PressButton
              text="+ 创建货源"
              testID={TestIds.TestSource.createSource}
              look={styles.create}
              textStyle={styles.createText}
              onClick={this.create}
            />
          </View>
        )}
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  floating: {
    position: 'absolute',
    right: 0,
    bottom: 16,
    left: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  create: {
    width: 128,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: color.main_color,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
  },
  createText: { color: 'white', fontSize: 15, fontWeight: 'bold' },
});
