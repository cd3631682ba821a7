import { makeAutoObservable, runInAction } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { EnterpriseDetailAnswer } from '../../api/auth/EnterpriseServiceProxy';
import type { Refusal, ServerValidationError } from '../../api/Refusal';
import { OcrTyle } from '../../enums/AppEnums';
import { AuditState, EnterpriseAuthTypeEnum } from '../../enums/AuthEnums';
import { QMTScope } from '../../enums/SharedEnums';
import type { DealData } from '../../model/actions/DealData';
import { OcrFieldFilter } from '../../model/checks/OcrFieldFilter';
import { DateUtil } from '../../model/format/DateUtil';
import { FormPictures, type KeptFields } from '../../model/pictures/FormPictures';
import type { ReadDocument } from '../../model/pictures/OcrDispatcher';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { PickerDataStore } from '../../model/settings/PickerDataStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { AuthStore } from './AuthStore';
import type { Certification, CertificationKind } from './Certification';
import { type CertificationValues, valuesOf } from './CertificationValues';
import { certificationPapers } from './certificationPapers';
import { isSaved, mergeChanges, type OpenForm, seenChanges, shownIn } from './changesByOthers';
import { enterpriseRows } from './enterpriseRows';
import { nameFiles } from './nameFiles';
import { operators } from './operators';
import { personRows } from './personRows';
import { certificationBody, sendCertification } from './sendCertification';

const { filterOcrData } = OcrFieldFilter;

/** A document does not replace the saved values of these fields either, see `KeptFields`. */
const kept: KeptFields<CertificationValues> = {
  legalpersonName: true,
  name: true,
  socialCreditCode: true,
  address: true,
  registerDate: 'enterpriseRegisterDate',
  transportationlicenseNo: 'roadCertificateNumberForEnterprise',
};

/** If there are two certifications, the carrier's one counts. */
const decisive = (data?: EnterpriseDetailAnswer) => data?.carrierDetail ?? data?.shipperDetail;

/** Reads the user's enterprise. Without an id, it is the one to which he belongs now. */
async function readEnterprise(id?: string) {
  const enterpriseId = id || (await AuthApi.getAccountService().getUserInfo()).enterpriseId;
  return enterpriseId ? AuthApi.getEnterpriseService().getEnterpriseDetail(enterpriseId, '') : undefined;
}

/** The form with which an enterprise or a person applies for a certification. */
export class CertificationForm implements Certification, OpenForm<CertificationValues> {
  values: CertificationValues;
  saved?: CertificationValues;
  sent?: CertificationValues;
  auditStatus: AuditState = AuditState.None;
  failReason = '';
  recommendCode = '';
  readonly enterpriseId: string = '';
  /** The user had no enterprise when he opened the form. */
  private readonly isNewcomer = !AuthStore.authData;
  readonly pictures: FormPictures<CertificationValues>;

  constructor(
    readonly kind: CertificationKind,
    isFromAuth = false,
  ) {
    const { authData } = AuthStore;
    if (authData && !isFromAuth) {
      const certification = this.certificationOf(authData);
      this.saved = this.savedIn(authData);
      this.auditStatus = certification?.auditState ?? AuditState.None;
      this.failReason = certification?.refuseInfo ?? '';
    }
    this.values = this.saved
      ? { ...this.saved }
      : valuesOf({ contactPhone: this.isPerson ? '' : LoginStore.userInfo.accountName });
    const detail = authData?.enterpriseDetail;
    // A person who starts again is sent like a new user.
    if (detail?.enterpriseAuthType === kind && !(isFromAuth && this.isPerson))
      this.enterpriseId = detail.enterpriseId;

    makeAutoObservable(
      this,
      { kind: false, enterpriseId: false, saved: false, sent: false, pictures: false },
      { autoBind: true },
    );
    this.pictures = new FormPictures(this.values, this.handleOcrData, kept);
    if (authData) this.pictures.keep(authData);
  }

  private certificationOf({ carrierDetail, shipperDetail }: EnterpriseDetailAnswer) {
    return this.isCarrier ? carrierDetail : shipperDetail;
  }

  private savedIn(answer: EnterpriseDetailAnswer) {
    return valuesOf({ ...answer.enterpriseDetail }, this.certificationOf(answer));
  }

  get isPerson() {
    return this.kind === EnterpriseAuthTypeEnum.ShipperInNaturalPerson;
  }

  get isCarrier() {
    return (
      this.kind === EnterpriseAuthTypeEnum.Carrier || this.kind === EnterpriseAuthTypeEnum.ShipperAndCarrier
    );
  }

  get isCanEdit() {
    return this.auditStatus !== AuditState.Auditing && this.auditStatus !== AuditState.Audited;
  }

  get showFailView() {
    return this.isCanEdit && !!this.failReason;
  }

  get submitText() {
    return this.auditStatus === AuditState.None ? '提交认证' : '重新提交认证';
  }

  get rows() {
    return this.isPerson ? personRows(this) : enterpriseRows(this);
  }

  readonly subject = 'certification';

  /** The pictures that the platform requires. */
  get papers() {
    return certificationPapers[this.kind].filter(({ rule }) => AuthFieldSettingStore[rule].isRequired);
  }

  get imageConfig() {
    const scope = this.isCarrier ? QMTScope.CarrierRegister : QMTScope.ShipperRegister;
    return this.papers.map(({ slot }) => ({ ...slot, scope, canClick: this.isCanEdit }));
  }

  get isAttachmentAsked() {
    return !this.isPerson && !!AuthFieldSettingStore.enclosureConfig.isRequired;
  }

  /** The default is the platform itself. */
  get operator() {
    const { parentName, parentOrgcode, parentId } = this.values;
    const [platform] = operators();
    if (parentOrgcode || !platform) return { parentName, parentOrgcode, parentId };
    return { parentName: platform.name, parentOrgcode: platform.orgcode, parentId: platform.id };
  }

  /** Waits for the list with the default operator. Without an operator, nothing can be sent. */
  async defaults() {
    if (!this.operator.parentOrgcode) await PickerDataStore.getOperatorList();
  }

  /** The visible values. If they change after a press, nothing is sent. */
  get shown() {
    return shownIn(this);
  }

  setOperator(position: number) {
    const { name, orgcode, id } = operators()[position];
    Object.assign(this.values, { parentName: name, parentOrgcode: orgcode, parentId: id });
  }

  setEnclosure(file?: { fileId: string; fileName: string }) {
    this.values.propertyEnclosure = file?.fileId ?? '';
    this.values.propertyEnclosureName = file?.fileName ?? '';
  }

  private handleOcrData(...[kind, fields]: ReadDocument): Partial<CertificationValues> | undefined {
    switch (kind) {
      case OcrTyle.BusinessLicense:
        return {
          legalpersonName: filterOcrData(fields.legal_representative, '法人姓名') || undefined,
          name: filterOcrData(fields.name, '企业名称') || undefined,
          socialCreditCode: filterOcrData(fields.registration_number, '统一社会信用代码') || undefined,
          address: fields.address || undefined,
          registerDate: filterOcrData(fields.found_date, '营业执照注册日期') || undefined,
          businesslicenseEndTime:
            DateUtil.dateIsValid(fields.business_term_end) ||
            filterOcrData(fields.business_term_end, '营业执照失效日期'),
        };
      case OcrTyle.RoadLicenseEnterprise:
        return {
          transportationlicenseNo: filterOcrData(fields.transportationlicenseNo, '道路运输证号') || undefined,
        };
      case OcrTyle.IdcardFront:
        return { idCardAddress: filterOcrData(fields.idCardAddress, '身份证住址') };
      case OcrTyle.IdcardBack:
        return { legalpersonIdCardEndTime: DateUtil.dateIsValid(fields.valid_to) };
    }
  }

  /**
   * A colleague may have sent other papers, or the platform may have certified the enterprise. A newcomer may belong to a
   * company by now: his papers would replace those of all his colleagues.
   */
  seen() {
    const { enterpriseId } = AuthStore;
    return seenChanges(() => readEnterprise(enterpriseId), this.follow, '是否继续提交？');
  }

  /** Puts the new record into the form. Answers the message about the changes. */
  private follow(now: EnterpriseDetailAnswer) {
    this.pictures.keep(now);
    const changes = mergeChanges(this, this.savedIn(now));
    const certification = decisive(now);
    // These questions come at every press until the user agrees.
    if (certification && this.isNewcomer && !this.sent)
      return `您已加入${now.enterpriseDetail.name}，提交后将替换该企业的认证资料，并须重新审核。`;
    return certification?.auditState === AuditState.Audited && !(this.sent && this.hasPapers(now))
      ? `认证状态已变为“${certification.auditState_Text}”，重新提交后须再次审核，审核期间不能使用已开通的功能。${changes}`
      : changes;
  }

  submitEvent(): DealData<string> | undefined {
    const lack = this.papers.find(({ slot }) => !this.values[slot.name]);
    if (lack) {
      Toast.fail(lack.missing);
      return;
    }
    Toast.loading('加载中...');
    return {
      requestPromise: () => {
        this.sent = { ...this.values };
        return sendCertification(this).catch(reason => {
          this.dealCatch(reason);
          throw reason;
        });
      },
      lookUp: this.findAttempt,
      async dealResponse(enterpriseId) {
        Toast.success('提交成功');
        if (enterpriseId) await AuthStore.setEnterpriseId(enterpriseId);
        AuthStore.getAuthInfo();
      },
      leadOn: () => Router.reset('MainScreen', { selectedTab: 3 }),
    };
  }

  /** Whether the server has the papers of this form. */
  private hasPapers(now: EnterpriseDetailAnswer) {
    const isSameKind = now.enterpriseDetail?.enterpriseAuthType === this.kind;
    return isSameKind && isSaved(certificationBody(this), this.savedIn(now));
  }

  /** After a lost answer: finds the enterprise if these papers were saved. Their audit may be over already. */
  private async findAttempt() {
    // If these requests fail, nothing is sent again.
    const now = await readEnterprise();
    if (!now) return undefined;
    const state = decisive(now)?.auditState ?? AuditState.None;
    // An earlier refusal says nothing about these papers.
    const isNews = state !== this.auditStatus;
    const isTaken = isNews || state === AuditState.Auditing || state === AuditState.Audited;
    return isTaken && this.hasPapers(now) ? now.enterpriseDetail.enterpriseId : undefined;
  }

  /**
   * Fields that the server requires become required. A refused end date is cleared, so that the user chooses a new
   * one.
   */
  private dealCatch(reason: unknown) {
    if (!(reason as Refusal)?.isUnknown) this.sent = undefined;
    const faults: ServerValidationError[] = Array.isArray(reason) ? reason : [];
    nameFiles(faults, this.papers);
    for (const { MemberNames } of faults) {
      const member = MemberNames?.[0]?.toLowerCase();
      if (member === 'businesslicenseendtime') this.values.businesslicenseEndTime = '';
      if (member === 'legalpersonidcardendtime') this.values.legalpersonIdCardEndTime = '';
      if (member === 'registerdate') AuthFieldSettingStore.demand('enterpriseRegisterDate');
      if (member === 'transportationlicenseno' && this.isCarrier)
        AuthFieldSettingStore.demand('roadCertificateNumberForEnterprise');
    }
  }

  async getCodeByAcceptedAccountId() {
    const code = await AuthApi.getPromoterService()
      .getCodeByAcceptedAccountId()
      .catch(() => undefined);
    runInAction(() => {
      this.recommendCode = code ?? '';
    });
  }

  leave() {
    this.pictures.leave();
  }
}
