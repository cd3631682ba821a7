import { makeAutoObservable, observableRef } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { PickedAddress } from '../../components/map/AddressMapPage';
import { NO_ID } from '../../enums/NO_ID';
import type { DealData, Once } from '../../model/actions/DealData';
import type { Area } from '../../model/addressAreas';
import { Validator } from '../../model/checks/Validator';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import type { PhoneContact } from '../../platform/Contacts';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import type { Loaded } from './Loaded';
import { type SourceSide, tellToAskPlatform } from './SourceSide';

type Check = [passes: () => unknown, text?: string];

/**
 * The form for the address book. It adds a company with a contact person and an address, or adds one of these to a
 * known company.
 */
export class AddCompanyStore {
  companyName = '';
  certificateNum = '';
  companyConect = '';
  companyPhone = '';
  shortAddress = '';
  /** Without ids if the address is only shown. */
  area?: Area = undefined;
  address = '';
  longitude: number | string = '';
  latitude: number | string = '';
  /** The company already has a contact person or an address. Then its rows cannot be edited. */
  hasPerson = false;
  hasAddress = false;

  constructor(
    private readonly side: SourceSide,
    readonly addType?: 1 | 2,
  ) {
    if (addType) this.takeOver();
    makeAutoObservable<this, 'side'>(this, { area: observableRef, side: false }, { autoBind: true });
  }

  private takeOver() {
    const { unit, person, address } = this.side;
    this.companyName = unit?.name ?? '';
    this.certificateNum = unit?.idCardNo ?? '';
    this.hasPerson = this.side.isKept;
    if (this.addType === 1) {
      const [province, city, district] = (address?.areaName ?? '').split('-');
      const { provinceID = '', cityID = '', districtID = '' } = address ?? {};
      this.area = {
        province: { name: province, id: provinceID },
        city: { name: city ?? '', id: cityID },
        district: { name: district ?? '', id: districtID },
      };
      this.address = address?.address ?? '';
      this.shortAddress = address?.addressAbbreviation ?? '';
      this.hasAddress = true;
    } else if (person) {
      this.companyConect = person.name;
      this.companyPhone = person.mobileNo;
      this.hasPerson = true;
    }
  }

  get areaNames() {
    const { province, city, district } = this.area ?? {};
    return [province, city, district].map(part => part?.name ?? '');
  }

  /** The point on the map is only valid for its own area. */
  setArea(area: Area) {
    if (this.area && this.area.district.id !== area.district.id)
      Object.assign(this, { longitude: '', latitude: '', address: '' });
    this.area = area;
  }

  /** Takes the name and the phone number of a contact in the phone. */
  setContactInfo({ familyName = '', givenName = '', phoneNumbers: [phone] }: PhoneContact) {
    this.companyConect = familyName + givenName;
    this.companyPhone = [' ', ' ', '-', '-'].reduce(
      (text, mark) => text.replace(mark, ''),
      phone?.number ?? '',
    );
  }

  /** If the area of the place is unknown, the user must choose it. */
  pick({ longitude, latitude, address, area }: PickedAddress) {
    if (this.hasAddress) return;
    Object.assign(this, { longitude, latitude, address, area });
  }

  private get personChecks(): Check[] {
    const { PhoneNumber } = AuthFieldSettingStore;
    return [
      [() => Validator.name(this.companyConect), '联系人请输入2-20位，可输入中文、英文、圆点'],
      [() => !PhoneNumber.isRequired || this.companyPhone, '请输入联系人电话'],
      [() => !PhoneNumber.isRequired || AuthFieldSettingStore.check(PhoneNumber, this.companyPhone)],
    ];
  }

  private addressChecks(noArea: string, noAddress: string): Check[] {
    const isNeeded = AuthFieldSettingStore.AreaName.isRequired;
    const { shortAddress } = this;
    return [
      [
        () => !isNeeded || Object.values(this.area ?? {}).filter(({ id, name }) => id && name).length === 3,
        noArea,
      ],
      [() => !isNeeded || (this.address.length >= 2 && this.address.length <= 256), noAddress],
      [
        () => !shortAddress || Validator.checkShortAddress(shortAddress),
        '地址简称请输入3-9位，可输入中文、数字、字母',
      ],
      [
        () => !isNeeded || (Number(this.longitude) && Number(this.latitude)),
        '地址定位信息错误，请重新选择！',
      ],
    ];
  }

  private get place() {
    const isNeeded = AuthFieldSettingStore.AreaName.isRequired;
    const { province, city, district } = this.area ?? {};
    const [provinceID, cityID, districtID] = [province, city, district].map(part =>
      isNeeded ? (part?.id ?? '') : NO_ID,
    );
    return { provinceID, cityID, districtID, areaName: this.areaNames.join('-') };
  }

  /** The lock: for the whole address book, or for one company in it. */
  get subject() {
    return `addressBook/${LoginStore.userInfo.enterpriseId}/${this.addType ? this.side.unit?.id : 'new'}`;
  }

  /** A colleague may add an equal record. So the newest one is shown, and the user can go back and choose it. */
  once(): Once {
    const { side, addType, hasPerson, companyName, companyConect, address } = this;
    if (!addType) return onceIn(side.units, companyName, ({ name }) => name);
    if (!hasPerson) return onceIn(side.persons, companyConect, ({ name }) => name);
    return onceIn(side.addresses, address, each => each.address);
  }

  /**
   * Sends the next missing part: the company, the contact person, then the address. `onDone(true)` is called after
   * the last one.
   */
  add(onDone: (isComplete: boolean) => void): DealData<string> | undefined {
    if (!this.addType) return this.commitContactUnit(onDone);
    if (!this.hasPerson) return this.commitContactWay(onDone);
    if (!this.hasAddress) return this.commitContactAddr(onDone);
    tellToAskPlatform();
  }

  private commitContactUnit(onDone: (isComplete: boolean) => void): DealData<string> | undefined {
    const { side, companyName: name, certificateNum: idCardNo, companyConect, companyPhone } = this;
    const { shortAddress: addressAbbreviation, address, place } = this;
    const isPassed = pass([
      [() => Validator.chineseCompany(name)],
      [() => (!idCardNo && !AuthFieldSettingStore.IdCardNo.isRequired) || Validator.creditCode(idCardNo)],
      ...this.personChecks,
      ...this.addressChecks('请选择正确的地区！', '请完善地址信息!'),
    ]);
    if (!isPassed) return;
    const [longitude, latitude] = [this.longitude, this.latitude].map(Number);
    const first = {
      ...place,
      address,
      addressAbbreviation,
      isEnableFence: true,
      longitude,
      latitude,
    } as const;
    const here = Router.here();
    Toast.loading('加载中···');
    return {
      requestPromise: () =>
        AuthApi.getContactUnitService().batchSave({
          address: AuthFieldSettingStore.AreaName.isRequired ? [{ ...first, isDefault: true }] : [],
          person: [{ name: companyConect, mobileNo: companyPhone, isDefault: true }],
          name,
          idCardNo,
          type: side.type,
          ...place,
          isEnable: true,
        }),
      dealResponse() {
        // If the form is still open, it closes, and the user sees the new company in the load's form.
        if (here.isOnTop()) Toast.hideLoading();
        else Toast.success('添加成功！');
        side.reload();
      },
      leadOn(id) {
        onDone(true);
        side.choose({ id, name, idCardNo, addressAbbreviation });
      },
    };
  }

  private commitContactWay(onDone: (isComplete: boolean) => void): DealData<string> | undefined {
    const { side, companyConect: name, companyPhone: mobileNo } = this;
    const contactUnitID = side.unit?.id ?? '';
    if (!pass(this.personChecks)) return;
    Toast.loading('加载中···');
    return {
      requestPromise: () =>
        AuthApi.getContactPersonService().addContactPerson({ contactUnitID, name, mobileNo }),
      dealResponse() {
        Toast.success('添加成功！');
        side.reload();
      },
      leadOn: id => {
        side.setPerson({ id, name, mobileNo });
        this.finish({ hasPerson: true });
        onDone(this.hasAddress);
      },
    };
  }

  private commitContactAddr(onDone: (isComplete: boolean) => void): DealData<string> | undefined {
    const { side, address, longitude, latitude, shortAddress: addressAbbreviation } = this;
    const contactUnitID = side.unit?.id ?? '';
    const isPassed = pass(
      this.addressChecks('请选择正确的地址！', '详细地址请输入2-256位长度的详细地址信息'),
    );
    if (!isPassed) return;
    const areaName = AuthFieldSettingStore.AreaName.isRequired ? this.place.areaName : '';
    const taken = { ...this.place, areaName, address, addressAbbreviation, longitude, latitude };
    Toast.loading('加载中···');
    return {
      requestPromise: () =>
        AuthApi.getContactAddressService().add({
          contactUnitID,
          ...taken,
          shortArea: addressAbbreviation,
        }),
      dealResponse() {
        Toast.success('添加成功！');
        side.reload();
      },
      leadOn: id => {
        side.setAddress({ ...taken, id });
        this.finish({ hasAddress: true });
        onDone(this.hasPerson);
      },
    };
  }

  private finish(done: Partial<Pick<AddCompanyStore, 'hasPerson' | 'hasAddress'>>) {
    Object.assign(this, done);
  }
}

const onceIn = <Item>(list: Loaded<Item[]>, name: string, nameOf: (item: Item) => string): Once => ({
  name: `添加${name}`,
  newest: async () => (await list.load()).map(nameOf).find(listed => listed === name),
});

/** Shows the first error. A check without a text shows its error itself. */
function pass(checks: Check[]) {
  const failed = checks.find(([passes]) => !passes());
  if (failed?.[1]) Toast.fail(failed[1]);
  return !failed;
}
