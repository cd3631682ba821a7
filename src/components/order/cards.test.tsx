import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { TransportStatusEnum } from '../../enums/SharedEnums';
import { Router } from '../../platform/Router';
import { DocViewer } from '../pictures/DocViewer';
import { BillCard } from './BillCard';
import { DispatchedWaybillCard } from './DispatchedWaybillCard';
import { InfoGrid } from './InfoGrid';
import { RouteLines } from './RouteLines';
import { WaybillCard } from './WaybillCard';

const waybill = { id: 'w1', status: TransportStatusEnum.OnRoad, status_Text: '运输中' };

test.each([
  [
    'in tonnes',
    { planQty: 32.5, unitType_Text: '吨', freightPrice: 65, freightUnit_Text: '元/吨' },
    ['32.5吨', '65.00元/吨'],
  ],
  [
    'in vehicles',
    { planQty: 2, unitType_Text: '车', freightPrice: 900, freightUnit_Text: '元/车' },
    ['2车', '900.00元/车'],
  ],
  [
    'with its own units',
    {
      planQty: 7,
      unitType_Text: '吨',
      unitName: '袋',
      freightPrice: 1,
      freightUnit_Text: '元/吨',
      priceUnit_txt: '元/袋',
    },
    ['7袋', '1.00元/袋'],
  ],
])('shows quantity and price of a waybill %s', (_, goods, texts) => {
  render(<DispatchedWaybillCard waybill={{ ...waybill, ...goods }} />);
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
});

test('shows no units if a waybill has no quantity and no price', () => {
  render(<DispatchedWaybillCard waybill={{ ...waybill, unitType_Text: '吨', freightUnit_Text: '元/吨' }} />);
  expect(screen.queryByText(/吨/)).toBeNull();
});

test('a touch on a phone number calls it and does not open the card', () => {
  const dial = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const open = jest.fn();
  render(
    <BillCard onPress={open}>
      <RouteLines
        showContacts
        bill={{ receivingContacts: '一二三四五六七八九十甲', receivingMobileNo: '13800000003' }}
      />
    </BillCard>,
  );
  fireEvent.press(screen.getByText('13800000003'));
  expect(dial).toHaveBeenCalledWith('tel:13800000003');
  expect(open).not.toHaveBeenCalled();
  expect(screen.getByText('一二三四五六七八九十... ')).toBeOnTheScreen();
});

test.each([
  [{ showButton: true, showJudgeBtn: true }, ['运单轨迹', '评论']],
  [{ showButton: true }, ['运单轨迹']],
  [{}, []],
])('a waybill card with %o has the buttons %j', async (item, buttons) => {
  const push = jest.spyOn(Router, 'push').mockImplementation();
  render(<WaybillCard item={{ ...item, consignmentId: 'w1' }} callBack={() => {}} />);
  expect(screen.queryAllByText(/运单轨迹|评论/).map(button => button.props.children)).toEqual(buttons);
  if (!buttons.length) return;
  fireEvent.press(screen.getByText('运单轨迹'));
  await waitFor(() =>
    expect(push).toHaveBeenCalledWith('WaybillTrack', { title: '运单轨迹', consignmentId: 'w1' }),
  );
});

const page = { url: 'https://h5.example.cn/1', title: '电子合同', showRightBtn: false };

test.each<[where: string, url: string, opened: unknown[]]>([
  ['a web page', page.url, ['CommonWebPage', page]],
  ['a stored file', 'file-1', ['file-1']],
])('a contract is a link with its name and opens %s', async (_, url, opened) => {
  const open = jest.fn();
  jest.spyOn(Router, 'push').mockImplementation(open);
  jest.spyOn(DocViewer, 'openDoc').mockImplementation(open);
  const value = { agEnclosureName: '%u5408%u540C.pdf', url };
  render(<InfoGrid source={[{ title: '附件合同', value }]} />);
  fireEvent.press(screen.getByRole('link', { name: '合同.pdf' }));
  await waitFor(() => expect(open).toHaveBeenCalledWith(...opened));
});
