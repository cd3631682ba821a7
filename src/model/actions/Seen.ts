import { compareStructural } from 'mobx';
import type { ReactNode } from 'react';
import { Toast } from '../../platform/Toast';

/** The texts of a dialog with a question. */
export interface Question {
  content?: ReactNode;
  title?: string;
  hideTitle?: boolean;
}

/** A record that other users can change while this user looks at it. */
export interface Seen<Value = unknown> {
  /** The record as it was on the screen when the button was pressed. */
  record: Value;
  /** Reads the record from the server again. */
  read: () => Promise<Value>;
  /**
   * Called if the record has changed. It updates the form and answers the question for the user. A question with
   * empty `content` is not shown, and the request is sent. Without a question, nothing is sent, because the form
   * already shows the change.
   */
  differs(now: Value): Question | undefined;
}

/** Reads the record again before a request. Answers true if it is unchanged, or if the user agrees to the change. */
export async function stillStands(
  { record, read, differs }: Seen,
  confirmed: (question: Question) => Promise<boolean>,
  isWanted = () => true,
) {
  for (let known = record; ; ) {
    const endLoading = Toast.loading('请稍后···');
    const now = await read().finally(endLoading);
    if (compareStructural(known, now)) return true;
    if (!isWanted()) return false;
    const question = differs(now);
    if (!question || !(await confirmed(question))) return false;
    if (question.content === '') return true;
    known = now;
  }
}
