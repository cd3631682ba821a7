import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { playSandbox } from '../../../../jest/playSandbox';
import { AppFrame } from '../../../components/frame/AppFrame';
import { Router } from '../../../platform/Router';
import { GetUserAppLimitStore } from '../../../store/account/GetUserAppLimitStore';
import { ReturnOrderEdit } from './ReturnOrderEdit';

const sandbox = playSandbox();

const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

async function openForm() {
  sandbox.logIn('13800000002');
  const { items } = await sandbox.as(2)(
    'Bill/Receipt/GetReceiptList?Condition.FilterStatus=unconfirmed&Condition.TimeStart=2020-01-01&Condition.TimeEnd=2099-12-31',
  );
  render(
    <AppFrame>
      <ReturnOrderEdit {...{ consignmentId: items[0].consignmentId, role: 'carrier' }} />
    </AppFrame>,
  );
  await screen.findByText('确认');
}

test('a user without the right to confirm a return bill cannot confirm it by a correction', async () => {
  await openForm();
  // The number may also contain letters.
  expect(screen.getByPlaceholderText('请输入签收单号')).not.toHaveProp('keyboardType', 'numeric');
  await press('确认');
  await press('确定');
  expect(await screen.findByText('你没有权限确认回单')).toBeOnTheScreen();
  expect(await sandbox.command('requests', { path: 'CarrierConfirm' })).toHaveLength(0);
});

test('if the bill was confirmed but the answer was lost, the form closes and shows the progress', async () => {
  runInAction(() => Object.assign(GetUserAppLimitStore, { ReceiptLimitUpdateStatusToCarrierConfirm: true }));
  const left = jest.spyOn(Router, 'pop').mockReturnValue();
  await openForm();
  const answerWith = (status: number, isDone: boolean) =>
    sandbox.command('fault', { path: 'UpdateStatusToCarrierConfirm', status, isDone });
  await answerWith(500, false);
  await press('确认');
  await press('确定');
  await waitFor(() => expect(screen.getByText('确认')).toBeEnabled());
  expect(left).not.toHaveBeenCalled();

  await answerWith(500, true);
  await press('确认');
  await press('确定');
  await waitFor(() => expect(left).toHaveBeenCalledTimes(1));
});
