import type { ComponentProps } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { MenuRow } from '../../components/MenuRow';
import { TestIds } from '../../components/TestIds';
import { ThemeColors } from '../../components/ThemeColors';
import { AuditState, EnterpriseAuthTypeEnum } from '../../enums/AuthEnums';
import { Images } from '../../model/Images';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { Router } from '../../platform/Router';
import { Screen } from '../../platform/Screen';
import { LoginStore } from '../../store/account/LoginStore';
import { AuthStore } from '../../store/auth/AuthStore';
import { mayContinue } from '../../store/auth/mayContinue';
import { FeedbackStore } from '../../store/mine/FeedbackStore';
import { UpdateStore } from '../../store/startup/UpdateStore';

const { color } = ThemeColors;

type MenuItem = ComponentProps<typeof MenuRow>;

const statusColors: Partial<Record<AuditState, string>> = {
  none: '#40A8FF',
  auditing: '#40A8FF',
  auditReject: '#FF4341',
};

/** The menu of the tab 我的. The rows depend on the user. */
export function mineMenu(): MenuItem[] {
  const { enterpriseAuthType, status } = AuthStore;
  const hasFleet =
    enterpriseAuthType === EnterpriseAuthTypeEnum.Carrier ||
    enterpriseAuthType === EnterpriseAuthTypeEnum.ShipperAndCarrier;
  const mayManageFleet = hasFleet && status === AuditState.Audited;
  return [
    !LoginStore.userInfo.orgCode?.includes('P') && certification(),
    mayManageFleet && fleet('司机管理', Images.driver_manger, 'DriverScene'),
    mayManageFleet && fleet('车辆管理', Images.car_manager, 'CarsScene'),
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
      statusStyle: { color: color.news },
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

function certification(): MenuItem {
  const isDriver = GlobalDataUtils.getIsDriver();
  return {
    title: '资料认证',
    image: Images.icon_my_dataident,
    content: isDriver ? '' : AuthStore.roleName,
    status: isDriver ? '未认证' : AuthStore.status_text,
    statusStyle: { color: statusColors[AuthStore.status] ?? color.text_four_auxiliary_color },
    testID: TestIds.TestMine.dataAuth,
    onPress: async () =>
      (await mayContinue({ driver: '司机账号无法认证' })) && AuthStore.checkStatusAndPush(),
  };
}

const fleet = (title: string, image: ImageSourcePropType, scene: 'CarsScene' | 'DriverScene'): MenuItem => ({
  title,
  image,
  onPress: async () => (await mayContinue()) && Router.push(scene, { title }),
});

function versionText() {
  const script = GlobalDataUtils.getJsVersionCode();
  return GlobalDataUtils.getVersionCode() + (script && `(${script})`);
}
