import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { Toast } from '../platform/Toast';
import { textToShow } from './Refusal';

interface Form {
  /** Shows the errors of its own fields, and answers the texts of the others. */
  takeErrors(errors: unknown): string[];
}

/** For an action that needs an answer which has not come. */
export const tellNoAnswer = () => Toast.fail(NetWorkStore.trouble);

/** Shows why an action has failed, if the user has not seen it yet. */
export function tellFailure(reason: unknown, form?: Form | null) {
  Toast.hideLoading();
  BugsnagHelper.notify(reason);
  Toast.show(form && Array.isArray(reason) ? form.takeErrors(reason).join('\n') : textToShow(reason));
}
