import { ThemeColors } from '../ThemeColors';

const { main_color, notice, text_four_auxiliary_color, warn_color } = ThemeColors.color;

const ended = ['已签收', '已完成', '已完结', '竞价结束', '竞价关闭', '抢单结束', '异常'];
const refused = ['被拒绝', '已拒绝', '被退回'];

/** The colours of status texts on cards. */
export class StatusColor {
  static handleStatusColor(text?: string) {
    if (ended.includes(text ?? '')) return text_four_auxiliary_color;
    return refused.includes(text ?? '') ? warn_color : main_color;
  }

  /** For the state of a waybill's insurance. */
  static handleBXTextColor(text?: string) {
    if (text === '投保成功') return '#6ADE9E';
    return text === '已作废' || text === '投保失败' ? notice : main_color;
  }
}
