import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { BillReview } from '../../api/BillReview';
import { Toast } from '../../platform/Toast';
import type { SourceSide } from './SourceSide';

/** `thruway` uses motorways, `routine` does not. */
interface Distance {
  thruway: string;
  routine: string;
  metres: number;
}

const known = (value?: number | string) => String(value ?? '').replace('暂无', '');

/** The distance between the two addresses of a load. It is calculated when the user presses the button. */
export class RouteDistance {
  private measured?: { from: string; to: string; distance: Distance } = undefined;
  /** Resolves when the running request has ended. */
  settled: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly delivery: SourceSide,
    private readonly receiving: SourceSide,
  ) {
    makeAutoObservable<this, 'measured' | 'delivery' | 'receiving'>(
      this,
      { measured: observableRef, settled: false, delivery: false, receiving: false },
      { autoBind: true },
    );
  }

  /** Undefined if one of the addresses has changed since. */
  get value() {
    const { from, to, distance } = this.measured ?? {};
    return from === this.delivery.address?.id && to === this.receiving.address?.id ? distance : undefined;
  }

  measure() {
    const answer = this.ask();
    this.settled = answer.catch(() => {});
    return answer;
  }

  private async ask() {
    const from = this.delivery.address;
    const to = this.receiving.address;
    if (!from) return Toast.fail('请选择提货单位地址');
    if (!to) return Toast.fail('请选择收货单位地址');
    const points = [from.longitude, from.latitude, to.longitude, to.latitude].map(Number);
    const answer = await BillReview.getSourceOrderService()
      .computeDistance(...(points as [number, number, number, number]))
      .finally(Toast.loading('正在计算...'));
    const distance = {
      thruway: known(answer.thruwayFristDistanceDescribe),
      routine: known(answer.routineRoadDistanceDescribe),
      metres: Number(known(answer.thruwayFristDistance) || known(answer.routineRoadDistance)),
    };
    runInAction(() => {
      this.measured = { from: from.id, to: to.id, distance };
    });
  }
}
