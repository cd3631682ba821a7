import dayjs from 'dayjs';
import { timeText } from '../Lists';
import { sampleSettings } from '../samples/Settings';
import type {
  BankCard,
  Bid,
  Binding,
  Car,
  CarrierOrder,
  Category,
  ContactUnit,
  Driver,
  Enterprise,
  Evaluation,
  FleetMember,
  Goods,
  GoodsUnit,
  Move,
  OilCard,
  Payment,
  Project,
  Publication,
  Reservation,
  ReturnBill,
  Settlement,
  Source,
  Trade,
  Trouble,
  Wallet,
  Waybill,
} from './Records';
import { Table } from './Table';

/** A real-time event for an enterprise. With a text, its users also get a message. */
export interface Notice {
  enterpriseId: string;
  event: 'Auth.NewWebMessage' | 'Auth.EnterPrise.GetEnterpriseDetail' | 'Pay';
  title?: string;
  content?: string;
}

/** All records of freight and money. The steps that change them are in the other files of this folder. */
export class World {
  /** The settings of the platform. */
  readonly settings = sampleSettings();

  readonly enterprises = new Table<Enterprise>('enterprise');
  readonly drivers = new Table<Driver>('driver');
  readonly cars = new Table<Car>('car');
  readonly fleet = new Table<FleetMember, 'enterpriseId' | 'memberId'>('member', [
    'enterpriseId',
    'memberId',
  ]);
  readonly bindings = new Table<Binding, 'carId' | 'driverId'>('binding', ['carId', 'driverId']);

  readonly contactUnits = new Table<ContactUnit, 'enterpriseId'>('unit', ['enterpriseId']);
  readonly categories = new Table<Category>('category');
  readonly goodsUnits = new Table<GoodsUnit, 'categoryId'>('goods-unit', ['categoryId']);
  readonly goods = new Table<Goods, 'enterpriseId'>('goods', ['enterpriseId']);
  readonly projects = new Table<Project, 'enterpriseId'>('project', ['enterpriseId']);

  readonly sources = new Table<Source>('source');
  readonly bids = new Table<Bid, 'sourceId'>('bid', ['sourceId']);
  readonly publications = new Table<Publication, 'parentId'>('publication', ['parentId']);
  readonly reservations = new Table<Reservation, 'publicationId'>('reservation', ['publicationId']);
  readonly orders = new Table<CarrierOrder, 'sourceId'>('order', ['sourceId']);
  readonly waybills = new Table<Waybill, 'parentId' | 'driverId' | 'carId'>('waybill', [
    'parentId',
    'driverId',
    'carId',
  ]);
  readonly returnBills = new Table<ReturnBill, 'waybillId'>('return-bill', ['waybillId']);
  readonly troubles = new Table<Trouble, 'waybillId'>('trouble', ['waybillId']);
  readonly evaluations = new Table<Evaluation, 'waybillId'>('evaluation', ['waybillId']);

  readonly settlements = new Table<Settlement, 'waybillId'>('settlement', ['waybillId']);
  readonly wallets = new Table<Wallet, 'ownerId'>('wallet', ['ownerId']);
  readonly bankCards = new Table<BankCard, 'ownerId'>('card', ['ownerId']);
  readonly oilCards = new Table<OilCard, 'ownerId'>('oil-card', ['ownerId']);
  readonly payments = new Table<Payment, 'waybillId'>('payment', ['waybillId']);
  readonly trades = new Table<Trade, 'walletId'>('trade', ['walletId']);
  readonly moves = new Table<Move, 'from' | 'to' | 'paymentId' | 'waybillId'>('move', [
    'from',
    'to',
    'paymentId',
    'waybillId',
  ]);

  /** The current time for `now`. Undefined means the real time. Sample data is created with times in the past. */
  clock?: dayjs.ConfigType;
  /** Sends a notice. Does nothing while the sample data is created. */
  tell: (notice: Notice) => void = () => {};
  private readonly counts = new Map<string, number>();

  now = () => timeText(this.clock);

  /** The next bill number, with the date: HY2612200031. */
  number(kind: 'HY' | 'CY' | 'YD' | 'JS') {
    const day = `${kind}${dayjs(this.clock).format('YYMMDD')}`;
    const count = (this.counts.get(day) ?? 0) + 1;
    this.counts.set(day, count);
    return `${day}${String(count).padStart(4, '0')}`;
  }

  /** Sends a message to all users of an enterprise. */
  write(enterpriseId: string, title: string, content: string) {
    this.tell({ enterpriseId, event: 'Auth.NewWebMessage', title, content });
  }

  /** Sends a message to the owner of the goods and to the enterprise that published them for it. */
  writeShippers({ ownerId, makerId }: Source, title: string, content: string) {
    for (const id of new Set([ownerId, makerId])) this.write(id, title, content);
  }

  /** An independent copy with all records, in real time. */
  copy() {
    const twin = new World();
    Object.assign(twin.settings, structuredClone(this.settings));
    for (const [name, table] of Object.entries(this))
      if (table instanceof Table) twin[name as 'sources'].copyFrom(table);
    for (const [day, count] of this.counts) twin.counts.set(day, count);
    return twin;
  }
}
