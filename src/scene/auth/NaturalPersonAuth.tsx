import { CertificationPage, type CertificationParams } from './CertificationPage';

export const NaturalPersonAuth = (params: CertificationParams) => (
  <CertificationPage {...params} kind="shipperInNaturalPerson" />
);
