import { runInAction, when } from 'mobx';
import { playSandbox } from '../../../jest/playSandbox';
import { AuthApi } from '../../api/AuthApi';
import type { DealData } from '../../model/actions/DealData';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { Toast } from '../../platform/Toast';
import { AddCompanyStore } from './AddCompanyStore';
import { SourceSide } from './SourceSide';

const sandbox = playSandbox();

beforeAll(async () => {
  sandbox.logIn('13800000001');
  await AuthFieldSettingStore.getServerConfig();
});

const part = (name: string) => ({ id: name, name });
const area = { province: part('湖北省'), city: part('武汉市'), district: part('江夏区') };
const spot = { longitude: 114.32, latitude: 30.35, address: '长江路 239 号', area };

async function send(data: DealData<string> | undefined, isLeft = false) {
  const id = (await data?.requestPromise()) as string;
  await data?.dealResponse(id);
  if (!isLeft) data?.leadOn?.(id);
}

test('a new company is only sent when it is complete, and is then chosen with its contact person and address', async () => {
  const side = new SourceSide('receivor');
  const form = new AddCompanyStore(side);
  const steps: [fill: object, missing: string][] = [
    [{}, '单位名称请输入2-50位，可输入中文、英文、数字（）'],
    [{ companyName: '武汉新港物流' }, '联系人请输入2-20位，可输入中文、英文、圆点'],
    [{ companyConect: '李秀英' }, '请输入联系人电话'],
    [{ companyPhone: '139' }, '手机号码格式错误'],
    [{ companyPhone: '13900226173' }, '请选择正确的地区！'],
    [{ area }, '请完善地址信息!'],
    [{ address: spot.address, shortAddress: '江夏' }, '地址简称请输入3-9位，可输入中文、数字、字母'],
    [{ shortAddress: '江夏一号库' }, '地址定位信息错误，请重新选择！'],
  ];
  for (const [fill, missing] of steps) {
    runInAction(() => Object.assign(form, fill));
    expect([form.add(() => {}), Toast.current?.text]).toEqual([undefined, missing]);
  }
  form.pick(spot);
  const onDone = jest.fn();
  await send(form.add(onDone));
  await when(() => !!(side.person && side.address));
  expect(onDone).toHaveBeenCalledWith(true);
  expect([side.unit?.name, side.person?.name, side.address?.address, side.address?.areaName]).toEqual([
    '武汉新港物流',
    '李秀英',
    '长江路 239 号',
    '湖北省-武汉市-江夏区',
  ]);
});

test('a new address waits until the company has a contact person, and a closed form chooses nothing', async () => {
  const id = await AuthApi.getContactUnitService().batchSave({
    ...{ provinceID: '', cityID: '', districtID: '', areaName: '', idCardNo: '', isEnable: true },
    ...{ name: '临沂无人值守仓', type: 'delivery', person: [], address: [] },
  });
  const side = new SourceSide('delivery');
  side.choose({ id, name: '临沂无人值守仓' });
  await when(() => !!(side.persons.value && side.addresses.value));

  const form = new AddCompanyStore(side, 2);
  const person = { companyConect: '王建国', companyPhone: '13864071122' };
  runInAction(() => Object.assign(form, person, { shortAddress: '临沂仓' }));
  form.pick(spot);
  const onDone = jest.fn();
  await send(form.add(onDone));
  expect([side.person?.name, side.address, onDone.mock.lastCall]).toEqual(['王建国', undefined, [false]]);
  await send(form.add(onDone));
  expect([side.address?.addressAbbreviation, onDone.mock.lastCall]).toEqual(['临沂仓', [true]]);

  const left = new AddCompanyStore(side, 1);
  runInAction(() => Object.assign(left, { companyConect: '孙丽', companyPhone: '13505340866' }));
  await send(left.add(onDone), true);
  await when(() => side.persons.value?.length === 2);
  expect([side.person?.name, onDone.mock.calls.length]).toEqual(['王建国', 2]);
});

test('a place without a known area asks for the area, and another area clears the point on the map', () => {
  const form = new AddCompanyStore(new SourceSide('receivor'));
  form.pick(spot);
  form.pick({ ...spot, area: undefined });
  expect(form.areaNames.join('')).toBe('');
  form.setArea(area);
  expect(form.address).toBe('长江路 239 号');
  form.setArea({ ...area, district: part('武昌区') });
  expect([form.address, form.longitude]).toEqual(['', '']);
});
