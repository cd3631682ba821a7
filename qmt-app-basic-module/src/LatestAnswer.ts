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
  /** Resolves after the newest request, whether it succeeded or failed. */
  settled: Promise<unknown> = Promise.resolve();
  private asked = 0;

  constructor() {
    makeAutoObservable<this, 'asked'>(this, { failure: observableRef, asked: false, settled: false });
  }

  /** Answers whether the request succeeded and was still the newest. */
  take<Answer>(request: Promise<Answer>, use: (answer: Answer) => void) {
    const taken = this.wait(request, use);
    this.settled = taken;
    return taken;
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
    this.settled = Promise.resolve();
    this.isAnswered = false;
    this.failure = undefined;
  }
}
