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

/** Weights and sizes. In the record from the server they have other names than in the request. */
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

/** These fields are sent in an object of their own. */
export const transportFields = [...transportPapers, ...transportTimes, 'carBzOrIdCardAudit'] as const;

/** The values of a car's form, with the server's names. In kilograms, millimetres and file ids. */
export type CarValues = Record<
  /** Pictures of the owner's declaration: file ids, joined by ",". */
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
