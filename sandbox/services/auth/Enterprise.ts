import type { AuditState } from '../../../src/enums/AuthEnums';
import { type Call, Refusal, type Service } from '../../Service';
import { operator, operatorTree } from '../account/operators';

/** A certification that was never asked for is left out. */
const certification = (auditState: AuditState) => (auditState === 'none' ? undefined : { auditState });

export const Enterprise: Service = {
  get: {
    GetEnterpriseDetail({ platform, input }: Call<{ EnterpriseId: string }>) {
      const enterprise = platform.enterprise(input.EnterpriseId);
      if (!enterprise) throw new Refusal('数据不存在');
      const { shipperState, carrierState, ...detail } = enterprise;
      const parent = operator(platform, enterprise.parentId);
      const owner = platform.records.accounts.find(account => account.enterpriseId === enterprise.id);
      return {
        enterpriseDetail: {
          ...detail,
          loginAccountName: owner?.accountName,
          parentName: parent.name,
          parentOrgcode: parent.orgcode,
        },
        shipperDetail: certification(shipperState),
        carrierDetail: certification(carrierState),
        cardTips: '',
      };
    },
    GetOperatorList: ({ platform }: Call) => operatorTree(platform),
  },
};
