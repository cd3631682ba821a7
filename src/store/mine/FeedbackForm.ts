import { makeAutoObservable } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { DealData } from '../../components/buttons/DealData';
import { FeedBackFrom } from '../../enums/AuthEnums';
import { encodeHtml } from '../../model/format/HtmlText';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { FeedbackStore } from './FeedbackStore';

const SHORTEST = 6;

/** What the user writes in one open form: a new feedback, or an answer in the thread of an earlier one. */
export class FeedbackForm {
  content = '';
  /** The stored file ids of the pictures. */
  images: { uri: string }[] = [];
  private isLeft = false;

  constructor(private readonly feedBackID = '') {
    makeAutoObservable<this, 'isLeft' | 'feedBackID'>(
      this,
      { isLeft: false, feedBackID: false },
      { autoBind: true },
    );
  }

  setText(text: string) {
    this.content = text;
  }

  setImages(images: { uri: string }[]) {
    this.images = images;
  }

  /** The form is closed, and with it the notice of a new reply, until the next check. */
  leave() {
    this.isLeft = true;
    FeedbackStore.cleanData();
  }

  submit(onDone?: () => void): DealData | undefined {
    const contents = encodeHtml(this.content);
    if (contents.length < SHORTEST) {
      Toast.show(contents ? `意见必须大于等于${SHORTEST}个字` : '请输入您的意见～');
      return;
    }
    Toast.loading('提交中...');
    return {
      requestPromise: () =>
        AuthApi.getFeedBackService().addFeedBackInfo({
          contents,
          feedBackID: this.feedBackID,
          feedBackFrom: FeedBackFrom.FromEnterprise,
          picID: this.images.map(({ uri }) => uri),
        }),
      dealResponse: () => {
        onDone?.();
        if (!this.isLeft) Router.pop();
        Toast.success('反馈成功', 1);
      },
    };
  }
}
