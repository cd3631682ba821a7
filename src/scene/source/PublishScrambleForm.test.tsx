import { act, render, screen } from '@testing-library/react-native';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import type { GoodsUnitTypeEnum } from '../../enums/SharedEnums';
import { PublishScrambleForm } from './PublishScrambleForm';

test.each<[Partial<SourceOrderRecord>, shown: string, sent: GoodsUnitTypeEnum]>([
  [{ publishUnitType_Text: '车' }, '车', 'cube'],
  [{ publishUnitType_Text: '车', unitName: '袋' }, '袋', 'other'],
  [{}, '件', 'other'],
])('a load with %o is offered again in the unit that is shown', async (published, shown, sent) => {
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
