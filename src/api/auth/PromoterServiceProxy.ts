import { nonNull, optional, ServiceProxyBase } from '../ServiceProxyBase';

/** The partner behind a promoter's code. */
export interface Promoter {
  name: string;
  telPhone: string;
}

export class PromoterServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Promoter';

  getPromoterSetting = this.get<[], boolean>('GetPromoterSetting');
  validateCurrentUser = this.get<[], string>('ValidateCurrentUser');
  validateCurrentUsers = this.get<[id?: string]>('ValidateCurrentUsers', nonNull('Id'));
  validatePromoterCodeAndRetrunInfos = this.get<[code?: string | null], Promoter[]>(
    'ValidatePromoterCodeAndRetrunInfos',
    optional('Code'),
  );
  getCodeByAcceptedAccountId = this.get<[], string>('GetCodeByAcceptedAccountId');
}
