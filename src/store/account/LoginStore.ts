import { makeAutoObservable, runInAction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { TimeoutRetry } from 'qmt-app-basic-module/src/TimeoutRetry';
import { AuthApi } from '../../api/AuthApi';
import type { UserInfo } from '../../api/auth/AccountServiceProxy';
import type { LoginAnswer } from '../../api/auth/LoginServiceProxy';
import type { CurrentRoleLimit } from '../../api/auth/RoleServiceProxy';
import { BillReview } from '../../api/BillReview';
import type { PatternSet } from '../../api/bill/PatternSetServiceProxy';
import { getImageUrl, ImageFileType, uploadFile } from '../../api/Files';
import { TROUBLE } from '../../api/Refusal';
import { resetImageURL } from '../../api/ServiceConfig';
import { asSilently, silently } from '../../api/silently';
import { tellFailure } from '../../api/tellFailure';
import { RoleEnum } from '../../enums/AppEnums';
import { AccountSession } from '../../model/AccountSession';
import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData } from '../../model/actions/DealData';
import { passes } from '../../model/checks/passes';
import { Encrypt } from '../../model/Encrypt';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { Setting } from '../../model/settings/Setting';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { terminalName } from '../../platform/DeviceInfo';
import { Push } from '../../platform/Push';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { GetUserAppLimitStore } from './GetUserAppLimitStore';
import { isDriver } from './isDriver';
import { LoginType } from './LoginType';

const askForToken = (mobileNo: string, { password, smsCode }: { password?: string; smsCode?: string }) =>
  AuthApi.getLoginService().postLogin({
    terminalName,
    mobileNo,
    scope: 'enterpriseLogon',
    terminal: 'app',
    isDriver,
    ...(password === undefined ? { smsCode } : { password: Encrypt(password) }),
  });

const patterns = new Setting(
  'PatternSet',
  () => BillReview.getPatternSetService().getPatternSet(),
  answer => {
    LoginStore.patternSet = answer ?? {};
  },
);
const limits = new Setting(
  'RoleLimit',
  () => AuthApi.getRoleService().getCurrentRoleLimit(),
  answer => {
    LoginStore.roleLimit = answer ?? {};
  },
);

/** The login session: the user, his role, login and logout. */
class Login {
  userInfo: Partial<UserInfo> = {};
  /** The login screen was opened from another screen. After the login, the user goes back there. */
  showBack = false;
  /** Called once after the next login. */
  callBack?: () => void;
  /** A file id, or during the upload the local path of the new picture. */
  headUrl = '';
  patternSet: Partial<PatternSet> = {};
  roleLimit: Partial<CurrentRoleLimit> = {};

  /** The requests for the user and his rights have ended, with or without success. */
  isSettled = false;
  /** The newest of these requests have succeeded. */
  isUpToDate = false;

  private userInfoLoad?: Promise<UserInfo | undefined>;
  private readonly logins = new LatestAnswer();
  /** The token for which `sessionStarts` were called. */
  private started = '';
  private readonly sessionStarts: (() => void)[] = [];
  private readonly userInfos: ((info: UserInfo) => void)[] = [];

  constructor() {
    makeAutoObservable<this, 'userInfoLoad' | 'logins' | 'started' | 'sessionStarts' | 'userInfos'>(
      this,
      {
        userInfoLoad: false,
        logins: false,
        started: false,
        sessionStarts: false,
        userInfos: false,
      },
      { autoBind: true },
    );
    AccountSession.onEnd(this.forgetUser);
  }

  /** The handler runs once after each login, when the user's data is loaded. */
  onSessionStart(handler: () => void) {
    this.sessionStarts.push(handler);
    // The user may be logged in already.
    if (this.started) handler();
  }
  /** The handler runs each time the data of an enterprise user is loaded. */
  onUserInfo(handler: (info: UserInfo) => void) {
    this.userInfos.push(handler);
    if (this.started && !GlobalDataUtils.getIsDriver()) handler(this.userInfo as UserInfo);
  }

  get isUserKnown() {
    return !!this.userInfo.accountId;
  }
  get isPatternSetKnown() {
    return patterns.isKnown;
  }
  get isRoleLimitKnown() {
    return limits.isKnown;
  }
  get isPatternSetNew() {
    return patterns.isAnswered && limits.isAnswered;
  }

  /** The role depends on the certifications. Without a certification, the last role stays. */
  getAuthType(): RoleEnum {
    const shipper = this.userInfo.shipperState === 'audited';
    const carrier = this.userInfo.carrierState === 'audited';
    if (shipper && carrier) return RoleEnum.CarrierAndBroker;
    if (carrier) return RoleEnum.Carrier;
    if (shipper) return RoleEnum.Broker;
    return (GlobalDataUtils.getAudited() || RoleEnum.None) as RoleEnum;
  }

  get getHeadUrl() {
    return this.headUrl && getImageUrl(ImageFileType.Normal, this.headUrl, 'icon');
  }

  setHeadUrl(headUrl: string) {
    this.headUrl = headUrl;
  }

  setLoginBack(showBack: boolean, callBack?: () => void) {
    this.showBack = showBack;
    this.callBack = callBack;
  }

  /** Loads the user, his role and his rights. Calls during a running request share its answer. */
  getUserInfo() {
    if (!this.userInfoLoad) {
      const load = this.loadUserInfo().finally(() => {
        if (this.userInfoLoad === load) this.userInfoLoad = undefined;
      });
      this.userInfoLoad = load;
    }
    return this.userInfoLoad;
  }

  private async loadUserInfo() {
    const isCurrent = AccountSession.current();
    const ask = asSilently();
    const info = await new Promise<UserInfo | undefined>(resolve =>
      TimeoutRetry.handleRetry(() => ask(AuthApi.getAccountService().getUserInfo), resolve),
    );
    const hasRights = !!info && isCurrent() && (await ask(() => this.takeUserInfo(info)));
    if (!isCurrent()) return;
    runInAction(() => {
      this.isSettled = true;
      this.isUpToDate = hasRights;
    });
    return hasRights ? info : undefined;
  }

  /** Stores the user's data. Answers whether his rights are loaded too. */
  private takeUserInfo(info: UserInfo) {
    this.userInfo = info;
    this.headUrl = info.headPicture ?? '';
    const isDriver = !!info.driverState && info.driverState !== 'none';
    GlobalDataUtils.setIsDriverAccount(isDriver);
    const role = this.getAuthType();
    // A new certification changes the user's rights.
    if (this.isSettled && role !== GlobalDataUtils.getAudited()) limits.load();
    GlobalDataUtils.setAudited(role);
    const rights = isDriver || role === RoleEnum.None || GetUserAppLimitStore.getUserAppLimit();

    if (!isDriver) for (const handler of this.userInfos) handler(info);
    const token = ApiTokenService.getToken();
    if (this.started !== token) {
      this.started = token;
      for (const start of this.sessionStarts) start();
    }
    return rights;
  }

  getPatternSet() {
    return Promise.all([patterns.load(), limits.load()]);
  }

  /** Loads them only if they are missing. */
  learnPatternSet() {
    return Promise.all([patterns.learn(), limits.learn()]);
  }

  private forgetUser() {
    this.userInfoLoad = undefined;
    this.started = '';
    this.isSettled = false;
    this.isUpToDate = false;
    this.userInfo = {};
    this.headUrl = '';
    this.patternSet = {};
    this.roleLimit = {};
  }

  /** Logs out in the app only, without a request to the server. */
  cleanUserInfo() {
    Toast.hideLoading();
    this.abandonLogin();
    this.setLoginBack(false);
    AccountSession.end();
  }

  loginOut(isPop = false) {
    AuthApi.getLoginService()
      .loginOut()
      .catch(() => {});
    Push.deleteAlias(7);
    if (isPop) Router.pop();
    else Router.reset('LoginScreen');
    this.cleanUserInfo();
  }

  /** Uploads the user's picture. If that fails, the old picture is shown again. */
  async uploadHead(imagePath: string, fileName: string) {
    const isCurrent = AccountSession.current();
    const { accountId = '' } = this.userInfo;
    const before = this.headUrl;
    this.setHeadUrl(imagePath);
    try {
      const headPicture = await uploadFile({
        imagePath,
        fileName,
        type: 'image/jpeg',
        photoScope: 'headPic',
        isCancelToastTip: true,
      });
      if (headPicture && isCurrent()) {
        const data = {
          requestPromise: () =>
            AuthApi.getAccountService().updateAccountHeadPicture({ id: accountId, headPicture }),
          dealResponse: () => {
            this.setHeadUrl(imagePath);
            Toast.success('头像修改成功', 1);
          },
        };
        return await ActionLocks.send(`headPicture/${accountId}`, data, { onLateFailure: tellFailure });
      }
    } catch (reason) {
      tellFailure(reason);
    }
    if (isCurrent()) this.setHeadUrl(before);
  }

  login(
    mobileNo: string,
    smsCode: string,
    password: string,
    loginType: LoginType,
  ): DealData<LoginAnswer> | undefined {
    if (
      !passes([
        [!mobileNo, '请输入登录账号!'],
        [loginType === LoginType.password && !password, '请输入登录密码!'],
        [loginType === LoginType.sms && !smsCode, '请输入验证码!'],
      ])
    )
      return;
    const attempt = this.beginLogin();
    Toast.loading('正在登录···');
    return {
      requestPromise: () => askForToken(mobileNo, loginType === LoginType.sms ? { smsCode } : { password }),
      dealResponse: answer => this.handleAfterLogin(answer, mobileNo, attempt),
    };
  }

  /** Checks the password of an account without logging in. */
  hasPassword(account: string, password: string) {
    return silently(() => askForToken(account, { password })).then(
      () => true,
      () => undefined,
    );
  }

  /** `isWanted` answers false after another login has begun, or after the phone number has changed. */
  beginLogin() {
    return { here: Router.here(), isWanted: this.logins.ask() };
  }

  /** Ignores the answer of a running login. */
  abandonLogin() {
    this.logins.forget();
  }

  /** Starts the session after a login, and closes the login screen. */
  async handleAfterLogin(
    { tokenValue }: LoginAnswer,
    account: string,
    { here, isWanted } = this.beginLogin(),
  ) {
    Toast.hide();
    if (!isWanted() || !here.isOnTop()) return;
    // An earlier login may have stored its token, but failed to load its user.
    AccountSession.end();
    ApiTokenService.setToken(tokenValue);
    resetImageURL();
    if (account) this.keepAccount(account);
    const isCurrent = AccountSession.current();

    const info = await this.getUserInfo().finally(Toast.loading('正在登录···'));
    if (!isCurrent()) return;
    // Most failures have been shown already, but not an empty answer.
    if (!info) {
      if (isWanted() && !Toast.isSaying) Toast.fail(TROUBLE);
      return;
    }
    if (!isWanted()) return AccountSession.end();

    // A login with WeChat does not tell the account name.
    if (!account) this.keepAccount(info.accountName);
    Toast.success('登录成功', 1);
    here.lead(this.leaveLogin);
  }

  private leaveLogin() {
    this.callBack?.();
    if (!this.showBack) Router.reset('MainScreen', { selectedTab: this.landingTab() });
    else {
      // This scene is on top of the login screen.
      if (Router.currentScene === 'WXBindPhoe') Router.pop();
      Router.pop();
    }
    this.setLoginBack(false);
  }

  private landingTab() {
    if (GetUserAppLimitStore.SourceOrderIndexForShipper) return 0;
    return GetUserAppLimitStore.CarrierOrderLimitBidding ? 1 : 2;
  }

  /** Stores the phone number for the next login. Push messages are sent to it. */
  private keepAccount(account: string) {
    StorageUtil.saveStringData(StorageKeys.PHONE_KEY, account);
    Push.setAlias(account, 6);
  }
}

export const LoginStore = new Login();
