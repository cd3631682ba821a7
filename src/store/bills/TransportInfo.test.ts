import type { TransportNodeRecord } from '../../api/bill/ConsignmentServiceProxy';
import { Toast } from '../../platform/Toast';
import { getPicMaxNum } from './PoundPicSetting';
import { checkTimes, TransportInfo } from './TransportInfo';

const AT_LOADING = '2026-12-22 08:20';
const LOADED = '2026-12-22 09:35';
const ARRIVED = '2026/12/22 15:10:59';
const SIGNED = '2026-12-22 16:42';

test.each([
  [['', '', '', ''], '请选择到装货点时间'],
  [[AT_LOADING, LOADED, ARRIVED, ''], '请选择签收时间'],
  [['1969-12-31 08:00', LOADED, ARRIVED, SIGNED], '到装货点时间有误'],
  [[LOADED, AT_LOADING, ARRIVED, SIGNED], '装车时间不能小于到装货点时间'],
  [[AT_LOADING, LOADED, '2026-12-22 09:34', SIGNED], '到站时间不能小于装车时间'],
  [[AT_LOADING, LOADED, SIGNED, ARRIVED], '签收时间不能小于到站时间'],
  [[AT_LOADING, LOADED, SIGNED, SIGNED], ''],
  [[AT_LOADING, LOADED, ARRIVED, '2026-12-22 15:10'], ''],
  [[AT_LOADING, '夜间', SIGNED, ARRIVED], ''],
])('the times %o show "%s"', (times, fault) => {
  Toast.hide();
  expect(checkTimes(times)).toBe(!fault);
  expect(Toast.current?.text ?? '').toBe(fault);
});

const record = (node: TransportNodeRecord['node'], more: Partial<TransportNodeRecord> = {}) => ({
  node,
  transportTime: SIGNED,
  unitAmount: 0,
  tonNumber: 0,
  attachs: '',
  ...more,
});

test.each([
  // The weight was measured, not calculated.
  ['other', { unitAmount: 640, tonNumber: 31.98 }, '640', { unitAmount: 600, tonNumber: 30 }],
  ['cube', { unitAmount: 1, tonNumber: 32.5 }, '32.5', { unitAmount: 1, tonNumber: 600 }],
  ['ton', { unitAmount: 32.5, tonNumber: 32.5 }, '32.5', { unitAmount: 600, tonNumber: 600 }],
] as const)(
  'a quantity in the unit "%s" is sent back unchanged, or as the user has corrected it',
  (unitType, amounts, shown, typed) => {
    const more = { ...amounts, unitType, attachs: 'f1,f2', remark: '雨天' };
    const records = [
      record('acceptance', { ...more, tonNumber: 1, attachs: '' }),
      record('acceptance', { ...more, transportCode: 'A7' }),
      record('onRoad', more),
    ];
    const info = new TransportInfo(records, { proportion: 0.05 });
    expect(info.acceptance.quantity).toBe(shown);
    expect(info.acceptance.signCode).toBe('A7');
    const [signed, loaded, ...others] = info.transportList;
    for (const sent of [signed, loaded])
      expect(sent).toMatchObject({ ...amounts, attachs: 'f1,f2', transportTime: SIGNED, remark: undefined });
    expect(others).toMatchObject([
      { node: 'loadable', tonNumber: 0, unitAmount: 0, attachs: '' },
      { node: 'arrived', transportTime: '' },
    ]);

    info.onRoad.quantity = '600';
    info.onRoad.remark = '';
    expect(info.transportList[1]).toMatchObject({ ...typed, remark: '' });
  },
);

test.each([
  [undefined, { min: 0, max: 0, limitText: '0' }],
  ['1,3', { min: 1, max: 3, limitText: '1-3' }],
])('the setting %s for the number of pictures', (picMaxNum, limits) => {
  expect(getPicMaxNum({ picMaxNum })).toEqual(limits);
});
