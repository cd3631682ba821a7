import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { untoldText } from '../../api/Refusal';
import { Toast } from '../../platform/Toast';
import type { CommonRow } from '../forms/CommonRow/CommonRow';

/** Says what the user has not been told of a failure yet; the form marks what concerns its rows. */
export function tellFailure(reason: unknown, form?: CommonRow | null) {
  Toast.hideLoading();
  if (reason instanceof Error) BugsnagHelper.notify(reason);
  Toast.show(form && Array.isArray(reason) ? form.takeErrors(reason).join('\n') : untoldText(reason));
}
