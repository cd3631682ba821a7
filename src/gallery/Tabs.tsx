import { TabListComponent } from '../components/lists/TabListComponent';
import type { TabRoute } from '../components/lists/TabPages';
import { Card, type Order, orders } from './Card';

const SIZE = 10;

const route = (title: string, count: number): TabRoute<Order> => ({
  key: title,
  title,
  requestApi: ({ page, search }, done) =>
    setTimeout(() => {
      const found = orders(0, count).filter(({ code }) => code.includes(search));
      done(found.slice(page * SIZE, (page + 1) * SIZE), SIZE);
    }, 400),
  renderItem: item => <Card order={item} />,
});

export const SingleList = () => <TabListComponent<Order> tabTitle="回单" routes={route('回单', 12)} />;

export const Tabs = () => (
  <TabListComponent<Order> tabTitle="运单" routes={[route('承运', 25), route('发货', 4), route('全部', 0)]} />
);
