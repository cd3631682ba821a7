import type { AgreementTemplateTypeEnums } from '../../enums/SharedEnums';
import { nonNull, ServiceProxyBase } from '../ServiceProxyBase';

export class AgreementServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Agreement';

  getAgreementUrl = this.get<
    [type?: AgreementTemplateTypeEnums, isFundCollectionTreaty?: boolean],
    { url: string }
  >('GetAgreementUrl', nonNull('type'), nonNull('isFundCollectionTreaty'));
}
