import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { createRef } from 'react';
import { View } from 'react-native';
import { AuthApi } from '../../../api/AuthApi';
import type { FeedbackRecord } from '../../../api/auth/FeedBackServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { FeedbackItem } from './FeedbackItem';

const PAGE_SIZE = 10;

export class FeedbackList extends BaseScreen<object, { count: number }> {
  state = { count: 0 };
  private list = createRef<CommonList<FeedbackRecord>>();

  private fetch = async (
    page: number,
    done: (rows: FeedbackRecord[], pageSize: number) => void,
    fail: () => void,
    startTime?: string,
    endTime?: string,
  ) => {
    Toast.loading('加载中...');
    try {
      const { items, totalCount = 0 } = await AuthApi.getFeedBackService().getList(
        startTime,
        endTime,
        '',
        page * PAGE_SIZE,
        PAGE_SIZE,
      );
      // Later pages may come without the count.
      if (page <= 1) this.setState({ count: totalCount });
      done(items, PAGE_SIZE);
    } catch {
      fail();
    }
    Toast.hideLoading();
  };

  private open = (item: FeedbackRecord) =>
    Router.push('FeedbackProcess', { item, callback: () => this.list.current?.onRefresh() });

  renderView() {
    const { count } = this.state;
    return (
      <View style={styles.scene}>
        <NavigationBar title="反馈记录" />
        <CommonList
          ref={this.list}
          onFetch={this.fetch}
          timeViewType="按天视图"
          isShowEmptyWithHeader
          header={() => <>{count > 0 && <Text style={styles.count}>共{count}条反馈</Text>}</>}
          renderItem={({ item }) => <FeedbackItem feedback={item} onPress={this.open} />}
        />
      </View>
    );
  }
}

const styles = Styles.create({
  scene: { flex: 1 },
  count: { paddingHorizontal: 16, paddingVertical: 10, color: '#999', fontSize: 13 },
});
