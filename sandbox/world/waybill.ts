import type {
  AddCarrierAcceptanceInput,
  TransportNodeRecord,
  UpdateReceiveAddressInput,
} from '../../src/api/bill/ConsignmentServiceProxy';
import type { TransportNodeInput } from '../../src/api/bill/ReceiptServiceProxy';
import type { TransportStatusEnum } from '../../src/enums/SharedEnums';
import { times, toNumber } from './decimals';
import { note, notifyParties } from './dispatch';
import { reachSplitPoint, returnAdvance } from './prepayment';
import type { Waybill } from './Records';
import { notAllowed, notFound, outOfTurn, Refusal } from './Refusal';
import type { Caller } from './rights';
import { check, checkTurn, type Step } from './Step';
import {
  dispatcherOf,
  isRevocable,
  isShipper,
  isSignable,
  orderOf,
  returnBillOf,
  sourceOf,
  unitNameOf,
  unitOf,
} from './state';
import type { World } from './World';

export const unitOfWaybill = (world: World, waybill: Waybill) =>
  orderOf(world, waybill)?.unit ?? unitOf(world, sourceOf(world, waybill));

/** The signed quantity, or before that the loaded one, such as "32.4吨". */
export function weightText(world: World, waybill: Waybill) {
  const weighed = (name: TransportStatusEnum) => waybill.nodes.find(({ node }) => node === name);
  const { unitAmount, tonNumber } = (weighed('acceptance') ?? weighed('onRoad'))!;
  const unit = unitOfWaybill(world, waybill);
  return unit === 'cube'
    ? `${tonNumber}吨`
    : `${unitAmount}${unitNameOf(world, sourceOf(world, waybill), unit)}`;
}

/** The waybill, if the caller is its dispatcher or shipper. */
export function visibleWaybill(world: World, { enterpriseId }: Caller, id: string) {
  const waybill = world.waybills.get(id);
  if (!waybill) throw notFound();
  const isSeen =
    dispatcherOf(world, waybill) === enterpriseId || isShipper(sourceOf(world, waybill), enterpriseId);
  if (!isSeen) throw notFound();
  return waybill;
}

/** The waybill, if the caller has dispatched it. */
export function sentWaybill(world: World, caller: Caller, id: string) {
  const waybill = visibleWaybill(world, caller, id);
  if (dispatcherOf(world, waybill) !== caller.enterpriseId) throw notAllowed();
  return waybill;
}

function enter(world: World, waybill: Waybill, status: TransportStatusEnum) {
  waybill.status = status;
  waybill.statusTime = world.now();
}

/** After the end of a transport, its reported problems need no answer. */
function endTroubles(world: World, waybill: Waybill) {
  for (const trouble of world.troubles.of('waybillId', waybill.id)) {
    if (trouble.replyerStatus === 'undisposed') trouble.replyerStatus = 'closed';
    if (trouble.shipperStatus === 'confirmable') trouble.shipperStatus = 'none';
  }
}

/** Cancels a waybill. Its quantity can be dispatched again, and the prepayment is returned. */
export function cancelWaybill(world: World, waybill: Waybill, status: 'refused' | 'backout', reason: string) {
  enter(world, waybill, status);
  waybill.refuseReason = reason;
  const [name, told] =
    status === 'refused' ? ['司机拒单', '司机拒绝了运单'] : ['运单撤销', '派车方撤销了运单'];
  note(world, waybill, name, `${told}：${reason}`, { refuseReason: reason });
  returnAdvance(world, waybill);
  endTroubles(world, waybill);
}

/** The receiver has signed. Creates the return bill, or sends a refused one again. */
function signed(world: World, waybill: Waybill) {
  enter(world, waybill, 'acceptance');
  endTroubles(world, waybill);
  const time = world.now();
  const bill = returnBillOf(world, waybill);
  if (bill) Object.assign(bill, { status: 'driverSended', lastModificationTime: time });
  else
    world.returnBills.add({
      waybillId: waybill.id,
      status: 'driverSended',
      signTime: time,
      lastModificationTime: time,
      refusedReason: '',
      remark: '',
    });
  reachSplitPoint(world, waybill, 'acceptance');
}

/** Sends a message to the shipper and to the dispatcher. If they are the same, only one. */
function tellSides(world: World, waybill: Waybill, title: string, content: string) {
  const source = sourceOf(world, waybill);
  const dispatcher = dispatcherOf(world, waybill);
  world.writeShippers(source, title, content);
  if (!isShipper(source, dispatcher)) world.write(dispatcher, title, content);
}

const driverName = (world: World, { driverId }: Waybill) => world.drivers.get(driverId)!.name;

/** The driver accepts the waybill. */
export function accept(world: World, waybill: Waybill) {
  checkTurn(['waitAccept'], waybill.status);
  enter(world, waybill, 'goingLoad');
  note(world, waybill, '司机接单', `${driverName(world, waybill)}已接单，正在前往装货点`);
  reachSplitPoint(world, waybill, 'goingLoad');
}

export function refuse(world: World, waybill: Waybill, reason = '时间安排不开') {
  checkTurn(['waitAccept'], waybill.status);
  cancelWaybill(world, waybill, 'refused', reason);
  world.write(
    dispatcherOf(world, waybill),
    '司机已拒单',
    `${driverName(world, waybill)}拒绝了运单 ${waybill.billCode}：${reason}`,
  );
}

export interface Reached {
  quantity?: number;
  /** The weight, for goods that are counted in cars or pieces. */
  tons?: number;
  /** File ids. The default is a sample picture of a weighing slip. */
  pictures?: string;
}

const way: Partial<Record<TransportStatusEnum, [next: TransportStatusEnum, name: string, told: string]>> = {
  goingLoad: ['loadable', '到达装货点', '已到达装货点，等待装货'],
  loadable: ['onRoad', '装货完成', '正在前往卸货点，已装货'],
  onRoad: ['arrived', '到达卸货点', '已到达卸货点，等待卸货'],
  arrived: ['acceptance', '已签收', '货物已签收'],
};

/** The quantity in the unit of the goods and in tonnes. The default for the signature is the loaded quantity. */
function weigh(world: World, waybill: Waybill, { quantity, tons }: Reached) {
  if ([quantity, tons].some(value => value !== undefined && !(value > 0)))
    throw new Refusal('请输入正确的数量');
  const loaded = waybill.nodes.find(each => each.node === 'onRoad');
  const unit = unitOfWaybill(world, waybill);
  if (unit === 'cube') return { unitAmount: 1, tonNumber: tons ?? quantity ?? loaded?.tonNumber ?? 30 };
  const isInTons = unit === 'ton';
  const unitAmount = quantity ?? (isInTons ? tons : undefined) ?? loaded?.unitAmount ?? waybill.planQty;
  if (isInTons) return { unitAmount, tonNumber: unitAmount };
  const { proportion } = sourceOf(world, waybill).form.orderDetails;
  return { unitAmount, tonNumber: tons ?? times(unitAmount, toNumber(proportion) || 1) };
}

/** The driver reaches the next node. The last one is the signature. */
export function reachNextNode(world: World, waybill: Waybill, reached: Reached = {}) {
  const step = way[waybill.status];
  if (!step) throw outOfTurn();
  const [next, name, told] = step;
  const isWeighed = next === 'onRoad' || next === 'acceptance';
  const weight = isWeighed ? weigh(world, waybill, reached) : { unitAmount: 0, tonNumber: 0 };

  const record: TransportNodeRecord = {
    node: next,
    transportTime: world.now(),
    unitType: unitOfWaybill(world, waybill),
    ...weight,
    attachs: reached.pictures ?? (isWeighed ? `pound:${weight.tonNumber}` : ''),
  };
  if (next === 'acceptance') record.transportCode = waybill.billCode.slice(-8);
  waybill.nodes.push(record);
  const weighed = isWeighed ? weightText(world, waybill) : '';
  note(world, waybill, name, told + weighed, { attachs: record.attachs });
  if (next === 'acceptance') {
    signed(world, waybill);
    tellSides(world, waybill, '运单已签收', `运单 ${waybill.billCode} 已签收${weighed}，请及时确认回单。`);
  } else {
    enter(world, waybill, next);
    if (next === 'onRoad') reachSplitPoint(world, waybill, 'onRoad');
  }
}

/** Corrects the signed quantity after a refused return bill. */
export function reweigh(world: World, waybill: Waybill, reached: Reached) {
  const weight = weigh(world, waybill, reached);
  if (reached.quantity === undefined && reached.tons === undefined) return;
  Object.assign(waybill.nodes.find(each => each.node === 'acceptance')!, weight);
}

/** Corrects the records of the nodes. Missing fields keep their values. */
export function correctNodes(
  world: World,
  waybill: Waybill,
  { transportList = [], acceptanceCode }: { transportList?: TransportNodeInput[]; acceptanceCode?: string },
) {
  const unitType = unitOfWaybill(world, waybill);
  for (const { node, transportTime, tonNumber, unitAmount, attachs, remark } of transportList) {
    let record = waybill.nodes.find(each => each.node === node);
    if (!record) {
      record = { node, transportTime, unitType, unitAmount: 0, tonNumber: 0, attachs: '' };
      waybill.nodes.push(record);
    }
    if (transportTime) record.transportTime = transportTime;
    if (tonNumber !== undefined) record.tonNumber = toNumber(tonNumber);
    if (unitAmount !== undefined) record.unitAmount = toNumber(unitAmount);
    if (attachs !== undefined) record.attachs = attachs;
    if (remark !== undefined) record.remark = remark;
    if (node === 'acceptance' && acceptanceCode !== undefined) record.transportCode = acceptanceCode;
  }
}

/** Throws if a loaded or signed quantity is not above 0. */
export function checkNodes(transportList: TransportNodeInput[] = []) {
  for (const { node, tonNumber, unitAmount } of transportList) {
    if (node !== 'onRoad' && node !== 'acceptance') continue;
    if ([tonNumber, unitAmount].some(value => value !== undefined && toNumber(value) <= 0))
      throw new Refusal('请输入正确的数量');
  }
}

/** 一键签收: the dispatcher signs in place of the driver. */
export function sign(world: World, caller: Caller, input: AddCarrierAcceptanceInput) {
  const waybill = sentWaybill(world, caller, input.consignmentId);
  if (!caller.rights.has('AbnormalLimit.AddCarrierAcceptance')) throw notAllowed();
  if (!isSignable(world, waybill)) throw outOfTurn();
  const nodes = new Set(input.transportList.map(({ node }) => node));
  if (!nodes.has('onRoad') || !nodes.has('acceptance')) throw new Refusal('请填写装货和签收信息');
  checkNodes(input.transportList);
  correctNodes(world, waybill, input);
  note(world, waybill, '已签收', `派车方一键签收，${weightText(world, waybill)}`);
  reachSplitPoint(world, waybill, 'onRoad');
  signed(world, waybill);
}

/** The dispatcher cancels a truck that is not loaded yet. */
export function revoke(world: World, caller: Caller, id: string, reason: string) {
  const waybill = sentWaybill(world, caller, id);
  if (!caller.rights.has('AbnormalLimit.UpdateConsignmentToCarrierBackout')) throw notAllowed();
  if (!isRevocable(world, waybill)) throw outOfTurn();
  cancelWaybill(world, waybill, 'backout', reason);
}

const redirection: Step<TransportStatusEnum> = {
  right: 'ConsignmentIndexForOrder',
  from: ['waitAccept', 'goingLoad', 'loadable', 'onRoad'],
};

/** Changes the unloading address of this truck only. */
export function redirect(
  world: World,
  caller: Caller,
  { consignmentID, receiveAddressInput }: UpdateReceiveAddressInput,
) {
  const waybill = visibleWaybill(world, caller, consignmentID);
  check(caller, redirection, waybill.status);
  waybill.receiving = receiveAddressInput;
  notifyParties(world, waybill);
}
