import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { createRef } from 'react';
import { Keyboard } from 'react-native';
import { Router } from '../../platform/Router';
import type { ModalConfig } from '../dialogs/ModalConfig';
import { Text } from '../Text';
import { AppFrame } from './AppFrame';
import { BaseScreen } from './BaseScreen';

jest.useFakeTimers();

const mockBackHandlers: (() => boolean)[] = [];
jest.mock('../../platform/BackKey', () => ({
  onBackKey: (handler: () => boolean) => {
    mockBackHandlers.push(handler);
    return () => mockBackHandlers.splice(mockBackHandlers.indexOf(handler), 1);
  },
}));

class Scene extends BaseScreen<{ text: string; isBroken?: boolean }> {
  renderView() {
    if (this.props.isBroken) throw new Error('cannot be drawn');
    return <Text>{this.props.text}</Text>;
  }
}

const fixed = { blankBackPress: false, backdropPressToClose: false };
const dialogs: Record<string, ModalConfig> = {
  ask: { type: 'confirm' },
  tell: { type: 'alert', ...fixed },
  stay: { type: 'alert', btnAutoHide: false },
  nothing: {},
};

/** Plays steps on two scenes. "lower ask" opens the dialog "ask" of the lower scene. The other steps are the user's. */
function walk(...steps: string[]) {
  const log: string[] = [];
  const scenes = { lower: createRef<Scene>(), upper: createRef<Scene>() };
  render(
    <AppFrame>
      <Scene ref={scenes.lower} text="lower scene" />
      <Scene ref={scenes.upper} text="upper scene" />
    </AppFrame>,
  );
  for (const step of steps) {
    const [scene, name] = step.split(' ');
    act(() => {
      if (step === 'back') mockBackHandlers.at(-1)?.();
      else if (step === 'outside')
        fireEvent.press(screen.getAllByTestId('backdrop', { includeHiddenElements: true }).at(-1)!);
      else if (scene === 'lower' || scene === 'upper')
        scenes[scene].current?.showModal({
          ...dialogs[name],
          content: step,
          onSubmit: () => log.push(`${step} 确定`),
          onCancel: () => log.push(`${step} 取消`),
        });
      else fireEvent.press(screen.getByText(step));
    });
  }
  const open = screen.queryAllByText(/^(lower|upper) (?!scene)/, { includeHiddenElements: true });
  return [open.map(({ props }) => props.children).join(), log.join()];
}

test.each<[string, string[], [open: string, log: string]]>([
  ['is confirmed', ['lower ask', '确定'], ['', 'lower ask 确定']],
  ['is cancelled', ['lower ask', '取消'], ['', 'lower ask 取消']],
  ['is cancelled by the back key', ['lower ask', 'back'], ['', 'lower ask 取消']],
  ['is cancelled by a tap beside it', ['lower ask', 'outside'], ['', 'lower ask 取消']],
  ['can ignore the back key and taps beside it', ['lower tell', 'back', 'outside'], ['lower tell', '']],
  ['can open after another one', ['lower ask', '确定', 'lower tell'], ['lower tell', 'lower ask 确定']],
  ['replaces an open one of the same scene', ['lower ask', 'lower tell'], ['lower tell', '']],
  ['of the upper scene closes first', ['lower ask', 'upper ask', 'back'], ['lower ask', 'upper ask 取消']],
  ['ignores a double press', ['lower stay', '确定', '确定'], ['lower stay', 'lower stay 确定']],
  ['without a type is not shown', ['lower nothing'], ['', '']],
])('a dialog %s', (_name, steps, outcome) => {
  expect(walk(...steps)).toEqual(outcome);
});

test('reports a scene that throws once, and keeps the others usable', () => {
  const reported = jest.fn();
  BugsnagHelper.createClient = () => ({ notify: reported });
  BugsnagHelper.init();
  jest.spyOn(console, 'error').mockImplementation();
  const leave = jest.spyOn(Router, 'replace').mockImplementation();

  render(
    <AppFrame>
      <Scene text="still here" />
      <Scene text="" isBroken />
    </AppFrame>,
  );
  expect(screen.getByText('still here')).toBeTruthy();
  expect(screen.getByText('哎，系统开了个小差~')).toBeTruthy();
  expect(reported).toHaveBeenCalledTimes(1);

  fireEvent.press(screen.getByText('回到首页'));
  fireEvent.press(screen.getByText('回到首页'));
  expect(leave.mock.calls).toEqual([['MainScreen']]);
});

test('on phones, the keyboard of the page does not stay open below a dialog', () => {
  const close = jest.spyOn(Keyboard, 'dismiss');
  walk('lower ask');
  expect(close).toHaveBeenCalled();
});
