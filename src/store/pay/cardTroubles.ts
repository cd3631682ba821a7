import type { AuditStatusEnum } from '../../enums/SharedEnums';

/** The reason why a bank card cannot be used yet. */
export const cardTroubles: Partial<Record<AuditStatusEnum, string>> = {
  auditing: '审核中',
  auditFailed: '审核未通过',
};
