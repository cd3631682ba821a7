/*
 * Stores the ratings that shipper and driver give each other for a waybill, and settles the
 * complaints among them. Both kinds of rating end in `add`, which applies the common rules. A
 * complaint starts as 'pendingDisposal', may receive one statement from the rated side, and
 * becomes 'processed' through `handle`. Functions for the shipper check the caller through
 * `ownWaybill`, while those for the driver receive the waybill and check no caller.
 */
import type { AddEvaluateInput } from '../../src/api/bill/EvaluateServiceServiceProxy';
import type { EvaluateDirectionEnum, HandleResultEnum } from '../../src/enums/SharedEnums';
import { notifyParties } from './dispatch';
import type { Evaluation, Waybill } from './Records';
import { notAllowed, notFound, outOfTurn, Refusal } from './Refusal';
import type { Caller } from './rights';
import { checkTurn } from './Step';
import { isShipper, sourceOf } from './state';
import type { World } from './World';
import { visibleWaybill } from './waybill';

/** The criteria of a rating, by who rates. */
export const criteria: Record<EvaluateDirectionEnum, string[]> = {
  shipper: ['服务态度', '运输时效', '货物完好'],
  driverToShipper: ['装卸效率', '信息准确', '现场配合'],
};

export const evaluationOf = (world: World, waybillId: string, direction: EvaluateDirectionEnum) =>
  world.evaluations.of('waybillId', waybillId).find(each => each.direction === direction);

type Rating = Pick<Evaluation, 'direction' | 'status' | 'scores' | 'otherOpinions'>;

/** Shipper and driver can each rate a signed waybill once. */
function add(world: World, waybill: Waybill, rating: Rating) {
  checkTurn(['acceptance'], waybill.status);
  if (evaluationOf(world, waybill.id, rating.direction)) throw outOfTurn();
  // `every` is true for an empty list, hence the test of the length. A single score of 0 or 6
  // rejects the whole rating.
  const isWhole = rating.scores.length > 0 && rating.scores.every(({ score }) => score >= 1 && score <= 5);
  if (!isWhole) throw new Refusal('请完成评分');
  notifyParties(world, waybill);
  // Only a complaint waits for a decision. A plain rating stays at 'none', so `state` and `handle`
  // refuse it.
  return world.evaluations.add({
    ...rating,
    waybillId: waybill.id,
    handleStatus: rating.status === 'complaint' ? 'pendingDisposal' : 'none',
    handleResult: 'none',
    examineReason: '',
    statement: '',
    time: world.now(),
  });
}

/**
 * Seeing the waybill is not enough: the caller must be a shipper of its source and also hold the
 * right.
 */
function ownWaybill(world: World, caller: Caller, id: string) {
  const waybill = visibleWaybill(world, caller, id);
  const isOwn = isShipper(sourceOf(world, waybill), caller.enterpriseId);
  if (!isOwn || !caller.rights.has('ConsignmentIndexForOrder')) throw notAllowed();
  return waybill;
}

export function rateDriver(world: World, caller: Caller, input: AddEvaluateInput) {
  const waybill = ownWaybill(world, caller, input.consignmentId);
  const names = criteria.shipper;
  // The ids count from 1, so "2" selects the second criterion. An id outside the list gives an
  // empty name.
  const scores = input.scores.map(({ evaluateConfigId, score }) => ({
    name: names[Number(evaluateConfigId) - 1] ?? '',
    score,
  }));
  const { evaluateStatus: status, otherOpinions } = input;
  return add(world, waybill, { direction: 'shipper', status, otherOpinions, scores });
}

export function rateShipper(
  world: World,
  waybill: Waybill,
  scores: number[],
  { complaint = false, text = '' },
) {
  // Gaps are filled with the first score: [4, 3] becomes 4, 3, 4. An empty list gives 5 for each
  // criterion, or 2 in a complaint.
  return add(world, waybill, {
    direction: 'driverToShipper',
    status: complaint ? 'complaint' : 'evaluate',
    otherOpinions: text,
    scores: criteria.driverToShipper.map((name, at) => ({
      name,
      score: scores[at] ?? scores[0] ?? (complaint ? 2 : 5),
    })),
  });
}

/** The other side answers a complaint. Possible only once, and before the platform decides. */
function state(world: World, evaluation: Evaluation | undefined, text: string) {
  // A missing evaluation fails the first test too, so `appealAsDriver` can pass on its search
  // result unchecked.
  if (evaluation?.handleStatus !== 'pendingDisposal' || evaluation.statement) throw outOfTurn();
  if (!text) throw new Refusal('请输入申诉内容');
  evaluation.statement = text;
  notifyParties(world, world.waybills.get(evaluation.waybillId)!);
  return evaluation;
}

export function appealAsShipper(world: World, caller: Caller, id: string, text: string) {
  const evaluation = world.evaluations.get(id);
  if (!evaluation) throw notFound();
  ownWaybill(world, caller, evaluation.waybillId);
  // A shipper answers the driver's complaint, not its own.
  if (evaluation.direction !== 'driverToShipper') throw notAllowed();
  state(world, evaluation, text);
}

export const appealAsDriver = (world: World, waybill: Waybill, text: string) =>
  state(world, evaluationOf(world, waybill.id, 'shipper'), text);

/** The platform decides on a complaint. */
export function handle(
  evaluation: Evaluation | undefined,
  handleResult: Extract<HandleResultEnum, 'veto' | 'establish'>,
  examineReason: string,
) {
  // The decision does not need a statement. Once it is made, a second decision and a late
  // statement are both refused.
  if (evaluation?.handleStatus !== 'pendingDisposal') throw outOfTurn();
  return Object.assign(evaluation, { handleStatus: 'processed', handleResult, examineReason });
}
