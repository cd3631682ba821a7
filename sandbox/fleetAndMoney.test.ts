import { playSandbox } from '../jest/playSandbox';
import type { EnterpriseCertification } from '../src/api/auth/EnterpriseServiceProxy';
import type { WaitPayConsignment } from '../src/api/bill/SettleAccountServiceProxy';
import { trackPage } from './pages/track';
import { auditEnterprise, submit } from './world/certification';
import { carsOf, driversOf } from './world/fleet';
import { balanceOf } from './world/money';
import { blankCar, blankDriver } from './world/stories/blankPapers';
import { trackOf } from './world/track';
import { purseOf } from './world/wallet';

const sandbox = playSandbox();
const { ask, as, command } = sandbox;
beforeEach(() => sandbox.platform.reset());

test('a new driver and a new car are certified, bound, dispatched and paid', async () => {
  const [carrier, shipper] = [as(2), as(1)];
  const car = { ...blankCar, plateNumber: '鲁A88888', carType: '重型半挂牵引车' };
  const driver = { ...blankDriver, name: '新司机', loginAccountName: '13912345678' };
  await carrier('Auth/Car/CreateEnterpriseCar', car);
  await carrier('Auth/Driver/CreateEnterpriseDriver', driver);
  expect(await carrier('Auth/Car/CreateEnterpriseCar', car)).toMatch('已存在');

  const drivers = () =>
    carrier('Auth/Driver/GetAvailableDriverByOrgCode?Condition.Key=新司机&Condition.IsDai=false');
  expect(await drivers()).toEqual({ listAvailableDriverOutput: [] });
  await command('audit', { plate: '鲁A88888' });
  await command('audit', { driver: '13912345678' });
  const [{ id: carId }] = (await carrier('Auth/Car/GetAvailableCarList?Condition.Text=88888')).items;
  const [{ driverId }] = (await drivers()).listAvailableDriverOutput;
  await carrier('Auth/Car/CreateCarBind', { carId, driverId });
  expect((await drivers()).listAvailableDriverOutput).toMatchObject([{ plateNumber: '鲁A88888' }]);

  const { timestamp } = await carrier(`Auth/Car/GetCarDetail?CarId=${carId}`);
  const change = { ...car, carId, timestamp };
  expect(await carrier('Auth/Car/UpdateCarData', change)).toBe(true);
  expect(await carrier('Auth/Car/UpdateCarData', change)).toBe('状态已变更，请刷新后重试');
  await command('audit', { plate: '鲁A88888' });

  const orders = await carrier('Bill/CarrierOrder/GetListForApp?Condition.Status=accepted');
  const truck = { driverId, carId, planQty: 30, price: 70 };
  await carrier('Bill/CarrierOrder/AssignTurck', {
    id: orders.items[0].id,
    truckList: [truck],
    prePayInfo: null,
  });
  const { id: consignmentId } = await command('driver', { do: 'accept' });
  for (let node = 0; node < 4; node++) await command('driver', { do: 'next', waybill: consignmentId });
  const owner = orders.items[0].shipperName.startsWith('青岛') ? shipper : as(3);
  await owner('Bill/Receipt/UpdateStatusToShipperConfirm', {
    consignmentId,
    acceptanceCode: '',
    transportList: [],
  });

  const unpaid = () => carrier('Bill/SettleAccount/GetWaitPayConsignmentList?Condition.KeyValue=新司机');
  const [bill] = (await unpaid()).items;
  expect(bill).toMatchObject({ realFee: 2100, payStatus_Text: '待支付', canPay: true });
  const { receiveList } = await carrier(
    `Bill/SettleAccount/GetPayData?PayWay=balance&ReceiverId=${driverId}`,
  );
  const payment = {
    feeId: bill.feeId,
    calculateFeeType: bill.calculateFeeType,
    payWay: 'balance',
    receivableFee: 2100,
    payMoney: 2100,
    taxMoney: 0,
    isNeedPlatformHelpPay: false,
    reveiverCardId: receiveList[0].bankId,
    realReceiverId: receiveList[0].receiverId,
  };
  const { balance } = await carrier('PayCenter/Wallet/Balance');
  expect(await carrier('Bill/SettleAccount/SubmitConsignmentPay', payment)).toEqual({});
  expect(await carrier('Bill/SettleAccount/SubmitConsignmentPay', payment)).toBe('状态已变更，请刷新后重试');
  expect((await unpaid()).items).toMatchObject([
    { payStatus_Text: '已支付', alreadyPayMoney: 2100, canPay: false },
  ]);
  expect((await carrier('PayCenter/Wallet/Balance')).balance).toBeCloseTo(balance - 2100, 2);

  const ledger = await carrier(
    'PayCenter/Wallet/GetPaymentList?Condition.TradeType=moneyOut&MaxResultCount=1',
  );
  expect(ledger.items).toMatchObject([{ receiverName: '新司机', tradeMoney: '-2100.00' }]);
  const bills = `Bill/SettleAccount/GetAppReceiveMoneyList?Condition.JsId=${ledger.items[0].dataSourceId}`;
  expect((await carrier(bills)).items).toMatchObject([{ currentPayMoney: 2100, plateNumber: '鲁A88888' }]);
  expect(await as(4)(bills)).toBe('数据不存在');
});

test('the sample accounts have money and long lists of records', async () => {
  const balances = await Promise.all(
    [1, 2, 3, 4, 8, 9].map(account => as(account)('PayCenter/Wallet/Balance')),
  );
  expect(balances.map(({ balance }) => balance)).toEqual([128650.32, 36480.5, 502300, 1860.08, 88000, 0]);

  const call = as(3);
  // Just after midnight, the newest sample records are from the day before, and so perhaps from last month.
  const month = sandbox.platform.world.moves.all().at(-1)!.time.slice(0, 7);
  const range = 'TimeStart=2020-01-01&Condition.TimeEnd=2099-01-01';
  const pages: [list: string, rows: number][] = [
    ['Bill/SourceOrder/GetSourceOrderList?Condition.TabStatus=underway', 21],
    ['Bill/SourceOrder/GetSourceOrderList?Condition.TabStatus=ended', 21],
    [`Bill/CarrierOrder/GetListForApp?Condition.Status=running&Condition.${range}`, 21],
    [`Bill/CarrierOrder/GetListForApp?Condition.Status=finish&Condition.${range}`, 21],
    [`Bill/Consignment/GetConsignmentListApp?Condition.Status=onRoad&Condition.${range}`, 21],
    [`Bill/Consignment/GetConsignmentListApp?Condition.Status=acceptance&Condition.${range}`, 21],
    [`Bill/Receipt/GetReceiptList?Condition.FilterStatus=unconfirmed&Condition.${range}`, 21],
    [`Bill/Receipt/GetReceiptList?Condition.FilterStatus=finish&Condition.${range}`, 21],
    ['Bill/SettleAccount/GetWaitPayConsignmentList?Condition.PayStatus=pay', 21],
    ['Bill/SettleAccount/GetWaitPayConsignmentList?Condition.PayStatus=payed', 21],
    ['Bill/Abnormal/GetDriverExceptionList?Condition.ReplyerStatus=undisposed', 41],
    ['Auth/Car/GetAvailableCarList?', 41],
    ['Auth/Driver/GetAvailableDriverList?', 41],
    [`PayCenter/Wallet/GetPaymentList?Condition.Date=${month}`, 41],
  ];
  for (const [list, rows] of pages) {
    const { items } = await call(`${list}&SkipCount=0&MaxResultCount=1000`);
    expect([list, items.length >= rows]).toEqual([list, true]);
  }
});

test('a new enterprise is certified, and a shipper adds it as a carrier', async () => {
  const [newcomer, shipper] = [as(5), as(1)];
  const papers = {
    name: '济南启程物流有限公司',
    contact: '周涛',
    contactPhone: '13800000005',
    address: '济南',
  };
  const id = await newcomer('Auth/Enterprise/SubmitCarrier', papers);
  expect(await newcomer('Auth/Enterprise/ReSubmitCarrier', papers)).toMatch('审核中');
  const search = 'Auth/Enterprise/GetNoUseEnterpriseList?Condition.IsDai=false&Condition.Name=启程';
  expect((await shipper(search)).items).toEqual([]);
  expect(await newcomer('PayCenter/Wallet/HasWallet?enterpriseId=')).toBe(false);

  await command('audit', { phone: '13800000005', state: 'auditReject', reason: '照片不清晰' });
  expect(await newcomer(`Auth/Enterprise/GetEnterpriseDetail?EnterpriseId=${id}`)).toMatchObject({
    carrierDetail: { auditState: 'auditReject', refuseInfo: '照片不清晰' },
  });
  expect(await newcomer('Auth/Enterprise/ReSubmitCarrier', papers)).toBe(id);
  await command('audit', { phone: '13800000005' });
  expect(await newcomer('Auth/Account/GetUserInfo')).toMatchObject({
    carrierState: 'audited',
    enterpriseId: id,
  });
  expect(await newcomer(`PayCenter/Wallet/HasWallet?enterpriseId=${id}`)).toBe(true);

  expect((await shipper(search)).items).toMatchObject([{ id, status: false }]);
  await shipper('Auth/Enterprise/CreateAvailableCarrier', { enterpriseID: id });
  expect((await shipper(search)).items).toMatchObject([{ id, status: true }]);
  const contacts = await shipper(`Auth/OurContactService/GetList?Condition.EnterpriseId=${id}`);
  expect(contacts.items).toMatchObject([{ contacts: '周涛' }]);
});

test('new companies get new ids and codes and an empty wallet', () => {
  const { world } = sandbox.platform;
  const known = structuredClone(world.enterprises.all());
  for (const name of ['济南启程物流有限公司', '潍坊广达物流有限公司']) {
    const papers = { name, contact: '周涛', contactPhone: '13800000005' } as EnterpriseCertification;
    const { id } = submit(world, undefined, 'carrier', papers);
    auditEnterprise(world, world.enterprises.get(id)!, 'audited');
    expect(balanceOf(world, purseOf(world, id, 'balance')!)).toBe(0);
    expect(world.bankCards.of('ownerId', id)).toEqual([]);
  }
  const enterprises = world.enterprises.all();
  expect(enterprises.slice(0, -2)).toEqual(known);
  expect(new Set(enterprises.map(({ orgcode }) => orgcode)).size).toBe(enterprises.length);
});

test('a bank with its own payment page pays when the page is submitted, and only once', async () => {
  await command('settings', { wallet: { channel: '宝付' } });
  const call = as(3);
  const view = (node: string) => call(`PayCenter/WalletView/GetView?payCenterViewNode=${encodeURI(node)}`);
  const balance = async () => (await call('PayCenter/Wallet/Balance')).balance;
  expect(await view('支付中心管理')).toMatchObject({ walletChannel: '宝付', content: '开通' });
  await call('PayCenter/Wallet/Open', { bankAccount: '62178', bankName: '浦发银行', pufaHouseBankCode: '' });
  expect(await view('支付中心管理')).toMatchObject({ viewType: 'qmt', content: '支付中心管理' });

  const { content: page } = await view('充值');
  expect(await ask(page, '', { money: '-1' })).toEqual({ message: '请输入正确的金额' });
  expect(await ask(page, '', { money: '5000' })).toEqual({});
  expect(await ask(page, '', { money: '5000' })).toEqual({ message: '数据不存在' });
  expect(await balance()).toBe(5000);

  const { items } = await call('Bill/SettleAccount/GetWaitPayConsignmentList?Condition.PayStatus=pay');
  const bill = items.find(
    (each: { canPay: boolean; alreadyPayMoney: number; taxValueMode: string }) =>
      each.canPay && !each.alreadyPayMoney && each.taxValueMode === 'noTax',
  );
  const payment = {
    feeId: bill.feeId,
    calculateFeeType: 'sign',
    payWay: 'balance',
    receivableFee: bill.realFee,
    payMoney: 100,
    taxMoney: 0,
  };
  const pay = (rest = {}) => call('Bill/SettleAccount/SubmitConsignmentPay', { ...payment, ...rest });
  expect(await pay({ payMoney: 99999 })).toMatch('不能超过');
  const { redirectUrl } = await pay();
  expect(await balance()).toBe(5000);
  expect(await ask(redirectUrl, '', {})).toEqual({});
  expect(await balance()).toBe(4900);
});

test('a payment with service fee shows the same sums in its list, in the ledger and on its bills', async () => {
  const call = as(3);
  const freights = async (): Promise<WaitPayConsignment[]> =>
    (await call('Bill/SettleAccount/GetWaitPayConsignmentList')).items;
  const { feeId } = (await freights()).find(each => each.taxValueMode === 'haveTax' && each.canPay)!;
  const whole = { feeId, calculateFeeType: 'sign', payWay: 'balance', receivableFee: 2400.38 };
  for (const [payMoney, taxMoney, paid, due] of [
    [1000, 63.83, 1063.83, 1553.6],
    [1400.38, 153.22, 1553.6, 0],
  ]) {
    await call('Bill/SettleAccount/SubmitConsignmentPay', { ...whole, payMoney, taxMoney });
    const freight = (await freights()).find(each => each.feeId === feeId)!;
    expect(freight.realFee - freight.alreadyPayMoney!).toBeCloseTo(due, 2);
    const { items } = await call(
      'PayCenter/Wallet/GetPaymentList?Condition.TradeType=moneyOut&MaxResultCount=1',
    );
    expect(items).toMatchObject([{ tradeMoney: `-${paid.toFixed(2)}` }]);
    const bills = await call(
      `Bill/SettleAccount/GetAppReceiveMoneyList?Condition.JsId=${items[0].dataSourceId}`,
    );
    expect(bills.items).toMatchObject([{ currentPayMoney: paid, nonPayMoney: due, realFee: 2553.6 }]);
  }
});

test('users cannot see the papers, money and files of others, nor write as the platform', async () => {
  const { world, records } = sandbox.platform;
  const [{ id: driver }] = driversOf(world, 'enterprise-2');
  const [{ id: car }] = carsOf(world, 'enterprise-2');
  const [carrier, stranger] = [as(2), as(4)];
  for (const path of [
    'Auth/Enterprise/GetEnterpriseDetail?EnterpriseId=enterprise-2',
    'Auth/Projects/GetProjectBox?enterpriseId=enterprise-2',
    `Auth/Driver/GetDriverDetail?DriverID=${driver}`,
    `Auth/Driver/AppDriverDetail?Id=${driver}`,
    `Auth/Driver/GetImgTops?DriverId=${driver}`,
    `Auth/Driver/GetImgTops?CarId=${car}`,
    `Auth/Driver/GetBindDriverList?Condition.CarId=${car}`,
    `Auth/Car/GetCarDetail?CarId=${car}`,
    `PayCenter/Wallet/GetWalletInfo?EnterpriseId=${driver}`,
    `Bill/Pay/GetDriverProceedsStatistic?DriverId=${driver}`,
    `Bill/SettleAccount/GetPayData?ReceiverId=${driver}`,
  ]) {
    expect([path, await carrier(path)]).toEqual([path, expect.any(Object)]);
    expect([path, await stranger(path)]).toEqual([path, '数据不存在']);
  }
  expect(await stranger('Bill/OilCard/CreateDriverOilCard', { driverId: driver })).toBe('数据不存在');

  const file = {
    id: 'slip',
    accountId: 'account-2',
    scope: '',
    name: '',
    type: '',
    content: Buffer.alloc(0),
  };
  records.files.push(file);
  await stranger('Auth/File/DeleteDiskFile?listid=slip');
  expect(records.files).toContain(file);
  await carrier('Auth/File/DeleteDiskFile?listid=slip');
  expect(records.files).not.toContain(file);

  const said = { contents: '已退款', feedBackID: '', feedBackFrom: 'fromPlate', picID: [] };
  const feedBackID = await stranger('Auth/FeedBack/AddFeedBackInfo', said);
  expect(await stranger(`Auth/FeedBack/GetFeedBackDetail?feedBackID=${feedBackID}`)).toEqual([
    expect.objectContaining({ feedBackFrom: 'fromEnterprise' }),
  ]);
});

test('the web pages of the platform escape the texts of users', () => {
  const { world } = sandbox.platform;
  const track = trackOf(world, world.waybills.all()[0]);
  const hostile = '<img src=x onerror=alert(1)>';
  const typed = { plateNumber: hostile, driverName: hostile, from: { ...track.from, name: hostile } };
  expect(trackPage({ ...track, ...typed })).not.toContain('<img');
});
