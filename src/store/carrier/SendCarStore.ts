import { makeAutoObservable, observableRef } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { OrderFields } from '../../api/bill/OrderFields';
import type { DriverScrambleRecord, SubmitScrambleInput } from '../../api/bill/ScrambleServiceProxy';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import type { StoredPicture } from '../../components/pictures/PictureUploader';
import type { DealData, Once } from '../../model/actions/DealData';
import type { Seen } from '../../model/actions/Seen';
import { CardDataBuilder } from '../../model/cards/CardDataBuilder';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { named } from '../../model/format/UnitTexts';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { askAgain, Departures, type Trip } from './Departures';
import type { DispatchedOrder } from './dispatchForm';
import { parentOf, waybillsOf } from './waybillsOf';

/** A driver's reservation together with the load. */
export type ReservedLoad = Omit<OrderFields, 'id'> &
  DriverScrambleRecord & { publishQty?: number; adPrice?: number };

/** The form that sends a driver who has reserved a load. */
export class SendCarStore {
  sendWeight = '';
  comment = '';
  imageList: StoredPicture[] = [];

  private readonly departures = new Departures();

  constructor(
    readonly data: ReservedLoad,
    private readonly order: DispatchedOrder,
  ) {
    makeAutoObservable<this, 'departures' | 'order'>(
      this,
      { data: false, imageList: observableRef, departures: false, order: false },
      { autoBind: true },
    );
    this.departures.begin(() => waybillsOf(parentOf(order)));
  }

  /** Shared with the dispatch form of this order, which could send the driver too. */
  get subject() {
    return `dispatch/${this.order.id}`;
  }

  once(): Once {
    const { driverName, plateNumber } = this.data;
    return {
      name: `派出${named(driverName, plateNumber)}`,
      newest: () => this.departures.newest(this.data, this.order),
    };
  }

  /** A colleague may have sent the driver meanwhile, from this page or with the dispatch form. */
  seen(): Seen<Trip[]> {
    return {
      record: [],
      read: () => this.departures.newsOf(this.data),
      follow: trips => askAgain(trips, this.order),
    };
  }

  get input(): SubmitScrambleInput {
    const { data, sendWeight, comment, imageList } = this;
    return {
      carId: data.carId,
      plateNumber: data.plateNumber,
      qty: Number(sendWeight),
      scrambleId: data.scrambleInfoId ?? '',
      driverScrambleId: data.id,
      scramblePicStr: imageList[0]?.uri ?? '',
      carType: data.carType,
      comment,
    };
  }

  setImageList(images: StoredPicture[]) {
    this.imageList = images;
  }

  get sendCarRow(): RowConfig<SendCarStore>[] {
    return [
      {
        rowType: 'input',
        label: '重量',
        name: 'sendWeight',
        serverName: 'qty',
        placeholder: '请输入派车重量',
        keyboardType: 'numeric',
        maxLength: 7,
        isStar: true,
        isRequired: true,
        unit: CardDataBuilder.getWeightUnit(this.data, this.data.unitType),
        regular: NumberFormatRules.estimateWeightNumber,
      },
      {
        rowType: 'input',
        label: '备注',
        name: 'comment',
        serverName: 'comment',
        placeholder: '请输入备注',
        maxLength: 200,
        multiline: true,
        isChineseInput: true,
      },
    ];
  }

  sendCar(callback: () => void): DealData<boolean> {
    const { input } = this;
    Toast.loading('请稍后···');
    return {
      requestPromise: () => BillReview.getScrambleService().submitScramble(input),
      dealResponse() {
        Toast.info('派车成功!');
        callback();
      },
      leadOn: Router.pop,
    };
  }
}
