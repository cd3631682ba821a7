/*
 * Builds a searchable list page purely from a description that PageBuilder turns into a navigation
 * bar, a search field and a list.
 */
import { PageBuilder } from '../scene/carrier/pool/PageBuilder';
import { Card, type Order, orders } from './Card';

export const Parts = () => (
  <PageBuilder<Order>
    data={[
      { nav: { title: '选择货主' } },
      { search: {} },
      {
        list: {
          // Ignores skip and take: each query filters the same eight orders by the search text.
          onFetch: async ({ search }) => ({
            items: orders(0, 8).filter(({ code }) => code.includes(search)),
          }),
          renderItem: order => <Card order={order} />,
        },
      },
    ]}
  />
);
