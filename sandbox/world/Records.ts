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
 * What the world knows. Only facts stand here: remainders, counts, balances and the states that follow
 * from other records are computed. Records name each other by id and hold nothing but plain data, so that
 * a played world can be copied. Times are local texts, money and quantities decimal numbers.
 */

export interface Enterprise {
  id: string;
  orgcode: string;
  /** The operator that it belongs to. */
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
  /** The rest of what it sent to be certified. */
  papers: Partial<EnterpriseCertification>;
  /** Whom it may give its loads to, and whom it knows there. */
  carriers: { enterpriseId: string; contacts: Omit<OurContact, 'mobileNoA'>[] }[];
  linkMen: LinkMan[];
  /** The shippers on whose behalf it publishes. */
  shippers: string[];
}

interface Certified {
  id: string;
  /** The enterprise that it belongs to; empty for a driver's own. */
  enterpriseId: string;
  auditState: AuditState;
  refuseInfo?: string;
  isStart: boolean;
  /** Changes with every change of the papers. */
  timestamp: string;
}

export interface Driver extends Certified {
  name: string;
  phone: string;
  score: number;
  /** The driver who collects this one's freight. */
  captainId?: string;
  papers: CreateEnterpriseDriverInput;
}

/** A head or a trailer. */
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

/** A party that hands goods over or receives them. */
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
  /** With what was sent before it was reopened. */
  quantity: number;
  unit: GoodsUnitTypeEnum;
  price: number;
  priceUnit: PriceUnitEnum;
}

/** A load that waits for its transport. */
export interface Source {
  id: string;
  billCode: string;
  orderDate: string;
  /** Whose goods are moved, and whose user wrote it down. */
  ownerId: string;
  makerId: string;
  /** The organisation code of the operator under which it was made. */
  belong: string;
  form: SourceOrderInput;
  /** Never `scrambleEnd`: that follows from what is left. */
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

/** What a source or a carrier order offers to drivers. It keeps its ids when it is opened again. */
export interface Publication extends Offer {
  id: string;
  /** The source or the carrier order. */
  parentId: string;
  scrambleIdentify: string;
  /** How often it was opened: trucks count against the last opening alone. */
  openings: number;
}

/** The price is the one for which the driver has asked for the load, whatever it is offered for since. */
export interface Reservation extends Pick<Offer, 'price' | 'priceUnit'> {
  id: string;
  publicationId: string;
  driverId: string;
  carId: string;
  trailerId: string;
  time: string;
  /** Never `closed`: that follows from the publication. */
  status: Exclude<DriverScrambleStatus, 'closed'>;
}

/** The share of a source that one carrier got. */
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
  /** What was answered; `finish` when it was ended by hand. */
  answer: 'waitAccept' | 'accepted' | 'refused' | 'backout' | 'finish';
  refuseReason: string;
  statusTime: string;
  publicMode: ScrambleStatusEnum;
}

export interface Waybill {
  id: string;
  billCode: string;
  orderDate: string;
  /** The carrier order, or the source of a direct one. */
  parentId: string;
  /** The publication and its opening that the truck came from. */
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
  /** Where the driver gets what was promised in advance. */
  splitPoint: PreMoneySplitPointEnum;
  containerList: ContainerLine[];
  status: TransportStatusEnum;
  statusTime: string;
  refuseReason: string;
  /** Where this truck goes instead of the source's receiving address. */
  receiving?: UpdateReceiveAddressInput['receiveAddressInput'];
  /** The last record of each node that it has reached. */
  nodes: TransportNodeRecord[];
  /** Every step up to the confirmed return bill, oldest first. */
  log: ConsignmentProgress['items'];
}

/** What the driver sends back when the goods have arrived. */
export interface ReturnBill {
  id: string;
  waybillId: string;
  status: ReceiptStatusEnum;
  /** When the goods were signed for. */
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
  /** What the other side says to a complaint. */
  statement: string;
  time: string;
}

/** The sum that a confirmed return bill leaves to be paid to the driver. */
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

/** A place that holds money; "/" is followed by the id of the wallet, bank card or oil card. */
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
  /** The payment, or the trade with the bank, that it belongs to. */
  paymentId: string;
}

/** Money for waybills, an invoice or an oil card, whose moves may still be to come. */
export interface Payment {
  id: string;
  billCode: string;
  reason: 'prepayment' | 'freight' | 'feeReturn' | 'carrierFreight' | 'invoice' | 'topUp';
  /** The one that it is for; the freight of a carrier is for all that its moves name. */
  waybillId?: string;
  /** An enterprise; empty for the platform. */
  payerId: string;
  /** An enterprise or a driver; empty for the platform. */
  receiverId: string;
  to: Purse;
  money: number;
  fee: number;
  /** How the freight was counted when this payment was made, and what the driver was due in all. */
  calculateFeeType?: BalanceTypeEnum;
  receivableFee?: number;
  payWay: SettleAccountPayWayEnum;
  isNeedPlatformHelpPay: boolean;
  /** `none` for an advance that came back. */
  status: PayStatusEnum;
  remark: string;
  time: string;
}

/** A recharge or a withdrawal, as the bank sees it. */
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
  /** An enterprise or a driver. */
  ownerId: string;
  channel: EWalletChannel;
  belong: string;
  walletNo: string;
  /** The digest of the pay password; empty until one is set. */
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
