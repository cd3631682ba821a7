import { makeAutoObservable, observableRef } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { given } from '../../api/given';
import { Toast } from '../../platform/Toast';

/** The record that a page is about. `RecordPage` draws it as soon as it is there. */
export class PageRecord<Value> {
  value?: Value = undefined;
  private readonly loads = new LatestAnswer();

  constructor(private readonly ask: () => Promise<Value>) {
    makeAutoObservable<this, 'ask' | 'loads'>(
      this,
      { value: observableRef, ask: false, loads: false },
      { autoBind: true },
    );
  }

  /** Why it did not come. */
  get failure() {
    return this.loads.failure;
  }

  /** Asks for it, and again for its newest state; until that comes the earlier one stays. */
  async load() {
    const endLoading = Toast.loading('加载中...');
    await this.renew();
    endLoading();
  }

  /** The same without a word. */
  async renew() {
    await this.loads.take(given(this.ask()), value => {
      this.value = value;
    });
  }
}
