import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { ContactAddress } from '../../api/auth/ContactAddressServiceProxy';
import type { ContactPerson } from '../../api/auth/ContactPersonServiceProxy';
import type { ContactUnit } from '../../api/auth/ContactUnitServiceProxy';
import type { SourceOrderForm } from '../../api/bill/SourceOrderServiceProxy';
import { tellFailure } from '../../api/tellFailure';
import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData } from '../../model/actions/DealData';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { Toast } from '../../platform/Toast';
import { Loaded } from './Loaded';

/** The platform owns some companies in the address book. Only its administrators can change them. */
const PLATFORM = 'O1';
const ALL = [undefined, 0, 1000] as const;

type SideUnit = Partial<ContactUnit> & Pick<ContactUnit, 'id' | 'name'>;
type SidePerson = Partial<ContactPerson> & Pick<ContactPerson, 'id' | 'name' | 'mobileNo'>;
type SideAddress = Partial<ContactAddress> & Pick<ContactAddress, 'id' | 'address'>;

/** Data that the platform requires, but that is missing in the address book. */
type Missing = 'idCardNo' | 'addressAbbreviation';

export const tellToAskPlatform = () => Toast.info('请联系平台管理员完善详细信息!');

const itemsOf = async <Item>(request?: Promise<{ items?: Item[] }>) => (await request)?.items ?? [];

const defaultOf = <Item extends { isDefault?: boolean }>(items: Item[]) =>
  items.find(({ isDefault }) => isDefault) ?? items[0];

/** The list with one changed record. */
const withChange = <Item extends { id: string }>(
  list: Item[] | undefined,
  id: string | undefined,
  change: Partial<Item>,
) => list?.map(item => (item.id === id ? { ...item, ...change } : item));

/** The pickup or the delivery of a load: the company (`unit`), its contact person and its address. */
export class SourceSide {
  unit?: SideUnit;
  person?: SidePerson;
  address?: SideAddress;
  /** The user is asked to complete these fields, one after the other. */
  missing: Missing[] = [];

  readonly units: Loaded<ContactUnit[]>;
  persons = this.personsOf();
  addresses = this.addressesOf();

  constructor(
    readonly type: 'delivery' | 'receivor',
    copied?: SourceOrderForm['orderDelivery'],
  ) {
    this.units = new Loaded(() => itemsOf(AuthApi.getContactUnitService().getCombox(type, ...ALL)));
    if (copied) this.copy(copied);
    makeAutoObservable(
      this,
      { unit: observableRef, person: observableRef, address: observableRef, type: false, units: false },
      { autoBind: true },
    );
  }

  copy(side: SourceOrderForm['orderDelivery']) {
    const { contactUnitId, name, idCardNo, shortArea, contactId, contacts, mobileNo, orgCode } = side;
    const { contactAddressId, address, areaName, provinceID, cityID, districtID } = side;
    const { longitude, latitude, addressAbbreviation } = side;
    this.unit = { id: contactUnitId, name, idCardNo, addressAbbreviation: shortArea };
    this.person = { id: contactId, name: contacts, mobileNo, orgCode };
    this.address = {
      id: contactAddressId,
      address,
      areaName,
      provinceID,
      cityID,
      districtID,
      longitude,
      latitude,
      addressAbbreviation,
      orgCode,
    };
    this.persons = this.personsOf(contactUnitId);
    this.addresses = this.addressesOf(contactUnitId);
  }

  /** Takes over a colleague's changes, but no person or address of a company that the user has replaced. */
  follow(before: SourceOrderForm['orderDelivery'], now: SourceOrderForm['orderDelivery']) {
    const { unit, person, address } = this;
    const isSameUnit = now.contactUnitId === before.contactUnitId;
    if (isSameUnit && unit?.id !== now.contactUnitId) return;
    this.copy(now);
    if (isSameUnit && now.contactId === before.contactId) this.person = person;
    if (isSameUnit && now.contactAddressId === before.contactAddressId) this.address = address;
  }

  /** Copies the choices of another form. */
  take({ unit, person, address }: SourceSide) {
    Object.assign(this, { unit, person, address });
  }

  /** Whether the stored side has the same company, person and address. */
  isAs({ contactUnitId, contactId, contactAddressId }: SourceOrderForm['orderDelivery']) {
    const { unit, person, address } = this;
    return unit?.id === contactUnitId && person?.id === contactId && address?.id === contactAddressId;
  }

  private personsOf(unitId?: string) {
    const request = () => AuthApi.getContactPersonService().getCombox(unitId, ...ALL);
    return new Loaded(() => itemsOf(unitId ? request() : undefined));
  }

  private addressesOf(unitId?: string) {
    const request = () => AuthApi.getContactAddressService().getCombox(unitId, ...ALL);
    return new Loaded(() => itemsOf(unitId ? request() : undefined));
  }

  /** Loads the companies. The chosen one is updated. */
  async loadUnits() {
    const units = await this.units.get();
    const listed = units.find(({ id }) => id === this.unit?.id);
    if (listed) this.update(listed);
    return units;
  }

  private update({ idCardNo, addressAbbreviation }: ContactUnit) {
    if (this.unit) this.unit = { ...this.unit, idCardNo, addressAbbreviation };
  }

  /** Chooses a company, and with it its default contact person and address. */
  choose(unit?: SideUnit) {
    if (!unit || unit.id === this.unit?.id) return;
    this.clear();
    this.unit = unit;
    this.persons = this.personsOf(unit.id);
    this.addresses = this.addressesOf(unit.id);
    if (this.type === 'receivor' && LogisticsSettingStore.isShowIdCardNo && !unit.idCardNo)
      this.demand('idCardNo');
    if (this.unit) this.chooseDefaults().catch(() => {});
  }

  /** Waits until persons and addresses are loaded. Before that, they must not be reported as missing. */
  async chooseDefaults() {
    const { persons, addresses } = this;
    if (!this.unit || (this.person && this.address)) return;
    await Promise.all([
      persons.get().then(list => {
        if (persons === this.persons) this.setPerson(this.person ?? defaultOf(list));
      }),
      addresses.get().then(list => {
        if (addresses !== this.addresses || this.address) return;
        this.setAddress(defaultOf(list));
        if (this.isUnnamed) this.demand('addressAbbreviation');
      }),
    ]);
  }

  setPerson(person?: SidePerson) {
    this.person = person;
  }

  setAddress(address?: SideAddress) {
    this.address = address;
    // A question for the short name was about the last address.
    this.missing = this.missing.filter(field => field !== 'addressAbbreviation');
  }

  /** Call this after a change in the address book. */
  reload() {
    for (const list of [this.units, this.persons, this.addresses]) list.prepare();
  }

  /** Only the platform can change the chosen company. */
  get isKept() {
    return this.unit?.orgCode === PLATFORM;
  }

  /** The platform requires a short name for the address, and it has none. */
  get isUnnamed() {
    return LogisticsSettingStore.isShowShortArea && !!this.address?.id && !this.address.addressAbbreviation;
  }

  /** Asks the user to complete the field. If only the platform can do that, tells him to contact it. */
  demand(field: Missing) {
    if (this.isKept || this.person?.orgCode === PLATFORM) {
      tellToAskPlatform();
      if (this.isKept) this.clear();
    } else if (!this.missing.includes(field)) {
      this.missing.push(field);
    }
  }

  /** Saves the completed field in the address book. */
  async complete(text: string) {
    const [field] = this.missing;
    const { unit, address, addresses } = this;
    if (!unit) return;
    const isNumber = field === 'idCardNo';
    Toast.loading('正在提交···');
    const data: DealData<boolean> = {
      requestPromise: () =>
        isNumber
          ? AuthApi.getContactUnitService().saveIdCarNo({ id: unit.id, idCarNo: text })
          : AuthApi.getContactAddressService().saveAddressAbbreviation({
              id: address?.id ?? '',
              addressAbbreviation: text,
            }),
      dealResponse: isSaved => {
        Toast.hideLoading();
        if (!isSaved) return Toast.info(isNumber ? '保存证件号失败！' : '保存地址简称失败！');
        runInAction(() => {
          if (isNumber) this.units.value = withChange(this.units.value, unit.id, { idCardNo: text });
          else addresses.value = withChange(addresses.value, address?.id, { addressAbbreviation: text });
          if (unit.id !== this.unit?.id) return;
          this.missing = this.missing.filter(each => each !== field);
          if (isNumber) this.unit = { ...unit, idCardNo: text };
          else if (address === this.address) {
            this.address = { ...address!, addressAbbreviation: text };
            this.unit = { ...unit, addressAbbreviation: unit.addressAbbreviation || text };
          }
        });
      },
    };
    return ActionLocks.send(`addressBook/${unit.id}`, data, { onLateFailure: tellFailure });
  }

  clear() {
    this.unit = undefined;
    this.person = undefined;
    this.address = undefined;
    this.missing = [];
    this.persons = this.personsOf();
    this.addresses = this.addressesOf();
  }

  /** Whether the user can add a contact person or an address to the chosen company. */
  mayAdd(part: 'person' | 'address') {
    return !!this.unit && this[part]?.orgCode !== PLATFORM;
  }
}
