import { makeAutoObservable, observable } from 'mobx';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import type { Refusal } from '../../api/Refusal';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { AccountSession } from '../AccountSession';
import type { DealData } from './DealData';

interface Note {
  begin(): void;
  end(): void;
}

interface Sending {
  onLateFailure: (reason: unknown) => void;
  /** The scene in which the answer leads on. */
  here?: ReturnType<typeof Router.here>;
  /** Asked right before the request leaves: until then the user may have thought better of it. */
  isWanted?: () => boolean;
  /** Tells whether the form still says what was sent: a late answer does not close what the user has typed since. */
  isAsSent?: () => boolean;
  /** Keeps a change that must not be made twice until its end is known. */
  note?: Note;
}

/** What the buttons act on: all buttons of one subject are locked together, wherever they are drawn. */
class Locks {
  private readonly running = observable.map<string, true>();
  /** Their last request ran out of time and has not ended yet. */
  private readonly overdue = new Set<string>();
  /** Their last request has got no answer, or what it began goes on elsewhere. */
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

  /** The last change to it was made or refused. */
  settle(subject: string) {
    this.doubtful.get(subject)?.end();
    this.doubtful.delete(subject);
  }

  /** Sends a request and handles its answer, even one that comes after the time limit. Failures are thrown. */
  async send(
    subject: string,
    data: DealData,
    { onLateFailure, here = Router.here(), isWanted = () => true, isAsSent = () => true, note }: Sending,
  ) {
    const earlier = this.doubtful.has(subject) ? await data.lookUp?.() : undefined;
    // The action has begun to say that it is sent.
    if (earlier == null && !isWanted()) return Toast.hideLoading();
    const request = earlier == null ? data.requestPromise() : Promise.resolve(earlier);
    if (!request) return;
    note?.begin();
    const letGo = Toast.keepLoading();

    const isSameSession = AccountSession.current();
    const end = () => {
      this.doubtful.delete(subject);
      note?.end();
    };
    const handle = async (answer: unknown, mayLead = () => true) => {
      if (data.goesOn?.(answer)) this.doubtful.set(subject, note);
      else end();
      await data.dealResponse(answer);
      // The user is on another screen, which may show what has changed.
      if (!here.isOnTop()) DataChanges.announce();
      if (data.leadOn) here.lead(() => mayLead() && data.leadOn?.(answer));
    };
    const fail = (reason: Refusal) => {
      if (reason?.isUnknown) this.doubtful.set(subject, note);
      else end();
      throw reason;
    };
    const answer = await request.finally(letGo).catch((reason: Refusal) => {
      if (reason?.late) {
        this.overdue.add(subject);
        reason.late
          // Another user's screens have nothing to do with it.
          .then(late => (isSameSession() ? handle(late, isAsSent) : undefined), fail)
          .catch(onLateFailure)
          .finally(() => this.overdue.delete(subject));
      }
      return fail(reason);
    });
    await handle(answer);
  }
}

export const ActionLocks = new Locks();
