import { makeAutoObservable, observableRef, runInAction } from 'mobx';

/**
 * Uses only the answer to the newest request, as an older answer may come later. A failure changes no data.
 *
 *     this.details.take(api.getDetail(id), detail => {
 *       this.detail = detail;
 *     });
 */
export class LatestAnswer {
  /** An answer has come, even if it was empty. */
  isAnswered = false;
  /** Why the newest request failed. */
  failure: unknown = undefined;
  private asked = 0;
  private newest: Promise<unknown> = Promise.resolve();

  constructor() {
    makeAutoObservable<this, 'asked' | 'newest'>(this, {
      failure: observableRef,
      asked: false,
      newest: false,
    });
  }

  /** False if the newest request failed: then the data is older, and must be loaded again. */
  get isUpToDate() {
    return this.isAnswered && !this.failure;
  }

  /** Answers whether the request succeeded and was still the newest. */
  take<Answer>(request: Promise<Answer>, use: (answer: Answer) => void) {
    const taken = this.wait(request, use);
    this.newest = taken;
    return taken;
  }

  /** Resolves after the newest request, whether it succeeded or failed, even if that begins only meanwhile. */
  async settled() {
    for (let last: unknown; last !== this.newest; ) {
      last = this.newest;
      await last;
    }
  }

  private async wait<Answer>(request: Promise<Answer>, use: (answer: Answer) => void) {
    const isCurrent = this.ask();
    const answer = await request.then(
      value => ({ value }),
      (failure: unknown) => ({ failure }),
    );
    if (!isCurrent()) return false;
    return runInAction(() => {
      this.failure = 'failure' in answer ? answer.failure : undefined;
      if (!('value' in answer)) return false;
      use(answer.value);
      this.isAnswered = true;
      return true;
    });
  }

  /** For several requests in a row: answers a function that tells whether no newer one has begun. */
  ask() {
    const question = ++this.asked;
    return () => question === this.asked;
  }

  /** Drops the running request, for example when the record is closed or the session ends. */
  forget() {
    this.asked++;
    this.newest = Promise.resolve();
    this.isAnswered = false;
    this.failure = undefined;
  }
}
