/*
 * Shows TabListComponent with one route and with three, all fed by made-up orders after a short
 * delay.
 */
import { TabListComponent } from '../components/lists/TabListComponent';
import type { TabRoute } from '../components/lists/TabPages';
import { Card, type Order, orders } from './Card';
import { later } from './later';

/**
 * The title is also the key, so titles within one component must differ.
 */
const route = (title: string, count: number): TabRoute<Order> => ({
  key: title,
  title,
  onFetch: async ({ skip, take, search }) => {
    await later(400);
    // Filters before it slices, because skip counts the matching orders and not all of them.
    const found = orders(0, count).filter(({ code }) => code.includes(search));
    return { items: found.slice(skip, skip + take) };
  },
  renderItem: order => <Card order={order} />,
});

export const SingleList = () => <TabListComponent<Order> tabTitle="回单" routes={route('回单', 12)} />;

/**
 * The counts cover a long, a short and an empty tab.
 */
export const Tabs = () => (
  <TabListComponent<Order> tabTitle="运单" routes={[route('承运', 25), route('发货', 4), route('全部', 0)]} />
);
