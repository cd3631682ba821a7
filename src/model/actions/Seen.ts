import { compareStructural } from 'mobx';
import type { ReactNode } from 'react';
import { Toast } from '../../platform/Toast';
import type { PressedForm } from './PressedForm';

/** The texts of a dialog with a question. */
export interface Question {
  content?: ReactNode;
  title?: string;
  hideTitle?: boolean;
}

/** A question without words is not asked: the request is sent. */
export const NO_QUESTION: Question = { content: '' };

/** A record that other users can change while this user looks at it. */
export interface Seen<Value = unknown> {
  /** The record as it was on the screen when the button was pressed. */
  record: Value;
  /** Reads the record from the server again. */
  read: () => Promise<Value>;
  /**
   * Called if the record has changed. It updates the form and answers the question for the user. It answers `NO_QUESTION`
   * if the change makes no difference to him, and nothing if the form already shows it: then nothing is sent.
   */
  follow(now: Value): Question | undefined;
}

/** Reads the record again before a request. Answers true if it is unchanged, or if the user agrees to the change. */
export async function stillStands(
  { record, read, follow }: Seen,
  confirmed: (question: Question) => Promise<boolean>,
  form?: PressedForm,
) {
  for (let known = record; ; ) {
    const now = await read().finally(Toast.loading('请稍后···'));
    if (compareStructural(known, now)) return true;
    if (form?.isWanted() === false) return false;
    const question = follow(now);
    // The question shows what has changed in the form.
    form?.keep();
    if (!question) return false;
    if (!question.content) return true;
    if (!(await confirmed(question))) return false;
    known = now;
  }
}
