import { optional, ServiceProxyBase } from '../ServiceProxyBase';

export class AgreementInfoServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/AgreementInfoService';

  fileShowBySysCode = this.get<[sysCode?: string | null, accountNumber?: string | null], { urls: string[] }>(
    'FileShowBySysCode',
    optional('SysCode'),
    optional('AccountNumber'),
  );
  hasAgreement = this.postQuery<[billcode?: string | null], { hasAgreement: boolean }>(
    'HasAgreement',
    optional('billcode'),
  );
}
