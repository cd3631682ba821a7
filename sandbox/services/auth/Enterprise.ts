import type { AuditState } from '../../../src/enums/AuthEnums';
import { type Call, Refusal, type Service } from '../../Service';
import { operator, operatorTree } from '../account/operators';

/** A certification that was never asked for is left out. */
const certification = (auditState: AuditState, refuseInfo = '') =>
  auditState === 'none' ? undefined : { auditState, refuseInfo };

export const Enterprise: Service = {
  get: {
    GetEnterpriseDetail({ platform, input }: Call<{ EnterpriseId: string }>) {
      const enterprise = platform.enterprise(input.EnterpriseId);
      if (!enterprise) throw new Refusal('数据不存在');
      const { id, shipperState, carrierState, refuseInfo, papers, carriers, linkMen, shippers, ...detail } =
        enterprise;
      const parent = operator(platform, enterprise.parentId);
      const owner = platform.records.accounts.find(account => account.enterpriseId === enterprise.id);
      return {
        enterpriseDetail: {
          ...papers,
          ...detail,
          id,
          enterpriseId: id,
          loginAccountName: owner?.accountName,
          parentName: parent.name,
          parentOrgcode: parent.orgcode,
        },
        shipperDetail: certification(shipperState, refuseInfo),
        carrierDetail: certification(carrierState, refuseInfo),
        cardTips: '',
      };
    },
    GetOperatorList: ({ platform }: Call) => operatorTree(platform),
  },
};
