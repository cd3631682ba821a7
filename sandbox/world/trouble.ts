import type { AssignTruckOfExceptionInput } from '../../src/api/bill/CarrierOrderServiceProxy';
import type { ExceptionReplyerStatus, ExceptionTypeEnum } from '../../src/enums/SharedEnums';
import { note, send } from './dispatch';
import type { Trouble, Waybill } from './Records';
import { notAllowed, notFound } from './Refusal';
import type { Caller } from './rights';
import { check, checkTurn, type Step } from './Step';
import { dispatcherOf, isShipper, orderOf, sourceOf } from './state';
import type { World } from './World';
import { cancelWaybill, sentWaybill, unitOfWaybill, visibleWaybill } from './waybill';

const steps = {
  ignore: { right: 'AbnormalLimit.UpdateExceptionToIgnore', from: ['undisposed'] },
  giveUp: { right: 'AbnormalLimit.UpdateExceptionToNoGoods', from: ['undisposed'] },
  replace: { right: 'AbnormalLimit.UpdateExceptionToRebilling', from: ['undisposed'] },
} satisfies Record<string, Step<ExceptionReplyerStatus>>;

/** A driver reports a problem. */
export function report(world: World, waybill: Waybill, type: ExceptionTypeEnum, content: string) {
  checkTurn(['goingLoad', 'loadable', 'onRoad', 'arrived'], waybill.status);
  const trouble = world.troubles.add({
    waybillId: waybill.id,
    type,
    content,
    time: world.now(),
    replyerStatus: 'undisposed',
    shipperStatus: orderOf(world, waybill) ? 'none' : 'confirmable',
    reply: '',
    replyer: '',
    replyTime: '',
  });
  note(world, waybill, '司机上报异常', content);
  const { name } = world.drivers.get(waybill.driverId)!;
  world.write(
    dispatcherOf(world, waybill),
    '司机上报异常',
    `${name}上报运单 ${waybill.billCode} 异常：${content}`,
  );
  return trouble;
}

function take(world: World, caller: Caller, id: string, step: keyof typeof steps) {
  const trouble = world.troubles.get(id);
  if (!trouble) throw notFound();
  const waybill = sentWaybill(world, caller, trouble.waybillId);
  check<ExceptionReplyerStatus>(caller, steps[step], trouble.replyerStatus, '该异常已处理');
  return { trouble, waybill };
}

function answer(
  world: World,
  caller: Caller,
  trouble: Trouble,
  given: Pick<Trouble, 'replyerStatus' | 'shipperStatus' | 'reply'>,
) {
  Object.assign(trouble, given, { replyer: caller.person ?? '', replyTime: world.now() });
  note(world, world.waybills.get(trouble.waybillId)!, '派车方处理异常', given.reply);
}

export function ignore(world: World, caller: Caller, id: string, reply: string) {
  const { trouble } = take(world, caller, id, 'ignore');
  answer(world, caller, trouble, { replyerStatus: 'closed', shipperStatus: 'none', reply });
}

/** The dispatcher answers that there are no goods. The shipper has to confirm it. */
export function giveUp(world: World, caller: Caller, id: string) {
  const { trouble, waybill } = take(world, caller, id, 'giveUp');
  answer(world, caller, trouble, { replyerStatus: 'noGoods', shipperStatus: 'confirmable', reply: '无货' });
  world.writeShippers(
    sourceOf(world, waybill),
    '异常待确认',
    `运单 ${waybill.billCode} 被批复为无货，请确认。`,
  );
}

export function confirm(world: World, caller: Caller, id: string) {
  const trouble = world.troubles.get(id);
  if (!trouble) throw notFound();
  const waybill = visibleWaybill(world, caller, trouble.waybillId);
  if (!isShipper(sourceOf(world, waybill), caller.enterpriseId)) throw notAllowed();
  const right = 'AbnormalLimit.UpdateExceptionToShipperConfirm';
  check(caller, { right, from: ['confirmable'] }, trouble.shipperStatus, '该异常已处理');
  trouble.shipperStatus = 'confirmed';
  if (trouble.replyerStatus === 'undisposed') trouble.replyerStatus = 'closed';
  note(world, waybill, '货主确认异常', trouble.reply || trouble.content);
}

/** Another truck replaces the one with the problem, with the same quantity. */
export function replace(
  world: World,
  caller: Caller,
  { exceptionId, truckList: [truck] }: AssignTruckOfExceptionInput,
) {
  const { trouble, waybill } = take(world, caller, exceptionId, 'replace');
  const { parentId, planQty, publicationId, opening } = waybill;
  const load = { parentId, unit: unitOfWaybill(world, waybill), dispatcherId: caller.enterpriseId };
  const successor = send(world, load, { ...truck, planQty }, null);
  Object.assign(successor, { publicationId, opening });
  answer(world, caller, trouble, { replyerStatus: 'rebilling', shipperStatus: 'none', reply: '已重新派车' });
  cancelWaybill(world, waybill, 'backout', `已由运单 ${successor.billCode} 接替`);
  return successor;
}
