import { observable, runInAction } from 'mobx';
import { deleteDiskImageFile } from '../../api/Files';
import type { Refusal } from '../../api/Refusal';
import type { OcrTyle } from '../../enums/AppEnums';
import { NO_ID } from '../../enums/NO_ID';
import { type AuthFieldName, AuthFieldSettingStore } from '../settings/AuthFieldSettingStore';
import { OcrDispatcher, type ReadDocument } from './OcrDispatcher';

/** The fields of a form that can hold the id of a stored picture. */
export type PictureField<Form> = {
  [Field in keyof Form & string]: string extends Form[Field] ? Field : never;
}[keyof Form & string];

/** What a document says about a form: "" empties a field, what is undefined leaves it alone. */
type Fill<Form> = (...document: ReadDocument) => Partial<Form> | undefined;

/** The fields in which a picture replaces only what another picture has said: always, or while the rule asks for them. */
export type KeptFields<Form> = Partial<Record<keyof Form, true | AuthFieldName>>;

/**
 * The pictures of one open form, each in the field that holds its file id. What is read from one fills other fields,
 * but for those that were typed in since it was chosen, and for kept ones that were typed in or stored before. Stored
 * files that nobody needs any more are deleted; what a record or a sent request names never is.
 */
export class FormPictures<Form extends object> {
  private readonly readings = observable.map<string, 'running' | 'failed'>();
  /** The form as it stood when the picture of a field was chosen. */
  private readonly earlier = new Map<string, Form>();
  /** What pictures have said, by field. */
  private readonly said: Partial<Form> = {};
  /** What was uploaded here or taken out of the form. */
  private readonly files = new Set<string>();
  /** The record and the requests, as texts. */
  private named = '';
  private isLeft = false;

  constructor(
    private readonly form: Form,
    private readonly fill?: Fill<Form>,
    private readonly kept: KeptFields<Form> = {},
  ) {}

  fileId(field: PictureField<Form>) {
    return this.form[field] as string;
  }

  /** How far the reading of a picture has come; nothing once it has filled the form. */
  reading(field: PictureField<Form>) {
    return this.readings.get(field);
  }

  /** Whether nobody has typed in or stored what a field holds. */
  isOpen(field: keyof Form) {
    const value = this.form[field];
    return !value || value === NO_ID || value === this.said[field];
  }

  private isKept(field: keyof Form) {
    const rule: true | AuthFieldName | undefined = this.kept[field];
    return rule === true || !!(rule && AuthFieldSettingStore[rule].isRequired);
  }

  /** The record that fills the form keeps its pictures, whatever becomes of the form. */
  keep(record: unknown) {
    this.named += JSON.stringify(record);
  }

  /** A picture was chosen for a field, and is on its way. */
  choose(field: PictureField<Form>) {
    this.earlier.set(field, { ...this.form });
  }

  async put(field: PictureField<Form>, fileId: string, kind?: OcrTyle) {
    const earlier = this.earlier.get(field) ?? { ...this.form };
    this.files.add(fileId);
    this.set(field, fileId);
    if (!OcrDispatcher.canRead(kind)) return;

    runInAction(() => this.readings.set(field, 'running'));
    const document = await OcrDispatcher.ocr(kind, fileId).catch(() => undefined);
    if (this.fileId(field) !== fileId) return;
    runInAction(() => {
      if (!document) return this.readings.set(field, 'failed');
      this.readings.delete(field);
      const fields = Object.entries(this.fill?.(...document) ?? {}) as [keyof Form, never][];
      for (const [name, value] of fields) {
        const isFree = this.isKept(name) ? this.isOpen(name) : this.form[name] === earlier[name];
        if (value !== undefined && isFree) this.form[name] = this.said[name] = value;
      }
    });
  }

  remove(...fields: PictureField<Form>[]) {
    const fileIds = fields.map(field => this.fileId(field)).filter(Boolean);
    for (const field of fields) this.set(field, '');
    this.follow(fileIds, []);
  }

  /** For a list of pictures, whose widget stores them itself: the file ids before and after a change. */
  follow(before: string[], after: string[]) {
    for (const fileId of [...before, ...after]) this.files.add(fileId);
    this.drop(before.filter(fileId => !after.includes(fileId)));
  }

  /** Sends the form. Once it is stored, only the pictures that it names are still needed. */
  async send<Body, Answer>(request: (body: Body) => Promise<Answer>, body: Body) {
    const done = () => {
      this.named = JSON.stringify(body);
      if (this.isLeft) this.leave();
    };
    this.keep(body);
    try {
      const answer = await request(body);
      done();
      return answer;
    } catch (reason) {
      (reason as Refusal)?.late?.then(done, () => {});
      throw reason;
    }
  }

  /** The form is closed. */
  leave() {
    this.isLeft = true;
    this.drop([...this.files]);
  }

  private set(field: PictureField<Form>, fileId: string) {
    runInAction(() => {
      this.readings.delete(field);
      (this.form as Record<string, unknown>)[field] = fileId;
    });
  }

  private drop(fileIds: string[]) {
    const free = fileIds.filter(fileId => !this.named.includes(fileId));
    for (const fileId of free) this.files.delete(fileId);
    if (free.length) deleteDiskImageFile(free);
  }
}
