import type { EnterpriseDetail } from '../../api/auth/EnterpriseServiceProxy';

const fields = [
  'businesslicenseURL',
  'transportationlicenseURL',
  'idCardPositive',
  'idCardSide',
  'contact',
  'contactPhone',
  'name',
  'legalpersonName',
  'legalpersonIDNo',
  'legalpersonIdCardEndTime',
  'socialCreditCode',
  'registerDate',
  'businesslicenseEndTime',
  'transportationlicenseNo',
  'provinceID',
  'cityID',
  'districtID',
  'areaName',
  'address',
  'idCardAddress',
  'verification',
  'bankOutlets',
  'tickeTel',
  'tickeAddress',
  'tickeRemark',
  'parentName',
  'parentOrgcode',
  'parentId',
  'propertyEnclosure',
  'propertyEnclosureName',
] as const satisfies (keyof EnterpriseDetail)[];

/** The values of the form, with the server's names. */
export type CertificationValues = Record<(typeof fields)[number], string>;

const names = ['contact', 'name', 'legalpersonName'];

/** Removes the time from a date, and spaces from a name that was read from a document. */
const clean = (field: string, value = '') => {
  if (field.endsWith('Time') || field === 'registerDate') return value.split(' ')[0];
  return names.includes(field) ? value.replace(/\s/g, '') : value;
};

export const valuesOf = (record: Partial<EnterpriseDetail>, newer: Partial<EnterpriseDetail> = {}) =>
  Object.fromEntries(
    fields.map(field => [field, clean(field, newer[field] ?? record[field] ?? '')]),
  ) as CertificationValues;
