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

/** The certification of the user's enterprise, and the ways to open its forms. */
class Auth {
  enterpriseId = '';
  /** The last answer about the enterprise. Most other values come from it. */
  authData?: EnterpriseDetailAnswer;
  showReSetAuthModal = false;
  /** The reminder of expired certificates can be shown. */
  isCertificateReturn = false;
  /** The form for carriers opens as the form for enterprises that are both shipper and carrier. */
  isShipperAndCarrier = false;

  private readonly loads = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { enterpriseId: false, loads: false }, { autoBind: true });
    AccountSession.onEnd(this.forgetUser);
    LoginStore.onUserInfo(({ enterpriseId }) => {
      // The stored id must not be used later: the user may leave this enterprise.
      if (enterpriseId) StorageUtil.clearData(StorageKeys.enterpriseIdKey);
    });
  }

  get authType(): RoleEnum {
    const { shipperDetail, carrierDetail } = this.authData ?? {};
    if (shipperDetail && carrierDetail) return RoleEnum.CarrierAndBroker;
    if (carrierDetail) return RoleEnum.Carrier;
    return shipperDetail ? RoleEnum.Broker : RoleEnum.None;
  }

  /** If there are two certifications, the carrier's one counts. */
  private get certification() {
    return this.authData?.carrierDetail ?? this.authData?.shipperDetail;
  }

  /** True also if there is no certification. A driver has no enterprise. */
  get isKnown() {
    return (
      !AccountSession.isLogin || GlobalDataUtils.getIsDriver() || !!this.authData || this.loads.isAnswered
    );
  }

  /** The certification is known, or could not be loaded: the places on 我的 are final. */
  get isSettled() {
    return this.isKnown || !!this.loads.failure || (LoginStore.isSettled && !LoginStore.isUserKnown);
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

  /** A certified shipper. Only shippers have a credit score. */
  get isShiper() {
    return this.status === AuditState.Audited && this.authType !== RoleEnum.Carrier;
  }

  /** The user's certification has created this enterprise. The user's own data may name it only later. */
  setEnterpriseId(id: string) {
    LoginStore.userInfo.enterpriseId = id;
    return StorageUtil.saveStringData(StorageKeys.enterpriseIdKey, id);
  }

  /** Loads the data of the user's enterprise. After an error, the old data stays. */
  async getAuthInfo() {
    if (!LoginStore.isUserKnown) return;
    const isCurrent = AccountSession.current();
    const enterpriseId =
      LoginStore.userInfo.enterpriseId || (await StorageUtil.getStringData(StorageKeys.enterpriseIdKey));
    if (!isCurrent()) return;
    if (enterpriseId !== this.enterpriseId) {
      this.clearData();
      this.enterpriseId = enterpriseId;
    }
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
      // `null` is a valid answer: the enterprise does not exist.
      TimeoutRetry.handleRetry(ask, answer => (answer === undefined ? fail([]) : resolve(answer))),
    );
  }

  /**
   * Call this before the certification decides anything: it loads a missing one. After an error, it tells the user
   * and answers false.
   */
  async learn() {
    if (this.isKnown) return true;
    const endLoading = Toast.loading('加载中...');
    if (!LoginStore.isUserKnown) await LoginStore.getUserInfo();
    if (!this.isKnown) await this.getAuthInfo();
    // The start of the app may have sent a newer request meanwhile.
    await this.loads.settled();
    endLoading();
    // Most failures have been shown already.
    if (!this.isKnown && !Toast.isSaying) tellNoAnswer();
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

  /** Opens the form of the enterprise's certification. After a refusal, the user can also start a new one. */
  async checkStatusAndPush() {
    const here = Router.here();
    if (!(await this.learn()) || !here.hasStayed()) return;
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

  /** Opens the form if only one kind of certification is possible. Otherwise, the user chooses. */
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
