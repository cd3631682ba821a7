import { makeAutoObservable, observable } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import type { Refusal } from '../../api/Refusal';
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
  }

  isLocked(subject: string) {
    return this.running.has(subject);
  }

  isOverdue(subject: string) {
    return this.overdue.has(subject);
  }

  lock(subject: string) {
    this.running.set(subject, true);
  }

  free(subject: string) {
    this.running.delete(subject);
  }

  /** What an answered request has begun goes on elsewhere, such as at a bank: the next one looks up how it ended. */
  doubt(subject: string) {
    this.doubtful.add(subject);
  }

  /** Sends a request and handles its answer, even one that comes after the time limit. Failures are thrown. */
  async send(subject: string, data: DealData, onLateFailure: (reason: unknown) => void) {
    const earlier = this.doubtful.has(subject) ? await data.lookUp?.() : undefined;
    const request = earlier == null ? data.requestPromise() : Promise.resolve(earlier);
    if (!request) return;

    const token = ApiTokenService.getToken();
    const handle = async (answer: unknown) => {
      this.doubtful.delete(subject);
      await data.dealResponse(answer);
    };
    if (data.lookUp) this.doubtful.add(subject);
    const answer = await request.catch((reason: Refusal) => {
      if (reason?.late) {
        this.overdue.add(subject);
        reason.late
          // Another user's screens have nothing to do with it.
          .then(late => (token === ApiTokenService.getToken() ? handle(late) : undefined))
          .catch(onLateFailure)
          .finally(() => this.overdue.delete(subject));
      }
      throw reason;
    });
    await handle(answer);
  }
}

export const ActionLocks = new Locks();
