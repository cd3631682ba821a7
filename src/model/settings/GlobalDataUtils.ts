import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { AreaNode } from '../../api/auth/AreaServiceProxy';
import type { EnumDictionary } from '../../api/auth/DataDictionaryServiceProxy';
import { RoleEnum } from '../../enums/AppEnums';
import { BuildConfig } from '../../platform/BuildConfig';
import { AccountSession } from '../AccountSession';
import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';
import { BusinessSettings } from './BusinessSettings';

/** Data that many screens use and that belongs to no other store. */
class GlobalData {
  private enums?: EnumDictionary;
  private area?: AreaNode[];
  private isDriver = false;
  private audited: RoleEnum = RoleEnum.None;
  private versionCode = '';
  private jsVersionCode = '';

  constructor() {
    makeAutoObservable<this, 'enums' | 'area'>(
      this,
      { enums: observableRef, area: observableRef },
      { autoBind: true },
    );
    AccountSession.onEnd(() => {
      this.setIsDriverAccount(false);
      this.setAudited(RoleEnum.None);
    });
  }

  setEnums(enums: EnumDictionary) {
    this.enums = enums;
  }
  async getEnumsFromStore() {
    const enums = await StorageUtil.getObjectData<EnumDictionary['enums']>(StorageKeys.all_enums);
    runInAction(() => {
      if (enums) this.enums ??= { enums };
    });
  }
  getEnums() {
    return this.enums;
  }
  /** The steps of a transport at which a prepayment can be paid out. */
  getPreArrivalNodeEnum() {
    const entry = this.enums?.enums?.find(entry => entry.type === 'PreMoneySplitPointEnum');
    return (entry?.items ?? []).filter(item => item.value !== 'none');
  }

  setIsDriverAccount(isDriver: boolean) {
    this.isDriver = isDriver;
  }
  getIsDriver() {
    return this.isDriver;
  }

  setArea(area: AreaNode[]) {
    this.area = area;
    StorageUtil.saveObjectData(StorageKeys.AreaKey, area);
  }
  async getAreaFromStore() {
    const stored = await StorageUtil.getObjectData<AreaNode[]>(StorageKeys.AreaKey);
    runInAction(() => {
      this.area ??= stored ?? [];
    });
  }
  getArea() {
    return this.area ?? [];
  }

  setVersionCode(label: string) {
    this.versionCode = label;
  }
  getVersionCode() {
    return this.versionCode;
  }

  setJsVersionCode(label: string) {
    this.jsVersionCode = label;
    StorageUtil.saveStringData(StorageKeys.JsVersionKey, label);
  }
  async getJsVersionCodeFromStore() {
    const label = await StorageUtil.getStringData(StorageKeys.JsVersionKey);
    runInAction(() => {
      this.jsVersionCode ||= label;
    });
  }
  getJsVersionCode() {
    return this.jsVersionCode;
  }

  setAudited(role: RoleEnum) {
    this.audited = role;
    StorageUtil.saveStringData(StorageKeys.AuditedKey, role);
  }
  async getAuditedFromStore() {
    const stored = await StorageUtil.getStringData(StorageKeys.AuditedKey);
    runInAction(() => {
      this.audited = Object.values(RoleEnum).find(role => role === stored) ?? RoleEnum.None;
    });
  }
  getAudited() {
    return this.audited;
  }

  getOrgCode() {
    return BuildConfig.orgCode;
  }

  /** The maximum load of a vehicle, in tons. */
  getMaximumTonnage() {
    return Number.parseFloat(BusinessSettings.text('CarLoadUpper') || '99');
  }
  /** The maximum load of a vehicle, in kilograms. */
  getAuthMaximumTonnage() {
    return Math.round(Number(BusinessSettings.text('CarLoadUpper') || '99') * 1000);
  }
}

export const GlobalDataUtils = new GlobalData();
