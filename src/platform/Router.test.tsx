import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { createSceneStack, Router } from './Router';
import { createSceneStack as createWebStack, Router as WebRouter } from './Router.web';
import { type Place, showTab } from './SceneTable';

const drawing =
  (name: string) =>
  ({ children, ...params }: { children?: unknown }) => (
    <Text>{[name, ...Object.values(params)].join(' ')}</Text>
  );

const scenes = {
  SplashScene: { Scene: drawing('start') },
  MainScreen: { Scene: drawing('main') },
  ComAgreement: { Scene: drawing('text') },
  LoginScreen: { Scene: drawing('login') },
};

type Step = (router: typeof Router) => void;
const later: Step = () => jest.advanceTimersByTime(500);
const main: Step = router => router.reset('MainScreen', { selectedTab: 3 });
const read =
  (TypeId: string): Step =>
  router =>
    router.push('ComAgreement', { TypeId });

jest.useFakeTimers();

/** Takes the steps on phones and in the browser: both must end with the same scenes open. */
function walk(steps: Step[], expected: string[]) {
  for (const [router, createStack] of [
    [Router, createSceneStack],
    [WebRouter, createWebStack],
  ] as const) {
    const Stack = createStack(scenes);
    const screen = render(<Stack />);
    for (const step of steps) act(() => step(router as typeof Router));
    const drawn = screen.getAllByText(/./, { includeHiddenElements: true }).map(text => text.props.children);
    expect(drawn).toEqual(expected);
    expect(router.depth).toBe(expected.length - 1);
    screen.unmount();
  }
}

test.each<[string, Step[], string[]]>([
  ['a reset leaves one scene', [read('a'), main], ['main 3']],
  ['a press that arrives twice opens once', [main, read('a'), read('a')], ['main 3', 'text a']],
  ['a second press opens again', [main, read('a'), later, read('b')], ['main 3', 'text a', 'text b']],
  ['a scene that was left opens at once', [main, read('a'), r => r.pop(), read('b')], ['main 3', 'text b']],
  ['two pops close two scenes', [main, read('a'), later, read('b'), r => r.pop(), r => r.pop()], ['main 3']],
  ['the last scene stays', [main, r => r.pop()], ['main 3']],
  ['a scene closes itself alone', [main, read('a'), r => r.close('MainScreen')], ['main 3', 'text a']],
  ['the way back keeps the parameters', [main, read('a'), r => r.popTo('MainScreen')], ['main 3']],
  [
    'the way back brings new parameters beside the old ones',
    [
      r => r.reset('ComAgreement', { TypeId: 'a', agreenMent: true }),
      r => r.push('LoginScreen'),
      r => r.popTo('ComAgreement', { TypeId: 'b' }),
    ],
    ['text b true'],
  ],
  [
    'a scene that is not there takes the place of the last',
    [main, read('a'), r => r.popTo('LoginScreen')],
    ['main 3', 'login'],
  ],
  [
    'a replaced scene is gone',
    [main, read('a'), r => r.replace('LoginScreen', { showBack: false })],
    ['main 3', 'login false'],
  ],
])('%s, on phones and in the browser', (_, steps, expected) => walk(steps, expected));

const login: Step = router => router.push('LoginScreen');
const pop: Step = router => router.pop();

// Each case: what happens in the scene that asks until its answer closes it, what happens then, and what is open.
test.each<[string, Step[], Step[], string[]]>([
  ['at once', [], [], ['main 3']],
  ['not over the next scene', [login], [], ['main 3', 'text a', 'login']],
  ['when the user is back', [login], [pop], ['main 3']],
  ['not in another tab', [() => showTab(1)], [], ['main 3', 'text a']],
  ['when the user is back in its tab', [() => showTab(1)], [() => showTab(0)], ['main 3']],
  ['never once the scene is gone', [pop], [], ['main 3']],
  ['never in its like', [pop, later, read('b')], [], ['main 3', 'text b']],
  ['never after a new start', [login, main], [read('b')], ['main 3', 'text b']],
])('an answer leads on from its scene: %s', (_, before, after, expected) => {
  let here: Place;
  const ask: Step = router => {
    here = router.here();
  };
  const answer: Step = router => here.lead(router.pop);
  walk([() => showTab(0), main, later, read('a'), ask, ...before, answer, ...after], expected);
});

test('misspelt scenes, and parameters that are missing or wrong, do not compile', () => {
  const calls = [
    () => Router.push('MsgDetail', { item: { content: '运单已签收' } }),
    // @ts-expect-error
    () => Router.push('MsgDetial', { item: { content: '运单已签收' } }),
    // @ts-expect-error
    () => Router.push('MsgDetail'),
    // @ts-expect-error
    () => Router.push('MsgDetail', { item: { content: 1 } }),
    // @ts-expect-error
    () => Router.replace('MsgDetail', { message: { content: '运单已签收' } }),
  ];
  expect(calls).toHaveLength(5);
});
