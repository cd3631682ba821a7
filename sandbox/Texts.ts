/** The platform's own wording of its enum values, by the field that carries them. */
const wording: Record<string, Record<string, string>> = {
  auditState: {
    none: '未认证',
    auditing: '审核中',
    audited: '已认证',
    auditReject: '审核不通过',
    auditRepulse: '审核撤回',
  },
  enterpriseAuthType: {
    none: '',
    shipper: '货主（仅发货）',
    carrier: '承运（仅派车）',
    shipperAndCarrier: '货主（派车）',
    shipperInNaturalPerson: '货主（自然人）',
  },
  feedBackStatus: { notSolve: '未解决', solved: '已解决' },
  feedBackSpeed: { submit: '已提交', userReply: '用户已回复', plateReply: '平台已回复', notReplay: '未回复' },
};

/** Puts the wording of every enum field beside it, as `<field>_Text`. */
export function withTexts(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withTexts);
  if (value === null || typeof value !== 'object') return value;
  const result: Record<string, unknown> = {};
  for (const [field, content] of Object.entries(value)) {
    result[field] = withTexts(content);
    const text = typeof content === 'string' ? wording[field]?.[content] : undefined;
    if (text !== undefined) result[`${field}_Text`] ??= text;
  }
  return result;
}
