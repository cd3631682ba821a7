import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { OurContact } from '../../api/auth/OurContactServiceServiceProxy';
import type { AvailableEnterprise } from '../../api/bill/SourceOrderServiceProxy';
import { FilledIn } from '../../model/FilledIn';
import { balanceTotal, type PricedLoad } from '../../model/format/balanceTotal';
import { Loaded } from './Loaded';

/** The form for one carrier's part of a goods source. */
export class CarrierShare implements PricedLoad {
  quantity = '';
  price = '';
  total = '';
  contacts?: OurContact;
  private readonly filledIn = new FilledIn();
  private readonly people = new Loaded(
    async () => (await AuthApi.getOurContactServiceProxy().getList(this.id, '', '', 0, 1000)).items ?? [],
  );

  constructor(readonly carrier: AvailableEnterprise) {
    makeAutoObservable<this, 'people'>(
      this,
      { carrier: false, contacts: observableRef, people: false },
      { autoBind: true },
    );
  }

  get id() {
    return this.carrier.id;
  }

  /** Undefined until they are loaded. */
  get contactsList() {
    return this.people.value;
  }

  clear() {
    Object.assign(this, { quantity: '', price: '', total: '' });
  }

  /** Updates price or total, see `balanceTotal`. */
  balance(typed: keyof PricedLoad) {
    Object.assign(this, balanceTotal(this, typed, this.filledIn, { price: '0.00', total: '0.00' }));
  }

  setContacts(contacts?: OurContact) {
    this.contacts = contacts;
  }

  /** Chooses the contact that was just added. Otherwise keeps the chosen one, or takes the first. */
  async getContacts(added?: Pick<OurContact, 'contacts' | 'mobileNo'>) {
    // At once, as the list may come late.
    if (added) this.setContacts({ ...added, mobileNoA: added.mobileNo });
    const contactsList = await (added ? this.people.load() : this.people.get());
    runInAction(() => {
      this.contacts ??= contactsList[0];
    });
    return contactsList;
  }
}
