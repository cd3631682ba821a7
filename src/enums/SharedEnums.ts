/*
 * Holds the fixed vocabularies that the app shares with the server for goods sources, orders,
 * waybills, receipts, payments, wallets, oil cards and agreements. Each constant hands its member
 * names to `serverEnum`, which runs once when the module loads and maps every name to the text the
 * server sends. The type of the same name is the union of those texts, so one import serves as
 * both a value and a type. Members are strings: their order means nothing at run time, and 'none'
 * is truthy, so a plain truth test does not detect `None`. Renaming a member also changes its
 * text.
 */
import { serverEnum, type ValueOf } from './serverEnum';

/** How a shipper gives a goods source to carriers or drivers. */
export const AssignMode = serverEnum(
  'None',
  'Assign',
  'Bidding',
  'Scramble',
  'Delegate',
  'Driver',
  'Subcontract',
);
/**
 * Resolves to 'none' | 'assign' | 'bidding' and so on up to 'subcontract', so the compiler rejects
 * a literal 'Assign' with a capital. The check is gone at run time, when a text outside the union
 * passes unnoticed.
 */
export type AssignMode = ValueOf<typeof AssignMode>;

/**
 * Has the texts of `AssignMode` except 'subcontract'. A value of this type therefore fits wherever
 * an `AssignMode` is expected, but the reverse needs 'subcontract' ruled out first.
 */
export const SourceOrderImplementWay = serverEnum(
  'None',
  'Assign',
  'Bidding',
  'Scramble',
  'Delegate',
  'Driver',
);
export type SourceOrderImplementWay = ValueOf<typeof SourceOrderImplementWay>;

/**
 * Bidding and scramble each come in three forms, and equality compares the whole text:
 * 'biddingClose' and 'biddingEnd' do not match 'bidding', so a test for all of bidding must name
 * all three. The plain 'bidding' and 'scramble' are also texts of `AssignMode`, so the compiler
 * does not object when a status is compared with a mode.
 */
export const SourceOrderStatusEnum = serverEnum(
  'None',
  'Unpublished',
  'Bidding',
  'BiddingClose',
  'BiddingEnd',
  'Scramble',
  'ScrambleClose',
  'ScrambleEnd',
  'WaitAccept',
  'Refused',
  'Accepted',
  'ToCarrier',
  'ToDriver',
  'Finish',
  'Discard',
);
export type SourceOrderStatusEnum = ValueOf<typeof SourceOrderStatusEnum>;

export const SourceOrderTabs = serverEnum('None', 'Underway', 'Ended');
export type SourceOrderTabs = ValueOf<typeof SourceOrderTabs>;

/** The receiver of a goods source: carriers, drivers or the platform. */
export const SourceOrderTrend = serverEnum('None', 'CarrierOrder', 'Consignment', 'PlatformAppoint');
export type SourceOrderTrend = ValueOf<typeof SourceOrderTrend>;

/** The kind of business: "Normal" is bulk goods, "Dinas" sand and gravel. */
export const SourceOrderPattern = serverEnum('Normal', 'Dinas', 'Via', 'Multi');
/**
 * There is no 'none' here, so the absence of a pattern cannot be expressed by a member; 'normal'
 * is a real kind of business.
 */
export type SourceOrderPattern = ValueOf<typeof SourceOrderPattern>;

/** The state of a carrier's bid. */
export const SourceOrderCarrierBiddingStatus = serverEnum('None', 'Priced', 'Winning', 'Bidders', 'Closed');
export type SourceOrderCarrierBiddingStatus = ValueOf<typeof SourceOrderCarrierBiddingStatus>;

/** The state of a driver's reservation. */
export const DriverScrambleStatus = serverEnum(
  'None',
  'Priced',
  'Winning',
  'Bidders',
  'Closed',
  'AssginTurcked',
);
/**
 * Contains every text of `SourceOrderCarrierBiddingStatus` plus 'assginTurcked'. A carrier's bid
 * state can be passed where this type is expected, but not the other way round.
 */
export type DriverScrambleStatus = ValueOf<typeof DriverScrambleStatus>;

/** Whether a carrier order is open to drivers. */
export const ScrambleStatusEnum = serverEnum('None', 'Close', 'Share');
export type ScrambleStatusEnum = ValueOf<typeof ScrambleStatusEnum>;

export const CarrierOrderStatus = serverEnum(
  'None',
  'WaitAccept',
  'Backout',
  'Canceled',
  'Refused',
  'Accepted',
  'Running',
  'Scheduled',
  'Finish',
  'Discard',
);
export type CarrierOrderStatus = ValueOf<typeof CarrierOrderStatus>;

/**
 * A subset of `CarrierOrderStatus`, without 'backout', 'canceled' and 'discard'. An order in one
 * of those three states equals no member here, so code that turns an order's status into a search
 * status must handle them separately.
 */
export const CarrierOrderSearchStatus = serverEnum(
  'None',
  'WaitAccept',
  'Refused',
  'Accepted',
  'Running',
  'Scheduled',
  'Finish',
);
export type CarrierOrderSearchStatus = ValueOf<typeof CarrierOrderSearchStatus>;

/**
 * Both real modes, 'assign' and 'delegate', are also texts of `AssignMode`, so values of this type
 * are accepted there without a conversion.
 */
export const CarrierOrderMode = serverEnum('None', 'Assign', 'Delegate');
export type CarrierOrderMode = ValueOf<typeof CarrierOrderMode>;

export const ExpectInsuredStatus = serverEnum('None', 'Agreed', 'Suspend');
export type ExpectInsuredStatus = ValueOf<typeof ExpectInsuredStatus>;

/**
 * Differs from `ExpectInsuredStatus` in one text: 'noInsured' stands here where the other has
 * 'suspend'. Only 'none' and 'agreed' can be passed between the two unchanged.
 */
export const ExpectInsuredSearchStatus = serverEnum('None', 'Agreed', 'NoInsured');
export type ExpectInsuredSearchStatus = ValueOf<typeof ExpectInsuredSearchStatus>;

export const BillReviewStatusEnum = serverEnum(
  'None',
  'Initiator',
  'Watting',
  'Reviewable',
  'BackPrevious',
  'Reviewed',
  'Needless',
);
export type BillReviewStatusEnum = ValueOf<typeof BillReviewStatusEnum>;

/**
 * Only the first letter is lowered, which matters for names with several capitals: `FB` becomes
 * 'fB', `KPSQ` becomes 'kPSQ', `B_InvestMoney` becomes 'b_InvestMoney' and `Pre_FB` becomes
 * 'pre_FB'. Lowering the whole name would match none of them.
 */
export const BillType = serverEnum(
  'None',
  'Project',
  'SourceOrder',
  'CarrierOrder',
  'Consignment',
  'Statement',
  'SettleAccount',
  'Pay',
  'CaptialFlow',
  'PrePay',
  'PrePayConfirm',
  'B_InvestMoney',
  'Refund',
  'FB',
  'Pre_FB',
  'KPSQ',
);
export type BillType = ValueOf<typeof BillType>;

export const BillScope = serverEnum('None', 'Related', 'All');
export type BillScope = ValueOf<typeof BillScope>;

/** Whether the user's enterprise is the carrier or the shipper of an order. */
export const OrderIdentityEnum = serverEnum('None', 'Carrier', 'Shipper');
/**
 * 'carrier' and 'shipper' are also texts of `BusinessRoleEnum`, so an identity can be used as a
 * role, while the roles 'driver' and 'platform' have no counterpart here.
 */
export type OrderIdentityEnum = ValueOf<typeof OrderIdentityEnum>;

/**
 * Shares 'ton', 'square' and 'other' with `PriceUnitEnum`, but has 'cube' where that one has
 * 'vehicle'. A goods unit therefore cannot simply be copied into a price unit.
 */
export const GoodsUnitTypeEnum = serverEnum('None', 'Ton', 'Cube', 'Square', 'Other');
export type GoodsUnitTypeEnum = ValueOf<typeof GoodsUnitTypeEnum>;

export const PriceUnitEnum = serverEnum('None', 'Ton', 'Vehicle', 'Square', 'Other');
export type PriceUnitEnum = ValueOf<typeof PriceUnitEnum>;

/**
 * Has exactly the texts of `PriceUnitEnum`. Types are compared by their texts and not by their
 * names, so the compiler treats the two as interchangeable and does not report a mix-up; a member
 * added to one alone ends that.
 */
export const TransportPriceTypeEnum = serverEnum('None', 'Ton', 'Vehicle', 'Square', 'Other');
export type TransportPriceTypeEnum = ValueOf<typeof TransportPriceTypeEnum>;

export const LossUnitEnum = serverEnum('None', 'Milli', 'Kg');
export type LossUnitEnum = ValueOf<typeof LossUnitEnum>;

export const TaxValueMode = serverEnum('None', 'HaveTax', 'NoTax');
export type TaxValueMode = ValueOf<typeof TaxValueMode>;

export const VehiclesType = serverEnum(
  'None',
  'CargoTruck',
  'MannedBus',
  'CargoTrain',
  'CargoVessel',
  'CargoPlane',
);
export type VehiclesType = ValueOf<typeof VehiclesType>;

/**
 * A subset of `VehiclesType`: 'cargoTruck' and 'cargoVessel' keep their texts, while 'mannedBus',
 * 'cargoTrain' and 'cargoPlane' have no member here.
 */
export const VehiclesTypeOpenRange = serverEnum('None', 'CargoTruck', 'CargoVessel');
export type VehiclesTypeOpenRange = ValueOf<typeof VehiclesTypeOpenRange>;

export const SortWay = serverEnum('None', 'SmallToLarge', 'LargeToSmall');
export type SortWay = ValueOf<typeof SortWay>;

export const SearchType = serverEnum('None', 'String', 'Number', 'Date');
export type SearchType = ValueOf<typeof SearchType>;

/**
 * Two pairs differ only by an ending: 'waitGiveDriver' and 'waitGiveDriverSuccess', 'waitPrepay'
 * and 'waitPrepaySuccess'. Compare the whole text, since a prefix test for the shorter one also
 * matches the longer.
 */
export const TransportStatusEnum = serverEnum(
  'None',
  'Refused',
  'Closed',
  'Backout',
  'WaitAccept',
  'GoingLoad',
  'Loadable',
  'OnRoad',
  'Exception',
  'Arrived',
  'Acceptance',
  'Discard',
  'WaitGiveDriverSuccess',
  'WaitGiveDriver',
  'WaitPrepaySuccess',
  'WaitPrepay',
);
export type TransportStatusEnum = ValueOf<typeof TransportStatusEnum>;

/** The state of a waybill, as its cards and details show it. */
export const TransportStatusForDriver = serverEnum(
  'None',
  'Refused',
  'Closed',
  'Backout',
  'WaitAccept',
  'GoingLoad',
  'Loadable',
  'OnRoad',
  'Exception',
  'Arrived',
  'Acceptance',
  'CarrierRefused',
);
/**
 * Shares the texts from 'none' to 'acceptance' with `TransportStatusEnum`, but adds
 * 'carrierRefused' and lacks 'discard' and the four states about giving to the driver and
 * prepaying. Neither type is assignable to the other, so a conversion has to decide on these
 * cases.
 */
export type TransportStatusForDriver = ValueOf<typeof TransportStatusForDriver>;

/**
 * Refusals are split by who refused: 'driverRefused', 'carrierRefused' and 'shipperRefused'. There
 * is no plain 'refused' and no 'exception', although `TransportStatusForDriver` has both, so a
 * lookup keyed by one type misses states of the other.
 */
export const ConsignmentProcessStatus = serverEnum(
  'None',
  'DriverRefused',
  'Backout',
  'WaitAccept',
  'GoingLoad',
  'Loadable',
  'OnRoad',
  'Rebilling',
  'Closed',
  'Arrived',
  'Acceptance',
  'ReAcceptance',
  'CarrierRefused',
  'ShipperRefused',
  'CarrierSended',
  'ShipperConfirm',
);
export type ConsignmentProcessStatus = ValueOf<typeof ConsignmentProcessStatus>;

/**
 * Every text here also exists in `TransportStatusForDriver`, which in addition has 'closed',
 * 'backout' and 'carrierRefused'. A waybill in one of those three states equals no search status.
 */
export const ConsignmentSearchStatus = serverEnum(
  'None',
  'Refused',
  'WaitAccept',
  'GoingLoad',
  'Loadable',
  'OnRoad',
  'Exception',
  'Arrived',
  'Acceptance',
);
export type ConsignmentSearchStatus = ValueOf<typeof ConsignmentSearchStatus>;

/**
 * Unlike `ConsignmentSearchStatus`, this set has 'backout' and 'carrierRefused' but not 'refused',
 * 'exception' or 'acceptance'. All its texts occur in `ConsignmentProcessStatus` as well.
 */
export const ConsignmentAbnormalSearchStatus = serverEnum(
  'None',
  'Backout',
  'WaitAccept',
  'GoingLoad',
  'Loadable',
  'OnRoad',
  'Arrived',
  'CarrierRefused',
);
export type ConsignmentAbnormalSearchStatus = ValueOf<typeof ConsignmentAbnormalSearchStatus>;

/**
 * The texts are 'pC' and 'aPP'. The `App` of `ChannelMode` and `SendMethod` becomes 'app' instead,
 * so the values for the app differ between these enums and must not be exchanged.
 */
export const ConsignmentDataFrom = serverEnum('None', 'PC', 'APP');
export type ConsignmentDataFrom = ValueOf<typeof ConsignmentDataFrom>;

export const ConsignmentEvaluateVisibility = serverEnum(
  'None',
  'DisabledEvaluate',
  'AllowEvaluate',
  'Evaluated',
);
export type ConsignmentEvaluateVisibility = ValueOf<typeof ConsignmentEvaluateVisibility>;

/** The node of the transport at which the driver gets the prepayment. */
export const PreMoneySplitPointEnum = serverEnum(
  'None',
  'GoingLoad',
  'OnRoad',
  'ShipperConfirm',
  'Acceptance',
);
/**
 * Every text is also a `ConsignmentProcessStatus`, so a split point can be compared directly with
 * the process status of a consignment. 'shipperConfirm' is missing from
 * `TransportStatusForDriver`, where no state can equal that point.
 */
export type PreMoneySplitPointEnum = ValueOf<typeof PreMoneySplitPointEnum>;

export const ViaConsignmentStatusEnum = serverEnum('None', 'ViaOnLoad', 'ViaArrivedLoad', 'ViaAllFinished');
export type ViaConsignmentStatusEnum = ValueOf<typeof ViaConsignmentStatusEnum>;

export const ViaLoadTypeEnum = serverEnum('None', 'Loading', 'UnLoading');
export type ViaLoadTypeEnum = ValueOf<typeof ViaLoadTypeEnum>;

export const ViaTransportStatusEnum = serverEnum('None', 'ViaArrived', 'ViaFinished');
export type ViaTransportStatusEnum = ValueOf<typeof ViaTransportStatusEnum>;

export const ExceptionTypeEnum = serverEnum(
  'None',
  'Loading',
  'Truck',
  'Goods',
  'Weather',
  'Traffic',
  'Other',
);
export type ExceptionTypeEnum = ValueOf<typeof ExceptionTypeEnum>;

export const ExceptionReplyerStatus = serverEnum('None', 'Closed', 'Undisposed', 'NoGoods', 'Rebilling');
export type ExceptionReplyerStatus = ValueOf<typeof ExceptionReplyerStatus>;

export const ExceptionShipperStatus = serverEnum('None', 'Confirmable', 'Confirmed');
export type ExceptionShipperStatus = ValueOf<typeof ExceptionShipperStatus>;

/** The state of a return bill. */
export const ReceiptStatusEnum = serverEnum(
  'None',
  'CarrierRefused',
  'DriverSended',
  'ShipperRefused',
  'CarrierSended',
  'ShipperConfirm',
);
export type ReceiptStatusEnum = ValueOf<typeof ReceiptStatusEnum>;

/**
 * Apart from 'none', no text is shared with `ReceiptStatusEnum`: the filter has 'refused' and
 * 'carrierConfirmed', the state 'carrierRefused' and 'carrierSended'. Filtering loaded receipts by
 * plain equality would find nothing.
 */
export const ReceiptFilterStatus = serverEnum(
  'None',
  'Unconfirmed',
  'CarrierConfirmed',
  'Refused',
  'Rejected',
  'Finish',
);
export type ReceiptFilterStatus = ValueOf<typeof ReceiptFilterStatus>;

export const InsuredStatus = serverEnum(
  'None',
  'Uninsured',
  'Insuring',
  'InsuredFailure',
  'Insured',
  'Abandoned',
  'Cancelling',
  'Retired',
);
export type InsuredStatus = ValueOf<typeof InsuredStatus>;

/**
 * Has the same texts as `InsuredStatus`, so the two types are interchangeable for the compiler.
 * Keep them in step: a state added to `InsuredStatus` alone could not be searched for through this
 * enum.
 */
export const InsuredSearchStatus = serverEnum(
  'None',
  'Uninsured',
  'Insuring',
  'InsuredFailure',
  'Insured',
  'Abandoned',
  'Cancelling',
  'Retired',
);
export type InsuredSearchStatus = ValueOf<typeof InsuredSearchStatus>;

/**
 * Both members are real choices and there is no 'none', so a caller without a choice has to use
 * something outside this type, such as undefined.
 */
export const EvaluateStatusEnum = serverEnum('Evaluate', 'Complaint');
export type EvaluateStatusEnum = ValueOf<typeof EvaluateStatusEnum>;

/** "Shipper": the shipper rates the driver. "DriverToShipper": the driver rates the shipper. */
export const EvaluateDirectionEnum = serverEnum('Shipper', 'DriverToShipper');
export type EvaluateDirectionEnum = ValueOf<typeof EvaluateDirectionEnum>;

export const EvaluationStatusForDriver = serverEnum('None', 'Unevaluated', 'Evaluationed', 'Complainted');
export type EvaluationStatusForDriver = ValueOf<typeof EvaluationStatusForDriver>;

export const HandleStatusEnum = serverEnum('None', 'PendingDisposal', 'Processed', 'NoHandle');
export type HandleStatusEnum = ValueOf<typeof HandleStatusEnum>;

/**
 * 'none' and 'noHandle' also occur in `HandleStatusEnum`, so the compiler accepts a comparison of
 * a status with a result, though only these two texts can ever match.
 */
export const HandleResultEnum = serverEnum('None', 'Veto', 'Establish', 'NoHandle');
export type HandleResultEnum = ValueOf<typeof HandleResultEnum>;

export const SettleAccountPayWayEnum = serverEnum(
  'None',
  'Online',
  'Offonline',
  'Balance',
  'Oilcard',
  'Bankcard',
);
export type SettleAccountPayWayEnum = ValueOf<typeof SettleAccountPayWayEnum>;

export const SettleTypeEnum = serverEnum('DriverSettle', 'Enterprise');
export type SettleTypeEnum = ValueOf<typeof SettleTypeEnum>;

export const BusinessRoleEnum = serverEnum('None', 'Shipper', 'Carrier', 'Driver', 'Platform');
export type BusinessRoleEnum = ValueOf<typeof BusinessRoleEnum>;

/** The quantity by which the freight is computed: loaded, signed for, … */
export const BalanceTypeEnum = serverEnum('None', 'Load', 'Sign', 'Pricing', 'MinWeight');
export type BalanceTypeEnum = ValueOf<typeof BalanceTypeEnum>;

export const SettlAccontStatusEnum = serverEnum('None', 'Normal', 'Cancled');
export type SettlAccontStatusEnum = ValueOf<typeof SettlAccontStatusEnum>;

/**
 * 'pay', 'paying', 'payedToPlatform' and 'payed' are four separate states. A check for 'payed' is
 * not met by 'payedToPlatform', nor by 'partSuccess'.
 */
export const PayStatusEnum = serverEnum(
  'None',
  'Pay',
  'Paying',
  'PayedToPlatform',
  'Payed',
  'PartSuccess',
  'PayFail',
);
export type PayStatusEnum = ValueOf<typeof PayStatusEnum>;

export const StatementSettlementStatusEnum = serverEnum('None', 'Settle', 'Settleing', 'Settled');
export type StatementSettlementStatusEnum = ValueOf<typeof StatementSettlementStatusEnum>;

export const InvoiceStatusEnum = serverEnum('None', 'NonOpened', 'Opened', 'Cancled');
export type InvoiceStatusEnum = ValueOf<typeof InvoiceStatusEnum>;

/** Who pays the freight. */
export const PayWayType = serverEnum('None', 'Shipper', 'Receive');
export type PayWayType = ValueOf<typeof PayWayType>;

/**
 * Lowering the first letter leaves Chinese names as they are, so such a member's value equals its
 * name, while `None` still becomes 'none'. The text '银行卡' is also a member of `PayChannel`, so the
 * compiler lets the two be compared.
 */
export const CardModelEnum = serverEnum('None', '银行卡', '支付宝', '宝付', '宝付_余额');
export type CardModelEnum = ValueOf<typeof CardModelEnum>;

export const CardTypeEnum = serverEnum('None', 'Personal', 'Enterprise', 'Agent', 'Platform');
export type CardTypeEnum = ValueOf<typeof CardTypeEnum>;

/**
 * The abbreviations become 'dC', 'cC', 'sCC' and 'pC'. The last equals the text for `PC` in
 * `ConsignmentDataFrom`, so a mix-up of these two fields would go unreported.
 */
export const BankCardTypeEnum = serverEnum('None', 'DC', 'CC', 'SCC', 'PC');
export type BankCardTypeEnum = ValueOf<typeof BankCardTypeEnum>;

export const BankType = serverEnum('浦发', '其他银行');
export type BankType = ValueOf<typeof BankType>;

/** The purpose of an enterprise's bank card. */
export const PubCardTypeEnum = serverEnum(
  'None',
  'PaymentAccount',
  'ReceiveAccount',
  'GenerAccount',
  'FeeAccount',
);
export type PubCardTypeEnum = ValueOf<typeof PubCardTypeEnum>;

export const PayChannel = serverEnum('None', 'Ali', 'WeChat', '钱包', '银行卡', '线下', '电子油卡支付');
export type PayChannel = ValueOf<typeof PayChannel>;

/**
 * Has no 'none'. The texts '开通', '充值' and '提现' also occur in `EPayCenterViewNode`, so these three
 * are accepted by both types, while the others belong to only one of them.
 */
export const EPayCenterNode = serverEnum(
  '开通',
  '充值',
  '提现',
  '付款到平台',
  '平台支付到',
  '划拨支付',
  '点对点支付',
  '支付中心',
  '支付查询相关',
  '支付确认',
);
export type EPayCenterNode = ValueOf<typeof EPayCenterNode>;

/** The actions for which the server names the page to open, see `WalletView`. */
export const EPayCenterViewNode = serverEnum(
  'None',
  '开通',
  '支付中心管理',
  '充值管理',
  '充值',
  '提现管理',
  '提现',
  '银行绑卡',
  '设置支付密码',
  '验证支付密码',
  '充值明细',
  '提现明细',
  '支付明细',
  '修改支付密码',
  '重置密码',
  '支付',
  '银行卡管理',
  '支付通道',
  '免短签约',
  '预绑银行卡',
  '解绑银行卡',
);
/**
 * '充值' and '充值管理' are different nodes, as are '提现' and '提现管理', and '支付' is also part of several
 * longer names. Only equality tells them apart; a search for a part of the text does not.
 */
export type EPayCenterViewNode = ValueOf<typeof EPayCenterViewNode>;

export const EPayBackType = serverEnum('同步', '异步');
export type EPayBackType = ValueOf<typeof EPayBackType>;

export const EViewType = serverEnum('None', 'Qmt', 'Url', 'Form');
export type EViewType = ValueOf<typeof EViewType>;

export const AuditStatusEnum = serverEnum('None', 'Auditing', 'Audited', 'AuditFailed');
export type AuditStatusEnum = ValueOf<typeof AuditStatusEnum>;

export const BalanceTradeTypeEnum = serverEnum('None', 'Recharge', 'Withdraw', 'MoneyIn', 'MoneyOut');
export type BalanceTradeTypeEnum = ValueOf<typeof BalanceTradeTypeEnum>;

/**
 * '充值' and '提现' are spelled in Chinese here, whereas `BalanceTradeTypeEnum` has 'recharge' and
 * 'withdraw'. The two enums share only 'none', so their values need a mapping to be compared.
 */
export const DataSourceTypeEnum = serverEnum('None', '充值', '提现', '预付支付', '结算支付', '开票支付');
export type DataSourceTypeEnum = ValueOf<typeof DataSourceTypeEnum>;

export const ETransactionStatus = serverEnum(
  'None',
  '待处理',
  '处理中',
  '成功',
  '待确认',
  '部分已支付',
  '失败',
);
export type ETransactionStatus = ValueOf<typeof ETransactionStatus>;

export const EWalletChannel = serverEnum(
  'None',
  '衡舟驿',
  '宝付',
  '浦发',
  '民生',
  '网商',
  '中信',
  '农业银行',
);
export type EWalletChannel = ValueOf<typeof EWalletChannel>;

export const EWalletStatus = serverEnum('None', '启用', '删除', '停用');
export type EWalletStatus = ValueOf<typeof EWalletStatus>;

export const EWalletType = serverEnum('None', '平台钱包', '企业钱包', '个人钱包', '运营钱包');
export type EWalletType = ValueOf<typeof EWalletType>;

/**
 * '全部' takes the first place instead of a 'none'. The others become 'pC端' and 'aPP端', which are
 * not the 'pC' and 'aPP' of `ConsignmentDataFrom`.
 */
export const WalletDataFromEnum = serverEnum('全部', 'PC端', 'APP端');
export type WalletDataFromEnum = ValueOf<typeof WalletDataFromEnum>;

export const OilCardStatus = serverEnum('None', 'Valid', 'Frozen', 'Invalid', 'ReplaceFailed');
export type OilCardStatus = ValueOf<typeof OilCardStatus>;

/**
 * Payment and transfer have their own outcomes: 'paymentSuccess' is not yet 'transferSuccess', and
 * there is no plain 'success' as in `OilCardConsumeStatus`.
 */
export const OilCardTransferStatus = serverEnum(
  'None',
  'Planning',
  'PaymentSuccess',
  'PaymentCancel',
  'PaymentFailed',
  'OrderTimeout',
  'Transfering',
  'TransferSuccess',
  'TransferFailed',
);
export type OilCardTransferStatus = ValueOf<typeof OilCardTransferStatus>;

export const OilCardDepositWay = serverEnum(
  'None',
  'PlatformTransfer',
  'CompanyTransfer',
  'TruckerDeposit',
  'CompanyDeposit',
  'Switchover',
  'PayOilCard',
  'BehalfPay',
  'DriverPay',
);
export type OilCardDepositWay = ValueOf<typeof OilCardDepositWay>;

/**
 * `QRCode` becomes 'qRCode' and `VISA` becomes 'vISA'. 'payOilCard' is also a text of
 * `OilCardDepositWay`, the only one besides 'none' that the way and the channel share.
 */
export const OilCardDepositChannel = serverEnum(
  'None',
  'Transfer',
  'Alipay',
  'WeChatPay',
  'PayOilCard',
  'PrepayOilValue',
  'PrepaidRefund',
  'PrepaidTransferred',
  'QRCode',
  'VISA',
);
export type OilCardDepositChannel = ValueOf<typeof OilCardDepositChannel>;

export const OilCardConsumeStatus = serverEnum(
  'None',
  'Neworder',
  'Success',
  'Cancel',
  'Payfaild',
  'Refunding',
  'Refundsuccess',
  'Refundfaild',
);
export type OilCardConsumeStatus = ValueOf<typeof OilCardConsumeStatus>;

/**
 * Shares 'none' and 'success' with `OilCardConsumeStatus`. Failure is spelled differently,
 * 'failure' here and 'payfaild' there, so one test cannot cover both.
 */
export const OilCardConsumePayStatus = serverEnum('None', 'Waiting', 'Inprocess', 'Failure', 'Success');
export type OilCardConsumePayStatus = ValueOf<typeof OilCardConsumePayStatus>;

export const TaxMsgEnum = serverEnum(
  'None',
  'AlctCreateConsignment',
  'AlctPickUpConsignment',
  'AlctUnloadConsignment',
  'AlctSignConsignment',
  'AlctReceiptConsignment',
  'AlctInvoiceConsignment',
);
export type TaxMsgEnum = ValueOf<typeof TaxMsgEnum>;

export const Alct_cargoTypeClassificationCode_Enum = serverEnum('None', '普货', '冷冻品', '危险品');
export type Alct_cargoTypeClassificationCode_Enum = ValueOf<typeof Alct_cargoTypeClassificationCode_Enum>;

/**
 * These names are the values themselves, so correcting or shortening one also changes the text
 * that is compared and sent. `None` is the exception, with the value 'none'.
 */
export const Alct_GoodsPropertyTypeCode_Enum = serverEnum(
  'None',
  '动物类产品',
  '植物产品',
  '动植物油及制品',
  '烟酒食品饮料',
  '矿产品',
  '化工品',
  '塑料橡胶及制品',
  '皮类及制品',
  '木制及稻草木制品',
  '木浆纤维纸类',
  '纺织制品',
  '鞋帽伞杖鞭及羽毛制品',
  '石料水泥陶瓷玻璃等制品',
  '珠宝首饰',
  '金属及制品',
  '机械电气音响设备及零件',
  '车辆船舶航空器及有关运输设备',
  '精密仪器及设备',
  '武器弹药及零件',
  '杂项制品',
  '艺术品收藏品及古物',
  '特殊交易品及未分类商品',
);
export type Alct_GoodsPropertyTypeCode_Enum = ValueOf<typeof Alct_GoodsPropertyTypeCode_Enum>;

export const ExecResultEnum = serverEnum('None', 'Success', 'Failure');
export type ExecResultEnum = ValueOf<typeof ExecResultEnum>;

/** Whether an order has a consignment agreement. */
export const AgreementStatus = serverEnum('None', 'Used', 'Unuse');
export type AgreementStatus = ValueOf<typeof AgreementStatus>;

/**
 * Starts with 'all' and has no 'none', so a test for 'none' never holds for a value of this type.
 */
export const AgreementTemplateTypeEnums = serverEnum(
  'All',
  'PlatformCarrierAgreement',
  'ShipperPlatformtoCarrierAgreement',
  'PlatformCarriertoDriverAgreement',
  'CaptaintoDriverAgreement',
  'DriverStatementAgreement',
);
export type AgreementTemplateTypeEnums = ValueOf<typeof AgreementTemplateTypeEnums>;

export const ThirdInterfaceType = serverEnum('None', 'ZQApi', 'JGApi', 'BestsignApi');
export type ThirdInterfaceType = ValueOf<typeof ThirdInterfaceType>;

export const ChannelMode = serverEnum('None', 'SmallPro', 'App', 'Web', 'Import', 'Assist');
export type ChannelMode = ValueOf<typeof ChannelMode>;

export const OrgTypeEnum = serverEnum(
  'None',
  'Platform',
  'Regulators',
  'Agent',
  'Enterprise',
  'Department',
  'Driver',
  'Person',
);
export type OrgTypeEnum = ValueOf<typeof OrgTypeEnum>;

export const SelectRangeEnum = serverEnum('None', 'Relation');
export type SelectRangeEnum = ValueOf<typeof SelectRangeEnum>;

/** The way to send a message to the user. */
export const SendMethod = serverEnum('None', 'Web', 'App', 'SMS');
export type SendMethod = ValueOf<typeof SendMethod>;

/** The purpose of an SMS code or of an uploaded file. */
export const QMTScope = serverEnum(
  'None',
  'Logon',
  'ShipperRegister',
  'DriverRegister',
  'CarrierRegister',
  'CarrierLogon',
  'EnterpriseRegister',
  'EnterpriseLogon',
  'ResetPassword',
  'DriverTransport',
  'DriverManage',
  'CarManage',
  'PayAccount',
  'ExcelImport',
  'ExcelImportRecord',
  'HeadPic',
  'AgreementPic',
  'HelpCenter',
  'Enclosure',
  'DriverTeamAgreement',
  'OfflineReceipt',
  'StaticFile',
  'SuppliesPlan',
);
/**
 * `ExcelImport` and `ExcelImportRecord` are separate scopes, as are `Logon`, `CarrierLogon` and
 * `EnterpriseLogon`. A code or file belongs to the exact text, so the same member is needed
 * wherever one scope is meant.
 */
export type QMTScope = ValueOf<typeof QMTScope>;
