import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { playSandbox } from '../../../../jest/playSandbox';
import { driversOf } from '../../../../sandbox/world/fleet';
import { stateOfSource } from '../../../../sandbox/world/state';
import type { DispatchDriver } from '../../../api/auth/DriverServiceProxy';
import { Events } from '../../../platform/Events';
import { Toast } from '../../../platform/Toast';
import { DispathStore } from '../../../store/carrier/DispathStore';
import { ShiperDispatch } from './ShiperDispatch';

const sandbox = playSandbox();
beforeAll(async () => {
  sandbox.logIn('13800000003');
});

test('a shipper sends his own truck with no more than the remaining quantity, and his lists are refreshed', async () => {
  const { world } = sandbox.platform;
  const source = world.sources
    .all()
    .find(each => each.form.assignMode === 'driver' && Number(stateOfSource(world, each).residueQty) > 0)!;
  const driver = driversOf(world, 'enterprise-3').find(
    ({ id, auditState }) => auditState === 'audited' && world.bindings.of('driverId', id).length,
  )!;
  const heard = jest.fn();
  for (const event of ['sourceChanged', 'updateSourceDetail'] as const) Events.on(event, () => heard(event));
  const told = (text: string) => waitFor(() => expect(Toast.current?.text).toBe(text));

  const { unmount } = render(<ShiperDispatch orderId={source.id} />);
  expect(await screen.findByText('预估数量65吨,已调度32吨')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('提交'));
  expect(await screen.findByRole('alert')).toHaveTextContent('请选择司机');
  act(() => DispathStore.chooseBack({ driverId: driver.id, driverName: driver.name } as DispatchDriver));
  await waitFor(() => expect(DispathStore.getSelectCarInfo).toBeTruthy());

  fireEvent.changeText(screen.getByPlaceholderText('运费单价'), '80');
  for (const [weight, answer] of [
    ['33.5', '派车数量不能超过剩余数量'],
    ['33', '提交成功'],
  ]) {
    fireEvent.changeText(screen.getByPlaceholderText('请分配数量'), weight);
    fireEvent.press(screen.getByText('提交'));
    await told(answer);
  }
  expect(stateOfSource(world, source).residueQty).toBe(0);
  expect(heard).not.toHaveBeenCalled();
  unmount();
  expect(heard.mock.calls).toEqual([['sourceChanged'], ['updateSourceDetail']]);
});
