import dayjs from 'dayjs';
import { makeAutoObservable } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import { FeedBackFrom } from '../../enums/AuthEnums';
import type { DealData } from '../../model/actions/DealData';
import { decodeHtml, encodeHtml } from '../../model/format/HtmlText';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

const SHORTEST = 6;

/** What the user writes in one open form: a new feedback, or an answer in the thread of an earlier one. */
export class FeedbackForm {
  content = '';
  /** The stored file ids of the pictures. */
  images: { uri: string }[] = [];

  constructor(private readonly feedBackID = '') {
    makeAutoObservable<this, 'feedBackID'>(this, { feedBackID: false }, { autoBind: true });
  }

  setText(text: string) {
    this.content = text;
  }

  setImages(images: { uri: string }[]) {
    this.images = images;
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
      lookUp: async () =>
        (await this.latest()).some(said => decodeHtml(said) === decodeHtml(contents)) || undefined,
      dealResponse: () => {
        onDone?.();
        Toast.success('反馈成功', 1);
      },
      leadOn: Router.pop,
    };
  }

  /** What the user has said last in the thread, or in new feedbacks of today. */
  private async latest() {
    const service = AuthApi.getFeedBackService();
    if (this.feedBackID) {
      const entries = await service.getFeedBackDetail(this.feedBackID);
      const own = entries.filter(({ feedBackFrom }) => feedBackFrom !== FeedBackFrom.FromPlate);
      return own.slice(-1).map(({ contetns }) => contetns);
    }
    const today = dayjs().format('YYYY-MM-DD');
    return (await service.getList(today, today, '', 0, 10)).items.map(({ contents }) => contents);
  }
}
