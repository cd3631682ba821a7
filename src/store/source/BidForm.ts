import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { LinkMan } from '../../api/auth/StaffServiceProxy';
import { BillReview } from '../../api/BillReview';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { TROUBLE } from '../../api/Refusal';
import type { DealData } from '../../model/actions/DealData';
import type { Seen } from '../../model/actions/Seen';
import { showPriceUnitText } from '../../model/format/UnitTexts';
import { Toast } from '../../platform/Toast';
import { Loaded } from './Loaded';
import { seenSource } from './seenSource';

/** The form for a carrier's bid on a goods source. */
export class BidForm {
  price: string;
  cement = '';
  agreenMent = false;
  contacts?: LinkMan;
  private readonly people = new Loaded(
    async () => (await AuthApi.getStaffService().getIsLinkMan()).items ?? [],
  );

  constructor(
    private item: SourceOrderRecord,
    private readonly again: boolean,
  ) {
    this.price = String(item.bddingPrice || '');
    makeAutoObservable<this, 'item' | 'again' | 'people'>(
      this,
      { item: observableRef, again: false, contacts: observableRef, people: false },
      { autoBind: true },
    );
  }

  get priceUnit() {
    return showPriceUnitText(this.item, this.item.priceUnit_Text);
  }

  /** The contract is accepted with the first bid, and also counts for later changes of the price. */
  get isAgreement() {
    return this.item.agreementStatus === 'used' && !this.again;
  }

  setAgreement(isTicked: boolean) {
    this.agreenMent = isTicked;
  }

  setContacts(contacts?: LinkMan) {
    this.contacts = contacts;
  }

  /** Undefined until they are loaded. */
  get contactsList() {
    return this.people.value;
  }

  /** The first contact is chosen by default. */
  async getContacts() {
    const contactsList = await this.people.get();
    runInAction(() => {
      this.contacts ??= contactsList[0];
    });
    return contactsList;
  }

  get input() {
    return [this.price, this.contacts?.id, this.cement, this.agreenMent];
  }

  seen(): Seen | undefined {
    return this.fault() ? undefined : seenSource(this.item, this.follow, this.isAsSent);
  }

  /** The last bid has arrived, although its answer was lost. */
  private isAsSent(now: SourceOrderRecord) {
    const unit = showPriceUnitText(now, now.priceUnit_Text);
    return now.bddingPrice === Number(this.price) && unit === this.priceUnit;
  }

  /** If the unit has changed, the user must type the price again. */
  private follow(now: SourceOrderRecord) {
    const { priceUnit } = this;
    this.item = now;
    if (this.priceUnit === priceUnit) return;
    this.price = '';
    return `竞价单位已改为${this.priceUnit}，请重新报价`;
  }

  submitActionHandler(onDone: () => void): DealData<boolean> | undefined {
    const { item, price, contacts } = this;
    const fault = this.fault();
    if (fault || !contacts) {
      Toast.fail(fault ?? '');
      return;
    }
    Toast.loading('加载中...');
    return {
      requestPromise: () =>
        BillReview.getSourceOrderBiddingService().carrierBiddingPrice({
          sourceOrderId: item.id,
          price: Number(price),
          contactId: contacts.id,
          contact: contacts.name ?? '',
          contactPhone: contacts.mobileNo ?? '',
          comment: this.cement,
          agreementStatus: item.agreementStatus ?? 'none',
        }),
      dealResponse(isTaken) {
        if (!isTaken) return Toast.fail(TROUBLE);
        Toast.info('操作成功!');
      },
      leadOn: isTaken => isTaken && onDone(),
    };
  }

  private fault() {
    if (!Number(this.price)) return '竞价金额必须大于0';
    if (!this.contacts?.id) return '选择联系人';
    if (this.isAgreement && !this.agreenMent) return '请同意货物委托合同';
  }
}
