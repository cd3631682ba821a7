import dayjs from 'dayjs';
import { timeText } from '../Lists';
import type { FeedbackThread, Message } from '../PlatformData';
import { carsOf } from '../world/fleet';
import { ordersOf, sourcesOf, waybillsOf } from '../world/lists';
import type { Caller } from '../world/rights';
import { bidPrice, sourceOf, stateOfSource } from '../world/state';
import type { World } from '../world/World';
import { weightText } from '../world/waybill';

const ago = (days: number, time: string) =>
  timeText(`${dayjs().subtract(days, 'day').format('YYYY-MM-DD')} ${time}`);

type News = [time: string, title: string, content: string];

const callerOf = (enterpriseId: string): Caller => ({ enterpriseId, rights: new Set() });

/** The messages to a shipper about its loads. */
function shipperNews(world: World, enterpriseId: string): News[] {
  const caller = callerOf(enterpriseId);
  const saturday = dayjs().subtract(4, 'day').day(6).format('M月D日');
  const news: News[] = [
    [
      ago(4, '08:05:00'),
      '平台维护通知',
      `系统将于${saturday}（周六）23:00 至次日 02:00 升级，期间无法发布货源，请提前安排。`,
    ],
    [ago(23, '14:03:19'), '审核已通过', '贵公司更新的企业资料已审核通过。'],
  ];
  const [signed] = waybillsOf(world, caller, { identity: 'shipper', status: 'acceptance' });
  if (signed) {
    const { orderReceiving } = sourceOf(world, signed).form;
    const amount = weightText(world, signed);
    const what = `运单 ${signed.billCode} 已由${orderReceiving.name}签收${amount}，请及时确认回单。`;
    news.push([signed.statusTime, '运单已签收', what]);
  }
  const accepted = ordersOf(world, caller, { identity: 'shipper', status: 'running' }).at(-1);
  if (accepted) {
    const { billCode, form } = world.sources.get(accepted.sourceId)!;
    const { orderDelivery, orderReceiving, orderDetails } = form;
    const load = `${orderDetails.goodsName} ${accepted.planQty}${orderDetails.unitName}`;
    const way = `${orderDelivery.shortArea}至${orderReceiving.shortArea}`;
    const carrier = world.enterprises.get(accepted.carrierId)!.name;
    news.push([accepted.statusTime, '承运方已接单', `${carrier}已接受货源 ${billCode}，${load}，${way}。`]);
  }
  for (const source of sourcesOf(world, caller, { status: 'toCarrier' })) {
    const { residueQty = 0 } = stateOfSource(world, source);
    const { orderRequire, orderDetails } = source.form;
    const time = timeText(dayjs(orderRequire.deliveryTime).subtract(36, 'hour'));
    if (residueQty <= 0 || time > world.now()) continue;
    const end = dayjs(orderRequire.deliveryTime).format('M月D日 H:mm');
    const rest = `仍有${residueQty}${orderDetails.unitName}未指派`;
    const what = `货源 ${source.billCode} 的提货截止时间为 ${end}，${rest}。`;
    news.push([time, '货源即将到期', what]);
    break;
  }
  return news;
}

/** The messages to a carrier about its orders and its fleet. */
function carrierNews(world: World, enterpriseId: string): News[] {
  const caller = callerOf(enterpriseId);
  const news: News[] = [];
  const [given] = ordersOf(world, caller, { identity: 'carrier', status: 'waitAccept' });
  if (given) {
    const shipper = world.enterprises.get(world.sources.get(given.sourceId)!.ownerId)!.name;
    const what = `${shipper}向您指派了承运订单 ${given.billCode}，请及时处理。`;
    news.push([given.orderDate, '您有新的承运订单', what]);
  }
  const [loading] = waybillsOf(world, caller, { identity: 'carrier', status: 'loadable' });
  if (loading) {
    const { name } = world.drivers.get(loading.driverId)!;
    const car = world.cars.get(loading.carId)!.plateNumber;
    const where = sourceOf(world, loading).form.orderDelivery.name;
    news.push([loading.statusTime, '司机已到达提货地', `司机${name}（${car}）已到达${where}，等待装货。`]);
  }
  const won = world.bids.all().find(bid => bid.carrierId === enterpriseId && bid.status === 'winning');
  if (won) {
    const source = world.sources.get(won.sourceId)!;
    const price = bidPrice(world, source, won.price);
    const what = `您对货源 ${source.billCode} 的报价${price}已中标，请尽快派车。`;
    news.push([won.time, '竞价结果', what]);
  }
  const car = carsOf(world, enterpriseId).find(({ auditState }) => auditState === 'audited');
  if (car) {
    const end = dayjs(car.papers.drivinglicenseEndTime).format('YYYY年M月D日');
    const what = `车辆${car.plateNumber}更新的资料已审核通过，行驶证有效期至 ${end}。`;
    news.push([ago(15, '13:30:00'), '审核已通过', what]);
  }
  return news;
}

/** For each account, the two newest messages are unread. */
const messagesFor = (account: number, news: News[]): Message[] =>
  news
    .sort(([a], [b]) => b.localeCompare(a))
    .map(([creationTime, title, content], at) => ({
      id: `message-${account}-${at + 1}`,
      accountId: `account-${account}`,
      title,
      content,
      creationTime,
      isRead: at > 1,
    }));

export const sampleMessages = (world: World) => [
  ...[1, 4, 8, 9].flatMap(at => messagesFor(at, shipperNews(world, `enterprise-${at}`))),
  ...messagesFor(2, carrierNews(world, 'enterprise-2')),
  ...messagesFor(3, [...shipperNews(world, 'enterprise-3'), ...carrierNews(world, 'enterprise-3')]),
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
