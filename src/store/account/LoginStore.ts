import { makeAutoObservable, runInAction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { AuthApi } from '../../api/AuthApi';
import type { UserInfo } from '../../api/auth/AccountServiceProxy';
import type { LoginAnswer } from '../../api/auth/LoginServiceProxy';
import type { CurrentRoleLimit } from '../../api/auth/RoleServiceProxy';
import { BillReview } from '../../api/BillReview';
import type { PatternSet } from '../../api/bill/PatternSetServiceProxy';
import { getImageUrl, ImageFileType, uploadFile } from '../../api/Files';
import { resetImageURL } from '../../api/ServiceConfig';
import { tellFailure } from '../../api/tellFailure';
import type { DealData } from '../../components/buttons/DealData';
import { RoleEnum } from '../../enums/AppEnums';
import { Encrypt } from '../../model/Encrypt';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { terminalName } from '../../platform/DeviceInfo';
import { Push } from '../../platform/Push';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { WeChat } from '../../platform/WeChat';
import { isDriver, refuse } from './accountRequests';
import { GetUserAppLimitStore } from './GetUserAppLimitStore';
import { LoginType } from './LoginType';

type Menu = { title: string; value: string }[];

/** The login session: who is logged in and in which role, and the actions that begin and end it. */
class Login {
  userInfo: Partial<UserInfo> = {};
  /** The login screen was opened over another screen, to which it returns. */
  showBack = false;
  /** Runs once after the next successful login. */
  callBack?: () => void;
  /** A stored file id, or the path of a picture that was just chosen. */
  headUrl = '';
  patternSet: Partial<PatternSet> = {};
  roleLimit: Partial<CurrentRoleLimit> = {};

  /** Kept between a WeChat authorisation without an account and the binding of a phone. */
  openId = '';

  private userInfoLoad?: Promise<UserInfo | undefined>;
  private readonly sessionStarts: ((isRestored: boolean) => void)[] = [];
  private readonly userInfos: ((info: UserInfo) => void)[] = [];
  private readonly sessionEnds: (() => void)[] = [];

  constructor() {
    makeAutoObservable<this, 'userInfoLoad' | 'sessionStarts' | 'userInfos' | 'sessionEnds'>(
      this,
      {
        openId: false,
        userInfoLoad: false,
        sessionStarts: false,
        userInfos: false,
        sessionEnds: false,
      },
      { autoBind: true },
    );
  }

  /** Runs at each start of a session, once the token holds; restored ones began before this start of the app. */
  onSessionStart(handler: (isRestored: boolean) => void) {
    this.sessionStarts.push(handler);
    // A quick user may have logged in before the others were there to follow.
    if (this.isLogin) handler(false);
  }
  /** Runs with the user info of an enterprise account each time that it was loaded. */
  onUserInfo(handler: (info: UserInfo) => void) {
    this.userInfos.push(handler);
    if (this.isLogin) handler(this.userInfo as UserInfo);
  }
  /** Runs at each end of a session, however it ended. */
  onSessionEnd(handler: () => void) {
    this.sessionEnds.push(handler);
  }

  get isLogin() {
    return !!this.userInfo.accountId;
  }

  /** The role follows from what is audited; with nothing audited the last role stays. */
  getAuthType(): RoleEnum {
    const shipper = this.userInfo.shipperState === 'audited';
    const carrier = this.userInfo.carrierState === 'audited';
    if (shipper && carrier) return RoleEnum.CarrierAndBroker;
    if (carrier) return RoleEnum.Carrier;
    if (shipper) return RoleEnum.Broker;
    return (GlobalDataUtils.getAudited() || RoleEnum.None) as RoleEnum;
  }

  /** The ways to publish that the goods-source list can be filtered by. */
  get selectItem() {
    const { delegatePlatform, assignCarrier, carrierBidding, assignDrvier } =
      this.patternSet.sourceOrderSet ?? {};
    const { enterpriseOrgCode } = this.userInfo;
    const drivers = assignDrvier && this.getAuthType() === RoleEnum.CarrierAndBroker;
    const data: Menu = [
      { title: '全部', value: 'none', show: true },
      {
        title: '委托平台',
        value: 'delegate',
        show: delegatePlatform && enterpriseOrgCode && enterpriseOrgCode !== GlobalDataUtils.getOrgCode(),
      },
      { title: '自选承运商', value: 'assign', show: assignCarrier },
      { title: '承运竞价', value: 'bidding', show: carrierBidding },
      { title: '司机抢单', value: 'scramble', show: drivers },
      { title: '自选司机', value: 'driver', show: drivers },
    ].flatMap(({ show, ...option }) => (show ? [option] : []));
    return [{ type: 'title' as const, selectedIndex: 0, data }];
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

  /** Makes the token effective and loads what every session needs. */
  commonRequestWithToken(token: string, isRestored = false) {
    ApiTokenService.setToken(token);
    this.getPatternSet();
    for (const start of this.sessionStarts) start(isRestored);
  }

  /** Loads who is logged in, and with it the role and the rights; callers during a load share it. */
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
    const isCurrent = this.thisSession();
    const info = await AuthApi.getAccountService()
      .getUserInfo()
      .catch(() => undefined);
    if (!info || !isCurrent()) return;

    runInAction(() => {
      this.userInfo = info;
      this.headUrl = info.headPicture ?? '';
    });
    const isDriverAccount = !!info.driverState && info.driverState !== 'none';
    GlobalDataUtils.setIsDriverAccount(isDriverAccount);
    const role = this.getAuthType();
    GlobalDataUtils.setAudited(role);
    if (isDriverAccount) return info;

    for (const handler of this.userInfos) handler(info);
    if (role !== RoleEnum.None && !(await GetUserAppLimitStore.getUserAppLimit())) return;
    return info;
  }

  /** Answers a test whether the session that asks now is still the current one. */
  private thisSession() {
    const token = ApiTokenService.getToken();
    return () => ApiTokenService.getToken() === token;
  }

  async getPatternSet() {
    const isCurrent = this.thisSession();
    const keep = <T>(load: Promise<T>, set: (answer: T) => void) =>
      load.then(answer => isCurrent() && runInAction(() => set(answer))).catch(() => {});
    await Promise.all([
      keep(BillReview.getPatternSetService().getPatternSet(), answer => {
        this.patternSet = answer ?? {};
      }),
      keep(AuthApi.getRoleService().getCurrentRoleLimit(), answer => {
        this.roleLimit = answer ?? {};
      }),
    ]);
  }

  /** Returns the whole app to the logged-out state, without a word to the server. */
  cleanUserInfo() {
    ApiTokenService.removeToken();
    Toast.hideLoading();
    this.userInfoLoad = undefined;
    this.userInfo = {};
    this.headUrl = '';
    this.patternSet = {};
    this.roleLimit = {};
    GlobalDataUtils.setAudited(RoleEnum.None);
    GetUserAppLimitStore.clearData();
    this.setLoginBack(false);
    for (const end of this.sessionEnds) end();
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

  /** Stores a picture as the account's own. Until it is stored, the old one is. */
  async uploadHead(imagePath: string, fileName: string) {
    const isCurrent = this.thisSession();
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
        await AuthApi.getAccountService().updateAccountHeadPicture({ id: accountId, headPicture });
        return Toast.success('头像修改成功', 1);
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
      refuse(
        [!mobileNo, '请输入登录账号!'],
        [loginType === LoginType.password && !password, '请输入登录密码!'],
        [loginType === LoginType.sms && !smsCode, '请输入验证码!'],
      )
    )
      return;
    Toast.loading('正在登录···');
    return {
      requestPromise: () =>
        AuthApi.getLoginService().postLogin({
          terminalName,
          mobileNo,
          scope: 'enterpriseLogon',
          terminal: 'app',
          isDriver,
          ...(loginType === LoginType.sms ? { smsCode } : { password: Encrypt(password) }),
        }),
      dealResponse: answer => this.handleAfterLogin(answer, mobileNo),
    };
  }

  /** Turns the answer of a login into a running session and leaves the login screen. */
  async handleAfterLogin({ tokenValue }: LoginAnswer, account: string) {
    Toast.hide();
    this.openId = '';
    ApiTokenService.setToken(tokenValue);
    // One that an earlier login began answers for another token.
    this.userInfoLoad = undefined;
    resetImageURL();
    if (account) this.keepAccount(account);
    const isCurrent = this.thisSession();

    const info = await this.getUserInfo();
    if (!info || !isCurrent()) return;

    // WeChat names no account at login.
    if (!account) this.keepAccount(info.accountName);
    Toast.success('登录成功', 1);
    this.commonRequestWithToken(tokenValue);
    this.callBack?.();
    if (this.showBack) this.returnFromLogin();
    else Router.reset('MainScreen', { selectedTab: this.landingTab() });
    this.setLoginBack(false);
  }

  /** Closes the login, and the scene above it that binds a phone, unless the user has left them meanwhile. */
  private returnFromLogin() {
    const scenes = ['LoginScreen', 'WXBindPhoe'].indexOf(Router.currentScene) + 1;
    for (let closed = 0; closed < scenes; closed++) Router.pop();
  }

  private landingTab() {
    if (GetUserAppLimitStore.SourceOrderIndexForShipper) return 0;
    return GetUserAppLimitStore.CarrierOrderLimitBidding ? 1 : 2;
  }

  /** The next login starts with this account, and pushes arrive under its name. */
  private keepAccount(account: string) {
    StorageUtil.saveStringData(StorageKeys.PHONE_KEY, account);
    Push.setAlias(account, 6);
  }

  /** Both the phone and the platform must offer the login through WeChat. */
  async isWeChatOffered() {
    if (!(await WeChat.isSupported())) return false;
    const offer = await AuthApi.getLoginService()
      .getCodeTypeKey('wechatSet')
      .catch(() => false);
    return !!offer;
  }

  async threePartLogin() {
    const wxCode = await WeChat.authorise();
    if (wxCode) await this.wxLogin(wxCode);
  }

  /** Logs in the account that is bound to the WeChat identity, or asks for a phone to bind. */
  private async wxLogin(wxCode: string) {
    Toast.loading('登录中...');
    try {
      const { haveUser, openId } = await AuthApi.getLoginService().getWxOpenId('wechatSet', wxCode);
      if (haveUser)
        return await this.handleAfterLogin(await AuthApi.getLoginService().wxLogin({ openId }), '');
      Toast.hide();
      this.openId = openId ?? '';
      Router.push('WXBindPhoe');
    } catch (reason) {
      tellFailure(reason);
    }
  }

  wxSmsLogin(accountName: string, code: string): DealData<LoginAnswer> {
    Toast.loading('登录中...');
    const { openId } = this;
    return {
      requestPromise: () =>
        AuthApi.getLoginService().wxLogin({
          openId,
          accountName,
          scope: 'logon',
          terminalWxType: 'enterprise',
          code,
        }),
      dealResponse: answer => this.handleAfterLogin(answer, accountName),
    };
  }
}

export const LoginStore = new Login();
