import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { AuthApi } from '../../../api/AuthApi';
import type { ContainerKind } from '../../../api/auth/ContainerServiceServiceProxy';
import { ContainerList } from './ContainerList';

test('a number stays that was typed while the kinds of containers were loading', async () => {
  let answer: (kinds: ContainerKind[]) => void = () => {};
  jest
    .spyOn(AuthApi.getContainerServiceServiceProxy(), 'getDropDownBoxList')
    .mockImplementation(() => new Promise(resolve => (answer = resolve)));
  const onChange = jest.fn();
  render(<ContainerList onChange={onChange} />);
  fireEvent.press(screen.getByLabelText('集装箱类型'));
  fireEvent.changeText(screen.getByLabelText('集装箱数量'), '2');
  await act(async () => answer([{ id: '1', containerType: '20GP' }] as ContainerKind[]));
  act(WheelPicker.confirm);
  expect(onChange).toHaveBeenLastCalledWith([{ containerId: '1', containerType: '20GP', containerNum: '2' }]);
});
