import { makeAutoObservable, observableRef } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { mustExist } from '../../api/mustExist';
import { Toast } from '../../platform/Toast';

/** Loads the record of a page. `RecordPage` draws it. */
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

  /** Why the last request failed. */
  get failure() {
    return this.loads.failure;
  }

  /** Loads the record, or loads it again. The old one stays until the new one is there. */
  load() {
    return this.renew().finally(Toast.loading('加载中...'));
  }

  /** Loads the record without a loading toast. */
  async renew() {
    await this.loads.take(mustExist(this.ask()), value => {
      this.value = value;
    });
  }
}
