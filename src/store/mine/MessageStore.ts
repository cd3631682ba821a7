import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { BillReview } from '../../api/BillReview';
import type { MessageRecord } from '../../api/bill/MessageServiceServiceProxy';
import { tellFailure } from '../../api/tellFailure';
import { SendMethod } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';

/** Whether there are unread messages. */
class Message {
  isShowBadge = false;
  private readonly counts = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'counts'>(this, { counts: false }, { autoBind: true });
    AccountSession.onEnd(this.clearData);
  }

  get isCounted() {
    return this.counts.isUpToDate;
  }

  getNotReadMessageNum() {
    return this.counts.take(BillReview.getMessageService().getNoReadNumber(SendMethod.App), count => {
      this.isShowBadge = count > 0;
    });
  }

  clearData() {
    this.counts.forget();
    this.isShowBadge = false;
  }

  /** Marks all messages as read. Answers false if that has failed. */
  async readAllMessageNum() {
    try {
      await BillReview.getMessageService().readAll(SendMethod.App);
      this.getNotReadMessageNum();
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
      // The user has already seen the error.
    }
  }
}

export const MessageStore = new Message();
