import { makeAutoObservable, observable } from 'mobx';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import type { Refusal } from '../../api/Refusal';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { AccountSession } from '../AccountSession';
import type { DealData } from './DealData';
import type { PressedForm } from './PressedForm';

interface Note {
  begin(): void;
  end(): void;
}

interface Sending {
  onLateFailure: (reason: unknown) => void;
  /** The scene of the pressed button. `leadOn` runs there. */
  here?: ReturnType<typeof Router.here>;
  /** The form that is sent. If the user has changed it before a late answer, `leadOn` does not close it. */
  form?: Pick<PressedForm, 'isWanted' | 'isSame' | 'keep'>;
  /** For a change that must not be made twice, see `Doubt`. */
  note?: Note;
}

/** Locks the buttons during an action. All buttons with the same subject are locked together, on every screen. */
class Locks {
  private readonly running = observable.map<string, true>();
  /** Subjects with a request that has exceeded the time limit. Its answer may still come. */
  private readonly overdue = new Set<string>();
  /** Subjects whose last change has an unknown result: no answer came, or the payment continues on the bank's page. */
  private readonly doubtful = new Map<string, Note | undefined>();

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
  async send(subject: string, data: DealData, { onLateFailure, here = Router.here(), form, note }: Sending) {
    const earlier = this.doubtful.has(subject) ? await data.lookUp?.() : undefined;
    // The action may have shown a loading toast.
    if (earlier == null && form?.isWanted() === false) return Toast.hideLoading();
    const request = earlier == null ? data.requestPromise() : Promise.resolve(earlier);
    if (!request) return;
    note?.begin();

    const isSameSession = AccountSession.current();
    const end = () => {
      this.doubtful.delete(subject);
      note?.end();
    };
    const handle = async (answer: unknown, isLate = false) => {
      // Usually the page stands still until the time limit. But an open keyboard or wheel may still change the form.
      const isSame = () => !form || form.isSame();
      // A closed form has lost its values.
      const mayLead = !here.isOpen() || isSame();
      const isLeading = here.isOnTop() && mayLead;
      const isGoingOn = !!data.goesOn?.(answer);
      // The user may miss a late answer, so the next press asks.
      if (isGoingOn || !mayLead || (isLate && !isLeading)) this.doubtful.set(subject, note);
      else end();
      const { current: earlier } = Toast;
      await data.dealResponse(answer);
      const isTold = Toast.isSaying && Toast.current !== earlier;
      // The user is on another screen, which may show the old data.
      if (!here.isOnTop()) DataChanges.refreshSoon();
      if (!data.leadOn) return;
      // Often only the next screen shows the success.
      if (!isLeading && !isGoingOn && !isTold) Toast.success('上一次提交已成功');
      if (!mayLead) return;
      // On another scene, the user may still choose something for the form.
      form?.keep();
      here.lead(() => {
        if (isSame()) data.leadOn?.(answer);
      });
    };
    const fail = (reason: Refusal) => {
      if (!reason?.isUnknown) end();
      // After a logout, the next user has nothing to do with it.
      else if (isSameSession()) this.doubtful.set(subject, note);
      throw reason;
    };
    const answer = await request.catch((reason: Refusal) => {
      if (reason?.late) {
        this.overdue.add(subject);
        reason.late
          // After a logout, the answer is ignored.
          .then(late => (isSameSession() ? handle(late, true) : undefined), fail)
          .catch(onLateFailure)
          .finally(() => this.overdue.delete(subject));
      }
      return fail(reason);
    });
    await handle(answer);
  }
}

export const ActionLocks = new Locks();
