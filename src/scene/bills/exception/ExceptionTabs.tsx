import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import { useState } from 'react';
import { BillReview } from '../../../api/BillReview';
import type {
  CarrierOrderException,
  ConsignmentException,
  DriverException,
} from '../../../api/bill/AbnormalServiceProxy';
import { searchOf } from '../../../api/bill/Search';
import { TabListComponent } from '../../../components/lists/TabListComponent';
import type { TabRoute } from '../../../components/lists/TabPages';
import type { ExceptionReplyerStatus, ExceptionShipperStatus } from '../../../enums/SharedEnums';
import { Router } from '../../../platform/Router';
import { GetUserAppLimitStore } from '../../../store/account/GetUserAppLimitStore';
import { AuthStore } from '../../../store/auth/AuthStore';
import { HomePageDateUtil } from '../../../store/bills/HomePageDateUtil';
import { ExceptionCard, type ExceptionRow } from './ExceptionCard';
import { driverButtons, orderButtons, waybillButtons } from './exceptionButtons';

const pageSize = 20;

const abnormal = () => BillReview.getAbnormalService();

/**
 * The states that wait for the user. A carrier answers the reports of its drivers. A shipper confirms the ones that
 * were answered with "no goods".
 */
function waitingFor(): [ExceptionReplyerStatus, ExceptionShipperStatus] {
  const { enterpriseAuthType } = AuthStore;
  if (enterpriseAuthType === 'shipper') return ['noGoods', 'confirmable'];
  const isCarrier = enterpriseAuthType === 'carrier' || enterpriseAuthType === 'shipperAndCarrier';
  return [isCarrier ? 'undisposed' : 'none', 'none'];
}

const driverList: ListSource<DriverException> = {
  pageSize,
  onFetch: query =>
    abnormal().getDriverExceptionList(
      /* exceptionType */ 'none',
      /* billDateStart */ '',
      /* billDateEnd */ '',
      ...waitingFor(),
      query.startTime,
      query.endTime,
      ...searchOf(query),
    ),
  renderItem: (trouble, { refresh }) => (
    <ExceptionCard
      source={trouble}
      status={trouble.consignmentStatus_Text}
      date={trouble.orderDate}
      answer={trouble.replyerStatus_Text}
      buttons={
        trouble.consignmentStatus === 'backout' ? [] : driverButtons(trouble, { done: refresh, isCard: true })
      }
      onClick={() => Router.push('DriverExceptionDetail', { source: trouble, dispatchCallBack: refresh })}
    />
  ),
};

const carrierList: ListSource<CarrierOrderException> = {
  pageSize,
  rowKey: ({ carrierOrderId }) => carrierOrderId,
  onFetch: query => abnormal().carrierOrderAbnormalList(query.startTime, query.endTime, ...searchOf(query)),
  renderItem: (order, { refresh }) => (
    <ExceptionCard
      source={order}
      status={order.status_Text}
      date={order.createTime}
      buttons={orderButtons(order.carrierOrderId, order, { done: refresh })}
      onClick={() =>
        Router.push('CarrierExceptionDetail', {
          id: order.carrierOrderId,
          source: order,
          dispatchCallBack: refresh,
        })
      }
    />
  ),
};

const waybillList: ListSource<ConsignmentException> = {
  pageSize,
  rowKey: ({ consignmentId }) => consignmentId,
  onFetch: query =>
    abnormal().consignmentAbnormalList(
      /* status */ 'none',
      query.startTime,
      query.endTime,
      ...searchOf(query),
    ),
  renderItem: (waybill, { refresh }) => (
    <ExceptionCard
      source={waybill}
      status={waybill.status_Text}
      date={waybill.creationTime}
      buttons={waybill.status === 'backout' ? [] : waybillButtons(waybill, { done: refresh })}
      onClick={() =>
        Router.push('ConsignmentExceptionDetail', {
          id: waybill.consignmentId,
          source: waybill,
          dispatchCallBack: refresh,
        })
      }
    />
  ),
};

/** The lists that the user has the right to see. */
function openLists(): TabRoute<ExceptionRow>[] {
  const { ExceptionDriverExceptionList, ExceptionCarrierOrderList, ExceptionConsignmentList } =
    GetUserAppLimitStore;
  return [
    ...(ExceptionDriverExceptionList ? [{ key: 'Driver', title: '司机处理', ...driverList }] : []),
    ...(ExceptionCarrierOrderList ? [{ key: 'Carrier', title: '承运处理', ...carrierList }] : []),
    ...(ExceptionConsignmentList ? [{ key: 'Order', title: '运单处理', ...waybillList }] : []),
  ];
}

interface Props {
  refreshData?: () => void;
}

/** Problems on the road that the user can solve. */
export function ExceptionTabs({ refreshData }: Props) {
  const [lists] = useState(openLists);
  const place = { inputDate: HomePageDateUtil.chosen, refreshData };
  if (lists.length !== 1) return <TabListComponent tabTitle="协助处理" routes={lists} {...place} />;
  const [{ key, title, ...only }] = lists;
  return <TabListComponent tabTitle={title} routes={only} {...place} />;
}
