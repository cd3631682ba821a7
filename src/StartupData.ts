import { reaction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { silently } from './api/silently';
import { AccountSession } from './model/AccountSession';
import { AuthFieldSettingStore } from './model/settings/AuthFieldSettingStore';
import { BusinessSettings } from './model/settings/BusinessSettings';
import { CommonRequest } from './model/settings/CommonRequest';
import { GetAppInfoUtils } from './model/settings/GetAppInfoUtils';
import { LogisticsSettingStore } from './model/settings/LogisticsSettingStore';
import type { Setting } from './model/settings/Setting';
import { SysConfigUtils } from './model/settings/SysConfigUtils';
import { Events } from './platform/Events';
import { LoginStore } from './store/account/LoginStore';
import { PromoterSettingStore } from './store/account/PromoterSettingStore';
import { AuthStore } from './store/auth/AuthStore';
import { FeedbackStore } from './store/mine/FeedbackStore';
import { MessageStore } from './store/mine/MessageStore';
import { OilCardStore } from './store/pay/OilCardStore';
import { PayCenterRouter } from './store/pay/PayCenterRouter';
import { PayStore } from './store/pay/PayStore';
import { TaxStore } from './store/pay/TaxStore';
import { UpdateStore } from './store/startup/UpdateStore';

interface Datum {
  isThere: () => boolean;
  load: () => Promise<unknown>;
  /** Whether the request needs a login, or also the user's data. Without it, guests load it too. */
  needs?: 'token' | 'user';
  /** The server events after which it must be loaded again. `tab` and `mine` are presses on a tab and on 我的. */
  events?: string[];
}

const settingDatum = (
  setting: Pick<Setting, 'name' | 'isAnswered' | 'isUpToDate' | 'load'>,
  event: string,
  needs?: 'token',
) => ({
  name: setting.name,
  isThere: () => setting.isAnswered,
  isUpToDate: () => setting.isUpToDate,
  load: setting.load,
  needs,
  events: [event],
});

/** The features of the platform, such as wallets. */
const features = settingDatum(SysConfigUtils.setting, 'System.ClientConfig.Modify');

/** The settings that forms need. */
const settings = [
  features,
  settingDatum(PromoterSettingStore.setting, '', 'token'),
  settingDatum(AuthFieldSettingStore.setting, 'System.FieldsConfig.Modify', 'token'),
  ...[LogisticsSettingStore.setting, LogisticsSettingStore.steps, ...BusinessSettings.settings].map(setting =>
    settingDatum(setting, 'Bill.SettingItems.Modify', 'token'),
  ),
];

const certification: Datum = { isThere: () => AuthStore.isKnown, load: AuthStore.getAuthInfo, needs: 'user' };

const wallet: Datum = {
  isThere: () => PayStore.walletOpenSuccess !== undefined,
  load: PayStore.getHasWallet,
  needs: 'user',
  events: ['mine'],
};

const user: Datum = {
  isThere: () => LoginStore.isUpToDate,
  load: LoginStore.getUserInfo,
  needs: 'token',
  events: [
    'Auth.EnterPrise.GetEnterpriseDetail',
    'Auth.DriverStatusInDriverTeam',
    'Auth.UpdateDriverTeamStatus',
    'tab',
  ],
};

/** The first screens and the menu need this data. */
const first: Datum[] = [
  user,
  certification,
  features,
  { isThere: () => LoginStore.isPatternSetNew, load: LoginStore.getPatternSet, needs: 'user' },
];

const others: Datum[] = [
  {
    isThere: () => PayCenterRouter.isChannelKnown,
    load: PayCenterRouter.catView,
    needs: 'user',
    events: ['Pay', 'mine'],
  },
  {
    isThere: () => PayStore.isBalanceKnown,
    load: PayStore.refreshBalance,
    needs: 'user',
    events: ['Pay', 'mine'],
  },
  wallet,
  { isThere: () => OilCardStore.isKnown, load: OilCardStore.refreshOilCard, needs: 'user' },
  {
    isThere: () => MessageStore.isCounted,
    load: MessageStore.getNotReadMessageNum,
    needs: 'user',
    events: ['Auth.NewWebMessage', 'tab'],
  },
  {
    isThere: () => FeedbackStore.isChecked,
    load: FeedbackStore.hasNewFeedMessage,
    needs: 'user',
    events: ['Auth.NewWebMessage', 'mine'],
  },
  {
    isThere: GetAppInfoUtils.isAppInfoData,
    load: GetAppInfoUtils.getAppInfo,
    events: ['Bill.SettingItems.Modify'],
  },
  { isThere: () => CommonRequest.hasEnums, load: CommonRequest.getEnums },
  { isThere: TaxStore.taxStoreSuccess, load: TaxStore.refreshTaxSetting, needs: 'user' },
  { isThere: () => CommonRequest.hasCities, load: CommonRequest.download_city, needs: 'user' },
];

/** In the order in which it is loaded. */
const data = [...first, ...others, ...settings];

/** On a slow network, many requests at once would all exceed the time limit. */
const AT_ONCE = 4;

const PERIOD = 10_000;

const wanted = new Set<Datum>();
let running = new Set<Datum>();
let timer: ReturnType<typeof setTimeout> | undefined;
/** Settings that may have changed while the server's events did not arrive. The next form asks for them. */
const outdated = new Set<Datum>();
/** The token for which the data was loaded. It may be different for another user. */
let askedAs: string | undefined;

const mayAsk = ({ needs }: Datum) =>
  !needs || (needs === 'user' ? LoginStore.isUserKnown : AccountSession.isLogin);

const isMissing = (datum: Datum) => mayAsk(datum) && !running.has(datum) && !datum.isThere();

function ask(asked: Datum[]) {
  for (const datum of asked) wanted.add(datum);
  for (const datum of data) {
    if (running.size >= AT_ONCE) return;
    if (wanted.has(datum) && !running.has(datum)) run(datum);
  }
  if (running.size) return;
  clearTimeout(timer);
  if (NetWorkStore.isConnected && data.some(isMissing)) timer = setTimeout(StartupData.loadMissing, PERIOD);
}

async function run(datum: Datum) {
  wanted.delete(datum);
  if (!mayAsk(datum)) return;
  const ofSession = running;
  ofSession.add(datum);
  await silently(datum.load).catch(BugsnagHelper.notify);
  ofSession.delete(datum);
  ask([]);
}

/**
 * Loads the data that the whole app needs. Failed requests are repeated every ten seconds, and at once when the
 * network is back.
 */
export const StartupData = {
  loadMissing() {
    clearTimeout(timer);
    if (!NetWorkStore.isConnected) return;
    askedAs ??= ApiTokenService.getToken();
    ask(data.filter(isMissing));
  },

  /** After a login, loads the data again, as that of a guest may be different or old. Only the features are the same. */
  loadForUser() {
    const token = ApiTokenService.getToken();
    if (askedAs === token) return StartupData.loadMissing();
    askedAs = token;
    UpdateStore.checkUpdate();
    ask([...first, ...others].filter(datum => datum !== features && !running.has(datum)));
    StartupData.loadMissing();
  },

  /** Loads the data that an event may have changed. Answers whether there is any. */
  renew(event: string) {
    const changed = data.filter(({ events }) => events?.includes(event));
    ask(changed);
    return changed.length > 0;
  },
};

// The first certification also opens a wallet.
LoginStore.onUserInfo(() =>
  ask(PayStore.walletOpenSuccess === false ? [certification, wallet] : [certification]),
);
// The requests of the last user must not delay those of the next one.
AccountSession.onEnd(() => {
  running = new Set();
});
Events.on('reconnected', () => {
  for (const datum of settings) outdated.add(datum);
  ask([user, features]);
});
Events.on('settingsNeeded', names => {
  if (!NetWorkStore.isConnected) return;
  const old = settings.filter(
    datum => !running.has(datum) && (outdated.delete(datum) || !datum.isUpToDate()),
  );
  // The form may be waiting for its own settings, so they do not wait for other requests.
  for (const datum of old) if (names.includes(datum.name)) run(datum);
  ask([...first.filter(isMissing), ...old.filter(datum => !running.has(datum))]);
});
reaction(() => [NetWorkStore.isConnected, AccountSession.isLogin], StartupData.loadMissing);
