/*
 * Lets an account read its own enterprise and ask for certification. The submit endpoints, first
 * or repeated, share one handler and differ only in the kind they pass on. The handler links the
 * account to the enterprise that submit returns, and GetEnterpriseDetail relies on that link to
 * decide whether the caller may read it. Before the first request there is thus nothing to read.
 */
import type {
  EnterpriseCertification,
  NaturalPersonCertification,
} from '../../../src/api/auth/EnterpriseServiceProxy';
import type { AuditState, EnterpriseAuthTypeEnum } from '../../../src/enums/AuthEnums';
import { type Call, Refusal, type Service } from '../../Service';
import { submit } from '../../world/certification';
import { expiredOfEnterprise } from '../../world/papers';
import { found } from '../../world/Refusal';
import { operator, operatorTree } from '../account/operators';

/** Answers nothing if the enterprise has never asked for this certification. */
const certification = (auditState: AuditState, refuseInfo = '') =>
  auditState === 'none' ? undefined : { auditState, refuseInfo };

/** The request for certification. The first request also creates the enterprise. */
const submitAs =
  (kind: EnterpriseAuthTypeEnum) =>
  ({ world, account, input }: Call<EnterpriseCertification | NaturalPersonCertification>) => {
    // Must come before submit, so that a refused driver account leaves no enterprise behind.
    if (account.driverState !== 'none') throw new Refusal('司机账号无法认证');
    // The lookup finds nothing for an account without an enterprise. The id is then stored on the
    // account, so that a repeated request reaches the same enterprise. The contact becomes the
    // person's name only if the account has none.
    const { id, contact } = submit(world, world.enterprises.get(account.enterpriseId), kind, input);
    account.enterpriseId = id;
    account.personName ||= contact;
    return id;
  };

export const Enterprise: Service = {
  get: {
    /** Only for accounts of the enterprise itself, as it contains its papers. */
    GetEnterpriseDetail({ platform, account, input }: Call<{ EnterpriseId: string }>) {
      // For a foreign id nothing is looked up, and found receives undefined, just as for an
      // enterprise that doesn't exist.
      const isOwn = input.EnterpriseId === account.enterpriseId;
      const enterprise = found(isOwn ? platform.enterprise(input.EnterpriseId) : undefined);
      // Whatever isn't named here stays in detail and is sent. A new internal field of the
      // enterprise must be added to this list to keep it out. The papers are spread back in flat,
      // while carriers, linkMen and shippers are dropped.
      const { id, shipperState, carrierState, refuseInfo, papers, carriers, linkMen, shippers, ...detail } =
        enterprise;
      const parent = operator(platform, enterprise.parentId);
      // The first account linked to the enterprise, which need not be the caller's.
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
        cardTips: expiredOfEnterprise(platform.world, enterprise).join('、'),
      };
    },
    GetOperatorList: ({ platform }: Call) => operatorTree(platform),
  },
  post: {
    SubmitShipper: submitAs('shipper'),
    SubmitCarrier: submitAs('carrier'),
    SubmitShipperAndCarrier: submitAs('shipperAndCarrier'),
    SubmitNaturalPerson: submitAs('shipperInNaturalPerson'),
    ReSubmitShipper: submitAs('shipper'),
    ReSubmitCarrier: submitAs('carrier'),
    ReSubmitShipperAndCarrier: submitAs('shipperAndCarrier'),
    ReSubmitNaturalPerson: submitAs('shipperInNaturalPerson'),
  },
};
