import type { CarDetail } from '../../api/auth/CarServiceProxy';
import { CarBzOrIdCardAuditEunm } from '../../enums/AuthEnums';

const fields = [
  'drivinglicenseURL',
  'drivingBacklicenseUrl',
  'drivingBacklicenseAttachUrl',
  'carUrl',
  'registrationCertificate',
  'roadTransportCertificateURL',
  'plateNumber',
  'transportationlicenseNo',
  'operationlicenseNo',
  'carTypeID',
  'carType',
  'plateTypeID',
  'plateType',
  'colorID',
  'color',
  'curbWeight',
  'belonger',
  'natureOfUsage',
  'certificationAuthority',
  'registrationDate',
  'dateOfIssue',
  'fileNumber',
  'vin',
  'engineNo',
  'houserName',
  'carBrand',
  'registerLocal',
  'energyTypeName',
  'energyTypeId',
  'timestamp',
] as const satisfies (keyof CarDetail)[];

/** Weights and sizes, which the server gives under other names than it takes. */
const measures = [
  'carryCapacity',
  'totalMass',
  'approvedLoadCapacity',
  'carWidth',
  'carLength',
  'carHeight',
] as const;
const endTimes = ['transportationlicenseEndTime', 'drivinglicenseEndTime'] as const;

const transportPapers = [
  'carRoadTransportCertificateBackUrl',
  'agentCardUrl',
  'verificationAndTechnologyUrl',
  'icRoadTransportCertificateUrl',
  'icRoadTransportCertificateBackUrl',
] as const;
const transportTimes = [
  'annualReviewStrTime',
  'annualReviewEndTime',
  'roadTransportCertificateStrTime',
] as const;

/** What is sent apart from the rest. */
export const transportFields = [...transportPapers, ...transportTimes, 'carBzOrIdCardAudit'] as const;

/** What a car's form holds, under the names by which the server takes it: kilograms, millimetres and file ids. */
export type CarValues = Record<
  /** The pictures of what the owner of the car declares: file ids with "," between them. */
  | 'driverStatementIDs'
  | (typeof fields)[number]
  | (typeof measures)[number]
  | (typeof endTimes)[number]
  | (typeof transportPapers)[number]
  | (typeof transportTimes)[number],
  string
> & { carBzOrIdCardAudit: CarBzOrIdCardAuditEunm };

export function carValuesOf(car?: CarDetail) {
  const ext = car?.carExtOutput;
  return Object.fromEntries([
    ...fields.map(field => [field, car?.[field] ?? '']),
    ...measures.map(field => [field, car?.[`${field}Show`] ?? '']),
    ...endTimes.map(field => [field, car?.[`${field}_Str`] ?? '']),
    ...transportPapers.map(field => [field, ext?.[field] ?? '']),
    ...transportTimes.map(field => [field, ext?.[`${field}_Str`] ?? '']),
    ['carBzOrIdCardAudit', ext?.carBzOrIdCardAudit ?? CarBzOrIdCardAuditEunm.BzAudit],
    ['driverStatementIDs', car?.driverStatementIDs?.join() ?? ''],
  ]) as CarValues;
}
