import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { CardButton } from '../components/buttons/CardButton';
import { NavigationBar } from '../components/frame/NavigationBar';
import { NoticeBar } from '../components/order/NoticeBar';
import { Styles } from '../components/Styles';
import { Card, type Order, orders } from './Card';

const SIZE = 10;

const later = (answer: () => void) => setTimeout(answer, 600);

const samples: Record<string, Omit<ComponentProps<typeof CommonList<Order>>, 'renderItem'>> = {
  三页: {
    onFetch: (page, done) => later(() => done(orders(page * SIZE, page < 2 ? SIZE : 3), SIZE)),
    timeViewType: '按天视图',
    isShowSearch: true,
  },
  一短页: { onFetch: (_, done) => later(() => done(orders(0, 3), SIZE)), timeViewType: '按月视图' },
  空: { onFetch: (_, done) => later(() => done([], SIZE)), isShowSearch: true },
  空但有表头: {
    onFetch: (_, done) => later(() => done([], SIZE)),
    header: () => <NoticeBar yellowBackgroundText="剩余 33 吨可派" />,
    isShowEmptyWithHeader: true,
  },
  第二页失败: { onFetch: (page, done, fail) => later(() => (page ? fail() : done(orders(0, SIZE), SIZE))) },
  不回答: { onFetch: () => {} },
};

export function Lists() {
  const [name, setName] = useState(Object.keys(samples)[0]);
  return (
    <View style={styles.page}>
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
      <CommonList<Order> key={name} {...samples[name]} renderItem={({ item }) => <Card order={item} />} />
    </View>
  );
}

const styles = Styles.create({
  page: { flex: 1 },
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, padding: 10, backgroundColor: 'white' },
});
