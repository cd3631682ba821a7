import { AuthApi } from '../../api/AuthApi';
import type {
  EnterpriseCertification,
  NaturalPersonCertification,
} from '../../api/auth/EnterpriseServiceProxy';
import { CreateChannel } from '../../enums/AuthEnums';
import { NO_ID } from '../../enums/NO_ID';
import { LoginStore } from '../account/LoginStore';
import { AuthStore } from './AuthStore';
import type { Certification } from './Certification';

type Body = EnterpriseCertification | NaturalPersonCertification;

/** The request for this kind of certification. */
export function certificationBody({ kind, values, operator, enterpriseId }: Certification): Body {
  const { accountId, accountName = '' } = LoginStore.userInfo;
  const { parentName, ...parent } = operator;
  const { contactPhone, name, verification, bankOutlets, legalpersonIdCardEndTime } = values;
  const common = {
    ...parent,
    contactPhone,
    name,
    verification,
    bankOutlets,
    legalpersonIdCardEndTime,
    idCardPositive: values.idCardPositive,
    idCardSide: values.idCardSide,
    oldAuthTypeEnum: AuthStore.enterpriseAuthType,
    createChannel: CreateChannel.APP,
  };

  if (kind === 'shipperInNaturalPerson')
    return {
      ...common,
      loginAccountName: accountName,
      legalpersonIDNo: values.legalpersonIDNo,
      enterpriseAuthType: kind,
      ...(enterpriseId && { enterpriseId }),
    };

  const {
    legalpersonIDNo,
    transportationlicenseNo,
    transportationlicenseURL,
    parentName: _,
    ...rest
  } = values;
  return {
    ...rest,
    ...common,
    provinceID: values.provinceID || NO_ID,
    cityID: values.cityID || NO_ID,
    districtID: values.districtID || NO_ID,
    authTypeEnum: kind,
    ...(kind !== 'shipper' && { transportationlicenseNo, transportationlicenseURL }),
    ...(kind === 'shipperAndCarrier' && { accountID: accountId }),
    ...(enterpriseId && { id: enterpriseId }),
  };
}

/** Sends a new certification, or corrects the one of `enterpriseId`. */
export function sendCertification(form: Certification) {
  const { kind, pictures, enterpriseId } = form;
  const service = AuthApi.getEnterpriseService();
  const [submit, reSubmit] = {
    shipper: [service.submitShipper, service.reSubmitShipper],
    carrier: [service.submitCarrier, service.reSubmitCarrier],
    shipperAndCarrier: [service.submitShipperAndCarrier, service.reSubmitShipperAndCarrier],
    shipperInNaturalPerson: [service.submitNaturalPerson, service.reSubmitNaturalPerson],
  }[kind];
  const send = (enterpriseId ? reSubmit : submit) as (body: Body) => Promise<string>;
  return pictures.send(send, certificationBody(form));
}
