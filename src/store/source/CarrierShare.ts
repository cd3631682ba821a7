import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { AuthApi } from '../../api/AuthApi';
import type { OurContact } from '../../api/auth/OurContactServiceServiceProxy';
import type { AvailableEnterprise } from '../../api/bill/SourceOrderServiceProxy';
import { balanceTotal, type PricedLoad } from '../../model/format/balanceTotal';

/** The form for one carrier's part of a goods source. */
export class CarrierShare implements PricedLoad {
  quantity = '';
  price = '';
  total = '';
  contacts?: OurContact;
  /** Undefined until they are loaded. */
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

  clear() {
    Object.assign(this, { quantity: '', price: '', total: '' });
  }

  /** Updates price or total, see `balanceTotal`. */
  balance(typed: keyof PricedLoad) {
    const { quantity, price, total } = this;
    Object.assign(this, balanceTotal({ quantity, price, total }, typed, { price: '0.00', total: '0.00' }));
  }

  setContacts(contacts?: OurContact) {
    this.contacts = contacts;
  }

  /** Chooses the contact that was just added. Otherwise keeps the chosen one, or takes the first. */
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
