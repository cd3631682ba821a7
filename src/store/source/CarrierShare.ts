import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { AuthApi } from '../../api/AuthApi';
import type { OurContact } from '../../api/auth/OurContactServiceServiceProxy';
import type { AvailableEnterprise } from '../../api/bill/SourceOrderServiceProxy';
import { product, quotient } from '../../model/format/arithmetic';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';

const { formatMoneyNumber } = NumberFormatRules;

/** What one carrier is to get of a goods source, as it is typed. */
export class CarrierShare {
  planQty = '';
  price = '';
  total = '';
  contacts?: OurContact;
  /** Nothing until they have come. */
  contactsList?: OurContact[];
  private readonly answers = new LatestAnswer();

  constructor(readonly carrier: AvailableEnterprise) {
    makeAutoObservable<this, 'answers'>(
      this,
      { carrier: false, contacts: observableRef, contactsList: observableRef, answers: false },
      { autoBind: true },
    );
  }

  get id() {
    return this.carrier.id;
  }

  /** Of quantity, price and total, the one that was not typed follows. */
  quantityChanged() {
    if (this.price) this.reckonTotal();
  }
  priceChanged() {
    if (this.planQty) this.reckonTotal();
  }
  totalChanged() {
    if (Number(this.planQty) > 0) this.price = formatMoneyNumber(quotient(this.total, this.planQty));
  }
  private reckonTotal() {
    this.total = formatMoneyNumber(product(this.planQty, this.price));
  }

  setContacts(contacts?: OurContact) {
    this.contacts = contacts;
  }

  /** Chooses the contact that was just added, else keeps the choice, else takes the first. */
  async getContacts(added?: Pick<OurContact, 'contacts' | 'mobileNo'>) {
    const counts = this.answers.ask();
    const { items } = await AuthApi.getOurContactServiceProxy().getList(this.id, '', '', 0, 1000);
    const contactsList = items ?? [];
    if (!counts()) return contactsList;
    runInAction(() => {
      this.contactsList = contactsList;
      const isAdded = (each: OurContact) =>
        each.contacts === added?.contacts && each.mobileNo === added.mobileNo;
      this.contacts = contactsList.find(isAdded) ?? this.contacts ?? contactsList[0];
    });
    return contactsList;
  }
}
