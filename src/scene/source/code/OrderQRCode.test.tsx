import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { savePicture } from '../../../platform/savePicture';
import { Toast } from '../../../platform/Toast';
import { OrderQRCode } from './OrderQRCode';

jest.mock('../../../platform/savePicture', () => ({ savePicture: jest.fn() }));
afterEach(Toast.hide);

test.each<[string, () => Promise<boolean>, said: string]>([
  ['saved', async () => true, '二维码保存成功'],
  ['not allowed', async () => false, '没有保存到相册的权限，请在系统设置中开启'],
  ['not drawn', () => Promise.reject(new Error()), '二维码保存失败'],
])('saving the code shows a message (%s)', async (_, save, said) => {
  jest.mocked(savePicture).mockImplementation(save);
  render(<OrderQRCode dataSource={{ id: '1' }} scrambleIdentify="HY1" orderLabel="货源单号：" />);
  fireEvent.press(screen.getByText('保存到手机'));
  expect(Toast.current?.text).toBe('正在保存...');
  await waitFor(() => expect(Toast.current?.text).toBe(said));
});

test('an order that is offered by the car has a price per car', () => {
  const order = { id: '1', publicPrice: 2100.35, priceUnit_txt: '元/吨', isTransportPriceShow: true };
  const byCar = { unitType: 'cube', publishUnitType: 'cube', publishUnitType_Text: '车' } as const;
  render(<OrderQRCode dataSource={{ ...order, ...byCar }} scrambleIdentify="HY1" orderLabel="承运单号：" />);
  expect(screen.getByText(/2100.35/)).toHaveTextContent(/2100.35 元\/车/);
});
