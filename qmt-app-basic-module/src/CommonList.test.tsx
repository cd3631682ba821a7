import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { CommonList } from './CommonList';
import { Text } from './Text';

jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureFirstChildLayout: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureItemLayout: () => ({ x: 0, y: 0, width: 400, height: 100 }),
}));

jest.useFakeTimers();

const SIZE = 12;
const rows = (name: string, count: number) => Array.from({ length: count }, (_, i) => `${name}${i + 1}`);

/**
 * What happens to a list, in words: "scroll" to the end, "refresh", and how its requests end, counted from 1 in
 * the order they were sent: "1 a12" gives request 1 twelve rows named a, "2 fails" lets it fail.
 */
function walk(...steps: string[]) {
  const asked: { page: number; done: (rows: string[], size: number) => void; fail: () => void }[] = [];
  const list = createRef<CommonList<string>>();
  render(
    <CommonList<string>
      ref={list}
      onFetch={(page, done, fail) => asked.push({ page, done, fail })}
      renderItem={({ item }) => <Text>{item}</Text>}
    />,
  );
  for (const step of steps)
    act(() => {
      if (step === 'scroll') screen.UNSAFE_getByProps({ onEndReachedThreshold: 0.1 }).props.onEndReached();
      else if (step === 'refresh') list.current?.onRefresh();
      else {
        const [request, name, count] = step.match(/\d+|[a-z]+/g) ?? [];
        const { done, fail } = asked[Number(request) - 1];
        if (name === 'fails') fail();
        else done(rows(name, Number(count)), SIZE);
      }
    });
  const shown = list.current?.getRows() ?? [];
  const footer = ['正在加载...', '没有更多数据了~', '暂无数据'].find(text => screen.queryByText(text));
  return [
    asked.map(({ page }) => page).join(),
    shown.filter(row => /\D1$/.test(row)).join(),
    shown.length,
    footer,
  ];
}

// Each case: what happens, the pages asked for, the first rows of what is shown, how many, and the text below.
test.each<[string, string[], [string, string, number, string | undefined]]>([
  ['nothing has come yet', [], ['0', '', 0, undefined]],
  ['a short first page is all', ['1 a3', 'scroll'], ['0', 'a1', 3, undefined]],
  ['an empty one says so', ['1 a0'], ['0', '', 0, '暂无数据']],
  ['a full one leads on', ['1 a12', 'scroll'], ['0,1', 'a1', 12, '正在加载...']],
  ['until a short one', ['1 a12', 'scroll', '2 b2', 'scroll'], ['0,1', 'a1,b1', 14, '没有更多数据了~']],
  ['an older failure changes nothing', ['refresh', '1 fails', '2 a12'], ['0,0', 'a1', 12, '正在加载...']],
  ['a failed page ends it', ['1 a12', 'scroll', '2 fails', 'scroll'], ['0,1', 'a1', 12, undefined]],
  [
    'until it is refreshed',
    ['1 a12', 'scroll', '2 fails', 'refresh', '3 c12', 'scroll'],
    ['0,1,0,1', 'c1', 12, '正在加载...'],
  ],
  [
    'two flings ask for one page',
    ['1 a12', 'scroll', 'scroll', '2 b12'],
    ['0,1', 'a1,b1', 24, '正在加载...'],
  ],
  ['no page during a refresh', ['1 a12', 'refresh', 'scroll'], ['0,0', 'a1', 12, '正在加载...']],
  [
    'a page from before a refresh is dropped',
    ['1 a12', 'scroll', 'refresh', '2 b12', '3 c12'],
    ['0,1,0', 'c1', 12, '正在加载...'],
  ],
  [
    'a slow answer never replaces a newer one',
    ['refresh', '2 new4', '1 old12'],
    ['0,0', 'new1', 4, undefined],
  ],
  ['but counts if the newer one failed', ['refresh', '2 fails', '1 old4'], ['0,0', 'old1', 4, undefined]],
])('%s', (_name, steps, outcome) => {
  expect(walk(...steps)).toEqual(outcome);
});
