import { makeAutoObservable, observableRef, runInAction } from 'mobx';

/** Something of the server's that a form needs: asked for at once, and again by whoever misses it. */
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
    const value = await request;
    if (this.latest === request)
      runInAction(() => {
        this.value = value;
      });
    return value;
  }

  /** For what is loaded before anybody asks: a failure is told when it is missed. */
  prepare() {
    this.load().catch(() => {});
  }
}
