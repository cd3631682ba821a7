import { makeAutoObservable, observable } from 'mobx';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import type { Refusal } from '../../api/Refusal';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { AccountSession } from '../AccountSession';
import type { DealData } from './DealData';
import type { Doubt } from './Doubt';
import type { PressedForm } from './PressedForm';

interface Sending {
  onLateFailure: (reason: unknown) => void;
  /** The scene of the pressed button. `leadOn` runs there. */
  here?: ReturnType<typeof Router.here>;
  /** The form that is sent. If the user has changed it before the answer, `leadOn` does not close it. */
  form?: Pick<PressedForm, 'isWanted' | 'isSame' | 'keep'>;
  /** For a change that must not be made twice. */
  doubt?: Doubt;
}

/** Locks the buttons during an action. All buttons with the same subject are locked together, on every screen. */
class Locks {
  private readonly running = observable.map<string, true>();
  /** Subjects with a request that has exceeded the time limit. Its answer may still come. */
  private readonly overdue = new Set<string>();
  /** Subjects whose last change has no answer, or continues on the bank's page. */
  private readonly doubtful = new Map<string, Doubt | undefined>();

  constructor() {
    makeAutoObservable<this, 'running' | 'overdue' | 'doubtful'>(
      this,
      { running: false, overdue: false, doubtful: false },
      { autoBind: true },
    );
    AccountSession.onEnd(() => {
      this.overdue.clear();
      this.doubtful.clear();
    });
  }

  isLocked(subject: string) {
    return this.running.has(subject);
  }

  isOverdue(subject: string) {
    return this.overdue.has(subject);
  }

  /** The result of the last change is unknown. The next press must check it first. */
  isDoubtful(subject: string) {
    return this.doubtful.has(subject);
  }

  lock(subject: string) {
    this.running.set(subject, true);
  }

  free(subject: string) {
    this.running.delete(subject);
  }

  /** The result of the last change is known now. */
  settle(subject: string) {
    this.doubtful.get(subject)?.end();
    this.doubtful.delete(subject);
  }

  /** Sends the request and handles its answer, also one after the time limit. Throws if the request fails. */
  async send(subject: string, data: DealData, { onLateFailure, here = Router.here(), form, doubt }: Sending) {
    const found = this.doubtful.has(subject) ? await data.lookUp?.() : undefined;
    // The action may have shown a loading toast.
    if (found == null && form?.isWanted() === false) return Toast.hideLoading();
    const request = found == null ? data.requestPromise() : Promise.resolve(found);
    if (!request) return;
    this.doubtful.set(subject, doubt);
    doubt?.begin();

    const handle = async (answer: unknown) => {
      // Usually the page stands still until the time limit. But an open keyboard or wheel may still change the form.
      const isSame = !form || form.isSame();
      const goesOn = isSame && here.isOpen() && !!data.goesOn?.(answer);
      if (!goesOn) this.settle(subject);
      // Often only the next screen shows the success. `dealResponse` may replace this text.
      if (data.leadOn && !goesOn && !(isSame && here.isOnTop())) Toast.success('上一次提交已成功');
      await data.dealResponse(answer, goesOn);
      // The user is on another screen, which may show the old data.
      if (!here.isOnTop()) DataChanges.refreshSoon();
      if (!isSame) return;
      // On another scene, the user may still choose something for the form.
      form?.keep();
      here.lead(() => {
        if (!form || form.isSame()) data.leadOn?.(answer);
      });
    };
    const take = (answer: Promise<unknown>): Promise<void> =>
      answer.then(handle, (reason: Refusal) => {
        if (!reason?.isUnknown) this.settle(subject);
        if (reason?.late) {
          this.overdue.add(subject);
          take(reason.late)
            .catch(onLateFailure)
            .finally(() => this.overdue.delete(subject));
        }
        throw reason;
      });
    await take(request);
  }
}

export const ActionLocks = new Locks();
