import { useState } from 'react';
import { AuthStore } from '../../store/auth/AuthStore';
import type { CertificationKind } from '../../store/auth/Certification';
import { CertificationPage, type CertificationParams } from './CertificationPage';

export function CarrierEnterpriseAuth(params: CertificationParams) {
  const [kind] = useState<CertificationKind>(() =>
    AuthStore.isShipperAndCarrier ? 'shipperAndCarrier' : 'carrier',
  );
  return <CertificationPage {...params} kind={kind} />;
}
