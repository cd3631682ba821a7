import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { TimeoutRetry } from 'qmt-app-basic-module/src/TimeoutRetry';
import { AuthApi } from '../../api/AuthApi';
import type { EnterpriseDetailAnswer } from '../../api/auth/EnterpriseServiceProxy';
import { tellNoAnswer } from '../../api/tellFailure';
import { RoleEnum } from '../../enums/AppEnums';
import { AuditState, EnterpriseAuthTypeEnum } from '../../enums/AuthEnums';
import { AccountSession } from '../../model/AccountSession';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { type AuthTypeCard, authTypeData } from './authTypeData';
import { CertificateReminderTime } from './CertificateReminderTime';

/** What the user's enterprise is certified for, and the ways to its certification forms. */
class Auth {
  enterpriseId = '';
  /** The last answer about the enterprise, kept whole; everything else here follows from it. */
  authData?: EnterpriseDetailAnswer;
  showReSetAuthModal = false;
  /** The certificate reminder may show. */
  isCertificateReturn = false;
  /** The carrier form opens in its variant for shippers that also carry. */
  isShipperAndCarrier = false;

  private readonly loads = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { enterpriseId: false, loads: false }, { autoBind: true });
    AccountSession.onEnd(this.forgetUser);
  }

  get authType(): RoleEnum {
    const { shipperDetail, carrierDetail } = this.authData ?? {};
    if (shipperDetail && carrierDetail) return RoleEnum.CarrierAndBroker;
    if (carrierDetail) return RoleEnum.Carrier;
    return shipperDetail ? RoleEnum.Broker : RoleEnum.None;
  }

  /** The carrier's certification decides where both exist. */
  private get certification() {
    return this.authData?.carrierDetail ?? this.authData?.shipperDetail;
  }

  /** Whether the certification has been loaded, be it that there is none. A driver's account has no enterprise. */
  get isKnown() {
    return (
      !AccountSession.isLogin || GlobalDataUtils.getIsDriver() || !!this.authData || this.loads.isAnswered
    );
  }

  get status(): AuditState {
    return this.certification?.auditState ?? AuditState.None;
  }
  get status_text() {
    if (this.certification) return this.certification.auditState_Text ?? '';
    return this.isKnown ? '未认证' : '';
  }
  get roleName() {
    return (this.certification && this.authData?.enterpriseDetail.enterpriseAuthType_Text) ?? '';
  }
  get enterpriseAuthType(): EnterpriseAuthTypeEnum {
    return this.authData?.enterpriseDetail.enterpriseAuthType || EnterpriseAuthTypeEnum.None;
  }
  get orgcode() {
    return this.authData?.enterpriseDetail.orgcode ?? '';
  }
  get parentOrgcode() {
    return this.authData?.enterpriseDetail.parentOrgcode ?? '';
  }
  get parentId() {
    return this.authData?.enterpriseDetail.parentId ?? '';
  }

  /** An audited shipper; only shippers have a credit score. */
  get isShiper() {
    return this.status === AuditState.Audited && this.authType !== RoleEnum.Carrier;
  }

  /** Keeps the id for this session and the next start; without an id the stored one counts. */
  async setEnterpriseId(id?: string) {
    const isCurrent = AccountSession.current();
    const next = id || (await StorageUtil.getStringData(StorageKeys.enterpriseIdKey));
    if (!isCurrent() || next === this.enterpriseId) return;
    this.clearData();
    this.enterpriseId = next;
    StorageUtil.saveStringData(StorageKeys.enterpriseIdKey, next);
  }

  /** Looks up the user's enterprise. A failed look changes nothing. */
  async getAuthInfo() {
    if (!LoginStore.isUserKnown) return;
    const isCurrent = AccountSession.current();
    const id = LoginStore.userInfo.enterpriseId || this.enterpriseId;
    if (!id || id !== this.enterpriseId) await this.setEnterpriseId(id);
    if (!isCurrent()) return;
    await this.loads.take(this.askForDetail(), detail => {
      this.authData = detail?.enterpriseDetail ? detail : undefined;
    });
    if (!this.authData?.cardTips || !(await CertificateReminderTime.certificatesReturnLocalTime())) return;
    runInAction(() => {
      this.isCertificateReturn = isCurrent();
    });
  }

  private async askForDetail() {
    const { enterpriseId } = this;
    if (!enterpriseId) return undefined;
    const ask = () => AuthApi.getEnterpriseService().getEnterpriseDetail(enterpriseId, '');
    return new Promise<EnterpriseDetailAnswer>((resolve, fail) =>
      // `null` is an answer: there is no such enterprise.
      TimeoutRetry.handleRetry(ask, answer => (answer === undefined ? fail([]) : resolve(answer))),
    );
  }

  /** To be awaited before the certification decides anything: loads it where it is not known, and tells of a failure. */
  async learn() {
    if (this.isKnown) return true;
    const endLoading = Toast.loading('加载中...');
    if (!LoginStore.isUserKnown) await LoginStore.getUserInfo();
    if (!this.isKnown) await this.getAuthInfo();
    // The start of the app may have asked anew meanwhile.
    await this.loads.settled();
    endLoading();
    if (!this.isKnown) tellNoAnswer();
    return this.isKnown;
  }

  clearData() {
    this.loads.forget();
    this.enterpriseId = '';
    this.authData = undefined;
  }

  private forgetUser() {
    this.clearData();
    this.showReSetAuthModal = false;
    this.isCertificateReturn = false;
    this.isShipperAndCarrier = false;
    StorageUtil.clearData(StorageKeys.enterpriseIdKey);
  }

  /** Opens the form of the certification that the enterprise has; a rejected one may also start anew. */
  async checkStatusAndPush() {
    const here = Router.here();
    if (!(await this.learn()) || !here.isOnTop()) return;
    runInAction(() => {
      if (this.status === AuditState.AuditReject) this.showReSetAuthModal = true;
      else this.pushToAuth();
    });
  }

  onModalEvent(choice: 'new' | 'revise') {
    this.showReSetAuthModal = false;
    if (choice === 'new') this.pushAuthWidthAuthConfig();
    else this.pushToAuth();
  }

  onHiddenAuthModal() {
    this.showReSetAuthModal = false;
  }

  pushToAuth() {
    if (this.authType === RoleEnum.None) return this.pushAuthWidthAuthConfig();
    if (this.enterpriseAuthType === EnterpriseAuthTypeEnum.ShipperInNaturalPerson)
      return Router.push('NaturalPersonAuth');
    if (this.authType === RoleEnum.Broker) return Router.push('BrokerEnterpriseAuth');
    this.isShipperAndCarrier = this.authType === RoleEnum.CarrierAndBroker;
    Router.push('CarrierEnterpriseAuth');
  }

  /** Opens the form of the only kind that is offered, else the chooser. */
  pushAuthWidthAuthConfig() {
    const [only, ...others] = authTypeData().filter(card => card.show);
    if (only && !others.length) this.openAuthForm(only);
    else Router.push('Auth');
  }

  openAuthForm({ pushPageName, isShipperAndCarrier }: AuthTypeCard, params?: { isFromAuth: boolean }) {
    this.isShipperAndCarrier = !!isShipperAndCarrier;
    Router.push(pushPageName, params);
  }
}

export const AuthStore = new Auth();
