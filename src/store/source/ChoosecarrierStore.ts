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
import { Events } from '../../platform/Events';
import { Toast } from '../../platform/Toast';
import { CarrierShare } from './CarrierShare';
import { seenSource } from './seenSource';

const MOST = 9999999;
type Fault = [text: string, tell?: (text: string) => void];

/** The highest price in yuan by the unit of the goods, and what is said above it. */
const highestPrices: Record<string, [price: number, fault: Fault]> = {
  吨: [999999, ['运输单价不能大于999999元']],
  车: [100000000, ['运输单价不能大于100000000元！', Toast.info]],
};

/** Gives a goods source to carriers of the shipper's choice. */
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

  /** Begins to assign a source: carriers that are still chosen belong to the one before. */
  setSourceInfo(source: SourceOrderRecord) {
    this.choice.clear();
    this.sourceInfo = source;
  }

  clearAllStore() {
    this.choice.clear();
    this.sourceInfo = undefined;
  }

  /** Loads the carriers to choose from. Those already chosen keep what was typed for them. */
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

  /** Shared with the buttons under the card of the source. */
  get subject() {
    return `source/${this.sourceInfo?.id}`;
  }

  /** What is wrong with what was typed, and how it is told. */
  private fault(): Fault | undefined {
    const { sourceInfo: source, chooseCarrierList: shares } = this;
    if (!source || !shares.length) return ['请选择承运方'];
    return shares.map(share => faultOf(source, share)).find(Boolean);
  }

  get shares() {
    return this.chooseCarrierList.map(({ id, quantity, price, total, contacts }) => [
      id,
      quantity,
      price,
      total,
      contacts?.mobileNo,
    ]);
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

  /** Waits for the contacts that come by themselves. */
  async chooseDefaults() {
    await Promise.all(this.chooseCarrierList.map(share => share.contactsList ?? share.getContacts()));
  }

  seen(): Seen | undefined {
    if (!this.sourceInfo || this.fault()) return;
    return seenSource(this.sourceInfo, this.renew);
  }

  private get unit() {
    return showUnitNameText(this.sourceInfo, this.sourceInfo?.unitType_Text);
  }

  /** Quantities and prices count only in the unit for which they were typed. */
  private renew(now: SourceOrderRecord) {
    const { unit } = this;
    this.sourceInfo = now;
    if (this.unit === unit) return;
    for (const share of this.chooseCarrierList) share.clear();
    return `货物单位已改为${this.unit}，请重新填写数量和单价`;
  }

  submitActionHandler(onDone: () => void): DealData | undefined {
    const { sourceInfo: source, chooseCarrierList: shares } = this;
    const [fault, tell = Toast.fail] = this.fault() ?? [];
    if (fault) tell(fault);
    if (fault || !source) return;

    const input = {
      sourceOrderId: source.id,
      carrierInfoList: shares.map(share => inputOf(source, share)),
      agreementStatus: source.agreementStatus ?? 'none',
    };
    Toast.loading('指派中...');
    return {
      requestPromise: () => BillReview.getSourceOrderService().assignCarrier(input),
      dealResponse() {
        Toast.info('指派成功!');
        Events.emit('updateList', source.assignMode);
        Events.emit('updateSourceDetail');
      },
      leadOn: onDone,
    };
  }
}

/** What is wrong with a carrier's share, if anything is. */
function faultOf(source: SourceOrderRecord, { quantity, price, contacts }: CarrierShare): Fault | undefined {
  const unit = source.unitType_Text ?? '';
  const [highest, tooHigh] = highestPrices[unit] ?? [];
  if (!Number(quantity)) return [`分配数量必须大于0${showUnitText(source, unit)}`];
  if (Number(quantity) > MOST) return [`分配数量不能大于${MOST}${unit}`];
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
