import { nonNull, optional, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class PromoterServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Promoter';

  getPromoterSetting = this.get<[], Untyped>('GetPromoterSetting');
  validateCurrentUser = this.get<[], Untyped>('ValidateCurrentUser');
  validateCurrentUsers = this.get<[id?: string]>('ValidateCurrentUsers', nonNull('Id'));
  validatePromoterCodeAndRetrunInfos = this.get<[code?: string | null], Untyped>(
    'ValidatePromoterCodeAndRetrunInfos',
    optional('Code'),
  );
  getCodeByAcceptedAccountId = this.get<[], Untyped>('GetCodeByAcceptedAccountId');
}
