import type { AuthFieldRule } from '../../src/api/bill/SettingServiceProxy';
import { AuthFieldNames } from '../../src/model/settings/AuthFieldNames';
import { DefaultAuthFieldSettings } from '../../src/model/settings/DefaultAuthFieldSettings';

type FieldRule = Omit<AuthFieldRule, 'name'>;

/** The required fields. The forms do not show the others. */
const demanded = new Set(
  `LiscencePhoto TransportLiscencePhoto RoadTransportBusinessLicenseNo LegalPersionIdCardPhotoA
  LegalPersionIdCardPhotoB LegalPersionIdCardEndTime LiscenceRegisterDate RegisterEndDate RegisterArea

  DriverIdCardA DriverIdCardB IdCardStrTime IdCardEndTime DriverLiscencePhotoA DriverLiscencePhotoB DriverLiscenceNo FileNumber
  CertificationAuthority DriverLicenseStrTime DriverLicenseEndTime DriverRegDate QualificationType
  AllowTransportLiscencePhoto AllowTransportLiscenceNo WorkQualificationeEndTime BasicInformationUrl ICQualificationUrl
  ICQualificationBackUrl

  DrivingLicensePhotoA DrivingLicensePhotoB DrivingLiscenceNo VIN Belonger NatureOfUsage RegistrationDate DateOfIssue
  CarCertificationAuthority DrivinglicenseEndTime VehicleWeight VehicleLoadWeight CurbWeight VehicleLength VehicleWidth
  VehicleHeight CarBrand CarUrl VehicleRoadTransportCertificatePhoto TransportationlicenseNo TransportationlicenseEndTime
  RoadOperationPermitNo HouserName RegisterLocal VerificationAndTechnologyUrl ICRoadTransportCertificateUrl
  ICRoadTransportCertificateBackUrl

  ZRRIdCardPhotoA ZRRIdCardPhotoB ZRRIdCardPhotoEndTime

  PhoneNumber AreaName`.split(/\s+/),
);

const measure = (checkMessage: string) => ({
  checkRule: String.raw`^\d{1,10}(\.\d{1,4})?$`,
  checkMessage: `${checkMessage}:最长10个数字/小数`,
  maxLength: 10,
});

/** Rules that differ from the default. */
const own: Record<string, Partial<FieldRule>> = {
  VehicleWeight: measure('车辆总质量(千克)'),
  VehicleLoadWeight: measure('核定载质量(千克)'),
  CurbWeight: measure('整备质量(千克)'),
  VehicleLength: measure('车长(毫米)'),
  VehicleWidth: measure('车宽(毫米)'),
  VehicleHeight: measure('车高(毫米)'),
  PhoneNumber: { checkRule: '^1[23456789][0-9]{9}$', checkMessage: '手机号码格式错误', maxLength: 11 },
  IdCardNo: {
    checkRule: '^[a-zA-Z0-9]{15,18}$',
    checkMessage: '请输入正确的身份证号或统一社会信用代码',
    maxLength: 18,
  },
};

const known = new Map(
  DefaultAuthFieldSettings.flatMap(({ fields }) => fields.map(({ name, ...rule }) => [name, rule])),
);

/** The rules for form fields, by group and name. */
export const sampleFieldRules = (): Record<string, Record<string, FieldRule>> =>
  Object.fromEntries(
    Object.entries(AuthFieldNames).map(([group, names]) => [
      group,
      Object.fromEntries(
        Object.keys(names).map(name => [
          name,
          {
            checkRule: null,
            checkMessage: null,
            maxLength: 200,
            ...known.get(name),
            ...own[name],
            isRequired: demanded.has(name),
          },
        ]),
      ),
    ]),
  );
