import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { given } from '../../api/given';
import { Toast } from '../../platform/Toast';

/** The record that a page is about. `RecordPage` draws it as soon as it is there. */
export class PageRecord<Value> {
  value?: Value = undefined;
  isFailed = false;
  /** Why it did not come. */
  reason: unknown;
  private readonly loads = new LatestAnswer();

  constructor(private readonly ask: () => Promise<Value>) {
    makeAutoObservable<this, 'ask' | 'loads'>(
      this,
      { value: observableRef, reason: false, ask: false, loads: false },
      { autoBind: true },
    );
  }

  /** Asks for it, and again for its newest state; until that comes the earlier one stays. */
  async load() {
    const endLoading = Toast.loading('加载中...');
    await this.renew();
    endLoading();
  }

  /** The same without a word. */
  async renew() {
    const isCurrent = this.loads.ask();
    let reason: unknown;
    const value = await given(this.ask()).catch(refusal => {
      reason = refusal;
      return undefined;
    });
    if (!isCurrent()) return;
    runInAction(() => {
      this.value = value ?? this.value;
      this.reason = reason;
      this.isFailed = !this.value;
    });
  }
}
