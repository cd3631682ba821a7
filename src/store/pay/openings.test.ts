import { playSandbox } from '../../../jest/playSandbox';
import { decryptPassword } from '../../../sandbox/Secrets';
import { PayCenter } from '../../api/PayCenter';
import type { BankCard } from '../../api/payCenter/WalletServiceProxy';
import { checkStatus } from '../../components/forms/CommonRow/checkStatus';
import type { FieldRow } from '../../components/forms/CommonRow/RowConfig';
import { hex_md5 } from '../../model/hex_md5';
import { Toast } from '../../platform/Toast';
import { OpenWalletPFStore } from './OpenWalletPFStore';
import { OpenWalletWSStore } from './OpenWalletWSStore';
import { OpenWalletZXStore } from './OpenWalletZXStore';

const sandbox = playSandbox();
beforeAll(async () => {
  sandbox.logIn('13800000003');
});
afterEach(Toast.hide);

test('浦发: the form shows one error at a time, and sends only the digest of the password', async () => {
  const form = new OpenWalletPFStore();
  const mends: [fault: string, mend: Partial<OpenWalletPFStore>][] = [
    ['法人姓名输入错误', { customerName: '张伟' }],
    ['法人身份证号输入错误', { certificateNo: '37130220250109507X' }],
    ['请输入正确的手机号', { lostPhone: '13800000003' }],
    ['邮箱格式错误', { email: 'a@example.com' }],
    ['支付密码格式错误', { payPassword: '246813' }],
    ['请填写确认支付密码!', { confirmPayPassword: '246810' }],
    ['两次密码不一致!', { confirmPayPassword: '246813' }],
    ['银行卡号错误', { bankAccount: '6217921234567890' }],
    ['请选择银行类型!', { bankType: '浦发' }],
    ['请输入银行名称!', { bankName: '浦发' }],
    ['请输入开户行人行号!', { bankType: '其他银行' }],
  ];
  for (const [fault, mend] of mends) {
    expect(form.open()).toBeUndefined();
    expect(Toast.current?.text).toBe(fault);
    Object.assign(form, mend);
  }
  const open = jest.spyOn(PayCenter.getWalletService(), 'open').mockResolvedValue({ isOK: true });
  await form.open()!.requestPromise();
  expect(open).toHaveBeenCalledWith(
    expect.objectContaining({
      payPassword: hex_md5('246813'),
      bankTypes: '其他银行',
      pufaHouseBankCode: '',
    }),
  );
});

test.each([
  ['', '浦发'],
  ['中国建设银行潍坊分行', '浦发'],
  ['浦发银行潍坊分行', '浦发银行潍坊分行'],
  ['上海浦东发展银行潍坊分行', '上海浦东发展银行潍坊分行'],
])('浦发 as the type of bank fits the typed name “%s”, or replaces it', (typed, shown) => {
  const form = Object.assign(new OpenWalletPFStore(), { bankName: typed });
  const type = form.getCellList(null).find(row => 'name' in row && row.name === 'bankType') as FieldRow & {
    onChange: (type: string, position: number) => void;
  };
  type.onChange('浦发', 0);
  expect(form.bankName).toBe(shown);
});

test('网商 gets the password itself, encrypted; the other banks get a digest', async () => {
  const open = jest.spyOn(PayCenter.getWalletService(), 'open').mockResolvedValue({ isOK: true });
  const form = Object.assign(new OpenWalletWSStore('O1P002'), { payPassword: '246813' });
  await form.open().requestPromise();
  const { payPassword, belong } = open.mock.lastCall![0];
  expect([decryptPassword(payPassword!), belong]).toEqual(['246813', 'O1P002']);
});

test('a card can be corrected even if the certification has empty fields', () => {
  const card = {
    cardNumber: '6217711234567890',
    bankName: '中信银行',
    openedBankNodeCode: '302458000011',
    bankPhone: '13800000003',
  } as BankCard;
  const faultsOf = (form: OpenWalletZXStore) =>
    form
      .getCellList(null)
      .filter(row => !row.hideRow && !checkStatus(row as FieldRow, form).isPassed)
      .map(row => 'label' in row && row.label);
  expect(faultsOf(new OpenWalletZXStore(card))).toEqual([]);
  expect(faultsOf(new OpenWalletZXStore({ ...card, bankPhone: undefined }))).toEqual(['预留手机号']);
  expect(faultsOf(new OpenWalletZXStore())).toHaveLength(11);
});
