import { reaction } from 'mobx';
import { DataChanges, FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { type DateChoice, type DateType, ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { createRef } from 'react';
import { ScrollView } from 'react-native';
import { silently } from '../../../api/silently';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { DropdownMenu } from '../../../components/lists/DropdownMenu';
import { Styles } from '../../../components/Styles';
import type {
  CarrierOrderSearchStatus,
  ConsignmentSearchStatus,
  OrderIdentityEnum,
  ReceiptFilterStatus,
} from '../../../enums/SharedEnums';
import { AccountSession } from '../../../model/AccountSession';
import { GlobalDataUtils } from '../../../model/settings/GlobalDataUtils';
import { Events } from '../../../platform/Events';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { GetUserAppLimitStore } from '../../../store/account/GetUserAppLimitStore';
import { LoginStore } from '../../../store/account/LoginStore';
import { whyNoRole } from '../../../store/account/whyUncertified';
import { AuthStore } from '../../../store/auth/AuthStore';
import { HomePageDateUtil } from '../../../store/bills/HomePageDateUtil';
import { type DocumentTile, OrderCountStore } from '../../../store/bills/OrderCountStore';
import { MessageStore } from '../../../store/mine/MessageStore';
import { CarrierHeader } from './CarrierHeader';
import { OrderItem } from './OrderItem';

interface Range {
  title: string;
  value: DateType | 'custom';
}

const ranges: Range[] = [
  { title: '单据(半年)', value: '半年' },
  { title: '单据(一年)', value: '一年' },
  { title: '单据(自选时间)', value: 'custom' },
];

type Right = 'ExceptionIndex' | 'isHasChengYunLimit' | 'isHasHuiDanLimit' | 'isHasYunDanLimit';

/** For enterprises that are only shipper or only carrier. */
const identities: Record<string, OrderIdentityEnum> = { shipper: 'shipper', carrier: 'carrier' };

/** The tab 单据: the user's documents, counted by state. */
export class HomeScene extends BaseScreen {
  /** The presses on tiles. While `mayOpen` waits for an answer, the user may press another tile: only that one opens. */
  private readonly presses = new LatestAnswer();
  private menu = createRef<DropdownMenu<Range>>();
  /** The value of `DataChanges.all` when the documents were last counted. */
  private knownChanges = 0;

  initData() {
    HomePageDateUtil.setHomePageDate('半年');
  }

  fetchData() {
    this.endWhenLeft(
      Events.on('tabChange', () => {
        this.menu.current?.close();
        silently(this.loadCounts);
      }),
      // The role may be loaded later.
      reaction(() => [GlobalDataUtils.getAudited(), NetWorkStore.isConnected], this.loadCounts, {
        fireImmediately: true,
      }),
    );
  }

  private renewCounts = () => {
    if (this.knownChanges !== DataChanges.all) this.loadCounts();
  };

  private loadCounts = () => {
    this.knownChanges = DataChanges.all;
    const isKnown = GlobalDataUtils.getAudited() !== 'none' && !GlobalDataUtils.getIsDriver();
    if (!AccountSession.isLogin || !isKnown) return;
    const { startTime, endTime } = ListDateUtils.withNextMonth(HomePageDateUtil.chosen);
    OrderCountStore.load(startTime, endTime);
  };

  private setRange = (range: DateChoice) => {
    HomePageDateUtil.setHomePageDate(range);
    this.loadCounts();
  };

  private chooseRange = (_menu: number, _index: number, { value }: Range) => {
    if (value !== 'custom') return this.setRange(value);
    return new Promise<void>(choose => {
      const callBack = (range: DateChoice) => choose(this.setRange(range));
      Router.push('SelectDate', { ...HomePageDateUtil.homePageDate, callBack });
    });
  };

  /** Checks whether the user may open a list. If not, he is told why. */
  private async mayOpen(right: Right, isHeader = false) {
    if (!AccountSession.isLogin) {
      Toast.hide();
      this.showModal({
        type: 'confirm',
        content: '您还未登录，请先完成登录！',
        onSubmit: () => Router.reset('LoginScreen'),
      });
      return false;
    }
    const here = Router.here();
    const isNewest = this.presses.ask();
    const isWanted = () => isNewest() && here.hasStayed();
    if (!(await AuthStore.learn()) || !isWanted()) return false;
    const isUncertified = GlobalDataUtils.getAudited() === 'none';
    const isDriver = GlobalDataUtils.getIsDriver();
    if (isUncertified || isDriver) {
      Toast.fail(isDriver && !(isUncertified && isHeader) ? '司机账号无法查看相关信息!' : whyNoRole());
      return false;
    }
    if (!(await GetUserAppLimitStore.learn()) || !isWanted()) return false;
    if (GetUserAppLimitStore[right]) return true;
    const { shipperState, carrierState } = LoginStore.userInfo;
    // After the loss of a certification, the role stays, but the rights are gone.
    if ([shipperState, carrierState].includes('audited')) this.showInfo('你没有权限访问该模块');
    else Toast.fail(whyNoRole());
    return false;
  }

  private openWaiting = async (tile: DocumentTile) => {
    const isException = tile.Status === 'exceptionCount';
    if (!(await this.mayOpen(isException ? 'ExceptionIndex' : 'isHasChengYunLimit', true))) return;
    Router.push(isException ? 'ExceptionTabs' : 'CarrierTabs', { ...tile, refreshData: this.loadCounts });
  };

  private openOrders = async (tile: DocumentTile<CarrierOrderSearchStatus>) => {
    if (await this.mayOpen('isHasChengYunLimit'))
      Router.push('CarrierTabs', { ...tile, refreshData: this.loadCounts });
  };

  private openReturnBills = async (tile: DocumentTile<ReceiptFilterStatus>) => {
    if (await this.mayOpen('isHasHuiDanLimit')) Router.push('ReturnOrderListTab', this.listOf(tile));
  };

  private openWaybills = async (tile: DocumentTile<ConsignmentSearchStatus>) => {
    if (await this.mayOpen('isHasYunDanLimit')) Router.push('WayBillListTab', this.listOf(tile));
  };

  private listOf<Status extends string>({ StatusText: title, Status: status }: DocumentTile<Status>) {
    const { enterpriseAuthType } = AuthStore;
    return {
      title,
      status,
      isDoubleRole: enterpriseAuthType === 'shipperAndCarrier',
      orderIdentity: identities[enterpriseAuthType] ?? 'none',
      refreshData: this.loadCounts,
    };
  }

  renderView() {
    const { exceptionDataList, carrierOrderList, returnOrderList, waybillDataList } = OrderCountStore;
    // The carrier must answer a refusal by the shipper.
    const isShipper = GlobalDataUtils.getAudited() === 'broker';
    return (
      <>
        <FollowChanges renew={this.renewCounts} />
        <DropdownMenu
          ref={this.menu}
          config={[{ selectedIndex: 0, data: ranges }]}
          showBadge={MessageStore.isShowBadge}
          onSelectMenu={this.chooseRange}
        />
        <ScrollView contentContainerStyle={styles.content}>
          <CarrierHeader Header={exceptionDataList} headerClick={this.openWaiting} />
          <OrderItem title="承运订单" item={carrierOrderList} itemClick={this.openOrders} />
          <OrderItem
            title="回单"
            item={returnOrderList.filter(({ Status }) => !isShipper || Status !== 'rejected')}
            itemClick={this.openReturnBills}
          />
          <OrderItem title="运单" item={waybillDataList} itemClick={this.openWaybills} />
        </ScrollView>
      </>
    );
  }
}

const styles = Styles.create({ content: { paddingBottom: 8 } });
