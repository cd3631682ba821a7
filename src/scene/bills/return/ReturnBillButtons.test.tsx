import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { BillReview } from '../../../api/BillReview';
import type { ReceiptDetail } from '../../../api/bill/ReceiptServiceProxy';
import { AppFrame } from '../../../components/frame/AppFrame';
import type { SourceOrderPattern } from '../../../enums/SharedEnums';
import { Toast } from '../../../platform/Toast';
import { GetUserAppLimitStore } from '../../../store/account/GetUserAppLimitStore';
import { ReturnBillReview } from '../../../store/bills/ReturnBillReview';
import type { ReturnBillSide } from '../../../store/bills/returnBillSides';
import { TransportInfo } from '../../../store/bills/TransportInfo';
import { ReturnBillButtons } from './ReturnBillButtons';

afterEach(() => act(Toast.hide));

const granted = {
  ReceiptLimitUpdateStatusToCarrierConfirm: true,
  ReceiptLimitUpdateStatusToCarrierRefusing: true,
  ReceiptLimitUpdateStatusToShipperConfirm: true,
  ReceiptLimitUpdateStatusToShipperRefusing: true,
};

const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

const REASONS = '请选择打回原因';

test.each<[string, ReturnBillSide, Partial<typeof granted>, SourceOrderPattern, string, string]>([
  ['拒绝', 'carrier', {}, 'normal', '', REASONS],
  ['拒绝', 'carrier', {}, 'dinas', '', '回单无法打回'],
  ['拒绝', 'shipper', {}, 'dinas', '未到账', REASONS],
  [
    '拒绝',
    'carrier',
    { ReceiptLimitUpdateStatusToCarrierRefusing: false },
    'dinas',
    '',
    '你没有权限拒绝回单',
  ],
  [
    '拒绝',
    'shipper',
    { ReceiptLimitUpdateStatusToShipperRefusing: false },
    'normal',
    '',
    '你没有权限拒绝回单',
  ],
  ['编辑', 'carrier', {}, 'dinas', '', 'edit'],
  ['编辑', 'shipper', {}, 'dinas', '', '回单无法编辑'],
  ['编辑', 'shipper', {}, 'dinas', '未到账', '未到账'],
  ['确认', 'carrier', {}, 'normal', '未到账', '未到账'],
  [
    '确认',
    'carrier',
    { ReceiptLimitUpdateStatusToCarrierConfirm: false },
    'normal',
    '',
    '你没有权限确认回单',
  ],
  [
    '确认',
    'shipper',
    { ReceiptLimitUpdateStatusToShipperConfirm: false },
    'normal',
    '',
    '你没有权限确认回单',
  ],
])(
  '%s by the %s with the rights %o, for a "%s" bill in the state "%s"',
  async (button, side, rights, orderPattern, blockReason, told) => {
    runInAction(() => Object.assign(GetUserAppLimitStore, granted, rights));
    const review = Object.assign(new ReturnBillReview('w1'), {
      detail: { orderPattern },
      // A return bill can be refused even if the records of the transport cannot be loaded.
      info: button === '拒绝' ? undefined : new TransportInfo(),
    });
    const answer = jest.fn();
    render(
      <AppFrame>
        <ReturnBillButtons
          {...{ review, side, blockReason, subject: `${button}${side}`, showInfo: answer }}
          onEdit={() => answer('edit')}
          onDone={() => {}}
        />
      </AppFrame>,
    );
    await press(button);
    if (button !== '编辑') await press('确定');
    const said = screen.queryByText(REASONS) ? REASONS : (answer.mock.calls[0]?.[0] ?? Toast.current?.text);
    expect(said).toBe(told);
  },
);

test('changes by another user are shown before a return bill is confirmed or refused', async () => {
  runInAction(() => Object.assign(GetUserAppLimitStore, granted));
  const review = new ReturnBillReview('w1');
  const receipts = BillReview.getReceiptService();
  jest.spyOn(receipts, 'getDetail').mockResolvedValue({ unitType: 'ton' } as ReceiptDetail);
  const read = jest.spyOn(BillReview.getConsignmentService(), 'getTransportInfo');
  const weighed = (unitAmount: number) =>
    read.mockResolvedValue([
      { node: 'acceptance', transportTime: '', attachs: '', unitAmount, tonNumber: 0 },
    ]);
  const confirmed = jest.spyOn(receipts, 'updateStatusToShipperConfirm').mockResolvedValue(true);
  weighed(31.5);
  await act(review.load);
  render(
    <AppFrame>
      <ReturnBillButtons
        {...{ review, side: 'shipper', subject: 'w1', showInfo() {}, onEdit() {}, onDone() {} }}
      />
    </AppFrame>,
  );
  weighed(30.9);
  await press('确认');
  await press('确定');
  expect(await screen.findByText(/30.9吨/)).toBeOnTheScreen();
  expect(confirmed).not.toHaveBeenCalled();
  await press('确定');
  expect(confirmed).toHaveBeenCalledTimes(1);

  // If the records cannot be read, the bill can be refused, but not confirmed.
  read.mockRejectedValue([]);
  const refused = jest.spyOn(receipts, 'updateStatusToShipperRefusing').mockResolvedValue(true);
  await press('确认');
  await press('确定');
  expect(confirmed).toHaveBeenCalledTimes(1);
  await press('拒绝');
  await press('确定');
  await press('数据有误');
  await press('确定');
  expect(refused).toHaveBeenCalledTimes(1);

  // Only the stored weight in tons has changed, which is not shown.
  read.mockResolvedValue([
    { node: 'acceptance', transportTime: '', attachs: '', unitAmount: 30.9, tonNumber: 30.9 },
  ]);
  await press('确认');
  await press('确定');
  expect(confirmed).toHaveBeenCalledTimes(2);
});

test('a refusal is sent even if the records are loaded while the user chooses a reason', async () => {
  runInAction(() => Object.assign(GetUserAppLimitStore, granted));
  const review = new ReturnBillReview('w2');
  Object.assign(review, { detail: { orderPattern: 'normal' } });
  const refused = jest.spyOn(BillReview.getReceiptService(), 'updateStatusToShipperRefusing');
  refused.mockClear().mockResolvedValue(true);
  render(
    <AppFrame>
      <ReturnBillButtons
        {...{ review, side: 'shipper', subject: 'w2', showInfo() {}, onEdit() {}, onDone() {} }}
      />
    </AppFrame>,
  );
  await press('拒绝');
  await press('确定');
  await press('数据有误');
  runInAction(() => {
    review.info = new TransportInfo();
  });
  await press('确定');
  expect(refused).toHaveBeenCalledWith({ consignmentId: 'w2', refusedReason: '数据有误' });
});

test('a confirmation that is pressed early waits for what was recorded', async () => {
  runInAction(() => Object.assign(GetUserAppLimitStore, granted));
  const receipts = BillReview.getReceiptService();
  jest.spyOn(receipts, 'getDetail').mockResolvedValue({ unitType: 'ton' } as ReceiptDetail);
  const confirmed = jest.spyOn(receipts, 'updateStatusToShipperConfirm').mockClear().mockResolvedValue(true);
  let letThrough = () => {};
  const recorded = new Promise<[]>(resolve => {
    letThrough = () => resolve([]);
  });
  jest.spyOn(BillReview.getConsignmentService(), 'getTransportInfo').mockReturnValueOnce(recorded);
  const review = new ReturnBillReview('w3');
  review.load();
  render(
    <AppFrame>
      <ReturnBillButtons
        {...{ review, side: 'shipper', subject: 'w3', showInfo() {}, onEdit() {}, onDone() {} }}
      />
    </AppFrame>,
  );
  jest.spyOn(BillReview.getConsignmentService(), 'getTransportInfo').mockResolvedValue([]);
  await press('确认');
  await act(async () => letThrough());
  await press('确定');
  expect(confirmed).toHaveBeenCalledTimes(1);
});
