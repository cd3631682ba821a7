import { makeAutoObservable, runInAction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { ImageSourcePropType, StyleProp, TextStyle } from 'react-native';
import { AuthApi } from '../../api/AuthApi';
import type { EnterpriseDetailAnswer } from '../../api/auth/EnterpriseServiceProxy';
import { TestIds } from '../../components/TestIds';
import { RoleEnum } from '../../enums/AppEnums';
import { AuditState, EnterpriseAuthTypeEnum } from '../../enums/AuthEnums';
import { Images } from '../../model/Images';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { Router } from '../../platform/Router';
import { Screen } from '../../platform/Screen';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { FeedbackStore } from '../mine/FeedbackStore';
import { UpdateStore } from '../startup/UpdateStore';

/** A kind of certification, as the chooser shows it. */
export interface AuthTypeCard {
  img: ImageSourcePropType;
  title: string;
  scope: string;
  buttonText: string;
  pushPageName: 'BrokerEnterpriseAuth' | 'CarrierEnterpriseAuth' | 'NaturalPersonAuth';
  show: boolean;
  /** Which of its two forms the carrier scene shows. */
  isShipperAndCarrier?: boolean;
  testID?: string;
}

/** A row of the Mine tab's menu. */
export interface MenuItem {
  title: string;
  image: ImageSourcePropType;
  content?: string;
  status?: string;
  statusStyle?: StyleProp<TextStyle>;
  badge?: boolean;
  testID?: string;
  onPress: () => void;
}

const isLogin = () => !!ApiTokenService.getToken();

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

  get status(): AuditState {
    return this.certification?.auditState ?? AuditState.None;
  }
  get status_text() {
    return this.certification ? (this.certification.auditState_Text ?? '') : '未认证';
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
    if (id) {
      this.enterpriseId = id;
      StorageUtil.saveStringData(StorageKeys.enterpriseIdKey, id);
    } else {
      const isCurrent = this.loads.ask();
      const stored = await StorageUtil.getStringData(StorageKeys.enterpriseIdKey);
      if (isCurrent()) this.enterpriseId = stored;
    }
  }

  async getAuthInfo() {
    if (!this.enterpriseId) return this.clearData();
    const isCurrent = this.loads.ask();
    const answer = await AuthApi.getEnterpriseService()
      .getEnterpriseDetail(this.enterpriseId, '')
      .catch(() => undefined);
    if (!isCurrent()) return;
    if (!answer?.enterpriseDetail) return this.clearData();
    runInAction(() => {
      this.authData = answer;
    });
  }

  clearData() {
    this.loads.forget();
    this.enterpriseId = '';
    this.authData = undefined;
  }

  /** The kinds of certification; the platform decides which of them it offers. */
  get authTypeData(): AuthTypeCard[] {
    const { isOn } = LogisticsSettingStore;
    const buttonText = '去认证 >>';
    return [
      {
        img: Images.broker_auth,
        title: '货主（仅发货）',
        scope: '由货主创建货源，平台或物流公司派车',
        buttonText,
        pushPageName: 'BrokerEnterpriseAuth',
        show: isOn('AuthTypeForShipper'),
        testID: TestIds.TestAuthType.ownerSend,
      },
      {
        img: Images.carrier_auth,
        title: '承运（仅派车）',
        scope: '接货，派车',
        buttonText,
        pushPageName: 'CarrierEnterpriseAuth',
        isShipperAndCarrier: false,
        show: isOn('AuthTypeForCarrier'),
        testID: TestIds.TestAuthType.carriageDispatch,
      },
      {
        img: Images.broker_carrier_auth,
        title: '货主（派车）',
        scope: '货主自行派车，平台审核回单',
        buttonText,
        pushPageName: 'CarrierEnterpriseAuth',
        isShipperAndCarrier: true,
        show: isOn('AuthTypeForShipperAndCarrier'),
        testID: TestIds.TestAuthType.ownerDispatch,
      },
      {
        img: Images.natural_person_auth,
        title: '货主（自然人）',
        scope: '创建和管理货源，选择货源运输模式，监控运输过程',
        buttonText,
        pushPageName: 'NaturalPersonAuth',
        show: isOn('AuthTypeForNaturalPerson'),
      },
    ];
  }

  /** Opens the form of the certification that the enterprise has; a rejected one may also start anew. */
  checkStatusAndPush() {
    if (this.status === AuditState.AuditReject) this.showReSetAuthModal = true;
    else this.pushToAuth();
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
    const [only, ...others] = this.authTypeData.filter(card => card.show);
    if (only && !others.length) this.openAuthForm(only);
    else Router.push('Auth');
  }

  openAuthForm({ pushPageName, isShipperAndCarrier }: AuthTypeCard, params?: { isFromAuth: boolean }) {
    this.isShipperAndCarrier = !!isShipperAndCarrier;
    Router.push(pushPageName, params);
  }

  get dataList(): MenuItem[] {
    const { enterpriseAuthType } = this;
    const hasFleet =
      enterpriseAuthType === EnterpriseAuthTypeEnum.Carrier ||
      enterpriseAuthType === EnterpriseAuthTypeEnum.ShipperAndCarrier;
    const mayManageFleet = hasFleet && this.status === AuditState.Audited;
    return [
      !LoginStore.userInfo.orgCode?.includes('P') && this.authCellData(),
      mayManageFleet && this.fleetCellData('司机管理', Images.driver_manger, 'DriverScene'),
      mayManageFleet && this.fleetCellData('车辆管理', Images.car_manager, 'CarsScene'),
      hasFleet && {
        title: '司机结算',
        image: Images.mine.driver_jiesuan,
        onPress: () => Router.push('SettlementTab'),
      },
      {
        title: '设置',
        image: Images.icon_my_set,
        onPress: () => Router.push('setScreenss', { title: '设置' }),
      },
      {
        title: '反馈客服',
        image: Images.icon_contact,
        status: FeedbackStore.newMsgText,
        onPress: () => Router.push('FeedbackCenter'),
      },
      {
        title: Screen.isIOS ? '当前版本' : '检查更新',
        image: Images.common.check_update,
        status: versionText(),
        badge: UpdateStore.isAppUpdate,
        onPress: () => UpdateStore.checkUpdate(true, true),
      },
    ].filter(item => item !== false);
  }

  private authCellData(): MenuItem {
    const isDriver = GlobalDataUtils.getIsDriver();
    return {
      title: '资料认证',
      image: Images.icon_my_dataident,
      content: isDriver ? '' : this.roleName,
      status: isDriver ? '未认证' : this.status_text,
      statusStyle: { color: statusColors[this.status] ?? '#999' },
      testID: TestIds.TestMine.dataAuth,
      onPress: () => {
        if (!isLogin()) Router.reset('LoginScreen');
        else if (GlobalDataUtils.getIsDriver()) Toast.info('司机账号无法认证');
        else this.checkStatusAndPush();
      },
    };
  }

  private fleetCellData(
    title: string,
    image: ImageSourcePropType,
    scene: 'CarsScene' | 'DriverScene',
  ): MenuItem {
    return {
      title,
      image,
      onPress: () => (isLogin() ? Router.push(scene, { title }) : Router.reset('LoginScreen')),
    };
  }
}

const statusColors: Partial<Record<AuditState, string>> = {
  none: '#40A8FF',
  auditing: '#40A8FF',
  auditReject: '#FF4341',
};

function versionText() {
  const script = GlobalDataUtils.getJsVersionCode();
  return GlobalDataUtils.getVersionCode() + (script && `(${script})`);
}

export const AuthStore = new Auth();
