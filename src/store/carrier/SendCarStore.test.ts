import { playSandbox } from '../../../jest/playSandbox';
import { loadForm } from '../../../sandbox/world/stories/loads';
import { stillStands } from '../../model/actions/Seen';
import { SendCarStore } from './SendCarStore';

const sandbox = playSandbox();

test('if a colleague has sent the driver meanwhile, the user is asked before he sends him again', async () => {
  sandbox.logIn('13800000003');
  const call = sandbox.as(3);
  const colleague = (endpoint: string, body?: object) => call(`Bill/${endpoint}`, body);
  const corn = { goods: '玉米', quantity: 64, mode: 'scramble' } as const;
  const id = await colleague(
    'SourceOrder/CreateOrder',
    loadForm(sandbox.platform.world, 'enterprise-3', corn),
  );
  const offer = { sourceOrderId: id, planQty: 64, price: 80, priceUnit: 'ton', publishUnitType: 'ton' };
  await colleague('Scramble/CreateScramble', offer);
  const source = await colleague(`SourceOrder/GetDetail?id=${id}`);

  const openForm = async () => {
    const { id: driverScrambleId } = await sandbox.command('driver', { do: 'reserve', source: id });
    await colleague('Scramble/DriverScrambleConFirm', { driverScrambleId });
    const pool = { condition: { scrambleInfoId: source.scrambleInfoId }, skipCount: 0, maxResultCount: 9 };
    const { items } = await colleague('Scramble/GetDriverScrambleListByBillId', pool);
    return new SendCarStore({ ...source, ...items[0] }, source);
  };
  const question = async (form: SendCarStore) => {
    let asked: unknown;
    await stillStands(form.seen(), async ({ content }) => {
      asked = content;
      return false;
    });
    return asked;
  };
  const first = await openForm();
  expect(await question(first)).toBeUndefined();
  await colleague('Scramble/SubmitScramble', { driverScrambleId: first.data.id, qty: 31 });
  const { driverName, plateNumber } = first.data;
  expect(await question(first)).toBe(`刚刚已派出${driverName}（${plateNumber}）31吨，是否再派一车？`);
  expect(await question(new SendCarStore(first.data, source))).toBeUndefined();
});
