import type { AuthFieldGroup, AuthFieldRule } from '../../api/bill/SettingServiceProxy';

const field = (name: string, rule: Partial<AuthFieldRule> = {}): AuthFieldRule => ({
  name,
  isRequired: false,
  checkRule: null,
  checkMessage: null,
  maxLength: 200,
  ...rule,
});

/** Used until the platform's rules are loaded. */
export const DefaultAuthFieldSettings: AuthFieldGroup[] = [
  {
    name: '企业认证字段必填配置',
    fields: [
      field('LiscencePhoto'),
      field('TransportLiscencePhoto'),
      field('LegalPersionIdCardPhotoA', { isRequired: true }),
      field('LegalPersionIdCardPhotoB', { isRequired: true }),
      field('RoadTransportBusinessLicenseNo', {
        isRequired: true,
        checkRule: '^[a-zA-Z0-9]{1,50}$',
        checkMessage: '道路运输经营许可证号:1-50位数字或字母',
        maxLength: 50,
      }),
      field('LiscenceRegisterDate', {
        isRequired: true,
        checkRule: String.raw`^\d{4}-\d{1,2}-\d{1,2}$`,
        checkMessage: '营业执照注册日期:精确到年月日(yyyy-MM-dd)',
        maxLength: 12,
      }),
      field('BankAccount', {
        checkRule: '^[0-9]{1,30}$',
        checkMessage: '银行账号:1-30位数字',
        maxLength: 30,
      }),
      field('BankAddress', {
        checkRule: '^[一-龥]{1,256}$|^[一-龥]{2,200}[A-Za-z0-9]{0,50}$',
        checkMessage: '2-256位汉字/数字/字母(开头必须是2位中文)',
        maxLength: 256,
      }),
      field('EnterpriseInsuranceAttachment'),
      field('RegisterArea', { isRequired: true }),
      field('RegisterEndDate', { isRequired: true }),
      field('LegalPersionIdCardEndTime', { isRequired: true }),
    ],
  },
  {
    name: '司机认证字段必填配置',
    fields: [
      field('DriverIdCardA'),
      field('DriverIdCardB'),
      field('DriverLiscencePhotoA'),
      field('DriverLiscencePhotoB'),
      field('AllowTransportLiscencePhoto'),
      field('AllowTransportLiscenceNo', {
        checkRule: '^[a-zA-Z0-9]{2,20}$',
        checkMessage: '从业资格证号:2-20个数字/字母',
        maxLength: 20,
      }),
      field('DriverLiscenceNo', {
        checkRule: '^[a-zA-Z0-9]{2,20}$',
        checkMessage: '2-20个数字/字母',
        maxLength: 20,
      }),
      field('DriverInsuranceAttachment'),
      field('HoldIdCardPhoto'),
      field('DriverPhoto'),
      field('FileNumber', {
        checkRule: '^[a-zA-Z0-9]{2,20}$',
        checkMessage: '2-20个数字/字母',
        maxLength: 20,
      }),
      field('CertificationAuthority', {
        checkRule: '^[一-龥A-Za-z0-9]{2,128}$',
        checkMessage: '2-128个汉字/数字/字母',
        maxLength: 128,
      }),
      field('DriverLicenseStrTime'),
      field('DriverLicenseEndTime'),
      field('IdCardEndTime'),
      field('WorkQualificationeEndTime'),
      field('DriverRegDate', { isRequired: true }),
    ],
  },
  {
    name: '车辆认证字段必填配置',
    fields: [
      field('DrivingLicensePhotoA'),
      field('DrivingLicensePhotoB'),
      field('DrivingLicensePhotoBAttach'),
      field('VehicleRoadTransportCertificatePhoto'),
      field('RoadOperationPermitNo', {
        checkRule: '^[a-zA-Z0-9]{2,30}$',
        checkMessage: '道路经营许可证号:2-30个数字/字母',
        maxLength: 30,
      }),
      field('VehicleWeight', {
        checkRule: String.raw`^\d{1,10}(\.\d{1,4})?$`,
        checkMessage: '车辆总质量(吨):最长10个数字/小数',
        maxLength: 10,
      }),
      field('VehicleLoadWeight', {
        checkRule: String.raw`^\d{1,10}(\.\d{1,4})?$`,
        checkMessage: '核定载质量(吨):最长10个数字/小数',
        maxLength: 10,
      }),
      field('DrivingLiscenceNo', {
        checkRule: '^[a-zA-Z0-9]{1,20}$',
        checkMessage: '行驶证档案编号:最长20个数字/字母',
        maxLength: 20,
      }),
      field('VehicleLength', {
        checkRule: String.raw`^\d{1,10}(\.\d{1,4})?$`,
        checkMessage: '车长(米):最长10个数字/小数',
        maxLength: 10,
      }),
      field('VehicleWidth', {
        checkRule: String.raw`^\d{1,10}(\.\d{1,4})?$`,
        checkMessage: '车宽(米):最长10个数字/小数',
        maxLength: 10,
      }),
      field('VehicleHeight', {
        checkRule: String.raw`^\d{1,10}(\.\d{1,4})?$`,
        checkMessage: '车高(米):最长10个数字/小数',
        maxLength: 10,
      }),
      field('TransportationlicenseNo', {
        checkRule: '^[a-zA-Z0-9]{2,20}$',
        checkMessage: '道路运输证号:2-20个数字/字母',
        maxLength: 20,
      }),
      field('VIN', { checkRule: '^[a-zA-Z0-9]{2,32}$', checkMessage: '2-32个数字/字母', maxLength: 32 }),
      field('CarCertificationAuthority', {
        checkRule: '^[一-龥A-Za-z0-9]{2,128}$',
        checkMessage: '2-128个汉字/数字/字母',
        maxLength: 128,
      }),
      field('Belonger', {
        checkRule: '^[一-龥A-Za-z0-9]{2,128}$',
        checkMessage: '2-128个汉字/数字/字母',
        maxLength: 128,
      }),
      field('NatureOfUsage', {
        checkRule: '^[一-龥A-Za-z0-9]{1,20}$',
        checkMessage: '1-20个汉字/数字/字母',
        maxLength: 20,
      }),
      field('RegistrationDate'),
      field('DateOfIssue'),
      field('HouserName', {
        checkRule: '^[一-龥A-Za-z0-9]{1,50}$',
        checkMessage: '1-50个汉字/数字/字母',
        maxLength: 50,
      }),
    ],
  },
  {
    name: '自然人字段必填配置',
    fields: [
      field('ZRRIdCardPhotoA', { isRequired: true }),
      field('ZRRIdCardPhotoB', { isRequired: true }),
      field('ZRRIdCardPhotoEndTime'),
      field('ZRRBankAccount', { checkRule: '^[0-9]{1,30}$', checkMessage: '1-30位数字', maxLength: 30 }),
      field('ZRRBankAddress', {
        checkRule: '^[一-龥A-Za-z0-9]{2,256}$',
        checkMessage: '2-256位汉字/数字/字母',
        maxLength: 256,
      }),
    ],
  },
];
