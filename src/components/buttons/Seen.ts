import { compareStructural } from 'mobx';
import { Toast } from '../../platform/Toast';
import type { ConfirmConfig } from './useConfirm';

/** A record that others can change while the user looks at it. */
export interface Seen<Value = unknown> {
  /** As it stood before the user when he pressed. */
  record: Value;
  /** Asks the server for the same again. */
  read: () => Promise<Value>;
  /** Answers the question to ask with what is new, or nothing where the form shows that by itself: then nothing is sent. */
  differs(now: Value): ConfirmConfig | undefined;
}

/** Tells whether the user's answer still holds for the record as it is now. */
export async function stillStands(
  { record, read, differs }: Seen,
  confirmed: (question: ConfirmConfig) => Promise<boolean>,
) {
  for (let known = record; ; ) {
    const endLoading = Toast.loading('请稍后···');
    const now = await read().finally(endLoading);
    if (compareStructural(known, now)) return true;
    const question = differs(now);
    if (!question || !(await confirmed(question))) return false;
    known = now;
  }
}
