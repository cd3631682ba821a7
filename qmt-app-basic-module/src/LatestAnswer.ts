/**
 * Tells whether an answer still counts: only as long as nothing newer has been asked.
 *
 *     const counts = this.answers.ask();
 *     const detail = await request;
 *     if (!counts()) return;
 */
export class LatestAnswer {
  private asked = 0;

  ask() {
    const question = ++this.asked;
    return () => question === this.asked;
  }

  /** Nobody waits any more: the record was closed, the session has ended. */
  forget() {
    this.asked++;
  }
}
