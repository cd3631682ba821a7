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

/** What these hold is the platform's or the phone's, whoever is logged in. Any other store is its user's. */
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

/** The fields of a store that can hold something, with what they hold. */
const fields = (store: Store) =>
  Object.getOwnPropertyNames(store)
    .filter(key => !isComputedProp(store, key))
    .map(key => [key, store[key]] as const)
    .filter(([, value]) => !isHandler(value));

/** What all stores hold. The pieces that a store is made of may know it again. */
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

/** Puts something else into every field, as a long day of work would. */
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

test('a session that ends leaves nothing of its user behind, in any store', async () => {
  const guest = held();
  const tokenValue = sandbox.platform.login(sandbox.platform.accountNamed('13800000001')!);
  await LoginStore.handleAfterLogin({ tokenValue }, '13800000001');
  await waitFor(() => expect([PayStore.walletOpenSuccess, MessageStore.isShowBadge]).toEqual([true, true]));

  // What is asked for last arrives when nobody waits for it any more.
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
