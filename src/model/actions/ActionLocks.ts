import { makeAutoObservable, observable } from 'mobx';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import type { Refusal } from '../../api/Refusal';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { AccountSession } from '../AccountSession';
import type { DealData } from './DealData';

/** What the buttons act on: all buttons of one subject are locked together, wherever they are drawn. */
class Locks {
  private readonly running = observable.map<string, true>();
  /** Their last request ran out of time and has not ended yet. */
  private readonly overdue = new Set<string>();
  /** Nobody knows whether their last request was carried out. */
  private readonly doubtful = new Set<string>();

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

  /** The next action on it looks at what may have come of the last one. */
  isDoubtful(subject: string) {
    return this.doubtful.has(subject);
  }

  lock(subject: string) {
    this.running.set(subject, true);
  }

  free(subject: string) {
    this.running.delete(subject);
  }

  /** What an answered request has begun goes on elsewhere, such as at a bank: nobody knows yet how it ends. */
  doubt(subject: string) {
    this.doubtful.add(subject);
  }

  /**
   * Sends a request and handles its answer, even one that comes after the time limit. Failures are thrown. What leads on
   * runs `here`, in the scene that asked. `isWanted` is asked last: until then the user may have thought better of it.
   */
  async send(
    subject: string,
    data: DealData,
    onLateFailure: (reason: unknown) => void,
    here = Router.here(),
    isWanted = () => true,
  ) {
    const earlier = this.doubtful.has(subject) ? await data.lookUp?.() : undefined;
    // What the action has begun to say goes with it.
    if (earlier == null && !isWanted()) return Toast.hideLoading();
    const request = earlier == null ? data.requestPromise() : Promise.resolve(earlier);
    if (!request) return;
    const letGo = Toast.keepLoading();

    const isSameSession = AccountSession.current();
    const handle = async (answer: unknown) => {
      this.doubtful.delete(subject);
      await data.dealResponse(answer);
      // Who has gone on looks at something else that it may have changed.
      if (!here.isOnTop()) DataChanges.announce();
      if (data.leadOn) here.lead(() => data.leadOn?.(answer));
    };
    const fail = (reason: Refusal) => {
      if (reason?.isUnknown) this.doubtful.add(subject);
      else this.doubtful.delete(subject);
      throw reason;
    };
    const answer = await request.finally(letGo).catch((reason: Refusal) => {
      if (reason?.late) {
        this.overdue.add(subject);
        reason.late
          // Another user's screens have nothing to do with it.
          .then(late => (isSameSession() ? handle(late) : undefined), fail)
          .catch(onLateFailure)
          .finally(() => this.overdue.delete(subject));
      }
      return fail(reason);
    });
    await handle(answer);
  }
}

export const ActionLocks = new Locks();
