import { makeAutoObservable, observableRef, runInAction } from 'mobx';

/** Data for a form row. It is loaded when the form opens. If that fails, the row loads it again. */
export class Loaded<Value> {
  value?: Value;
  private latest?: Promise<Value>;

  constructor(private readonly ask: () => Promise<Value>) {
    makeAutoObservable<this, 'ask' | 'latest'>(
      this,
      { value: observableRef, ask: false, latest: false },
      { autoBind: true },
    );
  }

  async load() {
    const request = this.ask();
    this.latest = request;
    try {
      const value = await request;
      if (this.latest === request)
        runInAction(() => {
          this.value = value;
        });
      return value;
    } finally {
      if (this.latest === request) this.latest = undefined;
    }
  }

  /** Answers the loaded value or the running request. If there is neither, starts a new request. */
  get() {
    return this.value === undefined ? (this.latest ?? this.load()) : Promise.resolve(this.value);
  }

  /** Shows no error. If it fails, the row shows the error later. */
  prepare() {
    this.load().catch(() => {});
  }
}
