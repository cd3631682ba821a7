import { playSandbox } from '../../../jest/playSandbox';
import { BillReview } from '../../api/BillReview';
import type { OilCard } from '../../api/bill/OilCardServiceProxy';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';
import { OilCardStore } from './OilCardStore';

const sandbox = playSandbox();

test('the oil card for a freight does not replace the own card, and the last request counts', async () => {
  sandbox.logIn('13800000003');
  await SysConfigUtils.getSysConfig();
  await OilCardStore.refreshOilCard();
  const own = OilCardStore.myOilCard;
  expect([own.status, OilCardStore.isShowOil, OilCardStore.isConsignmentShowOil]).toEqual([
    'valid',
    true,
    false,
  ]);

  const answers: ((card: OilCard | null) => void)[] = [];
  jest
    .spyOn(BillReview.getOilCardService(), 'getMyOilCard')
    .mockImplementation(() => new Promise(resolve => answers.push(resolve)));
  const used: unknown[] = [];
  const asked = ['O1P001', 'O1P002'].map(belong =>
    OilCardStore.getMyOilCard(belong, card => used.push(card)),
  );
  answers[1]({ status: 'frozen' } as OilCard);
  answers[0](null);
  await Promise.all(asked);
  expect(used).toEqual([{ status: 'frozen' }]);
  expect(OilCardStore.isConsignmentShowOil).toBe(true);
  expect(OilCardStore.myOilCard).toBe(own);
});
