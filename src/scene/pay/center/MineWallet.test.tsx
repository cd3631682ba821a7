import { act, render, screen, waitFor } from '@testing-library/react-native';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { playSandbox } from '../../../../jest/playSandbox';
import { PayStore } from '../../../store/pay/PayStore';
import { MineWallet } from './MineWallet';

const sandbox = playSandbox();

test('if loading the balance has failed, it is loaded again when the phone is online', async () => {
  sandbox.logIn('13800000003');
  render(<MineWallet />);
  await waitFor(() => expect(screen.getByText('¥502300.00')).toBeTruthy());

  act(() => NetWorkStore.updateConnectStatus(false));
  await sandbox.command('platform', { do: 'invoice', phone: '13800000003', money: 300 });
  await act(PayStore.getBalance);
  expect(screen.getByText('¥502300.00')).toBeTruthy();
  act(() => NetWorkStore.updateConnectStatus(true));
  await waitFor(() => expect(screen.getByText('¥502000.00')).toBeTruthy());
});
