import { compareStructural } from 'mobx';
import type { ReactNode } from 'react';
import { Toast } from '../../platform/Toast';

/** What a dialog asks before something is sent. */
export interface Question {
  content?: ReactNode;
  title?: string;
  hideTitle?: boolean;
}

/** A record that others can change while the user looks at it. */
export interface Seen<Value = unknown> {
  /** As it stood before the user when he pressed. */
  record: Value;
  /** Asks the server for the same again. */
  read: () => Promise<Value>;
  /**
   * Takes what is new into the form and answers the question to ask with it: one without content where it makes no
   * difference to the user, none where the form shows it by itself: then nothing is sent.
   */
  differs(now: Value): Question | undefined;
}

/** Tells whether the user's answer still holds for the record as it is now, and whether he still wants it at all. */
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
