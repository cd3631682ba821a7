import { nonNull, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class AgreementServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Agreement';

  getAgreementUrl = this.get<[type?: string, isFundCollectionTreaty?: boolean], Untyped>(
    'GetAgreementUrl',
    nonNull('type'),
    nonNull('isFundCollectionTreaty'),
  );
}
