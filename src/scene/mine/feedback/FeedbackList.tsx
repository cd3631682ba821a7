import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { createRef } from 'react';
import { AuthApi } from '../../../api/AuthApi';
import type { FeedbackRecord } from '../../../api/auth/FeedBackServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Router } from '../../../platform/Router';
import { FeedbackItem } from './FeedbackItem';

export class FeedbackList extends BaseScreen<object, { count: number }> {
  state = { count: 0 };
  private list = createRef<CommonList<FeedbackRecord>>();

  private open = (item: FeedbackRecord) =>
    Router.push('FeedbackProcess', { item, callback: () => this.list.current?.onRefresh() });

  renderView() {
    const { count } = this.state;
    return (
      <>
        <NavigationBar title="反馈记录" />
        <CommonList
          ref={this.list}
          onFetch={({ skip, take, startTime, endTime }) =>
            AuthApi.getFeedBackService().getList(startTime, endTime, '', skip, take)
          }
          onAnswer={({ totalCount = 0 }) => this.setState({ count: totalCount })}
          rowKey={({ feedBackID }) => feedBackID}
          timeViewType="按天视图"
          isShowEmptyWithHeader
          header={() => <>{count > 0 && <Text style={styles.count}>共{count}条反馈</Text>}</>}
          renderItem={item => <FeedbackItem feedback={item} onPress={this.open} />}
        />
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  count: { paddingHorizontal: 16, paddingVertical: 10, color: color.text_four_auxiliary_color, fontSize: 13 },
});
