import type { DriverDetail } from '../../api/auth/DriverServiceProxy';
import { DriverBzOrIdCardAuditEnum, QualificationTypeEnum } from '../../enums/AuthEnums';
import { OcrFieldFilter } from '../../model/checks/OcrFieldFilter';
import { PickerDataStore } from '../../model/settings/PickerDataStore';

const fields = [
  'loginAccountName',
  'idNo',
  'address',
  'drivinglicenceType',
  'drivinglicenceTypeID',
  'idNoFaceURL',
  'reverseOfIDCard',
  'workQualificationURL',
  'workQualificationNo',
  'drivinglicenceURL',
  'drivingBacklicenceURL',
  'idNoAndDriverURL',
  'driverPhotoURL',
  'bankUrl',
  'fileNumber',
  'certificationAuthority',
  'driverLicenseNumber',
  'driverLicenseStrTime',
  'driverLicenseEndTime',
  'driverRegDate',
  'workQualificationeEndTime',
  'propertyEnclosure',
  'propertyEnclosureName',
  'timestamp',
] as const satisfies (keyof DriverDetail)[];

const idCardTimes = ['idCardStrTime', 'idCardEndTime'] as const;

const qualificationPapers = [
  'basicInformationUrl',
  'bzRegistrationUrl',
  'continuingEducationUrl',
  'basicInformationPage',
  'sincerityUrl',
  'violationUrl',
  'icQualificationUrl',
  'icQualificationBackUrl',
] as const;
const qualificationTimes = [
  'continuingEducationStrTime',
  'continuingEducationEndTime',
  'sincerityAssessmentStrTime',
  'sincerityAssessmentEndTime',
] as const;

/** These fields are sent in an object of their own. */
export const qualificationFields = [
  ...qualificationPapers,
  ...qualificationTimes,
  'driverBzOrIdCardAudit',
] as const;

type TextField =
  | 'name'
  | 'qualificationTypeName'
  /** The promoter's code. */
  | 'code'
  | (typeof fields)[number]
  | (typeof idCardTimes)[number]
  | (typeof qualificationPapers)[number]
  | (typeof qualificationTimes)[number];

/** The values of a driver's form, with the server's names. */
export type DriverValues = Record<TextField, string> & {
  qualificationType: QualificationTypeEnum;
  driverBzOrIdCardAudit: DriverBzOrIdCardAuditEnum;
};

function qualificationOf({
  qualificationType = QualificationTypeEnum.None,
  qualificationType_Text = '',
}: Partial<DriverDetail>) {
  const known = PickerDataStore.qualificationTypeList.find(
    ({ id }) => id.toLowerCase() === qualificationType?.toLowerCase(),
  );
  return {
    qualificationType: known?.id ?? qualificationType,
    qualificationTypeName: known?.name ?? qualificationType_Text,
  };
}

export function driverValuesOf(driver?: DriverDetail) {
  const ext = driver?.driverExtOutput;
  return {
    ...Object.fromEntries([
      ...fields.map(field => [field, driver?.[field] ?? '']),
      ...idCardTimes.map(field => [field, driver?.[`${field}_Str`] ?? '']),
      ...qualificationPapers.map(field => [field, ext?.[field] ?? '']),
      ...qualificationTimes.map(field => [field, ext?.[`${field}_Str`] ?? '']),
    ]),
    ...qualificationOf(driver ?? {}),
    driverBzOrIdCardAudit: ext?.driverBzOrIdCardAudit ?? DriverBzOrIdCardAuditEnum.BzAudit,
    name: OcrFieldFilter.getString(driver?.name),
    code: '',
  } as DriverValues;
}
