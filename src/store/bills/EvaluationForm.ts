import { makeAutoObservable } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { DealData } from '../../model/actions/DealData';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

/** The number of stars at first. */
const FAIR = 3;

interface Item {
  id: string | number;
  title: string;
  star: number;
}

/** The form in which a shipper rates the driver of a waybill. */
export class EvaluationForm {
  otherOpinions = '';

  private constructor(readonly items: Item[]) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  static async load() {
    const configured = await BillReview.getEvaluateService().evaluateConfigOuput('shipper');
    return new EvaluationForm(
      (configured ?? []).map(({ evaluateConfig }) => ({
        id: evaluateConfig?.id ?? 0,
        title: evaluateConfig?.name ?? '',
        star: FAIR,
      })),
    );
  }

  /** If all items have fewer stars than `FAIR`, the rating is a complaint. */
  get isComplaint() {
    return this.items.length > 0 && this.items.every(({ star }) => star < FAIR);
  }

  /** Whether the user has changed anything in the form. */
  get isFilledIn() {
    return !!this.otherOpinions || this.items.some(({ star }) => star !== FAIR);
  }

  clear() {
    this.otherOpinions = '';
    for (const item of this.items) item.star = FAIR;
  }

  rate(item: number, star: number) {
    this.items[item].star = star;
  }

  setOpinions(text: string) {
    this.otherOpinions = text;
  }

  submit(consignmentId: string, onDone: () => void): DealData {
    const { items, isComplaint, otherOpinions } = this;
    const scores = items.map(({ id: evaluateConfigId, star: score }) => ({ evaluateConfigId, score }));
    Toast.loading('正在提交···');
    return {
      requestPromise: () =>
        BillReview.getEvaluateService().addEvaluateInfo({
          consignmentId,
          evaluateDirection: 'shipper',
          evaluateStatus: isComplaint ? 'complaint' : 'evaluate',
          otherOpinions,
          scores,
        }),
      dealResponse() {
        Toast.success('评价成功');
        onDone();
      },
      leadOn: Router.pop,
    };
  }
}
