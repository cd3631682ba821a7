import dayjs from 'dayjs';
import { timeText } from '../Lists';
import type { FeedbackThread, Message } from '../Records';

const ago = (days: number, time: string) =>
  timeText(`${dayjs().subtract(days, 'day').format('YYYY-MM-DD')} ${time}`);

const shipperNews: [days: number, time: string, title: string, content: string][] = [
  [
    1,
    '09:12:05',
    '运单已签收',
    '运单 YD2612210086 已由日照钢铁物流园签收，签收数量 32.46 吨，请及时确认回单。',
  ],
  [
    2,
    '16:40:31',
    '承运方已接单',
    '济南顺达物流有限公司已接受货源 HY2612200031，螺纹钢 180 吨，青岛港至临沂兰山。',
  ],
  [4, '08:05:00', '平台维护通知', '系统将于本周六 23:00 至次日 02:00 升级，期间无法发布货源，请提前安排。'],
  [9, '11:26:48', '货源即将到期', '货源 HY2612130012 的提货截止时间为明日 18:00，仍有 45 吨未派车。'],
  [23, '14:03:19', '资料认证已通过', '贵公司的企业资料已审核通过，现在可以发布货源了。'],
];

const carrierNews: typeof shipperNews = [
  [
    1,
    '10:22:40',
    '您有新的承运订单',
    '青岛海源钢铁贸易有限公司向您指派了承运订单 CY2612210017，请在 2 小时内处理。',
  ],
  [3, '17:15:02', '司机已到达提货地', '司机马师傅（鲁B·6K783）已到达青岛港前湾三期，等待装货。'],
  [6, '09:48:11', '竞价结果', '您对货源 HY2612160008 的报价 86 元/吨已中标，请尽快派车。'],
  [15, '13:30:00', '车辆年检提醒', '鲁A·D2217 的行驶证将在 30 天后到期，请及时更新证照。'],
];

/** The two newest messages of everybody are unread. */
const messagesFor = (account: number, news: typeof shipperNews): Message[] =>
  news.map(([days, time, title, content], at) => ({
    id: `message-${account}-${at + 1}`,
    accountId: `account-${account}`,
    title,
    content,
    creationTime: ago(days, time),
    isRead: at > 1,
  }));

export const sampleMessages = () => [
  ...[1, 4, 8, 9].flatMap(account => messagesFor(account, shipperNews)),
  ...messagesFor(2, carrierNews),
  ...messagesFor(3, [...shipperNews, ...carrierNews]),
];

const thread = (
  account: number,
  number: number,
  rest: Pick<FeedbackThread, 'entries'> & Partial<FeedbackThread>,
): FeedbackThread => ({
  feedBackID: `feedback-${account}-${number}`,
  accountId: `account-${account}`,
  contents: rest.entries[0].contetns,
  operTime: rest.entries[rest.entries.length - 1].datetime_str,
  feedBackStatus: 'notSolve',
  feedBackSpeed: 'submit',
  feedBackEva: 'none',
  hasNews: false,
  ...rest,
});

const says = (
  feedBackFrom: 'fromEnterprise' | 'fromPlate',
  datetime_str: string,
  contetns: string,
): FeedbackThread['entries'][number] => ({ feedBackFrom, datetime_str, contetns, picID: [] });

export const sampleFeedback = () =>
  [1, 2, 3].flatMap(account => [
    thread(account, 1, {
      feedBackSpeed: 'plateReply',
      hasNews: true,
      entries: [
        says('fromEnterprise', ago(1, '15:20:44'), '回单照片上传后显示不清楚，放大也看不清磅单上的数字'),
        says(
          'fromPlate',
          ago(1, '16:02:10'),
          '您好，请把手机放平并靠近磅单重新拍摄，原图会完整保留。如仍不清楚，请告诉我们运单号。',
        ),
      ],
    }),
    thread(account, 2, {
      feedBackStatus: 'solved',
      feedBackSpeed: 'plateReply',
      feedBackEva: 'satisfied',
      entries: [
        says('fromEnterprise', ago(18, '09:10:00'), '希望货源列表可以按提货地筛选'),
        says('fromPlate', ago(18, '10:32:27'), '感谢建议！该功能已列入下个版本。'),
      ],
    }),
    thread(account, 3, {
      entries: [says('fromEnterprise', ago(0, '00:01:00'), '发票抬头需要修改，请问在哪里操作？')],
    }),
  ]);
