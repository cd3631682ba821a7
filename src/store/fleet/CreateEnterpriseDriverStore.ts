import { makeObservable, observable, observableRef, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { AuthApi } from '../../api/AuthApi';
import type {
  CreateEnterpriseDriverInput,
  DriverDetail,
  DriverSupplement,
} from '../../api/auth/DriverServiceProxy';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { AscriptionType, DriverCreateChannel } from '../../enums/AuthEnums';
import { Validator } from '../../model/checks/Validator';
import type { ReadDocument } from '../../model/pictures/OcrDispatcher';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { BusinessSettings } from '../../model/settings/BusinessSettings';
import { PickerDataStore } from '../../model/settings/PickerDataStore';
import { Toast } from '../../platform/Toast';
import { PromoterSettingStore } from '../account/PromoterSettingStore';
import { AuthStore } from '../auth/AuthStore';
import { type DriverValues, driverValuesOf, qualificationFields } from './DriverValues';
import { driverFleet } from './driverFleet';
import { driverPapers } from './driverPapers';
import { driverRows, driverRules } from './driverRows';
import type { FormParams } from './FleetKind';
import { MemberForm } from './MemberForm';
import { keptDriverFields, readDriverPaper } from './readDriverPaper';
import { splitFields } from './splitFields';

/** The form of a driver, with his documents. */
export class CreateEnterpriseDriverStore extends MemberForm<DriverValues, DriverDetail> {
  protected readonly certificate = 'driverBzOrIdCardAudit';
  protected readonly identity = 'loginAccountName';
  readonly papers = driverPapers;
  protected readonly rules = driverRules;
  protected readonly dispensable = [
    'workQualificationeEndTime',
    'idCardStrTime',
    'idCardEndTime',
    'driverLicenseStrTime',
    'driverLicenseEndTime',
    'certificationAuthority',
    'fileNumber',
  ] as const;
  protected readonly askedOnce = [
    'bankUrl',
    'driverRegDate',
    'qualificationType',
    'continuingEducationStrTime',
    'continuingEducationEndTime',
    'sincerityAssessmentStrTime',
    'sincerityAssessmentEndTime',
  ] as const;

  supplementData?: DriverSupplement = undefined;
  isCodeGiven = false;
  private readonly promoter = new LatestAnswer();
  readonly defaults = () =>
    Promise.all([
      this.promoter.settled(),
      PromoterSettingStore.setting.isKnown || PromoterSettingStore.getPromoterSetting(),
    ]);

  constructor(params: FormParams<DriverDetail>) {
    super(driverFleet, driverValuesOf, params, keptDriverFields);
    makeObservable(this, { supplementData: observableRef, isCodeGiven: observable });
  }

  get rows(): RowConfig<DriverValues>[] {
    return driverRows(this);
  }

  get isOpenCardZAuth() {
    return BusinessSettings.isOn('DriverIcOrBzAudit');
  }

  /** The user can choose the kind of certificate even if no picture of it is required. */
  get isShowLable() {
    return super.isShowLable || (this.isOpenCardZAuth && !this.isDetails);
  }

  get isAttachmentAsked() {
    return !!AuthFieldSettingStore.driverPropertyInsurance.isRequired;
  }

  loadChoices() {
    if (!PickerDataStore.drivingLicenseTypeList.length) PickerDataStore.getDataDictionaries();
  }

  async getSupplementData(driverId: string) {
    const answer = await AuthApi.getDriverServiceProxyService()
      .appDriverDetail(driverId)
      .catch(() => undefined);
    runInAction(() => {
      this.supplementData = answer;
    });
  }

  /** The user's own promoter is also the promoter of his drivers. */
  async getEnterPriseRecommendCode() {
    await this.promoter.take(AuthApi.getPromoterService().validateCurrentUser(), code => {
      if (code) this.values.code = code;
      this.isCodeGiven = !!code;
    });
    if (this.promoter.failure && !this.isLeft) Toast.fail('承运信息获取失败!', 3);
  }

  readonly setFileInfo = (file?: { fileId: string; fileName: string }) => {
    runInAction(() => {
      this.values.propertyEnclosure = file?.fileId ?? '';
      this.values.propertyEnclosureName = file?.fileName ?? '';
    });
  };

  setCardZStatus(isCardZ: boolean) {
    this.pictures.remove('basicInformationPage');
    super.setCardZStatus(isCardZ);
  }

  protected read(...document: ReadDocument) {
    return readDriverPaper(this.values, document, !this.saved.idNo);
  }

  protected checkParam() {
    const { code, propertyEnclosure, propertyEnclosureName } = this.values;
    if (PromoterSettingStore.open && code && !Validator.recommendCode(code)) return false;
    const isLacking = this.isAttachmentAsked && !(propertyEnclosure && propertyEnclosureName);
    if (isLacking) Toast.info('请选择财险信息');
    return !isLacking;
  }

  private get param(): CreateEnterpriseDriverInput {
    const [qualification, { qualificationTypeName, ...values }] = splitFields(
      this.valuesToSend,
      qualificationFields,
    );
    return {
      ...values,
      code: PromoterSettingStore.open ? values.code : '',
      ascriptionType: AscriptionType.Enterprise,
      createChannel: DriverCreateChannel.EnterpriseAPP,
      orgCode: AuthStore.orgcode,
      parentOrgcode: AuthStore.parentOrgcode,
      parentId: AuthStore.parentId,
      driverExtInput: qualification,
    };
  }

  protected send() {
    const { record } = this;
    const service = AuthApi.getDriverServiceProxyService();
    if (!record) return this.pictures.send(service.createEnterpriseDriver, this.param);
    const { id: driverID, ascriptionEnterpriseID } = record;
    return this.pictures.send(service.updateDriverData, {
      ...this.param,
      driverID,
      ascriptionEnterpriseID,
      isCarrierOper: true,
    });
  }
}
