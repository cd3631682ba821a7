import { waitFor } from '@testing-library/react-native';
import { startSandbox } from '../sandbox/server';
import { serviceConfig } from './api/ServiceConfig';
import { Router } from './platform/Router';
import { Toast } from './platform/Toast';
import { LoginStore } from './store/account/LoginStore';
import { AuthStore } from './store/auth/AuthStore';
import { FeedbackStore } from './store/mine/FeedbackStore';
import { MessageStore } from './store/mine/MessageStore';
import { OilCardStore } from './store/pay/OilCardStore';
import { PayStore } from './store/pay/PayStore';
import './Session';

/** What a guest could still see of somebody. */
const traces = (): Record<string, unknown> => ({
  user: LoginStore.userInfo.accountName,
  papers: AuthStore.status,
  isAsked: AuthStore.showReSetAuthModal,
  balance: PayStore.payBalance,
  oil: OilCardStore.myOilCard.totalBalance,
  reply: FeedbackStore.newMsgText,
  unread: MessageStore.isShowBadge,
  toast: Toast.current?.text,
});

test('a session that ends leaves nothing of its user behind', async () => {
  jest.spyOn(Router, 'reset').mockImplementation(() => {});
  const sandbox = await startSandbox({ port: 0 });
  serviceConfig.serviceURL = sandbox.url;
  const guest = traces();
  const tokenValue = sandbox.platform.login(sandbox.platform.accountNamed('13800000001')!);
  await LoginStore.handleAfterLogin({ tokenValue }, '13800000001');
  await FeedbackStore.hasNewFeedMessage();
  AuthStore.showReSetAuthModal = true;
  Toast.loading('正在上传...');
  await waitFor(() => {
    const user = traces();
    expect(Object.keys(guest).filter(trace => user[trace] === guest[trace])).toEqual([]);
  });

  LoginStore.cleanUserInfo();
  expect(traces()).toEqual(guest);
  await sandbox.close();
});
