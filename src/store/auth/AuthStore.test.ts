import { waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { AuthApi } from '../../api/AuthApi';
import type { EnterpriseDetailAnswer } from '../../api/auth/EnterpriseServiceProxy';
import { BillReview } from '../../api/BillReview';
import type { AuditState, EnterpriseAuthTypeEnum } from '../../enums/AuthEnums';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { AuthStore } from './AuthStore';
import { CertificateReminderTime } from './CertificateReminderTime';

const push = jest.spyOn(Router, 'push').mockImplementation(() => {});
const kinds = ['Shipper', 'Carrier', 'ShipperAndCarrier', 'NaturalPerson'];
const settings = jest.spyOn(BillReview.getSettingService(), 'getLogisticsSetting');
const offer = (...offered: string[]) => {
  const items = kinds.map(kind => ({
    key: `AuthTypeFor${kind}`,
    value: offered.includes(kind) ? '1' : '0',
  }));
  settings.mockResolvedValue({ items });
  return LogisticsSettingStore.getServerConfig();
};

const look = jest.spyOn(AuthApi.getEnterpriseService(), 'getEnterpriseDetail');

beforeEach(async () => {
  push.mockClear();
  await offer(...kinds);
  AuthStore.clearData();
});

function certify(enterpriseAuthType: EnterpriseAuthTypeEnum, shipper?: AuditState, carrier?: AuditState) {
  const certification = (auditState?: AuditState) =>
    auditState && { auditState, auditState_Text: auditState };
  runInAction(() => {
    AuthStore.authData = {
      enterpriseDetail: { enterpriseAuthType },
      shipperDetail: certification(shipper),
      carrierDetail: certification(carrier),
    } as EnterpriseDetailAnswer;
  });
}

test('with two certifications, the carrier’s decides the state', () => {
  certify('shipperAndCarrier', 'audited', 'auditing');
  expect([AuthStore.authType, AuthStore.status, AuthStore.isShiper]).toEqual([
    'carrierAndBroker',
    'auditing',
    false,
  ]);
});

test.each<[EnterpriseAuthTypeEnum, AuditState?, AuditState?, string?, boolean?]>([
  ['none', undefined, undefined, 'Auth'],
  ['shipper', 'audited', undefined, 'BrokerEnterpriseAuth'],
  ['shipperInNaturalPerson', 'auditing', undefined, 'NaturalPersonAuth'],
  ['carrier', undefined, 'auditRepulse', 'CarrierEnterpriseAuth', false],
  ['shipperAndCarrier', 'audited', 'audited', 'CarrierEnterpriseAuth', true],
])('a certification as "%s" opens its own form', async (kind, shipper, carrier, scene, isBoth = false) => {
  certify(kind, shipper, carrier);
  await AuthStore.checkStatusAndPush();
  expect(push.mock.calls[0][0]).toBe(scene);
  expect(AuthStore.isShipperAndCarrier).toBe(isBoth);
});

test('after a refusal the user chooses how to continue, and a new start opens the only possible form', async () => {
  certify('shipper', 'auditReject');
  await AuthStore.checkStatusAndPush();
  expect(push).not.toHaveBeenCalled();
  expect(AuthStore.showReSetAuthModal).toBe(true);

  await offer('ShipperAndCarrier');
  AuthStore.onModalEvent('new');
  expect(push.mock.calls[0][0]).toBe('CarrierEnterpriseAuth');
  expect(AuthStore.isShipperAndCarrier).toBe(true);
  expect(AuthStore.showReSetAuthModal).toBe(false);
});

test('a failed request does not change the certification, and expired papers are shown once a day', async () => {
  const papers = {
    enterpriseDetail: {},
    carrierDetail: { auditState: 'audited', auditState_Text: '已认证' },
    cardTips: '道路运输许可证',
  } as EnterpriseDetailAnswer;
  ApiTokenService.setToken('token');
  runInAction(() => {
    LoginStore.userInfo = { accountId: '1', accountName: '13800000002', enterpriseId: '2' };
  });
  expect(AuthStore.status_text).toBe('');

  look.mockRejectedValueOnce([]);
  await AuthStore.getAuthInfo();
  expect(AuthStore.status_text).toBe('');
  look.mockResolvedValueOnce(papers);
  await AuthStore.getAuthInfo();
  look.mockRejectedValueOnce([]);
  await AuthStore.getAuthInfo();
  expect([AuthStore.status_text, AuthStore.isCertificateReturn]).toEqual(['已认证', true]);

  AuthStore.isCertificateReturn = false;
  await CertificateReminderTime.saveCertificatesReturnLocalTime();
  look.mockResolvedValueOnce(papers);
  await AuthStore.getAuthInfo();
  expect(AuthStore.isCertificateReturn).toBe(false);

  look.mockResolvedValueOnce(null as unknown as EnterpriseDetailAnswer);
  await AuthStore.getAuthInfo();
  expect(AuthStore.status_text).toBe('未认证');
});

test('if the app’s start repeats the request for the certification, a waiting press also waits for the new answer', async () => {
  AuthStore.clearData();
  const answers: ((papers: EnterpriseDetailAnswer) => void)[] = [];
  look.mockImplementation(() => new Promise(resolve => answers.push(resolve)));
  const learnt = AuthStore.learn();
  await waitFor(() => expect(answers).toHaveLength(1));
  AuthStore.getAuthInfo();
  await waitFor(() => expect(answers).toHaveLength(2));
  for (const answer of answers) answer({ enterpriseDetail: {} } as EnterpriseDetailAnswer);
  expect(await learnt).toBe(true);
});

test('a press that needs the certification shows the server’s reason why it cannot be loaded', async () => {
  look.mockImplementationOnce(() => {
    Toast.fail('服务器繁忙，请稍后重试');
    return Promise.reject([]);
  });
  expect(await AuthStore.learn()).toBe(false);
  expect(Toast.current?.text).toBe('服务器繁忙，请稍后重试');
});

test('a user who has left his company is not certified any more', async () => {
  const userInfo = { accountId: '1', accountName: '13800000002' };
  look.mockResolvedValue({
    enterpriseDetail: { enterpriseId: '2' },
    shipperDetail: { auditState: 'audited', auditState_Text: '已认证' },
  } as EnterpriseDetailAnswer);
  for (const [enterpriseId, status] of [
    ['2', '已认证'],
    ['', '未认证'],
  ]) {
    runInAction(() => {
      LoginStore.userInfo = { ...userInfo, enterpriseId };
    });
    await AuthStore.getAuthInfo();
    expect(AuthStore.status_text).toBe(status);
  }
});
