import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { createRef } from 'react';
import { AuthApi } from '../../../api/AuthApi';
import type { FeedbackRecord, FeedbackThreadEntry } from '../../../api/auth/FeedBackServiceProxy';
import { tellFailure } from '../../../api/tellFailure';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { EnlargeImageModal } from '../../../components/pictures/EnlargeImageModal';
import { FeedBackEva, FeedBackSee, FeedBackStatus } from '../../../enums/AuthEnums';
import { ActionLocks } from '../../../model/actions/ActionLocks';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { FeedbackStore } from '../../../store/mine/FeedbackStore';
import { FeedbackBubble } from './FeedbackBubble';
import { SatisfactionSelector } from './SatisfactionSelector';

const ratings = [
  FeedBackEva.Satisfied,
  FeedBackEva.Satisfactory,
  FeedBackEva.Commonly,
  FeedBackEva.Dissatisfied,
  FeedBackEva.VeryDissatisfied,
];

interface Props {
  item?: FeedbackRecord;
  callback?: () => void;
}

/** The messages of one feedback. The user can say whether his problem is solved. */
export class FeedbackProcess extends BaseScreen<Props, { isAnswered: boolean }> {
  state = { isAnswered: false };
  private list = createRef<CommonList<FeedbackThreadEntry>>();
  private viewer = createRef<EnlargeImageModal>();
  private rating = ratings[0];
  private id = this.props.item?.feedBackID ?? '';

  private fetch = async () => {
    const items = await AuthApi.getFeedBackService().getFeedBackDetail(this.id);
    // Reading the messages has marked the reply as read.
    FeedbackStore.hasNewFeedMessage();
    return { items };
  };

  private solve = () => ({
    requestPromise: () =>
      AuthApi.getFeedBackService().updateFeedBackSeeStatus({
        feedBackID: this.id,
        feedBackStatus: FeedBackStatus.Solved,
        feedBackSee: FeedBackSee.None,
      }),
    dealResponse: () => this.props.callback?.(),
    leadOn: this.askForRating,
  });

  private askForRating = () =>
    this.showModal({
      type: 'confirm',
      title: '请您对本次服务做出评价',
      height: 260,
      content: (
        <SatisfactionSelector
          isHideTitle
          selectItem={index => {
            this.rating = ratings[index];
          }}
        />
      ),
      onSubmit: this.rate,
      onCancel: Router.pop,
    });

  private rate = () => {
    const rating = { feedBackID: this.id, feedBackEva: this.rating };
    const data = {
      requestPromise: () => AuthApi.getFeedBackService().addEvaFeedBack(rating),
      dealResponse: () => Toast.show('提交成功'),
      leadOn: Router.pop,
    };
    return ActionLocks.send(`feedback/${this.id}`, data, { onLateFailure: tellFailure });
  };

  private answer = () =>
    Router.push('Feedback', {
      feedBackID: this.id,
      callback: () => {
        this.list.current?.onRefresh();
        this.props.callback?.();
      },
    });

  renderView() {
    const { item } = this.props;
    const isOpen = !!item && item.feedBackStatus !== FeedBackStatus.Solved && this.state.isAnswered;
    return (
      <>
        <NavigationBar title="反馈进度" />
        <CommonList
          ref={this.list}
          onFetch={this.fetch}
          onAnswer={({ items }) => this.setState({ isAnswered: !!items?.[1] })}
          rowKey={(_, index) => index}
          pagination={false}
          separator={() => null}
          renderItem={entry => (
            <FeedbackBubble entry={entry} onPicture={url => this.viewer.current?.setEnlargeImgUrl(url)} />
          )}
        />
        {isOpen && (
          <BottomBar>
            <ActionButton text="已解决" action={this.solve} />
            <ActionButton text="未解决" type="main" onClick={this.answer} />
          </BottomBar>
        )}
        <EnlargeImageModal ref={this.viewer} />
      </>
    );
  }
}
