import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { waitFor } from '@testing-library/react-native';
import { isComputedProp, isObservable, isObservableMap, isObservableSet, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { playSandbox, settled } from '../jest/playSandbox';
import { GlobalDataUtils } from './model/settings/GlobalDataUtils';
import { Router } from './platform/Router';
import { Toast } from './platform/Toast';
import { LoginStore } from './store/account/LoginStore';
import { MessageStore } from './store/mine/MessageStore';
import { PayStore } from './store/pay/PayStore';
import './Session';

/** The data in these stores does not depend on the user. All other stores must be cleared at the end of the session. */
const ofNobody = [
  'AgreementConsentStore',
  'PackageUpdateStore',
  'PromoterSettingStore',
  'TaxStore',
  'UpdateStore',
];

type Store = Record<string, unknown>;

const stores: [string, Store][] = readdirSync(join(__dirname, 'store'), { recursive: true, encoding: 'utf8' })
  .filter(file => /\.tsx?$/.test(file) && !file.includes('.test.'))
  .flatMap(file => Object.entries<Store>(require(join(__dirname, 'store', file))))
  .filter(([name, store]) => isObservable(store) && !ofNobody.includes(name));

const isHandler = (value: unknown) =>
  typeof value === 'function' || (Array.isArray(value) && typeof value[0] === 'function');

/** The data fields of a store, with their values. */
const fields = (store: Store) =>
  Object.getOwnPropertyNames(store)
    .filter(key => !isComputedProp(store, key))
    .map(key => [key, store[key]] as const)
    .filter(([, value]) => !isHandler(value));

/** The data of all stores, as texts to compare. */
const held = () =>
  stores.map(([name, store]) =>
    JSON.stringify([name, fields(store)], (_key, value) => {
      if (value instanceof LatestAnswer) return value.isAnswered;
      return value === store ? undefined : value;
    }),
  );

const isPlain = (value: unknown) => value && Object.getPrototypeOf(value) === Object.prototype;

const holdsAnswers = (value: unknown) =>
  isPlain(value) && Object.values(value as Store).some(each => each instanceof LatestAnswer);

/** Changes every field of a store, as if the user had worked with it. */
function use(store: Store, whole?: Store) {
  for (const [key, value] of fields(store)) {
    if (value === whole) continue;
    if (value instanceof LatestAnswer) value.isAnswered = true;
    else if (holdsAnswers(value)) use(value as Store);
    else if (typeof value === 'boolean') store[key] = !value;
    else if (isObservableMap(value)) value.set('left', 'over');
    else if (isObservableSet(value)) value.add('left over');
    else if (Array.isArray(value)) store[key] = ['left over'];
    else if (isPlain(value)) store[key] = { left: 'over' };
    else if (isObservable(value)) use(value as Store, store);
    else if (typeof value !== 'object') store[key] = 'left over';
  }
}

const sandbox = playSandbox();
beforeAll(() => {
  jest.spyOn(Router, 'reset').mockImplementation(() => {});
});

test('at the end of the session, every store forgets the data of its user', async () => {
  const guest = held();
  const tokenValue = sandbox.platform.login(sandbox.platform.accountNamed('13800000001')!);
  await LoginStore.handleAfterLogin({ tokenValue }, '13800000001');
  await waitFor(() => expect([PayStore.walletOpenSuccess, MessageStore.isShowBadge]).toEqual([true, true]));

  // These answers come after the logout.
  LoginStore.getUserInfo();
  PayStore.refresh();
  runInAction(() => {
    for (const [, store] of stores) use(store);
  });
  Toast.loading('正在上传...');
  LoginStore.cleanUserInfo();
  await settled();
  expect(held()).toEqual(guest);
  expect([GlobalDataUtils.getAudited(), Toast.current]).toEqual(['none', undefined]);
});
