import { BillReview } from '../../api/BillReview';
import type { EvaluateDetail } from '../../api/bill/EvaluateServiceServiceProxy';
import { MISSING_RECORD, notShown, TROUBLE, textToShow } from '../../api/Refusal';
import type { EvaluateDirectionEnum } from '../../enums/SharedEnums';
import type { DealData } from '../../model/actions/DealData';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

export type Evaluation = Partial<EvaluateDetail>;

/** The rating that one side has given for a waybill. An empty object if there is none. */
export async function findEvaluation(
  waybillId: string,
  direction: EvaluateDirectionEnum,
): Promise<Evaluation> {
  try {
    return (await BillReview.getEvaluateService().getEvaluateDetail(waybillId, direction)) ?? {};
  } catch (reason) {
    if (textToShow(reason) === MISSING_RECORD) return {};
    throw reason;
  }
}

/** Sends the user's answer to a driver's complaint. */
export function appeal(evaluateId: string, text: string): DealData | undefined {
  const fault = (!text && '请填写申述理由') || (!evaluateId && '评价id不存在，请返回后重试');
  if (fault) {
    Toast.show(fault);
    return;
  }
  Toast.loading('正在提交···');
  return {
    requestPromise: () => BillReview.getEvaluateService().updateEvaluateInfo({ evaluateId, cotent: text }),
    dealResponse(isDone) {
      if (!isDone) throw notShown(TROUBLE);
      Toast.success('申述成功');
    },
    leadOn: Router.pop,
  };
}
