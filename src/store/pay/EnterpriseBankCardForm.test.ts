import { playSandbox } from '../../../jest/playSandbox';
import { ActionLocks } from '../../model/actions/ActionLocks';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { EnterpriseBankCardForm } from './EnterpriseBankCardForm';

const sandbox = playSandbox();
afterEach(Toast.hide);

test('a card is bound only when all fields are filled in correctly', async () => {
  sandbox.logIn('13800000001');
  const card = new EnterpriseBankCardForm();
  const mends: [fault: string, mend: () => void][] = [
    ['请上传身份证正面图片', () => Object.assign(card, { idCardPositive: 'front' })],
    ['请上传身份证反面图片', () => Object.assign(card, { idCardSide: 'back' })],
    ['请输入银行账号', () => Object.assign(card, { cardNumber: '6217 0023 9000 1234 668' })],
    ['银行卡号错误', () => Object.assign(card, { cardNumber: '6217002390001234668' })],
    ['请选择银行卡类型', () => Object.assign(card, { accountKind: '手续费账户' })],
    ['请选择银行卡名称', () => card.setBank({ name: '交通银行', BankNo: 'COMM' })],
    ['请输入开户行银联号', () => Object.assign(card, { bankOrder: '301451000198' })],
  ];
  for (const [fault, mend] of mends) {
    expect(card.submit()).toBeUndefined();
    expect(Toast.current?.text).toBe(fault);
    mend();
  }

  const popTo = jest.spyOn(Router, 'popTo').mockImplementation(() => {});
  await ActionLocks.send('card', card.submit('MineWallet')!, { onLateFailure: () => {} });
  expect(popTo).toHaveBeenCalledWith('MineWallet');
  expect(sandbox.platform.world.bankCards.all().at(-1)).toMatchObject({
    cardNumber: '6217002390001234668',
    pubCardType: 'feeAccount',
    bankIcon: 'COMM',
    auditStatus: 'auditing',
  });
  // After a lost answer, `lookUp` finds the card.
  expect(await card.submit()!.lookUp?.()).toMatchObject({ isSuccess: true });
  card.bankOrder = '301451000200';
  expect(await card.submit()!.lookUp?.()).toBeUndefined();
  await expect(card.submit()!.requestPromise()).rejects.toMatchObject([
    { ErrorMessage: expect.stringMatching('该银行卡已绑定') },
  ]);
});
