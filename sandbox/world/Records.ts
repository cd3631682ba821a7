import type { CreateEnterpriseCarInput } from '../../src/api/auth/CarServiceProxy';
import type { GoodsCategory } from '../../src/api/auth/CategoryServiceProxy';
import type { ContactAddress } from '../../src/api/auth/ContactAddressServiceProxy';
import type { ContactPerson } from '../../src/api/auth/ContactPersonServiceProxy';
import type { ContactUnit as ContactUnitAnswer } from '../../src/api/auth/ContactUnitServiceProxy';
import type { CreateEnterpriseDriverInput } from '../../src/api/auth/DriverServiceProxy';
import type { EnterpriseCertification } from '../../src/api/auth/EnterpriseServiceProxy';
import type { Goods as GoodsAnswer } from '../../src/api/auth/GoodsServiceProxy';
import type { GoodsUnit as GoodsUnitAnswer } from '../../src/api/auth/GoodUnitInTypeServiceProxy';
import type { OurContact } from '../../src/api/auth/OurContactServiceServiceProxy';
import type { Project as ProjectAnswer } from '../../src/api/auth/ProjectsServiceProxy';
import type { LinkMan } from '../../src/api/auth/StaffServiceProxy';
import type {
  ConsignmentProgress,
  TransportNodeRecord,
  UpdateReceiveAddressInput,
} from '../../src/api/bill/ConsignmentServiceProxy';
import type { ContainerLine } from '../../src/api/bill/Dispatch';
import type { OilCard as OilCardAnswer } from '../../src/api/bill/OilCardServiceProxy';
import type { SourceOrderInput } from '../../src/api/bill/SourceOrderServiceProxy';
import type { BankCard as BankCardAnswer } from '../../src/api/payCenter/WalletServiceProxy';
import type { AuditState, ContactUnitTypeEnum, EnterpriseAuthTypeEnum } from '../../src/enums/AuthEnums';
import type {
  AgreementStatus,
  BalanceTypeEnum,
  CardTypeEnum,
  DriverScrambleStatus,
  ETransactionStatus,
  EvaluateDirectionEnum,
  EvaluateStatusEnum,
  EWalletChannel,
  ExceptionReplyerStatus,
  ExceptionShipperStatus,
  ExceptionTypeEnum,
  GoodsUnitTypeEnum,
  HandleResultEnum,
  HandleStatusEnum,
  PayStatusEnum,
  PreMoneySplitPointEnum,
  PriceUnitEnum,
  ReceiptStatusEnum,
  ScrambleStatusEnum,
  SettleAccountPayWayEnum,
  SourceOrderCarrierBiddingStatus,
  SourceOrderStatusEnum,
  TransportStatusEnum,
  VehiclesTypeOpenRange,
} from '../../src/enums/SharedEnums';

/*
 * The records of the sandbox. They store only facts. Everything that can be computed from other records is not stored,
 * such as remaining quantities, counts and balances: see `state.ts`. Records refer to each other by id and contain only
 * plain data, so that a world can be copied.
 */

export interface Enterprise {
  id: string;
  orgcode: string;
  /** The id of its operating organisation. */
  parentId: string;
  enterpriseAuthType: EnterpriseAuthTypeEnum;
  shipperState: AuditState;
  carrierState: AuditState;
  refuseInfo?: string;
  name: string;
  contact: string;
  contactPhone: string;
  address: string;
  legalpersonName: string;
  legalpersonIDNo: string;
  /** The other fields of its certification. */
  papers: Partial<EnterpriseCertification>;
  /** The carriers to whom it can give loads, with the persons whom it knows there. */
  carriers: { enterpriseId: string; contacts: Omit<OurContact, 'mobileNoA'>[] }[];
  linkMen: LinkMan[];
  /** The ids of other shippers for whom it publishes goods sources. */
  shippers: string[];
}

interface Certified {
  id: string;
  /** The enterprise to which it belongs. Empty for an independent driver and his car. */
  enterpriseId: string;
  auditState: AuditState;
  refuseInfo?: string;
  isStart: boolean;
  /** Changes with every change of the papers, to detect that two users edit them at once. */
  timestamp: string;
}

export interface Driver extends Certified {
  name: string;
  phone: string;
  score: number;
  /** Another driver who can receive this driver's pay. */
  captainId?: string;
  papers: CreateEnterpriseDriverInput;
}

/** A truck (`isHead`) or a trailer. */
export interface Car extends Certified {
  plateNumber: string;
  isHead: boolean;
  papers: CreateEnterpriseCarInput;
}

/** A car or a driver in the fleet of an enterprise. */
export interface FleetMember {
  id: string;
  enterpriseId: string;
  memberId: string;
}

export interface Binding {
  id: string;
  carId: string;
  driverId: string;
}

/** A company or person that sends or receives goods. */
export interface ContactUnit extends Omit<ContactUnitAnswer, 'addressId' | 'addressAbbreviation'> {
  enterpriseId: string;
  type: ContactUnitTypeEnum;
  persons: ContactPerson[];
  addresses: ContactAddress[];
}

export interface Goods extends Omit<GoodsAnswer, 'goodsTypeList'> {
  enterpriseId: string;
}

export interface GoodsUnit extends GoodsUnitAnswer {
  categoryId: string;
}

export interface Project extends ProjectAnswer {
  enterpriseId: string;
}

export interface Offer {
  /** Includes the quantity that was sent before the offer was reopened. */
  quantity: number;
  unit: GoodsUnitTypeEnum;
  price: number;
  priceUnit: PriceUnitEnum;
}

/** A goods source: a load that a shipper offers. */
export interface Source {
  id: string;
  billCode: string;
  orderDate: string;
  /** The enterprise that owns the goods. `makerId` is the one that created this record. */
  ownerId: string;
  makerId: string;
  /** The code of the operating organisation under which it was created. */
  belong: string;
  form: SourceOrderInput;
  /** Never `scrambleEnd`: that is computed from the remaining quantity. */
  runStatus: Exclude<SourceOrderStatusEnum, 'scrambleEnd'>;
  refuseReason: string;
  offer?: Offer;
}

export interface Bid {
  id: string;
  sourceId: string;
  carrierId: string;
  status: SourceOrderCarrierBiddingStatus;
  price: number;
  contacts: string;
  contactTel: string;
  comment: string;
  agreementStatus: AgreementStatus;
  time: string;
}

/** The offer of a goods source or carrier order to drivers. If it is opened again, the same record is used. */
export interface Publication extends Offer {
  id: string;
  /** The id of the goods source or the carrier order. */
  parentId: string;
  scrambleIdentify: string;
  /** How often it was opened. Only trucks of the last opening reduce the offered quantity. */
  openings: number;
}

/** A driver's reservation. It keeps the price at which he reserved, even if the offer changes. */
export interface Reservation extends Pick<Offer, 'price' | 'priceUnit'> {
  id: string;
  publicationId: string;
  driverId: string;
  carId: string;
  trailerId: string;
  time: string;
  /** Never `closed`: that is computed from the publication. */
  status: Exclude<DriverScrambleStatus, 'closed'>;
}

/** A carrier order: the part of a goods source that one carrier transports. */
export interface CarrierOrder {
  id: string;
  billCode: string;
  orderDate: string;
  sourceId: string;
  carrierId: string;
  carrierContacts: string;
  carrierTel: string;
  assignor: string;
  planQty: number;
  unit: GoodsUnitTypeEnum;
  price: number;
  priceUnit: PriceUnitEnum;
  comment: string;
  agreementStatus: AgreementStatus;
  /** The carrier's answer. `finish` if the order was ended by the user. */
  answer: 'waitAccept' | 'accepted' | 'refused' | 'backout' | 'finish';
  refuseReason: string;
  statusTime: string;
  publicMode: ScrambleStatusEnum;
}

export interface Waybill {
  id: string;
  billCode: string;
  orderDate: string;
  /** The id of the carrier order, or of the goods source if there is no carrier. */
  parentId: string;
  /** Set if the driver came through a publication. `opening` is its `openings` at that time. */
  publicationId?: string;
  opening?: number;
  driverId: string;
  deputyDriverId: string;
  carId: string;
  trailerId: string;
  vehiclesType: VehiclesTypeOpenRange;
  planQty: number;
  price: number;
  priceUnit: PriceUnitEnum;
  total: number;
  comment: string;
  /** File ids, joined by commas. */
  pictures: string;
  /** The node at which the driver gets the prepayment. */
  splitPoint: PreMoneySplitPointEnum;
  containerList: ContainerLine[];
  status: TransportStatusEnum;
  statusTime: string;
  refuseReason: string;
  /** Set if this truck unloads at another address than the one of the goods source. */
  receiving?: UpdateReceiveAddressInput['receiveAddressInput'];
  /** The last record of each reached node. */
  nodes: TransportNodeRecord[];
  /** All steps up to the confirmed return bill, oldest first. */
  log: ConsignmentProgress['items'];
}

/** The driver's proof of delivery. */
export interface ReturnBill {
  id: string;
  waybillId: string;
  status: ReceiptStatusEnum;
  /** The time at which the receiver signed. */
  signTime: string;
  lastModificationTime: string;
  refusedReason: string;
  remark: string;
}

export interface Trouble {
  id: string;
  waybillId: string;
  type: ExceptionTypeEnum;
  content: string;
  time: string;
  replyerStatus: ExceptionReplyerStatus;
  shipperStatus: ExceptionShipperStatus;
  reply: string;
  replyer: string;
  replyTime: string;
}

export interface Evaluation {
  id: string;
  waybillId: string;
  direction: EvaluateDirectionEnum;
  status: EvaluateStatusEnum;
  scores: { name: string; score: number }[];
  otherOpinions: string;
  handleStatus: HandleStatusEnum;
  handleResult: HandleResultEnum;
  examineReason: string;
  /** The other side's answer to a complaint. */
  statement: string;
  time: string;
}

/** The driver's pay for one waybill. Created when the return bill is confirmed. */
export interface Settlement {
  id: string;
  billCode: string;
  waybillId: string;
  time: string;
  increaseFee: number;
  reduceFee: number;
  damageFee: number;
  remark: string;
}

/**
 * A place that holds money. After "/" comes the id of the wallet, bank card or oil card. "hold" is for prepayments and
 * withdrawals on their way, "outside" for everything outside of the platform.
 */
export type Purse = `wallet/${string}` | `card/${string}` | `oil/${string}` | 'hold' | 'platform' | 'outside';

export interface Move {
  id: string;
  from: Purse;
  to: Purse;
  money: number;
  reason:
    | 'recharge'
    | 'withdrawal'
    | 'prepayment'
    | 'freight'
    | 'carrierFreight'
    | 'fee'
    | 'invoice'
    | 'topUp';
  waybillId?: string;
  time: string;
  /** The id of its `Payment` or `Trade`. */
  paymentId: string;
}

/** A payment for waybills, an invoice or an oil card. Its moves of money may come later. */
export interface Payment {
  id: string;
  billCode: string;
  reason: 'prepayment' | 'freight' | 'feeReturn' | 'carrierFreight' | 'invoice' | 'topUp';
  /** Not set for the payment to a carrier, which may be for several waybills: its moves name them. */
  waybillId?: string;
  /** The id of an enterprise. Empty for the platform. */
  payerId: string;
  /** The id of an enterprise or a driver. Empty for the platform. */
  receiverId: string;
  to: Purse;
  money: number;
  fee: number;
  /** How the pay was calculated for this payment. `receivableFee` was the driver's whole pay at that time. */
  calculateFeeType?: BalanceTypeEnum;
  receivableFee?: number;
  payWay: SettleAccountPayWayEnum;
  isNeedPlatformHelpPay: boolean;
  /** `none` for a prepayment that was returned. */
  status: PayStatusEnum;
  remark: string;
  time: string;
}

/** A recharge or a withdrawal at the bank. */
export interface Trade {
  id: string;
  outTradeNo: string;
  walletId: string;
  kind: 'recharge' | 'withdraw';
  money: number;
  bankName: string;
  cardNumber: string;
  status: ETransactionStatus;
  remark: string;
  time: string;
}

export interface Wallet {
  id: string;
  /** The id of an enterprise or a driver. */
  ownerId: string;
  channel: EWalletChannel;
  belong: string;
  walletNo: string;
  /** The MD5 digest of the pay password. Empty if none is set. */
  password: string;
}

export interface BankCard extends Omit<BankCardAnswer, 'pubCardType_Text' | 'bankCardType_Text'> {
  ownerId: string;
  cardType: CardTypeEnum;
  openedBankNodeName: string;
}

export interface OilCard extends Omit<OilCardAnswer, 'totalBalance' | 'cardBalance'> {
  ownerId: string;
  password: string;
}

export type Category = Omit<GoodsCategory, 'goodsTypeList' | 'unitCompany_Text'>;
