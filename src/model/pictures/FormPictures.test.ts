import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { makeAutoObservable } from 'mobx';
import { playSandbox, settled } from '../../../jest/playSandbox';
import { resetImageURL } from '../../api/ServiceConfig';
import { Toast } from '../../platform/Toast';
import { AuthFieldSettingStore } from '../settings/AuthFieldSettingStore';
import { FormPictures } from './FormPictures';

class Licence {
  licenceId = '';
  portraitId = '';
  name = '';
  code = '';
  endDate = '';

  constructor() {
    makeAutoObservable(this);
  }
}

const sandbox = playSandbox();

beforeAll(async () => {
  sandbox.logIn('13800000001');
  resetImageURL();
});

let form: Licence;
let pictures: FormPictures<Licence>;
beforeEach(() => {
  sandbox.platform.records.files = [];
  form = new Licence();
  pictures = new FormPictures(form, (kind, fields) =>
    kind === 'BusinessLicense'
      ? { name: fields.name, code: fields.registration_number, endDate: '' }
      : undefined,
  );
});

function stored(id: string, sample = 'licence-shipper') {
  const content = readFileSync(join(__dirname, `../../../sandbox/samples/papers/${sample}.png`));
  const { accountId } = sandbox.platform.accountNamed('13800000001')!;
  const file = { id, accountId, scope: '', name: '1.png', type: 'image/png', content };
  sandbox.platform.records.files.push(file);
  return id;
}
const left = async () => {
  await settled();
  return sandbox.platform.records.files.map(({ id }) => id).join(' ');
};

test('a document replaces what stood in the form, but not what was typed since it was chosen', async () => {
  Object.assign(form, { name: '旧名称', endDate: '2020-01-01' });
  pictures.choose('licenceId');
  form.code = 'typed';
  const reading = pictures.put('licenceId', stored('a'), 'BusinessLicense');
  expect(pictures.reading('licenceId')).toBe('running');
  await reading;
  expect(form).toMatchObject({ name: '烟台福临果品有限公司', code: 'typed', endDate: '' });
  expect(pictures.reading('licenceId')).toBeUndefined();
});

test('of some fields a document replaces only what another document has said', async () => {
  AuthFieldSettingStore.demand('enterpriseRegisterDate');
  const fill: object[] = [];
  const papers = new FormPictures(form, () => fill.shift(), { name: true, code: 'enterpriseRegisterDate' });
  const read = (fields: Partial<Licence>) => {
    fill.push(fields);
    return papers.put('licenceId', stored('a'), 'BusinessLicense');
  };
  form.code = 'stored';
  await read({ name: 'one', code: 'one', endDate: 'one' });
  expect(form).toMatchObject({ name: 'one', code: 'stored', endDate: 'one' });
  form.code = '';
  await read({ name: 'two', code: 'two', endDate: 'two' });
  expect(form).toMatchObject({ name: 'two', code: 'two', endDate: 'two' });
  Object.assign(form, { name: 'typed', endDate: 'typed' });
  await read({ name: 'three', code: 'three', endDate: 'three' });
  expect(form).toMatchObject({ name: 'typed', code: 'three', endDate: 'three' });
});

test('the answer to a picture that was replaced meanwhile fills nothing', async () => {
  const first = pictures.put('licenceId', stored('a'), 'BusinessLicense');
  pictures.remove('licenceId');
  const second = pictures.put('licenceId', stored('b', 'licence-carrier'), 'BusinessLicense');
  await Promise.all([first, second]);
  expect(form.name).toBe('济宁鲁运物流有限公司');
});

test('what is read counts also where the answer does not say that it was', async () => {
  const read = jest.fn();
  const papers = new FormPictures(form, read);
  const fields = { number: '370202198003151234' };
  await sandbox.door('fault', { path: 'QualificationOcrByUrl', body: { success: true, result: fields } });
  await papers.put('licenceId', stored('a'), 'Certificate');
  expect(read).toHaveBeenCalledWith('Certificate', fields);
});

test('a picture of another document says so and fills nothing', async () => {
  await pictures.put('licenceId', stored('a', 'id-shipper-front'), 'BusinessLicense');
  expect(Toast.current?.text).toBe('这是身份证人像面，请上传营业执照');
  expect(pictures.reading('licenceId')).toBe('failed');
  expect(form.name).toBe('');
});

const refuse = () => Promise.reject([]);
const lateAnswer = () => Promise.reject(Object.assign([], { late: Promise.resolve(true) }));

// The record names "old"; "new" is uploaded in its place, and "spare" beside it.
test.each<[string, (send: (request?: () => Promise<unknown>) => Promise<unknown>) => unknown, string]>([
  ['left without sending', () => pictures.leave(), 'old'],
  [
    'stored and closed',
    async send => {
      await send();
      pictures.leave();
    },
    'new spare',
  ],
  [
    'refused and left',
    async send => {
      await send(refuse);
      pictures.leave();
    },
    'old new spare',
  ],
  [
    'changed and left while it is sent',
    async send => {
      let store = () => {};
      const answer = send(() => new Promise<void>(resolve => (store = resolve)));
      pictures.remove('licenceId', 'portraitId');
      pictures.leave();
      expect(await left()).toBe('old new spare');
      store();
      await answer;
    },
    'new spare',
  ],
  [
    'stored after all, when nobody waited any more',
    async send => {
      await send(lateAnswer);
      pictures.leave();
    },
    'new spare',
  ],
])('of a form that is %s, only what may be needed is kept', async (_name, end, kept) => {
  pictures.keep({ papers: { licence: stored('old') } });
  form.licenceId = 'old';
  pictures.remove('licenceId');
  pictures.put('licenceId', stored('new'));
  pictures.put('portraitId', stored('spare'));
  const body = { licence: form.licenceId, attachs: `${form.portraitId},x` };
  await end((request = async () => {}) => pictures.send(request, body).catch(() => {}));
  expect(await left()).toBe(kept);
});

test('a picture that nobody has named is gone as soon as it is taken out', async () => {
  pictures.put('licenceId', stored('a'));
  pictures.remove('licenceId', 'portraitId');
  pictures.follow([], [stored('b'), stored('c')]);
  pictures.follow(['b', 'c'], ['c']);
  expect(await left()).toBe('c');
  pictures.leave();
  expect(await left()).toBe('');
});
