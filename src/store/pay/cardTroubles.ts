import type { AuditStatusEnum } from '../../enums/SharedEnums';

/** Why a bank card serves for no money yet. */
export const cardTroubles: Partial<Record<AuditStatusEnum, string>> = {
  auditing: '审核中',
  auditFailed: '审核未通过',
};
