import { compareStructural } from 'mobx';
import { CHANGED_SINCE } from '../../api/Refusal';
import type { Place } from '../../platform/SceneTable';
import { Toast } from '../../platform/Toast';
import { contentsOf, isFilledIn } from './contentsOf';

/** The values of a form when its button was pressed. The press counts only as long as they stay the same. */
export class PressedForm {
  private values: unknown;

  constructor(
    private readonly read: () => unknown,
    private readonly here: Place,
  ) {
    this.keep();
  }

  /** Remembers the current values, which the user has seen. */
  keep() {
    this.values = contentsOf(this.read());
  }

  /** `files`: the uploads for which the press has waited. They do not count as a change. */
  isSame(files?: ReadonlySet<string>) {
    return compareStructural(contentsOf(this.read(), files), contentsOf(this.values, files));
  }

  /** Whether the request may still be sent. If not, the user is told. */
  readonly isWanted = (files?: ReadonlySet<string>) => this.mayGoOn(this.isSame(files));

  /** Like `isWanted`, after the form has loaded its defaults. These may only fill in empty fields. */
  isWantedWithDefaults() {
    return this.mayGoOn(isFilledIn(this.values, contentsOf(this.read())));
  }

  private mayGoOn(isUnchanged: boolean) {
    const isOpen = this.here.isOpen();
    if (!isOpen) Toast.info('未提交');
    else if (!isUnchanged) Toast.info(CHANGED_SINCE);
    else this.keep();
    return isOpen && isUnchanged;
  }
}
