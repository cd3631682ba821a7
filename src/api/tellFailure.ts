import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { Toast } from '../platform/Toast';
import { untoldText } from './Refusal';

interface Form {
  /** Marks what concerns its rows and answers the other texts. */
  takeErrors(errors: unknown): string[];
}

/** For what cannot be decided before the server has answered. */
export const tellNoAnswer = () => Toast.fail(NetWorkStore.trouble);

/** Ends a press that has failed: says what the user has not been told yet. */
export function tellFailure(reason: unknown, form?: Form | null) {
  Toast.hideLoading();
  BugsnagHelper.notify(reason);
  Toast.show(form && Array.isArray(reason) ? form.takeErrors(reason).join('\n') : untoldText(reason));
}
