/*
 * Shows a list whose rows each have a button that sends a real request, while the orders
 * themselves are made locally. The button in the navigation bar moves the start of the data by one
 * and reloads, so every row moves up, even while a request is under way. The screen logs in to the
 * sandbox because signing goes through the API.
 */
import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { createRef } from 'react';
import { View } from 'react-native';
import { AuthApi } from '../api/AuthApi';
import { CardButton } from '../components/buttons/CardButton';
import { BaseScreen } from '../components/frame/BaseScreen';
import { NavigationBar } from '../components/frame/NavigationBar';
import { Styles } from '../components/Styles';
import { Text } from '../components/Text';
import { FeedBackFrom } from '../enums/AuthEnums';
import { Toast } from '../platform/Toast';
import { type Order, orders } from './Card';
import { enterSandbox } from './enterSandbox';

/**
 * Describes the request without sending it: nothing goes out until requestPromise is called. Both
 * functions hold the code of their own order, so the toast names the right one even if the row
 * shows another order by then.
 */
const sign = ({ code }: Order) => ({
  requestPromise: () =>
    AuthApi.getFeedBackService().addFeedBackInfo({
      contents: `签收 ${code}`,
      feedBackID: '',
      feedBackFrom: FeedBackFrom.FromEnterprise,
      picID: [],
    }),
  dealResponse: () => Toast.success(`${code} 已签收`),
});

/** Buttons in a list. Only the record that waits for its answer is locked, even if its row moves. */
export class RowButtons extends BaseScreen {
  /**
   * Gives dropFirst access to the list's onRefresh.
   */
  private list = createRef<CommonList<Order>>();
  /**
   * Where the data starts. A plain field is enough, since onFetch reads it at each query and
   * nothing drawn depends on it directly.
   */
  private first = 0;

  fetchData() {
    // Not awaited: the list can appear at once, because its orders need no login.
    enterSandbox();
  }

  /**
   * An arrow function, so that this stays bound when the navigation bar calls it.
   */
  private dropFirst = () => {
    // Must come before the reload, whose query reads it: after one press the 39 orders start at 1
    // instead of 0.
    this.first++;
    this.list.current?.onRefresh();
  };

  renderView() {
    return (
      <>
        <NavigationBar title="行内按钮" rightTitle="移走第一行" onRight={this.dropFirst} />
        <CommonList<Order>
          ref={this.list}
          pageSize={40}
          isReusingCards
          onFetch={async () => ({ items: orders(this.first, 39) })}
          renderItem={order => (
            <View style={styles.row}>
              <Text>{order.code}</Text>
              <CardButton text={`签收 ${order.id}`} type="main" action={() => sign(order)} />
            </View>
          )}
        />
      </>
    );
  }
}

const styles = Styles.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
    backgroundColor: '#fff',
  },
});
