import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openDateWheel } from 'qmt-app-basic-module/src/dateWheel';
import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { WHEEL_ROW } from '../../platform/WheelProps';
import { WheelSheet } from './WheelSheet';

jest.useFakeTimers();

const scrollTo = (column: number, row: number) => {
  const isList = ({ props }: { props: object }) => 'scrollOffset' in props;
  const lists = screen.UNSAFE_root.findAll(isList, { deep: false });
  act(() => lists[column].props.scrollOffset.setValue(row * WHEEL_ROW));
};

test('on phones too, a wheel that is still moving returns the option that it shows', () => {
  const onConfirm = jest.fn();
  WheelPicker.open({ title: '', columns: () => [['9时', '10时', '11时']], selected: [0], onConfirm });
  render(<WheelSheet />);
  scrollTo(0, 2);
  fireEvent.press(screen.getByText('确定'));
  expect(onConfirm).toHaveBeenCalledWith([2]);
});

test('a city is not confirmed before it is visible', () => {
  const onConfirm = jest.fn();
  const columns = ([province]: number[]) => [['山东省', '江苏省'], province ? ['南京市'] : ['济南市']];
  WheelPicker.open({ title: '', columns, selected: [0, 0], onConfirm });
  render(<WheelSheet />);
  scrollTo(0, 1);
  fireEvent.press(screen.getByText('确定'));
  expect(onConfirm).not.toHaveBeenCalled();
  screen.getByText('南京市');
  fireEvent.press(screen.getByText('确定'));
  expect(onConfirm).toHaveBeenCalledWith([1, 0]);
});

test('on the way from January to March, the 31st returns, although the wheel has shown February 28', () => {
  const onConfirm = jest.fn();
  openDateWheel({ title: '', timeType: 'd', selected: [2027, 1, 1], onConfirm });
  render(<WheelSheet />);
  act(() => void WheelPicker.turn(2, 30));
  act(() => void WheelPicker.turn(1, 1));
  scrollTo(2, 27);
  act(() => void WheelPicker.turn(1, 2));
  fireEvent.press(screen.getByText('确定'));
  expect(onConfirm).toHaveBeenCalledWith([2027, 3, 31]);
});
