import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { createRef } from 'react';
import { ScrollView } from 'react-native';
import { CommonList } from './CommonList';
import { DataChanges } from './DataChanges';
import { ListBar } from './ListBar';
import type { ListQuery, Outcome } from './ListSource';
import { LoadingNotice } from './LoadingNotice';
import { Text } from './Text';

let mockHeaderHeight = 0;
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureFirstChildLayout: () => ({ x: 0, y: mockHeaderHeight, width: 400, height: 900 }),
  measureItemLayout: () => ({ x: 0, y: 0, width: 400, height: 100 }),
}));

jest.useFakeTimers();

const SIZE = 12;
const rows = (name: string, count: number) =>
  Array.from({ length: count }, (_, i) => ({ id: `${name}${i + 1}` }));
const texts = [
  '正在加载...',
  '没有更多数据了~',
  '加载失败，点击重试',
  '暂无数据',
  '网络连接失败',
  '数据加载失败',
  'loading',
];

/**
 * Plays steps on a list and answers what it asked for and shows.
 *
 * - "scroll" (to the end), "pass" (the first page), "refresh", "remove" (row a1, and refresh), "newest" (a new record)
 * - "type" (another search text) and "search" (for it)
 * - "first" and "second" (open this tab), "event" (of the server: the data has changed), "later" (300 ms)
 * - "1 a12": request 1 answers twelve rows, a1 to a12. Requests are counted from 1 in the order they were sent.
 * - "2 fails": request 2 fails. "2 lacks": its answer has no list of rows.
 */
async function walk(...steps: string[]) {
  const asked: { query: ListQuery; done: (answer: object) => void; fail: () => void }[] = [];
  const list = createRef<CommonList<{ id: string }>>();
  let isLoading = false;
  LoadingNotice.show = () => {
    isLoading = true;
    return () => {
      isLoading = false;
    };
  };
  const listOf = (tab: string) => (
    <CommonList<{ id: string }>
      ref={list}
      kind={tab}
      pageSize={SIZE}
      onFetch={query => new Promise((done, fail) => asked.push({ query, done, fail }))}
      renderItem={({ id }) => <Text>{id}</Text>}
    />
  );
  render(listOf('first'));
  for (const step of steps)
    await act(async () => {
      if (step === 'scroll') screen.UNSAFE_getByProps({ onEndReachedThreshold: 0.1 }).props.onEndReached();
      else if (step === 'pass')
        fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
          nativeEvent: { contentOffset: { x: 0, y: SIZE * 100 } },
        });
      else if (step === 'refresh') list.current?.onRefresh();
      else if (step === 'remove') list.current?.refreshAfter(['a1'], 'gone');
      else if (step === 'type') screen.UNSAFE_getByType(ListBar).props.changeText?.('other');
      else if (step === 'search') list.current?.search('other');
      else if (step === 'newest') list.current?.showNewest();
      else if (step === 'event') DataChanges.refreshSoon();
      else if (step === 'later') jest.advanceTimersByTime(300);
      else if (step === 'first' || step === 'second') screen.rerender(listOf(step));
      else {
        const [request, name, count] = step.match(/\d+|[a-z]+/g) ?? [];
        const { done, fail } = asked[Number(request) - 1];
        if (name === 'fails') fail();
        else if (name === 'lacks') done({ items: 'none' });
        else done({ items: rows(name, Number(count)) });
      }
    });
  const shown = list.current?.getRows().map(({ id }) => id) ?? [];
  return [
    asked
      .map(({ query: { skip, isRenewal } }) =>
        isRenewal ? 'renewal' : skip % SIZE ? `after ${skip}` : skip / SIZE,
      )
      .join(),
    shown.filter(row => /\D1$/.test(row)).join(),
    shown.length,
    isLoading ? 'loading' : texts.find(text => screen.queryByText(text)),
  ];
}

// Each case: steps, then the pages asked for, the first row of each shown page, the number of rows, the text shown.
test.each<[string, string[], [string, string, number, string | undefined]]>([
  ['loads at the start', [], ['0', '', 0, 'loading']],
  ['asks for no page after a short one', ['1 a3', 'scroll'], ['0', 'a1', 3, undefined]],
  ['shows that there are no rows', ['1 a0'], ['0', '', 0, '暂无数据']],
  ['shows that the request failed', ['1 fails'], ['0', '', 0, '网络连接失败']],
  ['does not blame the network for a broken answer', ['1 lacks'], ['0', '', 0, '数据加载失败']],
  ['replaces the error page after a refresh', ['1 fails', 'refresh', '2 a3'], ['0,0', 'a1', 3, undefined]],
  ['asks for the next page after a full one', ['1 a12', 'scroll'], ['0,1', 'a1', 12, '正在加载...']],
  ['ends with a short page', ['1 a12', 'scroll', '2 b2', 'scroll'], ['0,1', 'a1,b1', 14, '没有更多数据了~']],
  [
    'ignores the failure of an older refresh',
    ['refresh', '1 fails', '2 a12'],
    ['0,0', 'a1', 12, '正在加载...'],
  ],
  [
    'shows that the next page failed',
    ['1 a12', 'scroll', '2 fails'],
    ['0,1', 'a1', 12, '加载失败，点击重试'],
  ],
  [
    'asks again for a failed page',
    ['1 a12', 'scroll', '2 fails', 'scroll', '3 b2'],
    ['0,1,1', 'a1,b1', 14, '没有更多数据了~'],
  ],
  ['keeps its rows when a refresh fails', ['1 a3', 'refresh', '2 fails'], ['0,0', 'a1', 3, undefined]],
  [
    'does not bring back a removed row with an older answer',
    ['1 a3', 'refresh', 'remove', '2 a3'],
    ['0,0,0', '', 2, undefined],
  ],
  [
    'leaves out no record after a removed one if the refresh fails',
    ['1 a12', 'remove', '2 fails', 'scroll'],
    ['0,0,after 11', '', 11, '正在加载...'],
  ],
  ['is refreshed after an event', ['1 a3', 'refresh', 'event', 'later'], ['0,0,renewal', 'a1', 3, undefined]],
  [
    'is refreshed once after an action and its event',
    ['1 a3', 'event', 'refresh', 'later'],
    ['0,0', 'a1', 3, undefined],
  ],
  ['asks only once for a page', ['1 a12', 'scroll', 'scroll', '2 b12'], ['0,1', 'a1,b1', 24, '正在加载...']],
  ['shows a row once that came twice', ['1 a12', 'scroll', '2 a12'], ['0,1', 'a1', 12, '正在加载...']],
  ['asks for no page during a refresh', ['1 a12', 'refresh', 'scroll'], ['0,0', 'a1', 12, '正在加载...']],
  [
    'drops a page that was asked for before a refresh',
    ['1 a12', 'scroll', 'refresh', '2 b12', '3 c12'],
    ['0,1,0', 'c1', 12, '正在加载...'],
  ],
  [
    'does not jump back to a shorter answer when the user has scrolled on during a refresh',
    ['1 a12', 'scroll', '2 b12', 'refresh', 'pass', '3 c12'],
    ['0,1,0,renewal', 'a1,b1', 24, '正在加载...'],
  ],
  ['drops a late answer after a newer one', ['refresh', '2 b4', '1 a12'], ['0,0', 'b1', 4, undefined]],
  [
    'takes a late answer if the newer one failed',
    ['refresh', '2 fails', '1 a4'],
    ['0,0', 'a1', 4, undefined],
  ],
  ['drops a late answer after a new search', ['search', '2 fails', '1 a4'], ['0,0', '', 0, '网络连接失败']],
  ['is empty until a new record comes', ['1 a12', 'newest'], ['0,0', '', 0, undefined]],
  ['keeps no old rows when a search fails', ['1 a4', 'search', '2 fails'], ['0,0', '', 0, '网络连接失败']],
  ['opens another tab without rows', ['1 a12', 'second'], ['0,0', '', 0, 'loading']],
  ['drops a late answer for another tab', ['second', '1 a4'], ['0,0', '', 0, 'loading']],
  ['keeps the rows of each tab', ['1 a12', 'second', '2 b3', 'first'], ['0,0,0', 'a1', 12, '正在加载...']],
  [
    'keeps no rows that belong to another search text',
    ['1 a12', 'second', '2 b3', 'type', 'first'],
    ['0,0,0', '', 0, 'loading'],
  ],
  [
    'keeps the rows of a tab when its refresh fails',
    ['1 a4', 'second', '2 b3', 'first', '3 fails'],
    ['0,0,0', 'a1', 4, undefined],
  ],
  [
    'forgets the rows of the other tabs after a search',
    ['1 a4', 'second', '2 b3', 'search', '3 c3', 'first'],
    ['0,0,0,0', '', 0, 'loading'],
  ],
  [
    'forgets the rows of the other tabs when it is refreshed',
    ['1 a4', 'second', '2 a3', 'refresh', 'first'],
    ['0,0,0,0', '', 0, 'loading'],
  ],
])('%s', async (_name, steps, outcome) => {
  expect(await walk(...steps)).toEqual(outcome);
});

test('a text counts without the search key when the list is pulled down, another tab is opened or it is deleted', async () => {
  const onFetch = jest.fn(async (_: ListQuery) => ({ items: rows('a', 3) }));
  const listOf = (kind: string) => (
    <CommonList<{ id: string }> isShowSearch kind={kind} onFetch={onFetch} renderItem={() => null} />
  );
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText(/搜索/), text);
  render(listOf('first'));
  await act(async () => type('one '));
  await act(async () => screen.UNSAFE_getByProps({ onEndReachedThreshold: 0.1 }).props.onRefresh());
  await act(async () => type('two'));
  await act(async () => screen.rerender(listOf('second')));
  await act(async () => type(''));
  expect(onFetch.mock.calls.map(([{ search }]) => search)).toEqual(['', 'one', 'two', '']);
});

test.each([
  ['\u202d139 5351 1764\u202c', '13953511764'],
  ['+86 139-5351-1764', '13953511764'],
  ['鲁A·12345', '鲁A12345'],
  ['鲁A·1234挂', '鲁A1234挂'],
  ['热轧 卷板', '热轧 卷板'],
])('a list searches for the copied text "%s" as "%s"', async (copied, search) => {
  const onFetch = jest.fn(async () => ({ items: [] }));
  const list = createRef<CommonList>();
  render(<CommonList ref={list} onFetch={onFetch} renderItem={() => null} />);
  await act(async () => list.current?.search(copied));
  expect(onFetch).toHaveBeenLastCalledWith(expect.objectContaining({ search }));
});

test.each<[string, string[], boolean, Outcome<{ id: string }> | undefined]>([
  ['the same rows', ['a1', 'a2', 'a3'], true, undefined],
  ['one more row at the end', ['a1', 'a2', 'a3', 'a4'], true, undefined],
  ['other rows at their places', ['a2', 'a3'], false, undefined],
  ['a row with a new state', ['a1', 'a2', 'a3'], true, {}],
  ['a row that is gone', ['a2', 'a3'], false, 'gone'],
])('a list takes no touch for a moment after its rows have moved: %s', async (_, next, isTaken, now) => {
  const onFetch = jest.fn(async () => ({ items: next.map(id => ({ id })) }));
  onFetch.mockResolvedValueOnce({ items: rows('a', 3) });
  const list = createRef<CommonList<{ id: string }>>();
  render(
    <CommonList<{ id: string }> ref={list} onFetch={onFetch} renderItem={({ id }) => <Text>{id}</Text>} />,
  );
  const touches = () =>
    screen.UNSAFE_getByProps({ onEndReachedThreshold: 0.1 }).props.contentContainerStyle.pointerEvents;
  await act(async () => {});
  await act(async () => (now ? list.current?.refreshAfter(['a1'], now) : list.current?.onRefresh()));
  expect(touches()).toBe(isTaken ? 'auto' : 'none');
  act(() => jest.advanceTimersByTime(300));
  expect(touches()).toBe('auto');
});

test('redraws rows, header and empty view when a store changes', async () => {
  const store = observable({ ticked: 'none' });
  const line = (place: string) => () => <Text>{`${place} ${store.ticked}`}</Text>;
  const list = (items: { id: string }[]) => (
    <CommonList<{ id: string }>
      onFetch={async () => ({ items })}
      renderItem={line('row')}
      header={line('header')}
      emptyView={line('empty')}
      isShowEmptyWithHeader
    />
  );
  render(
    <>
      {list(rows('a', 1))}
      {list([])}
    </>,
  );
  await act(async () => {});
  act(() => runInAction(() => (store.ticked = 'a1')));
  for (const place of ['row', 'header', 'empty']) screen.getAllByText(`${place} a1`);
});

test('refreshes a whole page when a long header hides all rows', async () => {
  mockHeaderHeight = 1000;
  const onFetch = jest.fn(async () => ({ items: rows('a', 3) }));
  const list = createRef<CommonList<{ id: string }>>();
  render(
    <CommonList<{ id: string }> ref={list} onFetch={onFetch} renderItem={({ id }) => <Text>{id}</Text>} />,
  );
  await act(async () => {});
  await act(async () => list.current?.onRefresh());
  expect(onFetch).toHaveBeenLastCalledWith(expect.objectContaining({ skip: 0, take: 10 }));
});

test('moves the date range on after midnight, unless the user chose the days', async () => {
  const chosen = { startTime: '2026-12-01', endTime: '2026-12-05' };
  const asked: string[] = [];
  const onFetch = async ({ startTime, endTime }: ListQuery) => {
    asked.push(`${startTime} 至 ${endTime}`);
    return {};
  };
  const lists = [createRef<CommonList>(), createRef<CommonList>()];
  jest.setSystemTime(new Date('2026-12-22T23:50:00'));
  render(
    <>
      <CommonList ref={lists[0]} timeViewType="按天视图" onFetch={onFetch} renderItem={() => null} />
      <CommonList
        ref={lists[1]}
        timeViewType="按天视图"
        onFetch={onFetch}
        renderItem={() => null}
        inputDate={chosen}
      />
    </>,
  );
  await act(async () => {});
  jest.setSystemTime(new Date('2026-12-23T00:10:00'));
  await act(async () => {
    for (const list of lists) list.current?.onRefresh();
  });
  const own = '2026-12-01 至 2026-12-05';
  // Includes new records even if the date of the phone is behind.
  expect(asked).toEqual(['2026-09-22 至 2027-01-22', own, '2026-09-23 至 2027-01-23', own]);
  for (const range of ['2026-09-23 至 2026-12-23', own]) screen.getByText(range);

  // The chosen days are over, so they hide today's new records.
  await act(async () => {
    for (const list of lists) list.current?.showNewest();
  });
  expect(asked.slice(4)).toEqual(Array(2).fill('2026-09-23 至 2027-01-23'));
});
