/*
 * Shows one paged list at a time and lets the buttons above it choose how its source behaves:
 * several pages, growing data, nothing, failures, or no answer. Each sample supplies the props of
 * the list, while the screen adds the card and its refresh. The two counters live in the module,
 * so they keep counting when another sample is chosen.
 */
import { CommonList, type CommonListProps } from 'qmt-app-basic-module/src/CommonList';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { useState } from 'react';
import { View } from 'react-native';
import { CardButton } from '../components/buttons/CardButton';
import { NavigationBar } from '../components/frame/NavigationBar';
import { NoticeBar } from '../components/order/NoticeBar';
import { Styles } from '../components/Styles';
import { Card, type Order, orders } from './Card';
import { later } from './later';

/**
 * Cuts the last page to what is left: with a count of 23, skip 20 and take 10 ask for 3 orders.
 */
const page = async ({ skip, take }: ListQuery, count: number) => {
  await later();
  return { items: orders(skip, Math.min(take, count - skip)) };
};
const empty = async () => ({ items: [] });
/**
 * Counts the queries of 每隔一次失败, next pages and reloads alike. Counts 0 and 2 are answered, 1 and 3
 * are rejected.
 */
let line = 0;
/**
 * How many orders have been added in front by reloads of 每次多两张.
 */
let born = 0;

/**
 * The screen passes the same renderItem to every sample, so a sample may not bring its own.
 */
type Sample = Omit<CommonListProps<Order>, 'renderItem'>;

/**
 * The keys serve as button labels, as React keys and as the chosen state. Their order here is the
 * order of the buttons.
 */
const samples: Record<string, Sample> = {
  三页: { onFetch: query => page(query, 23), timeViewType: '按天视图', isShowSearch: true },
  每次多两张: {
    // Only a query from the start adds orders. The first load starts at 98 and the next at 96, so
    // two new ones appear on top; a later page adds its skip to the same start and joins on
    // without a gap.
    onFetch: async query => {
      if (!query.skip) born += 2;
      await later();
      return { items: orders(100 - born + query.skip, query.take) };
    },
    isShowSearch: true,
  },
  一短页: { onFetch: query => page(query, 3), timeViewType: '按月视图' },
  空: { onFetch: empty, isShowSearch: true },
  空但有表头: {
    onFetch: empty,
    header: () => <NoticeBar yellowBackgroundText="剩余 33 吨可派" />,
    isShowEmptyWithHeader: true,
  },
  失败: { onFetch: () => later().then(() => Promise.reject()), isShowSearch: true },
  每隔一次失败: { onFetch: query => (line++ % 2 ? later().then(() => Promise.reject()) : page(query, 45)) },
  出错: {
    // Throws before any promise exists, unlike 失败, whose promise is rejected after the delay.
    onFetch: () => {
      throw new Error('这个列表问不出来');
    },
  },
  不回答: { onFetch: () => new Promise(() => {}) },
};

/**
 * The name is also the key of the list, so choosing another sample mounts a new CommonList.
 * Without it, rows and paging state of the previous sample would carry over.
 */
export function Lists() {
  const [name, setName] = useState(Object.keys(samples)[0]);
  return (
    <>
      <NavigationBar title="分页列表" />
      <View style={styles.names}>
        {Object.keys(samples).map(key => (
          <CardButton
            key={key}
            text={key}
            type={key === name ? 'main' : undefined}
            onClick={() => setName(key)}
          />
        ))}
      </View>
      <CommonList<Order>
        key={name}
        {...samples[name]}
        renderItem={(order, { refresh }) => <Card order={order} onDone={refresh} />}
      />
    </>
  );
}

const styles = Styles.create({
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, padding: 10, backgroundColor: 'white' },
});
