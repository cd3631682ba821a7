/*
 * Answers requests about the rating of a waybill: the criteria to rate by, one rating already
 * given, and the posts that add a rating or an appeal. Each handler takes its data from the call
 * and leaves the rules to the evaluation module.
 */
import type { AddEvaluateInput } from '../../../src/api/bill/EvaluateServiceServiceProxy';
import type { EvaluateDirectionEnum } from '../../../src/enums/SharedEnums';
import type { Call, Service } from '../../Service';
import * as evaluation from '../../world/evaluation';
import { visibleWaybill } from '../../world/waybill';
import { describeEvaluation } from '../answers/evaluation';

export const EvaluateService: Service = {
  get: {
    // The ids come from the position in the criteria list, so the first one gets "1". Reordering a
    // list changes what an id refers to.
    EvaluateConfigOuput: ({ input }: Call<{ direction: EvaluateDirectionEnum }>) =>
      evaluation.criteria[input.direction].map((name, at) => ({
        evaluateConfig: { id: String(at + 1), name },
      })),
    // The waybill is looked up for the caller first, and its own id goes into the search. Without
    // a rating the answer is null.
    GetEvaluateDetail({
      world,
      caller,
      input,
    }: Call<{ ConsignmentId: string; Direction: EvaluateDirectionEnum }>) {
      const { id } = visibleWaybill(world, caller, input.ConsignmentId);
      const given = evaluation.evaluationOf(world, id, input.Direction);
      return given ? describeEvaluation(given) : null;
    },
  },
  post: {
    AddEvaluateInfo({ world, caller, input }: Call<AddEvaluateInput>) {
      evaluation.rateDriver(world, caller, input);
    },
    UpdateEvaluateInfo: ({ world, caller, input }: Call<{ evaluateId: string; cotent: string }>) =>
      evaluation.appealAsShipper(world, caller, input.evaluateId, input.cotent),
  },
};
