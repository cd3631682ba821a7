import { runInAction } from 'mobx';
import { playSandbox } from '../jest/playSandbox';
import type { DispatchCar } from './api/auth/CarServiceProxy';
import type { DispatchDriver } from './api/auth/DriverServiceProxy';
import type { WaitPayConsignment } from './api/bill/SettleAccountServiceProxy';
import type { BankCard } from './api/payCenter/WalletServiceProxy';
import type { DealData } from './model/actions/DealData';
import { SysConfigUtils } from './model/settings/SysConfigUtils';
import { Toast } from './platform/Toast';
import { CarrierOrderDispatchInterface } from './store/carrier/CarrierOrderDispatchInterface';
import type { DispatchInterface } from './store/carrier/DispatchInterface';
import { DispathStore } from './store/carrier/DispathStore';
import { PrePayStore } from './store/carrier/PrePayStore';
import { type ReservedLoad, SendCarStore } from './store/carrier/SendCarStore';
import { SourceDispatchInterface } from './store/carrier/SourceDispatchInterface';
import { BankTransfer, type Direction } from './store/pay/BankTransfer';
import { ConsignmentPayForm } from './store/pay/ConsignmentPayForm';
import { PayCenterRouter } from './store/pay/PayCenterRouter';
import { recharge } from './store/pay/recharge';
import { TaxStore } from './store/pay/TaxStore';
import { withdrawal } from './store/pay/withdrawal';

const sandbox = playSandbox();

beforeAll(async () => {
  sandbox.logIn('13800000003');
  await Promise.all([SysConfigUtils.getSysConfig(), PayCenterRouter.catView()]);
});
afterEach(Toast.hide);

const card = {
  bankName: '中国工商银行',
  cardNumber: '6222021602001234567',
  holderName: '鲁通供应链',
  auditStatus: 'audited',
} as BankCard;

function transfer(direction: Direction) {
  const form = new BankTransfer(direction, [card]);
  form.setMoney('100.50');
  return form.submit('digest');
}

function payFreight() {
  runInAction(() => {
    TaxStore.taxRateByPlatform = 6;
  });
  const form = new ConsignmentPayForm(
    {
      feeId: 'fee',
      isDirectAssign: true,
      taxValueMode: 'haveTax',
      calculateFeeType: 'load',
      transportPrice: 100,
      truck_UnitAmount: 10,
    } as WaitPayConsignment,
    () => {},
  );
  runInAction(() =>
    Object.assign(form, {
      isTax: true,
      actualPayment: '500',
      receiver: { bankId: 'card', receiverId: 'payee', holderName: '马守信', phone: '13900000001' },
      payMode: { value: '2', label: '银行转账' },
      paymentTime: '2026-12-22 16:42:00',
      financeNumber: 'CW-7',
      remarks: '首付',
      isCheckAgree: true,
    }),
  );
  return form.pay();
}

function dispatch(flow: DispatchInterface) {
  runInAction(() =>
    Object.assign(DispathStore, {
      dispathInterface: flow,
      dataSource: { id: 'order', unitType: 'ton', unitName: '吨', priceUnit: 'ton', residueQty: 60 },
      selectDriver: { driverId: 'driver', driverName: '马守信', phone: '13900000001' } as DispatchDriver,
      selectCar: { carId: 'car', plateNumber: '鲁AE9524', carType: '重型半挂牵引车' } as DispatchCar,
      selectTruck: { carId: 'trailer', plateNumber: '鲁A123挂' } as DispatchCar,
      arrivalNode: { value: 'onRoad', label: '装货' },
      containerList: [{ containerType: '20GP', containerNum: '1' }],
      isPrePay: true,
    }),
  );
  for (const [name, text] of Object.entries({
    weight: '32',
    price: '70',
    preMoney: '500',
    comment: '走高速',
  }))
    DispathStore.onChangeText(name, text);
  runInAction(() =>
    Object.assign(PrePayStore, {
      paymentMode: { value: '2', label: '银行转账' },
      paymentTime: '2026-12-22 16:42:00',
      finance: 'CW-7',
      remarks: '预付',
    }),
  );
  return DispathStore.payActionHandler(PrePayStore.getPayInfo(), undefined, () => {});
}

function sendReserved() {
  const reservation = {
    id: 'reservation',
    scrambleInfoId: 'scramble',
    carId: 'car',
    plateNumber: '鲁AE9524',
  };
  const form = new SendCarStore({ ...reservation, carType: '重型半挂牵引车' } as ReservedLoad, {});
  runInAction(() =>
    Object.assign(form, { sendWeight: '31.5', comment: '走高速', imageList: [{ uri: 'picture' }] }),
  );
  return form.sendCar(() => {});
}

const dispatched = {
  id: 'order',
  truckList: [
    {
      isPrePay: true,
      preMoney: 500,
      splitPoint: 'onRoad',
      total: 2240,
      planQty: 32,
      price: 70,
      priceUnit: 'ton',
      driverId: 'driver',
      driverName: '马守信',
      driverMobileNo: '13900000001',
      deputyDriverId: '',
      deputyDriverName: '',
      deputyDriverMobileNo: '',
      carId: 'car',
      carType: '重型半挂牵引车',
      plateNumber: '鲁AE9524',
      trailerCarId: 'trailer',
      trailerPlateNumber: '鲁A123挂',
      vehiclesType: 'cargoTruck',
      containerList: [{ containerType: '20GP', containerNum: '1', containerName: '20GP', number: '1' }],
      comment: '走高速',
    },
  ],
  prePayInfo: {
    dataFrom: 'aPP',
    payWay: 'balance',
    splitPoint: 'onRoad',
    payDate: '2026-12-22 16:42:00',
    bankTradeNo: 'CW-7',
    remark: '预付',
    payWayCode: '2',
    isNeedPlatformHelpPay: false,
  },
};

// Some names are misspelt, and must stay so: the server knows them by no other.
test.each<[path: string, press: () => Pick<DealData<unknown>, 'requestPromise'> | undefined, body: object]>([
  [
    'Wallet/Withdraw',
    () => transfer(withdrawal),
    {
      bank: '中国工商银行',
      payee: '鲁通供应链',
      cardNo: '6222021602001234567',
      money: 100.5,
      password: 'digest',
    },
  ],
  [
    'Wallet/Recharge',
    () => transfer(recharge),
    {
      payChannel: '银行卡',
      bank: '中国工商银行',
      cardNo: '6222021602001234567',
      money: '100.50',
      password: 'digest',
      holderName: '鲁通供应链',
    },
  ],
  [
    'SettleAccount/SubmitConsignmentPay',
    payFreight,
    {
      feeId: 'fee',
      calculateFeeType: 'load',
      payWay: 'balance',
      receivableFee: 940,
      payMoney: 500,
      payWayCode: '2',
      payDate: '2026-12-22 16:42:00',
      bankTradeNo: 'CW-7',
      remark: '首付',
      isNeedPlatformHelpPay: true,
      reveiverCardId: 'card',
      realReceiverId: 'payee',
      realReceiverName: '马守信',
      realReceiverPhone: '13900000001',
      isContainTax: true,
      taxMoney: 31.91,
    },
  ],
  [
    'CarrierOrder/AssignTurck',
    () => dispatch(new CarrierOrderDispatchInterface('order')),
    { ...dispatched, carrierId: 'order', sourceOrderId: '' },
  ],
  [
    'SourceOrder/AssginTurck',
    () => dispatch(new SourceDispatchInterface('order')),
    { ...dispatched, sourceOrderId: 'order' },
  ],
  [
    'Scramble/SubmitScramble',
    sendReserved,
    {
      carId: 'car',
      plateNumber: '鲁AE9524',
      qty: 31.5,
      scrambleId: 'scramble',
      driverScrambleId: 'reservation',
      scramblePicStr: 'picture',
      carType: '重型半挂牵引车',
      comment: '走高速',
    },
  ],
])('%s is sent with the names that the server reads', async (path, press, body) => {
  // The platform knows none of these records: what matters is what it was asked.
  await Promise.resolve(press()?.requestPromise()).catch(() => {});
  const requests: { body: object }[] = await sandbox.command('requests', { path });
  expect(requests.map(request => request.body)).toEqual([body]);
});
