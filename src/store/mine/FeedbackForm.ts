import { makeAutoObservable } from 'mobx';
import { ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import { AuthApi } from '../../api/AuthApi';
import { FeedBackFrom } from '../../enums/AuthEnums';
import type { DealData, Once } from '../../model/actions/DealData';
import { getContent } from '../../model/format/getContent';
import { decodeHtml, encodeHtml } from '../../model/format/HtmlText';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';

const SHORTEST = 6;

/** The form for a new feedback, or for an answer in an earlier one. */
export class FeedbackForm {
  content = '';
  /** `uri` is the file id of an uploaded picture. */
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
      dealResponse: () => {
        onDone?.();
        Toast.success('反馈成功', 1);
      },
      leadOn: Router.pop,
    };
  }

  get subject() {
    return `feedback/${this.feedBackID || LoginStore.userInfo.accountId}/new`;
  }

  once(): Once {
    return { name: '提交反馈', newest: this.latest };
  }

  /** The newest message of the user in this feedback, or else his newest feedback. */
  private async latest() {
    const service = AuthApi.getFeedBackService();
    if (this.feedBackID) {
      const entries = await service.getFeedBackDetail(this.feedBackID);
      return quoted(
        entries.findLast(({ feedBackFrom }) => feedBackFrom !== FeedBackFrom.FromPlate)?.contetns,
      );
    }
    const { startTime, endTime } = ListDateUtils.withNextMonth('三个月');
    return quoted((await service.getList(startTime, endTime, '', 0, 1)).items[0]?.contents);
  }
}

const quoted = (said?: string) => said && `“${getContent(decodeHtml(said), 20)}”`;
