import { makeAutoObservable, observableRef } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { CarrierShare as ShareInput, SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { Choice } from '../../components/lists/Choice';
import { NO_ID } from '../../enums/NO_ID';
import type { PriceUnitEnum } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import type { DealData, Once } from '../../model/actions/DealData';
import type { Seen } from '../../model/actions/Seen';
import { showUnitNameText, showUnitText } from '../../model/format/UnitTexts';
import { Toast } from '../../platform/Toast';
import { CarrierShare } from './CarrierShare';
import { seenSource } from './seenSource';
import { tellSource } from './tellSource';

const MOST = 9999999;
type Fault = [text: string, tell?: (text: string) => void];

/** The highest price in yuan for each unit, and the error for a higher one. */
const highestPrices: Record<string, [price: number, fault: Fault]> = {
  吨: [999999, ['运输单价不能大于999999元']],
  车: [100000000, ['运输单价不能大于100000000元！', Toast.info]],
};

/** Assigns a goods source to the carriers that the shipper chooses. */
class Choosecarrier {
  sourceInfo?: SourceOrderRecord;
  readonly choice = new Choice<CarrierShare>();

  constructor() {
    makeAutoObservable(this, { sourceInfo: observableRef, choice: false }, { autoBind: true });
    AccountSession.onEnd(this.clearAllStore);
  }

  get chooseCarrierList() {
    return this.choice.items;
  }

  /** Removes the carriers that were chosen for the last source. */
  setSourceInfo(source: SourceOrderRecord) {
    this.choice.clear();
    this.sourceInfo = source;
  }

  clearAllStore() {
    this.choice.clear();
    this.sourceInfo = undefined;
  }

  /** Loads the carriers to choose from. The chosen ones keep their input. */
  async getCarrierList() {
    const { id = '', projectId, shipperName } = this.sourceInfo ?? {};
    const carriers = await BillReview.getSourceOrderService().getAvailableEnterpriseList(
      id,
      'sourceOrder',
      projectId === NO_ID ? undefined : projectId,
      !!shipperName,
    );
    return { items: (carriers ?? []).map(carrier => new CarrierShare(carrier)) };
  }

  /** Shares its lock with the buttons on the source's card. */
  get subject() {
    return `source/${this.sourceInfo?.id}`;
  }

  /** The first error in the form. */
  private fault(): Fault | undefined {
    const { sourceInfo: source, chooseCarrierList: shares } = this;
    if (!source || !shares.length) return ['请选择承运方'];
    return shares.map(share => faultOf(source, share)).find(Boolean);
  }

  get input() {
    const { sourceInfo: source, chooseCarrierList: shares } = this;
    return source && shares.map(share => inputOf(source, share));
  }

  once(): Once {
    const shares = this.chooseCarrierList.map(({ carrier, quantity }) => carrier.name + quantity + this.unit);
    return { name: `指派${shares.join('、')}`, newest: this.newestOrder };
  }

  private async newestOrder() {
    const [order] = (
      await BillReview.getCarrierOrderService().getListForSourceOrderDetail(
        this.sourceInfo?.id ?? '',
        'sourceOrder',
        /* billCode */ '',
        /* status */ 'none',
        /* sourceOrderNo */ '',
        /* skip */ 0,
        /* take */ 1,
      )
    ).items;
    return order && `${order.carrierName}${order.planQty}${this.unit}`;
  }

  /** Waits for the contacts that are chosen by default. */
  async defaults() {
    await Promise.all(this.chooseCarrierList.map(share => share.getContacts()));
  }

  seen(): Seen | undefined {
    if (!this.sourceInfo || this.fault()) return;
    return seenSource(this.sourceInfo, this.follow);
  }

  private get unit() {
    return showUnitNameText(this.sourceInfo, this.sourceInfo?.unitType_Text);
  }

  /** If the unit has changed, the user must type quantities and prices again. */
  private follow(now: SourceOrderRecord) {
    const { unit } = this;
    this.sourceInfo = now;
    if (this.unit === unit) return;
    for (const share of this.chooseCarrierList) share.clear();
    return `货物单位已改为${this.unit}，请重新填写数量和单价`;
  }

  submitActionHandler(onDone: () => void): DealData | undefined {
    const { sourceInfo: source, input: carrierInfoList } = this;
    const [fault, tell = Toast.fail] = this.fault() ?? [];
    if (fault) tell(fault);
    if (fault || !source || !carrierInfoList) return;

    const { id: sourceOrderId, agreementStatus = 'none' } = source;
    const input = { sourceOrderId, carrierInfoList, agreementStatus };
    Toast.loading('指派中...');
    return {
      requestPromise: () => BillReview.getSourceOrderService().assignCarrier(input),
      dealResponse() {
        Toast.info('指派成功!');
        tellSource(sourceOrderId, 'assign');
      },
      leadOn: onDone,
    };
  }
}

/** The first error in the input for one carrier. */
function faultOf(source: SourceOrderRecord, { quantity, price, contacts }: CarrierShare): Fault | undefined {
  const unit = source.unitType_Text ?? '';
  const [highest, tooHigh] = highestPrices[unit] ?? [];
  if (!Number(quantity)) return [`分配数量必须大于0${showUnitText(source, unit)}`];
  if (Number(quantity) > MOST) return [`分配数量不能大于${MOST}${showUnitText(source, unit)}`];
  if (!Number(price)) return ['运输单价必须大于0元'];
  if (highest && Number(price) > highest) return tooHigh;
  return contacts ? undefined : ['请选择联系人'];
}

function inputOf({ unitType = 'none' }: SourceOrderRecord, share: CarrierShare): ShareInput {
  const { carrier, quantity, price, total, contacts } = share;
  return {
    carrierId: carrier.id,
    carrierName: carrier.name,
    carrierTel: contacts?.mobileNo ?? '',
    carrierContacts: contacts?.contacts ?? '',
    carrierOrgcode: carrier.orgcode,
    planQty: quantity,
    unitType,
    price,
    priceUnit: (unitType === 'cube' ? 'vehicle' : unitType) satisfies PriceUnitEnum,
    total,
    comment: '',
    summary: '',
  };
}

export const ChoosecarrierStore = new Choosecarrier();
