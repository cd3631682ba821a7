import { makeAutoObservable, observableRef } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { OrderFields } from '../../api/bill/OrderFields';
import type { DriverScrambleRecord } from '../../api/bill/ScrambleServiceProxy';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import type { StoredPicture } from '../../components/pictures/PictureUploader';
import type { DealData } from '../../model/actions/DealData';
import { CardDataBuilder } from '../../model/cards/CardDataBuilder';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

/** A driver's reservation, laid over the load that it is for. */
export type ReservedLoad = Omit<OrderFields, 'id'> &
  DriverScrambleRecord & { status_Text?: string; publishQty?: number; adPrice?: number };

/** The load that a driver who has reserved it is sent with. */
export class SendCarStore {
  sendWeight = '';
  comment = '';
  imageList: StoredPicture[] = [];

  constructor(readonly data: ReservedLoad) {
    makeAutoObservable(this, { data: false, imageList: observableRef }, { autoBind: true });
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
    const { data, sendWeight, comment, imageList } = this;
    Toast.loading('请稍后···');
    return {
      requestPromise: () =>
        BillReview.getScrambleService().submitScramble({
          carId: data.carId,
          plateNumber: data.plateNumber,
          qty: Number(sendWeight),
          scrambleId: data.scrambleInfoId ?? '',
          driverScrambleId: data.id,
          scramblePicStr: imageList[0]?.uri ?? '',
          carType: data.carType,
          comment,
        }),
      dealResponse() {
        Toast.info('派车成功!');
        callback();
      },
      leadOn: Router.pop,
      lookUp: () => this.hasLeft(),
    };
  }

  /** A reservation is answered with one truck. */
  private async hasLeft() {
    const reservations = await BillReview.getScrambleService().getDriverScrambleListByBillId({
      condition: { scrambleInfoId: this.data.scrambleInfoId ?? '' },
      skipCount: 0,
      maxResultCount: 1000,
    });
    const { status } = reservations.items.find(({ id }) => id === this.data.id) ?? {};
    return status === 'assginTurcked' || undefined;
  }
}
