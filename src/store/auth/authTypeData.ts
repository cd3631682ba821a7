import type { ImageSourcePropType } from 'react-native';
import { TestIds } from '../../components/TestIds';
import { Images } from '../../model/Images';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';

/** A kind of certification, as shown on the page where the user chooses one. */
export interface AuthTypeCard {
  img: ImageSourcePropType;
  title: string;
  scope: string;
  buttonText: string;
  pushPageName: 'BrokerEnterpriseAuth' | 'CarrierEnterpriseAuth' | 'NaturalPersonAuth';
  show: boolean;
  /** The form for carriers has two variants. This one is for enterprises that are both shipper and carrier. */
  isShipperAndCarrier?: boolean;
  testID?: string;
}

/** The kinds of certification. The platform decides which ones are shown. */
export function authTypeData(): AuthTypeCard[] {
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
