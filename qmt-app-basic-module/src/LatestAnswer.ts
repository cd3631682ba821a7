import { makeAutoObservable, observableRef, runInAction } from 'mobx';

/**
 * Takes the answer to the newest question alone; a failure leaves all as it was.
 *
 *     this.details.take(api.getDetail(id), detail => {
 *       this.detail = detail;
 *     });
 */
export class LatestAnswer {
  /** What was asked for is known, be it that there is nothing. */
  isAnswered = false;
  /** Why the newest question got no answer. */
  failure: unknown = undefined;
  private asked = 0;

  constructor() {
    makeAutoObservable<this, 'asked'>(this, { failure: observableRef, asked: false });
  }

  /** Says whether the answer came and still counted. */
  async take<Answer>(request: Promise<Answer>, use: (answer: Answer) => void) {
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

  /** For what takes more than one request: answers a test whether the question is still the newest. */
  ask() {
    const question = ++this.asked;
    return () => question === this.asked;
  }

  /** Nobody waits any more: the record was closed, the session has ended. */
  forget() {
    this.asked++;
    this.isAnswered = false;
    this.failure = undefined;
  }
}
