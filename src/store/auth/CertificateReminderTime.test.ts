import { runInAction } from 'mobx';
import { LoginStore } from '../account/LoginStore';
import { CertificateReminderTime } from './CertificateReminderTime';

const login = (accountName: string) =>
  runInAction(() => {
    LoginStore.userInfo = { accountName };
  });

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 5, 9) }));
afterEach(() => jest.useRealTimers());

test('after the reminder was closed, it is not shown again on this day, but other accounts still see it', async () => {
  const isDue = () => CertificateReminderTime.certificatesReturnLocalTime();
  login('13800000001');
  expect(await isDue()).toBe(true);
  await CertificateReminderTime.saveCertificatesReturnLocalTime();
  expect(await isDue()).toBe(false);
  login('13800000002');
  expect(await isDue()).toBe(true);
  login('13800000001');
  jest.setSystemTime(new Date(2026, 4, 6, 0));
  expect(await isDue()).toBe(true);
});

test('there are at least two minutes between two reminders', async () => {
  const hasRested = () => CertificateReminderTime.contrastLocaTime();
  expect(await hasRested()).toBe(true);
  await CertificateReminderTime.setLocaTime();
  jest.advanceTimersByTime(120_000);
  expect(await hasRested()).toBe(false);
  jest.advanceTimersByTime(1);
  expect(await hasRested()).toBe(true);
});
