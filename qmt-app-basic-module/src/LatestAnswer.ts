/**
 * Tells which answers still count. Each question gives back a function to call when its answer has come:
 *
 *     const counts = this.answers.ask();
 *     const detail = await request;
 *     if (!counts()) return;
 */
export class LatestAnswer {
  private asked = 0;
  private oldestThatCounts = 0;

  /** Asks for something else: answers to earlier questions no longer count. */
  ask() {
    this.forget();
    return this.askAgain();
  }

  /** Asks for the same once more: earlier answers count until a newer one has come. */
  askAgain() {
    const question = ++this.asked;
    return () => {
      if (question < this.oldestThatCounts) return false;
      this.oldestThatCounts = question;
      return true;
    };
  }

  /** Nobody waits any more: the record was closed, the session has ended. */
  forget() {
    this.oldestThatCounts = this.asked + 1;
  }
}
