import { makeAutoObservable, observableRef, runInAction } from 'mobx';

/** What a form needs from the server: loaded in advance, and again by the row that needs it while it has not come. */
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

  /** What has come or is on its way; else it is asked for now. */
  get() {
    return this.value === undefined ? (this.latest ?? this.load()) : Promise.resolve(this.value);
  }

  /** Loads in advance, and silently: the row that needs it tells of a failure. */
  prepare() {
    this.load().catch(() => {});
  }
}
