import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { AuthApi } from '../../api/AuthApi';
import { AccountSession } from '../../model/AccountSession';

/** Whether there is an unread reply to a feedback. */
class Feedback {
  newMsgText = '';
  private readonly checks = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'checks'>(this, { checks: false }, { autoBind: true });
    AccountSession.onEnd(this.cleanData);
  }

  get isChecked() {
    return this.checks.isUpToDate;
  }

  hasNewFeedMessage() {
    return this.checks.take(AuthApi.getFeedBackService().hasNewFeedMessage(), hasNew => {
      this.newMsgText = hasNew ? '你有新消息' : '';
    });
  }

  cleanData() {
    this.checks.forget();
    this.newMsgText = '';
  }
}

export const FeedbackStore = new Feedback();
