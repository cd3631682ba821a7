import { act, fireEvent, render } from '@testing-library/react-native';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { type GestureResponderEvent, Keyboard, Text } from 'react-native';
import { createSceneStack, Router } from './Router';
import { createSceneStack as createWebStack, Router as WebRouter } from './Router.web';
import { type Place, showTab } from './SceneTable';
import { noteTouch } from './TouchShield';

const tap = jest.fn();

const drawing =
  (name: string) =>
  ({ children, ...params }: { children?: unknown }) => (
    <OnceTouch onPress={tap}>
      <Text>{[name, ...Object.values(params)].join(' ')}</Text>
    </OnceTouch>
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

/** Plays the steps with the routers of phones and of the browser. Both must end with the same open scenes. */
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
  ['reset leaves one scene', [read('a'), main], ['main 3']],
  ['a double press opens one scene', [main, read('a'), read('a')], ['main 3', 'text a']],
  ['a later press opens a second scene', [main, read('a'), later, read('b')], ['main 3', 'text a', 'text b']],
  [
    'a closed scene can be opened again at once',
    [main, read('a'), r => r.pop(), read('b')],
    ['main 3', 'text b'],
  ],
  ['two pops close two scenes', [main, read('a'), later, read('b'), r => r.pop(), r => r.pop()], ['main 3']],
  ['pop keeps the last scene', [main, r => r.pop()], ['main 3']],
  ['close only closes the top scene', [main, read('a'), r => r.close('MainScreen')], ['main 3', 'text a']],
  ['popTo keeps the parameters', [main, read('a'), r => r.popTo('MainScreen')], ['main 3']],
  [
    'popTo adds new parameters to the old ones',
    [
      r => r.reset('ComAgreement', { TypeId: 'a', agreenMent: true }),
      r => r.push('LoginScreen'),
      r => r.popTo('ComAgreement', { TypeId: 'b' }),
    ],
    ['text b true'],
  ],
  [
    'popTo replaces the top scene if its target is not open',
    [main, read('a'), r => r.popTo('LoginScreen')],
    ['main 3', 'login'],
  ],
  [
    'replace closes the top scene',
    [main, read('a'), r => r.replace('LoginScreen', { showBack: false })],
    ['main 3', 'login false'],
  ],
])('%s, on phones and in the browser', (_, steps, expected) => walk(steps, expected));

const login: Step = router => router.push('LoginScreen');
const pop: Step = router => router.pop();

// A scene sends a request, and `lead` closes the scene after the answer. Each case: steps before and after the answer,
// then the open scenes.
test.each<[string, Step[], Step[], string[]]>([
  ['at once in the same scene', [], [], ['main 3']],
  ['not while another scene is open', [login], [], ['main 3', 'text a', 'login']],
  ['when the user is back in the scene', [login], [pop], ['main 3']],
  ['not while another tab is open', [() => showTab(1)], [], ['main 3', 'text a']],
  ['when the user is back in the tab', [() => showTab(1)], [() => showTab(0)], ['main 3']],
  ['never after the scene was closed', [pop], [], ['main 3']],
  ['never in another scene with the same key', [pop, later, read('b')], [], ['main 3', 'text b']],
  ['never after a reset', [login, main], [read('b')], ['main 3', 'text b']],
])('`lead` runs its function %s', (_, before, after, expected) => {
  let here: Place;
  const ask: Step = router => {
    here = router.here();
  };
  const answer: Step = router => here.lead(router.pop);
  walk([() => showTab(0), main, later, read('a'), ask, ...before, answer, ...after], expected);
});

test('a user who comes back from another page has not stayed, on phones and in the browser', () => {
  let here: Place;
  const stays: boolean[] = [];
  const come: Step = router => {
    here = router.here();
  };
  const look: Step = () => stays.push(here.hasStayed());
  walk([main, come, look, login, pop, look], ['main 3']);
  expect(stays).toEqual([true, false, true, false]);
});

test.each([
  ['a phone', Router, createSceneStack],
  ['the browser', WebRouter, createWebStack],
] as const)(
  'after a touch, %s holds back the next one, unless the same scene opens again',
  (_, router, createStack) => {
    const Stack = createStack(scenes);
    const screen = render(<Stack />);
    const isShielded = (step: Step) => {
      act(later as () => void);
      noteTouch({ nativeEvent: { pageX: 200, pageY: 700 } } as GestureResponderEvent);
      act(() => step(router as typeof Router));
      return !!screen.queryByTestId('shield');
    };
    expect([read('a'), read('b'), login].map(isShielded)).toEqual([true, false, true]);
  },
);

test('a tap on a covered scene does nothing, but the first one after a swipe back counts, however long that takes', () => {
  const Stack = createSceneStack(scenes);
  const screen = render(<Stack />);
  for (const step of [main, later, read('a')]) act(() => step(Router));
  fireEvent.press(screen.getByText('main 3', { includeHiddenElements: true }));
  expect(tap).not.toHaveBeenCalled();
  noteTouch({ nativeEvent: { pageX: 5, pageY: 300 } } as GestureResponderEvent);
  act(later as () => void);
  const isScene = ({ props }: { props: object }) => 'onDismissed' in props;
  const scene = screen.UNSAFE_root.findAll(isScene, { deep: false }).at(-1);
  act(() => scene?.props.onDismissed({ nativeEvent: { dismissCount: 1 } }));
  expect(Router.currentScene).toBe('MainScreen');
  expect(screen.queryByTestId('shield')).toBeNull();
  fireEvent.press(screen.getByText('main 3'));
  expect(tap).toHaveBeenCalled();
});

test('on a phone, the keyboard of a scene does not stay open over the next one', () => {
  const Stack = createSceneStack(scenes);
  render(<Stack />);
  const close = jest.spyOn(Keyboard, 'dismiss');
  act(() => read('a')(Router));
  expect(close).toHaveBeenCalled();
});

test('a wrong scene key or wrong parameters do not compile', () => {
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
