import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { BillReview } from '../../api/BillReview';
import type { MessageRecord } from '../../api/bill/MessageServiceServiceProxy';
import { tellFailure } from '../../api/tellFailure';
import { SendMethod } from '../../enums/SharedEnums';

/** The platform's messages to the user, and whether one of them is unread. */
class Message {
  isShowBadge = false;
  private isCounting = false;
  private readonly counts = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'isCounting' | 'counts'>(
      this,
      { isCounting: false, counts: false },
      { autoBind: true },
    );
  }

  /** One count at a time: a call during a count is dropped. */
  async getNotReadMessageNum() {
    if (this.isCounting) return;
    this.isCounting = true;
    const isCurrent = this.counts.ask();
    const count = await BillReview.getMessageService()
      .getNoReadNumber(SendMethod.App)
      .catch(() => undefined);
    if (!isCurrent()) return;
    this.isCounting = false;
    if (count === undefined) return;
    runInAction(() => {
      this.isShowBadge = count > 0;
    });
  }

  /** The session has ended: neither the dot nor a count under way is the next user's. */
  clearData() {
    this.counts.forget();
    this.isCounting = false;
    this.isShowBadge = false;
  }

  /** Answers whether the server has marked all messages read. */
  async readAllMessageNum() {
    try {
      await BillReview.getMessageService().readAll(SendMethod.App);
      return true;
    } catch (reason) {
      tellFailure(reason);
      return false;
    }
  }

  getMessageList({ skip, take, startTime, endTime }: ListQuery) {
    return BillReview.getMessageService().getMessages(
      SendMethod.App,
      undefined,
      startTime,
      endTime,
      skip,
      take,
    );
  }

  async readMessage({ id }: MessageRecord) {
    try {
      await BillReview.getMessageService().readMessage([id]);
      this.getNotReadMessageNum();
    } catch {
      // The request core has said why.
    }
  }
}

export const MessageStore = new Message();
