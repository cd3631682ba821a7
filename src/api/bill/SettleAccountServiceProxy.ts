import { nonNull, optional, type Page, page, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class SettleAccountServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/SettleAccount';

  submitConsignmentPay = this.post<Untyped, Untyped>('SubmitConsignmentPay');
  getPayData = this.get<
    [
      payWay?: string,
      receiverId?: string,
      receiverName?: string | null,
      receiverOrgCode?: string | null,
      receiverBusinessRole?: string,
      settleAccountType?: string,
      isUseReceiverName?: boolean,
      belong?: string | null,
      isOnlyDriverCaptionData?: boolean,
    ],
    Untyped
  >(
    'GetPayData',
    nonNull('PayWay'),
    nonNull('ReceiverId'),
    optional('ReceiverName'),
    optional('ReceiverOrgCode'),
    nonNull('ReceiverBusinessRole'),
    nonNull('SettleAccountType'),
    nonNull('IsUseReceiverName'),
    optional('Belong'),
    nonNull('IsOnlyDriverCaptionData'),
  );
  getDriverAppPayerAccountList = this.get<[condition?: string, ...Page]>(
    'GetDriverAppPayerAccountList',
    nonNull('Condition'),
    ...page,
  );
  getDriverAppTotalMoney = this.get<[payerId?: string]>('GetDriverAppTotalMoney', nonNull('payerId'));
  getDriverAppSettleAccountList = this.get<
    [payerId?: string, beginPayDate?: string | null, endPayDate?: string | null, ...Page]
  >(
    'GetDriverAppSettleAccountList',
    nonNull('Condition.PayerId'),
    optional('Condition.BeginPayDate'),
    optional('Condition.EndPayDate'),
    ...page,
  );
  getDriverAppReceiveMoneyList = this.get<[payerId?: string, jsId?: string | null, ...Page]>(
    'GetDriverAppReceiveMoneyList',
    nonNull('Condition.PayerId'),
    optional('Condition.JsId'),
    ...page,
  );
  getAppReceiveMoneyList = this.get<[jsId?: string, ...Page], Untyped>(
    'GetAppReceiveMoneyList',
    nonNull('Condition.JsId'),
    ...page,
  );
  getDriverAppFee = this.get<[consignmentId?: string]>('GetDriverAppFee', nonNull('consignmentId'));
  getDriverAppFeeList = this.get<[consignmnetId?: string, ...Page]>(
    'GetDriverAppFeeList',
    nonNull('Condition.ConsignmnetId'),
    ...page,
  );
  getWaitPayConsignmentList = this.get<
    [
      payStatus?: string,
      keyValue?: string | null,
      beginDate?: string | null,
      endDate?: string | null,
      ...Page,
    ],
    Untyped
  >(
    'GetWaitPayConsignmentList',
    nonNull('Condition.PayStatus'),
    optional('Condition.KeyValue'),
    optional('Condition.BeginDate'),
    optional('Condition.EndDate'),
    ...page,
  );
}
