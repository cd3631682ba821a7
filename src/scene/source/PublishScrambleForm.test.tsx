import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import type { GoodsUnitTypeEnum } from '../../enums/SharedEnums';
import { Toast } from '../../platform/Toast';
import { SourceOrderDetailStore } from '../../store/source/SourceOrderDetailStore';
import { PublishScrambleForm } from './PublishScrambleForm';

test.each<[Partial<SourceOrderRecord>, shown: string, sent: GoodsUnitTypeEnum]>([
  [{ publishUnitType_Text: '车' }, '车', 'cube'],
  [{ publishUnitType_Text: '车', unitName: '袋' }, '袋', 'other'],
  [{}, '件', 'other'],
])('a load with %o is opened again in the unit on the screen', async (published, shown, sent) => {
  const onChange = jest.fn();
  const order = {
    id: '1',
    unitType: 'other',
    unitType_Text: '件',
    scramblePlanQty: 2,
    unitPrice: 90,
  } as const;
  render(<PublishScrambleForm currentOrder={{ ...order, ...published }} onChange={onChange} />);
  await act(async () => {});
  expect(screen.getByText(shown)).toBeOnTheScreen();
  expect(onChange).toHaveBeenLastCalledWith({ price: 90, publishQty: 2, publishUnitType: sent });
});

test.each([
  ['cube', 2],
  ['other', '1.5'],
] as const)('with the unit "%s", typing 1.5 changes the quantity 2 to %s', async (unitType, offered) => {
  const onChange = jest.fn();
  const order = { id: '1', unitType, unitType_Text: unitType, scramblePlanQty: 2 };
  render(<PublishScrambleForm currentOrder={order} onChange={onChange} />);
  await act(async () => fireEvent.changeText(screen.getByLabelText('数量'), '1.5'));
  expect(onChange.mock.lastCall[0].publishQty).toBe(offered);
});

test('an offer that has not succeeded is shown again, until the load has changed', async () => {
  const onChange = jest.fn();
  const order = {
    id: '1',
    unitType: 'ton',
    unitType_Text: '吨',
    scramblePlanQty: 20,
    unitPrice: 80,
  } as const;
  const open = (now = {}) => {
    render(<PublishScrambleForm currentOrder={{ ...order, ...now }} onChange={onChange} />).unmount();
    return onChange.mock.lastCall[0];
  };
  const offer = { price: 85, publishQty: '3', publishUnitType: 'cube' } as const;
  const { dealResponse } = SourceOrderDetailStore.reopenScramble({ sourceOrderId: '1', ...offer }, order);
  expect(open()).toEqual(offer);
  // Only the answer was lost, and a driver has taken a part since.
  expect(open({ publishQty: 20, dispatchQty: 5, scramblePlanQty: 15 }).publishQty).toBe(15);
  dealResponse(true);
  expect(open()).toEqual({ price: 80, publishQty: 20, publishUnitType: 'ton' });
  Toast.hide();
});
