import { runInAction } from 'mobx';
import type { RoleEnum } from '../../enums/AppEnums';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { LoginStore } from '../account/LoginStore';
import { modesFor, targetsFor } from './publishTargets';

const both = { shipperState: 'audited', carrierState: 'audited' } as const;
const agent = { isAgentCarrier: true };

test.each([
  ['carrierBidding', 'broker', undefined, '外包承运商（承运竞价）'],
  ['assignCarrier carrierBidding', 'broker', undefined, '外包承运商（自选承运商 承运竞价）'],
  ['assignDrvier', 'broker', undefined, ''],
  ['assignDrvier', 'carrierAndBroker', undefined, '司机运输（司机抢单 自选司机）'],
  ['delegatePlatform', 'broker', undefined, '委托平台（委托平台）'],
  [
    'delegatePlatform assignDrvier',
    'carrierAndBroker',
    undefined,
    '司机运输（司机抢单 自选司机）委托平台（委托平台）',
  ],
  // For another shipper, his certifications count, not the user's.
  ['assignDrvier', 'broker', both, '司机运输（司机抢单 自选司机）'],
  ['assignDrvier', 'carrierAndBroker', { ...both, carrierState: 'auditing' as const }, ''],
  ['', 'broker', both, '司机运输（）'],
  ['delegatePlatform', 'broker', agent, ''],
])('with the settings "%s", a %s can publish for %j to: %s', (switches, role, shipper, offered) => {
  runInAction(() => {
    const sourceOrderSet = Object.fromEntries(switches.split(' ').map(key => [key, true]));
    LoginStore.patternSet = { sourceOrderSet };
  });
  GlobalDataUtils.setAudited(role as RoleEnum);
  const texts = targetsFor(shipper).map(
    ({ name, value }) =>
      `${name}（${modesFor(value)
        .map(mode => mode.name)
        .join(' ')}）`,
  );
  expect(texts.join('')).toBe(offered);
});
