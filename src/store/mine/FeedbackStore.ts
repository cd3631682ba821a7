import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { AuthApi } from '../../api/AuthApi';

/** Tells whether the platform has answered a feedback that the user has not read yet. */
class Feedback {
  newMsgText = '';
  private readonly checks = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'checks'>(this, { checks: false }, { autoBind: true });
  }

  async hasNewFeedMessage() {
    const isCurrent = this.checks.ask();
    const hasNew = await AuthApi.getFeedBackService()
      .hasNewFeedMessage()
      .catch(() => undefined);
    if (hasNew === undefined || !isCurrent()) return;
    runInAction(() => {
      this.newMsgText = hasNew ? '你有新消息' : '';
    });
  }

  cleanData() {
    this.checks.forget();
    this.newMsgText = '';
  }
}

export const FeedbackStore = new Feedback();
