import { CertificationPage, type CertificationParams } from './CertificationPage';

export const BrokerEnterpriseAuth = (params: CertificationParams) => (
  <CertificationPage {...params} kind="shipper" />
);
