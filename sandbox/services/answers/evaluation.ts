/*
 * Converts a stored evaluation to the answer for the app.
 */
import type { EvaluateDetail } from '../../../src/api/bill/EvaluateServiceServiceProxy';
import type { Evaluation } from '../../world/Records';

/**
 * The list of complaints is derived from the scores: a 2 adds an entry with the item's name, a 3
 * adds none. The status texts are not set here, which the Omit in the type records.
 */
export const describeEvaluation = (evaluation: Evaluation) =>
  ({
    id: evaluation.id,
    evaluateStatus: evaluation.status,
    listEvaluateConfigOutPut: evaluation.scores,
    otherOpinions: evaluation.otherOpinions,
    listEvaluateConsignmentDetail: evaluation.scores
      .filter(({ score }) => score < 3)
      .map(({ name }) => ({ title: `${name}不满意` })),
    handleStatus: evaluation.handleStatus,
    handleResult: evaluation.handleResult,
    examineReason: evaluation.examineReason,
    statement: evaluation.statement,
  }) satisfies Omit<EvaluateDetail, 'handleStatus_Text' | 'handleResult_Text'> & { handleResult: string };
