import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { playSandbox, settled } from '../../../../jest/playSandbox';
import { evaluationOf } from '../../../../sandbox/world/evaluation';
import type { ConsignmentRow } from '../../../api/bill/ConsignmentServiceProxy';
import { AppFrame } from '../../../components/frame/AppFrame';
import { Toast } from '../../../platform/Toast';
import { CarrierEvaluateResult } from './CarrierEvaluateResult';
import { DriverEvaluateResult } from './DriverEvaluateResult';

const sandbox = playSandbox();
afterEach(() => act(Toast.hide));

const opinion = () => screen.queryByPlaceholderText('您可以在此处填写其他意见');

test.each([
  [CarrierEvaluateResult, '提交', '该运单已评价'],
  [DriverEvaluateResult, '提交申述', '该投诉已申述或已处理'],
])('the text in %p stays if a colleague was faster, until the user sends it', async (Page, button, told) => {
  const { world } = sandbox.platform;
  sandbox.logIn('13800000001');
  const colleague = sandbox.as(1);
  const { items } = await colleague(
    'Bill/Consignment/GetConsignmentListApp?Condition.Status=acceptance&Condition.TimeStart=2020-01-01&Condition.TimeEnd=2099-12-31',
  );
  const order: ConsignmentRow = items.find(
    ({ id }: ConsignmentRow) =>
      !evaluationOf(world, id, 'shipper') && !evaluationOf(world, id, 'driverToShipper'),
  );
  await sandbox.command('driver', { do: 'rate', waybill: order.id, scores: [2], complaint: true });
  render(
    <AppFrame>
      <Page ConsignmentId={order.id} order={order} />
    </AppFrame>,
  );
  await waitFor(() => expect(opinion()).toBeOnTheScreen());
  fireEvent.changeText(opinion()!, '迟到四个小时');

  const scores = [1, 2, 3].map(id => ({ evaluateConfigId: String(id), score: 5 }));
  await colleague('Bill/EvaluateService/AddEvaluateInfo', {
    consignmentId: order.id,
    evaluateStatus: 'evaluate',
    otherOpinions: '',
    scores,
  });
  const { id: evaluateId } = evaluationOf(world, order.id, 'driverToShipper')!;
  await colleague('Bill/EvaluateService/UpdateEvaluateInfo', { evaluateId, cotent: '港口停电' });
  DataChanges.refreshSoon();
  const heard = DataChanges.fromOthers;
  await waitFor(() => expect(DataChanges.fromOthers).toBeGreaterThan(heard));
  await act(settled);
  expect(opinion()).toHaveProp('value', '迟到四个小时');

  await act(async () => void fireEvent.press(screen.getByText(button)));
  expect(Toast.current?.text).toBe(told);
  expect(opinion()).toBeNull();
});
