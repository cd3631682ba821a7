const goodsUnits = { none: '', ton: '吨', cube: '车', square: '方', other: '其他' };
const priceUnits = { none: '', ton: '元/吨', vehicle: '元/车', square: '元/方', other: '元/件' };

/** The Chinese texts of enum values, by the name of the field. */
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
  unitType: goodsUnits,
  publishUnitType: goodsUnits,
  priceUnit: priceUnits,
  freightUnit: priceUnits,
  payWay: { none: '未指定', shipper: '发货方', receive: '收货方' },
  orderPattern: { normal: '大宗业务模式', dinas: '砂石/土渣模式' },
  assignMode: {
    assign: '自选承运商',
    bidding: '承运竞价',
    scramble: '司机抢单',
    driver: '自选司机',
    delegate: '委托平台',
  },
  sourceOrderTrend: { carrierOrder: '外包承运商', consignment: '司机运输', platformAppoint: '委托平台' },
  exceptionType: {
    loading: '装卸异常',
    truck: '车辆故障',
    goods: '货物异常',
    weather: '天气原因',
    traffic: '交通拥堵',
    other: '其他',
  },
  ascriptionType: { enterprise: '企业自有', anchored: '挂靠', personal: '个人', none: '个人' },
  vehicleCondition: { free: '空闲', busy: '运输中', none: '' },
  orderReceivStatus: { orderReceiving: '接单中', resting: '运输中' },
  sex: { none: '', male: '男', female: '女' },
  qualificationType: {
    jyxdlhwys: '经营性道路货物运输',
    dlwxhwys: '道路危险货物运输',
    qt: '其他',
    wu: '无',
    none: '',
  },
  pubCardType: {
    none: '',
    paymentAccount: '出款账户',
    receiveAccount: '收款账户',
    generAccount: '通用账户',
    feeAccount: '手续费账户',
  },
  payStatus: {
    none: '',
    pay: '待支付',
    paying: '支付中',
    payedToPlatform: '支付中',
    payed: '已支付',
    partSuccess: '待支付',
    payFail: '支付失败',
  },
  transportPriceType: priceUnits,
  insuredStatus: { uninsured: '未投保' },
  handleStatus: { none: '', pendingDisposal: '待处理', processed: '已处理', noHandle: '无需处理' },
  handleResult: { none: '', veto: '申诉驳回', establish: '投诉成立', noHandle: '无需处理' },
};

/** The text of one value, or an empty text. */
export const textOf = (field: string, value = '') => wording[field]?.[value] ?? '';

/** The type of an answer before `withTexts` has added the `_Text` fields. Existing texts are kept. */
export type WithoutTexts<Answer> = Omit<Answer, Extract<keyof Answer, `${string}_Text`>> &
  Partial<Pick<Answer, Extract<keyof Answer, `${string}_Text`>>> & {
    [Field in keyof Answer as Field extends `${infer Enum}_Text`
      ? Exclude<Enum, keyof Answer>
      : never]: string;
  };

/** Adds the Chinese text of every enum field as `<field>_Text`. */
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
