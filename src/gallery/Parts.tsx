import { PageBuilder } from '../components/lists/PageBuilder';
import { Card, type Order, orders } from './Card';

export const Parts = () => (
  <PageBuilder<Order>
    data={[
      { nav: { title: '选择货主' } },
      { search: {} },
      {
        list: {
          requestApi: ({ search }, done) =>
            done(
              orders(0, 8).filter(({ code }) => code.includes(search)),
              10,
            ),
          renderItem: item => <Card order={item} />,
        },
      },
    ]}
  />
);
