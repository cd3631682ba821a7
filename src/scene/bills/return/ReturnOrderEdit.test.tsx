import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { playSandbox } from '../../../../jest/playSandbox';
import { AppFrame } from '../../../components/frame/AppFrame';
import { ReturnOrderEdit } from './ReturnOrderEdit';

const sandbox = playSandbox();

test('who may not confirm a return bill cannot do so by correcting it', async () => {
  sandbox.logIn('13800000002');
  const { items } = await sandbox.as(2)(
    'Bill/Receipt/GetReceiptList?Condition.FilterStatus=unconfirmed&Condition.TimeStart=2020-01-01&Condition.TimeEnd=2099-12-31',
  );
  render(
    <AppFrame>
      <ReturnOrderEdit {...{ consignmentId: items[0].consignmentId, role: 'carrier' }} />
    </AppFrame>,
  );
  const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));
  await screen.findByText('确认');
  // Letters are valid, too.
  expect(screen.getByPlaceholderText('请输入签收单号')).not.toHaveProp('keyboardType', 'numeric');
  await press('确认');
  await press('确定');
  expect(await screen.findByText('你没有权限确认回单')).toBeOnTheScreen();
  expect(await sandbox.door('requests', { path: 'CarrierConfirm' })).toHaveLength(0);
});
