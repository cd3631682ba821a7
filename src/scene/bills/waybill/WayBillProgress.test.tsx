import { act, render, screen, waitFor } from '@testing-library/react-native';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { playSandbox } from '../../../../jest/playSandbox';
import { identityOfWaybill } from '../../../../sandbox/world/lists';
import { AppFrame } from '../../../components/frame/AppFrame';
import { WayBillProgress } from './WayBillProgress';

const sandbox = playSandbox();

test('an open return bill has buttons as soon as the other side has sent it, until a colleague answers it', async () => {
  const { world } = sandbox.platform;
  const isBetween = (waybillId: string) =>
    ['enterprise-3', 'enterprise-2']
      .map(id => identityOfWaybill(world, world.waybills.get(waybillId)!, id))
      .join() === 'shipper,carrier';
  const { waybillId: consignmentId } = world.returnBills
    .all()
    .find(({ status, waybillId }) => status === 'shipperRefused' && isBetween(waybillId))!;
  sandbox.logIn('13800000003');
  render(
    <AppFrame>
      <WayBillProgress
        consignmentId={consignmentId}
        isFromReturnbill
        receiptStatus="shipperRefused"
        isAllowFinish
      />
    </AppFrame>,
  );
  expect(await screen.findByText('货主拒绝回单')).toBeOnTheScreen();
  expect(screen.queryByText('确认')).toBeNull();

  const confirm = (account: number, side: 'Carrier' | 'Shipper') =>
    act(async () => {
      await sandbox.as(account)(`Bill/Receipt/UpdateStatusTo${side}Confirm`, {
        consignmentId,
        transportList: [],
      });
      DataChanges.refreshSoon();
    });
  await confirm(2, 'Carrier');
  expect(await screen.findByText('确认')).toBeOnTheScreen();
  await confirm(3, 'Shipper');
  await waitFor(() => expect(screen.queryByText('确认')).toBeNull());
});
