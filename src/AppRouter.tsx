import { createSceneStack } from './platform/Router';
import type { SceneTable } from './platform/SceneTable';
import { SplashScene } from './SplashScene';
import { LoginScreen } from './scene/account/LoginScreen';

/** A scene that is not built yet. */
const coming = (title: string) => async () => {
  const { ComingScene } = await import('./scene/ComingScene');
  return () => <ComingScene title={title} />;
};

/** Every scene by its key; the first one starts the app. */
const scenes: SceneTable = {
  SplashScene: { Scene: SplashScene },
  MainScreen: () => import('./MainScreen').then(m => m.MainScreen),
  JpushConfig: () => import('./scene/mine/JpushConfig').then(m => m.JpushConfig),

  MailList: () => import('./scene/MailList').then(m => m.MailList),
  SelectDate: () => import('./scene/SelectDate').then(m => m.SelectDate),

  LoginScreen: { Scene: LoginScreen },
  ModifyPwd: () => import('./scene/account/ModifyPwd').then(m => m.ModifyPwd),
  WXBindPhoe: () => import('./scene/account/WXBindPhoe').then(m => m.WXBindPhoe),
  RegScreen: () => import('./scene/account/RegScreen').then(m => m.RegScreen),
  ForgetPassword: () => import('./scene/account/ForgetPassword').then(m => m.ForgetPassword),
  MineScene: () => import('./scene/mine/MineScene').then(m => m.MineScene),
  AccountSafety: () => import('./scene/mine/AccountSafety').then(m => m.AccountSafety),
  DeleteAccount: () => import('./scene/mine/DeleteAccount').then(m => m.DeleteAccount),
  SafetyCenter: () => import('./scene/mine/SafetyCenter').then(m => m.SafetyCenter),
  MessageScene: () => import('./scene/mine/MessageScene').then(m => m.MessageScene),
  MsgDetail: () => import('./scene/mine/MsgDetail').then(m => m.MsgDetail),
  AboutScene: () => import('./scene/mine/AboutScene').then(m => m.AboutScene),
  FeedbackList: () => import('./scene/mine/FeedbackList').then(m => m.FeedbackList),
  FeedbackCenter: () => import('./scene/mine/FeedbackCenter').then(m => m.FeedbackCenter),
  FeedbackProcess: () => import('./scene/mine/FeedbackProcess').then(m => m.FeedbackProcess),
  Feedback: () => import('./scene/mine/Feedback').then(m => m.Feedback),
  setScreenss: () => import('./scene/mine/setScreenss').then(m => m.setScreenss),
  ComAgreement: () => import('./scene/mine/ComAgreement').then(m => m.ComAgreement),
  AgreementWebview: () => import('./scene/mine/AgreementWebview').then(m => m.AgreementWebview),

  Create: coming('创建货源'),
  AddGoods: coming('添加货品'),
  AddCompany: coming('添加单位'),
  PublicSource: coming('发布货源'),
  SelectGoods: coming('选择货品'),
  ShipperList: coming('选择货主'),

  OrderSourceList: coming('发货'),
  SeekGoods: coming('找货'),
  OrderQRCode: coming('货源二维码'),
  AddUser: coming('添加联系人'),
  ChooseCarrier: coming('选择承运方'),
  SearchCerrier: coming('搜索承运方'),
  CarrierUnitList: coming('承运单位'),
  SourceDetail: coming('货源详情'),
  BiddingDetail: coming('竞价详情'),
  Bidding: coming('报价'),
  BiddingList: coming('竞价列表'),

  CarrierTabs: coming('承运订单'),
  Dispatch: coming('派车'),
  CarrierDetail: coming('承运订单详情'),
  ShiperDispatch: coming('货源派车'),
  ChooseDriver: coming('选择司机'),
  ChooseCar: coming('选择车辆'),
  SubscribePool: coming('预约池'),
  SendCar: coming('派车'),

  HomeScene: coming('单据'),
  UpdateAddress: coming('修改地址'),
  WayBillProgress: coming('运单进度'),
  WayBillListTab: coming('运单'),
  Evaluate: coming('评价'),
  EvaluateTab: coming('评价'),
  WayBillDetail: coming('运单详情'),
  ReturnOrderListTab: coming('回单'),
  ReturnOrderEdit: coming('编辑回单'),
  WaybillTrack: coming('运单轨迹'),
  ExceptionTabs: coming('协助处理'),
  CarrierExceptionDetail: coming('承运异常详情'),
  DriverExceptionDetail: coming('司机异常详情'),
  ConsignmentExceptionDetail: coming('运单异常详情'),
  ExceptiomSignOrder: coming('一键签收'),
  ExceptionDispatch: coming('重新派车'),

  Auth: coming('认证类型'),
  BrokerEnterpriseAuth: coming('货主认证'),
  CarrierEnterpriseAuth: coming('承运认证'),
  NaturalPersonAuth: coming('自然人认证'),

  CarsScene: coming('车辆管理'),
  DriverScene: coming('司机管理'),
  RelationDriver: coming('关联司机'),
  AddRelationDriver: coming('添加关联司机'),
  CreateEnterpriseCar: coming('车辆认证'),
  AddCardPage: coming('添加车辆'),
  CreateEnterpriseDriver: coming('司机认证'),
  AddDriverPage: coming('添加司机'),

  CommonWebPage: coming('支付中心'),
  PayManager: coming('支付管理'),
  CheckPayPwd: coming('支付密码'),
  CheckPhone: coming('验证手机'),
  OrderOfPayment: coming('支付顺序'),
  BankList: coming('银行卡'),
  BankListSelect: coming('选择银行卡'),
  BankDetails: coming('银行卡详情'),
  AddBankCardTab: coming('添加银行卡'),
  BankCardInfo: coming('银行卡信息'),
  VerifyPhoneNumber: coming('验证手机号'),
  CardExaminingPage: coming('银行卡审核'),
  BankCardOcr: coming('识别银行卡'),

  BalanceCash: coming('提现'),
  BalanceCashDetail: coming('提现详情'),
  BalanceCharge: coming('充值'),
  BalanceChargeResult: coming('充值结果'),
  BalanceList: coming('余额明细'),
  MineWallet: coming('我的钱包'),
  RechargeDetail: coming('充值详情'),
  OpenWalletPF: coming('开通钱包'),
  OpenWalletWS: coming('开通钱包'),
  OpenWalletZX: coming('开通钱包'),
  OpenWalletNX: coming('开通钱包'),
  ChooseBankName: coming('选择银行'),
  ChooseBankAddress: coming('选择地区'),
  WalletInfo: coming('钱包信息'),

  OilList: coming('油卡明细'),
  OilCardList: coming('我的油卡'),
  AccountAdjustment: coming('账单调整'),
  GetPayData: coming('支付运费'),
  SettlementTab: coming('单车结算'),
  PrePay: coming('预付运费'),
  BillReceivablesDetails: coming('应收账单详情'),
};

export const AppRouter = createSceneStack(scenes);
