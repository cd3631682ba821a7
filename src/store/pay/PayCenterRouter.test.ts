import { runInAction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import type { EnterpriseDetailAnswer } from '../../api/auth/EnterpriseServiceProxy';
import { BillReview } from '../../api/BillReview';
import { PayCenter } from '../../api/PayCenter';
import type { WalletView } from '../../api/payCenter/WalletViewServiceProxy';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { AuthStore } from '../auth/AuthStore';
import { PayCenterRouter } from './PayCenterRouter';

const push = jest.spyOn(Router, 'push').mockImplementation(() => {});
const getView = jest.spyOn(PayCenter.getWalletViewService(), 'getView');
const hasAppWallet = jest.spyOn(BillReview.getPayArouseService(), 'hasAppWallet');

const HOME = '支付中心管理';
const view = (walletChannel: string, content: string, viewType = 'qmt') =>
  ({ walletChannel, content, viewType }) as WalletView;

beforeEach(() => {
  push.mockClear();
  ApiTokenService.setToken('token');
  runInAction(() => {
    AuthStore.authData = {
      enterpriseDetail: {},
      shipperDetail: { auditState: 'audited' },
    } as EnterpriseDetailAnswer;
  });
});

afterAll(Toast.hide);

test.each([
  [view('衡舟驿', HOME), 'MineWallet'],
  [view('网商', HOME), 'WalletInfo'],
  [view('中信', '开通'), 'OpenWalletZX'],
  [view('浦发', 'https://pay.example.com', 'url'), 'CommonWebPage'],
  [view('民生', HOME), undefined],
])('the server’s view %j opens %s', async (answer, scene) => {
  getView.mockResolvedValueOnce(answer);
  await PayCenterRouter.jump2Wallet();
  expect(push.mock.calls[0]?.[0]).toBe(scene);
});

test('one channel asks where the wallet was opened, and opens none on a phone', async () => {
  getView.mockResolvedValueOnce(view('宝付', HOME));
  hasAppWallet.mockResolvedValueOnce(false);
  await PayCenterRouter.jump2Wallet();
  expect(Toast.current?.text).toBe('您已在电脑端完成开户，APP暂无法操作');

  runInAction(() => {
    LoginStore.userInfo = { isBusiness: false };
  });
  getView.mockResolvedValueOnce(view('宝付', '开通', 'none')).mockResolvedValueOnce(view('宝付', '开通'));
  await PayCenterRouter.jump2Wallet();
  expect(getView).toHaveBeenLastCalledWith('开通');
  expect(PayCenterRouter.mustOpenOnComputer).toBe(true);
  expect(push).not.toHaveBeenCalled();
});

test('nobody reaches a wallet without certification', async () => {
  runInAction(() => {
    AuthStore.authData = { enterpriseDetail: {} } as EnterpriseDetailAnswer;
  });
  getView.mockResolvedValueOnce(view('衡舟驿', HOME));
  await PayCenterRouter.jump2Wallet();
  expect(push).not.toHaveBeenCalled();
  expect(Toast.current?.text).toBe('请先进行资料认证');
});
