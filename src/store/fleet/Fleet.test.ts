import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { Fleet } from './Fleet';
import type { FleetKind } from './FleetKind';

test('chosen rows stay chosen after a refresh if they still exist, and are cleared on another page', async () => {
  let ids = ['1', '2', '3'];
  const kind: Partial<FleetKind<{ id: string }, never>> = {
    idOf: row => row.id,
    getList: async () => ({ items: ids.map(id => ({ id })) }),
  };
  const fleet = new Fleet(kind as FleetKind<{ id: string }, never>);
  const ask = (query: Partial<ListQuery>) => fleet.getList({ skip: 0, ...query } as ListQuery);
  const ticked = () => fleet.choice.items.map(({ id }) => id).join('');

  const { items } = await ask({});
  for (const row of items) fleet.choice.toggle(row);
  ids = ['3', '1'];
  const answer = await ask({ isRenewal: true });
  // The list may drop this answer.
  expect(ticked()).toBe('123');
  fleet.follow(answer);
  expect(ticked()).toBe('13');
  ask({ skip: 20 });
  expect(ticked()).toBe('');
});
