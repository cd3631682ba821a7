/** The app chooses the colour of a state by these texts, see `StatusColor`. */
export const sourceTexts: Record<string, string> = {
  unpublished: '未发布',
  bidding: '竞价中',
  biddingClose: '竞价关闭',
  biddingEnd: '竞价结束',
  scramble: '抢单中',
  scrambleClose: '抢单关闭',
  scrambleEnd: '抢单结束',
  waitAccept: '待受理',
  refused: '已拒绝',
  accepted: '已受理',
  toCarrier: '已指派',
  toDriver: '已派车',
  finish: '已完结',
};

/**
 * Looked up with the state of a carrier order. The type accepts any string as a key, so the
 * compiler won't report a state without a text; it would reach the app as undefined.
 */
export const orderTexts: Record<string, string> = {
  waitAccept: '待受理',
  backout: '已撤销',
  refused: '已拒绝',
  accepted: '已受理',
  running: '调度中',
  scheduled: '调度完成',
  finish: '已完成',
};

/**
 * Must cover the stored states as well as those that shownStatus returns, because reported
 * problems use the former and waybill rows the latter.
 */
export const waybillTexts: Record<string, string> = {
  refused: '被拒绝',
  backout: '已撤销',
  waitAccept: '待接单',
  goingLoad: '待到装货点',
  loadable: '未装车',
  onRoad: '运输中',
  arrived: '已到站',
  acceptance: '已签收',
  carrierRefused: '被退回',
};

export const reservationTexts: Record<string, string> = {
  priced: '待确认',
  winning: '待派车',
  bidders: '已拒绝',
  closed: '已关闭',
  assginTurcked: '已派车',
};

export const troubleTexts: Record<string, string> = {
  closed: '已关闭',
  undisposed: '待处理',
  noGoods: '无货',
  rebilling: '已重开单',
};
