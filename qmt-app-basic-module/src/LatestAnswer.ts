import { makeAutoObservable, runInAction } from 'mobx';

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
  /** The newest question got no answer. */
  hasFailed = false;
  private asked = 0;

  constructor() {
    makeAutoObservable<this, 'asked'>(this, { asked: false });
  }

  /** Says whether the answer came and still counted. */
  async take<Answer>(request: Promise<Answer>, use: (answer: Answer) => void) {
    const isCurrent = this.ask();
    const answer = await request.then(
      value => ({ value }),
      () => undefined,
    );
    if (!isCurrent()) return false;
    runInAction(() => {
      this.hasFailed = !answer;
      if (!answer) return;
      use(answer.value);
      this.isAnswered = true;
    });
    return !!answer;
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
    this.hasFailed = false;
  }
}
