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

test('values from a document replace saved ones, but never typed ones, and go with its picture', async () => {
  Object.assign(form, { name: 'saved', endDate: '2020-01-01' });
  const read = jest.fn();
  const papers = new FormPictures(form, read);
  read.mockReturnValueOnce({ name: 'one', code: 'one', endDate: '' });
  const reading = papers.put('licenceId', stored('a'), 'BusinessLicense');
  expect(papers.reading('licenceId')).toBe('running');
  await reading;
  expect(form).toMatchObject({ name: 'one', code: 'one', endDate: '' });
  expect(papers.reading('licenceId')).toBeUndefined();

  form.code = 'typed';
  papers.remove('portraitId');
  expect(form.name).toBe('one');
  papers.remove('licenceId');
  expect(form).toMatchObject({ name: 'saved', code: 'typed' });
  // It is typed now, though the first picture said the same.
  form.name = 'one';
  read.mockReturnValueOnce({ name: 'two', code: 'two' });
  await papers.put('licenceId', stored('b'), 'BusinessLicense');
  expect(form).toMatchObject({ name: 'one', code: 'typed' });
});

test('in kept fields, a document does not replace saved values, but the user is told that they differ', async () => {
  AuthFieldSettingStore.demand('enterpriseRegisterDate');
  const fill: object[] = [];
  form.code = 'stored';
  const papers = new FormPictures(form, () => fill.shift(), { name: true, code: 'enterpriseRegisterDate' });
  const read = (fields: Partial<Licence>) => {
    fill.push(fields);
    return papers.put('licenceId', stored('a'), 'BusinessLicense');
  };
  Toast.hide();
  await read({ code: '' });
  await read({ code: 'stored' });
  expect(Toast.current).toBeUndefined();
  await read({ name: 'one', code: 'one', endDate: 'one' });
  expect(form).toMatchObject({ name: 'one', code: 'stored', endDate: 'one' });
  expect(Toast.current?.text).toBe('识别内容与已填内容不同，请核对');
  form.code = '';
  await read({ name: 'two', code: 'two', endDate: 'two' });
  expect(form).toMatchObject({ name: 'two', code: 'two', endDate: 'two' });
  Object.assign(form, { name: 'typed', endDate: 'typed' });
  await read({ name: 'three', code: 'three', endDate: 'three' });
  expect(form).toMatchObject({ name: 'typed', code: 'three', endDate: 'typed' });
});

test('the answer for a picture that was replaced meanwhile is ignored', async () => {
  const first = pictures.put('licenceId', stored('a'), 'BusinessLicense');
  pictures.remove('licenceId');
  const second = pictures.put('licenceId', stored('b', 'licence-carrier'), 'BusinessLicense');
  await Promise.all([first, second]);
  expect(form.name).toBe('济宁鲁运物流有限公司');
});

test('values are used even if the answer does not say that the document was read', async () => {
  const read = jest.fn();
  const papers = new FormPictures(form, read);
  const fields = { number: '370202198003151234' };
  await sandbox.command('fault', { path: 'QualificationOcrByUrl', body: { success: true, result: fields } });
  await papers.put('licenceId', stored('a'), 'Certificate');
  expect(read).toHaveBeenCalledWith('Certificate', fields);
});

test('a picture of the wrong document shows a toast and fills in nothing', async () => {
  await pictures.put('licenceId', stored('a', 'id-shipper-front'), 'BusinessLicense');
  expect(Toast.current?.text).toBe('这是身份证人像面，请上传营业执照');
  expect(pictures.reading('licenceId')).toBe('failed');
  expect(form.name).toBe('');
});

const refuse = () => Promise.reject([]);
const lateAnswer = () => Promise.reject(Object.assign([], { late: Promise.resolve(true) }));
const loseAnswer = () => Promise.reject(Object.assign([], { isUnknown: true }));

// The record contains the picture "old". The user replaces it by "new", and adds "spare".
test.each<[string, (send: (request?: () => Promise<unknown>) => Promise<unknown>) => unknown, string]>([
  ['left without saving', () => pictures.leave(), 'old'],
  [
    'saved and closed',
    async send => {
      await send();
      pictures.leave();
    },
    'new spare',
  ],
  [
    'refused by the server and left',
    async send => {
      await send(refuse);
      pictures.leave();
    },
    'old new spare',
  ],
  [
    'changed and left during the request',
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
    'saved after the time limit',
    async send => {
      await send(lateAnswer);
      pictures.leave();
    },
    'new spare',
  ],
  [
    'sent without an answer, and then used for another record',
    async send => {
      await send(loseAnswer);
      pictures.remove('licenceId', 'portraitId');
      await pictures.send(async () => {}, {});
      pictures.leave();
    },
    'new spare',
  ],
])('a form that is %s: only unused pictures are deleted', async (_name, end, kept) => {
  pictures.keep({ papers: { licence: stored('old') } });
  form.licenceId = 'old';
  pictures.remove('licenceId');
  pictures.put('licenceId', stored('new'));
  pictures.put('portraitId', stored('spare'));
  const body = { licence: form.licenceId, attachs: `${form.portraitId},x` };
  await end((request = async () => {}) => pictures.send(request, body).catch(() => {}));
  expect(await left()).toBe(kept);
});

test('a picture that was never saved is deleted as soon as it is removed from the form', async () => {
  pictures.put('licenceId', stored('a'));
  pictures.remove('licenceId', 'portraitId');
  pictures.follow([], [stored('b'), stored('c')]);
  pictures.follow(['b', 'c'], ['c']);
  expect(await left()).toBe('c');
  pictures.leave();
  expect(await left()).toBe('');
});
