import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { type DateType, ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { createRef } from 'react';
import { Image, type ImageSourcePropType, ScrollView, View } from 'react-native';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { DropdownMenu } from '../../../components/lists/DropdownMenu';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import type { CarrierOrderStatus } from '../../../enums/SharedEnums';
import { GlobalDataUtils } from '../../../model/settings/GlobalDataUtils';
import { Events } from '../../../platform/Events';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { GetUserAppLimitStore } from '../../../store/account/GetUserAppLimitStore';
import { HomePageDateUtil } from '../../../store/bills/HomePageDateUtil';
import { OrderCountStore } from '../../../store/bills/OrderCountStore';
import { MessageStore } from '../../../store/mine/MessageStore';
import { BillImages } from '../BillImages';

interface Range {
  title: string;
  value: DateType | 'custom';
}

const ranges: Range[] = [
  { title: '单据(半年)', value: '半年' },
  { title: '单据(一年)', value: '一年' },
  { title: '单据(自选时间)', value: 'custom' },
];

interface Tile {
  StatusText: string;
  image: ImageSourcePropType;
  Status: CarrierOrderStatus;
  Count?: number;
}

/** The tab with the user's documents, by state. */
export class HomeScene extends BaseScreen {
  private menu = createRef<DropdownMenu<Range>>();
  private endTabChange = () => {};

  initData() {
    HomePageDateUtil.setHomePageDate(ListDateUtils.getDetaultDate('半年'));
  }

  fetchData() {
    this.endTabChange = Events.on('tabChange', () => {
      this.menu.current?.close();
      this.loadCounts();
    });
    this.loadCounts();
  }

  clearData() {
    this.endTabChange();
  }

  private loadCounts = () => {
    const isKnown = GlobalDataUtils.getAudited() !== 'none' && !GlobalDataUtils.getIsDriver();
    if (!ApiTokenService.getToken() || !isKnown) return;
    const { startTime, endTime } = HomePageDateUtil.homePageDate;
    OrderCountStore.getCarrierOrderNum(startTime, endTime);
  };

  private setRange = (range: typeof HomePageDateUtil.homePageDate) => {
    HomePageDateUtil.setHomePageDate(range);
    this.loadCounts();
  };

  private chooseRange = (_menu: number, _index: number, { value }: Range) => {
    if (value !== 'custom') return this.setRange(ListDateUtils.getDetaultDate(value));
    Router.push('SelectDate', { ...HomePageDateUtil.homePageDate, callBack: this.setRange });
  };

  private openOrders = (tile: Tile) => {
    if (GlobalDataUtils.getIsDriver()) return Toast.fail('司机账号无法查看相关信息!');
    if (GlobalDataUtils.getAudited() === 'none') return Toast.fail('请先完成企业认证!');
    if (!GetUserAppLimitStore.isHasChengYunLimit) return this.showInfo('你没有权限访问该模块');
    Router.push('CarrierTabs', { ...tile, refreshData: this.loadCounts });
  };

  renderView() {
    const { waittingDispatch, dispatching, refused, finish } = OrderCountStore.carrierOrders;
    const header: Tile[] = [
      {
        StatusText: '待受理',
        image: BillImages.icon_wating,
        Status: 'waitAccept',
        Count: waittingDispatch,
      },
      { StatusText: '调度中', image: BillImages.icon_running, Status: 'running', Count: dispatching },
    ];
    const orders: Tile[] = [
      { StatusText: '已拒绝', image: BillImages.refuse, Status: 'refused', Count: refused },
      { StatusText: '已完成', image: BillImages.over, Status: 'finish', Count: finish },
    ];
    return (
      <View style={styles.scene}>
        <DropdownMenu
          ref={this.menu}
          config={[{ selectedIndex: 0, data: ranges }]}
          showBadge={MessageStore.isShowBadge}
          onSelectMenu={this.chooseRange}
        />
        <ScrollView>
          <View style={[styles.block, styles.row]}>
            {header.map(tile => (
              <OnceTouch key={tile.StatusText} style={styles.tile} onPress={() => this.openOrders(tile)}>
                <Image source={tile.image} style={styles.largePicture} />
                <Text style={styles.largeName}>{tile.StatusText}</Text>
                <Text style={styles.largeCount}>{tile.Count}</Text>
              </OnceTouch>
            ))}
          </View>
          <View style={styles.block}>
            <View style={styles.title}>
              <View style={styles.mark} />
              <Text accessibilityRole="header" style={styles.titleText}>
                承运订单
              </Text>
            </View>
            <View style={styles.row}>
              {orders.map(tile => (
                <OnceTouch key={tile.StatusText} style={styles.tile} onPress={() => this.openOrders(tile)}>
                  <Image source={tile.image} style={styles.picture} />
                  <Text style={styles.name}>{tile.StatusText}</Text>
                  <Text style={styles.count}>{tile.Count ? `${tile.Count}单` : ''}</Text>
                </OnceTouch>
              ))}
            </View>
          </View>
        </ScrollView>
      </View>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  scene: { flex: 1 },
  block: { marginTop: 8, paddingTop: 16, paddingBottom: 12, backgroundColor: 'white' },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '33.33%', alignItems: 'center', paddingBottom: 8 },
  largePicture: { width: 48, height: 48 },
  largeName: { marginTop: 8, color: color.text_routine_color, fontSize: 13, lineHeight: 20 },
  largeCount: { color: color.text_routine_color, fontSize: 20, lineHeight: 28, fontWeight: 'bold' },
  title: { flexDirection: 'row', alignItems: 'center', marginBottom: 16, paddingHorizontal: 16 },
  mark: { width: 3, height: 14, marginRight: 8, borderRadius: 2, backgroundColor: color.main_color },
  titleText: { color: color.text_routine_color, fontSize: 15, fontWeight: 'bold' },
  picture: { width: 32, height: 32 },
  name: { marginTop: 4, color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  count: { height: 20, color: color.text_routine_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
});
