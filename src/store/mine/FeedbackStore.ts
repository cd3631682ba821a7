import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { AuthApi } from '../../api/AuthApi';
import { AccountSession } from '../../model/AccountSession';

/** Tells whether the platform has answered a feedback that the user has not read yet. */
class Feedback {
  newMsgText = '';
  private readonly checks = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'checks'>(this, { checks: false }, { autoBind: true });
    AccountSession.onEnd(this.cleanData);
  }

  get isChecked() {
    return this.checks.isAnswered;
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
