import { optional, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class AgreementInfoServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/AgreementInfoService';

  fileShowBySysCode = this.get<[sysCode?: string | null, accountNumber?: string | null], Untyped>(
    'FileShowBySysCode',
    optional('SysCode'),
    optional('AccountNumber'),
  );
  hasAgreement = this.postQuery<[billcode?: string | null], Untyped>('HasAgreement', optional('billcode'));
}
