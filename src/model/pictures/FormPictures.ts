import { observable, runInAction } from 'mobx';
import { deleteDiskImageFile } from '../../api/Files';
import type { Refusal } from '../../api/Refusal';
import type { OcrTyle } from '../../enums/AppEnums';
import { Toast } from '../../platform/Toast';
import { FilledIn } from '../FilledIn';
import { type AuthFieldName, AuthFieldSettingStore } from '../settings/AuthFieldSettingStore';
import { OcrDispatcher, type ReadDocument } from './OcrDispatcher';

/** The names of the form fields that can hold the file id of a picture. */
export type PictureField<Form> = {
  [Field in keyof Form & string]: string extends Form[Field] ? Field : never;
}[keyof Form & string];

/** Turns a document into values for the form. "" empties a field, undefined leaves it as it is. */
type Fill<Form> = (...document: ReadDocument) => Partial<Form> | undefined;

/**
 * Fields in which a document does not replace the values of the saved record either. With a rule name, this holds only
 * while the rule makes the field required.
 */
export type KeptFields<Form> = Partial<Record<keyof Form, true | AuthFieldName>>;

/**
 * The pictures of an open form. Each form field holds the file id of one picture. The document in a picture is read,
 * and its values fill other fields of the form. They never replace a value that the user has entered himself, and go
 * with the picture. Uploaded files are deleted when they are no longer used.
 */
export class FormPictures<Form extends object> {
  private readonly readings = observable.map<string, 'running' | 'failed'>();
  /** The values when the form was opened. */
  private readonly saved: Form;
  /** The values that came from documents. */
  private readonly filledIn = new FilledIn();
  /** The fields that came from documents, each with the field of its picture. */
  private readonly sources = new Map<keyof Form, PictureField<Form>>();
  /** All files that were uploaded in this form or removed from it. */
  private readonly files = new Set<string>();
  /** The record and the sent requests, as JSON. A file whose id is in here is still used. */
  private named = '';
  /** The requests without an answer. They may have been saved, and the next one may be for another record. */
  private unanswered = '';
  private isLeft = false;

  constructor(
    private readonly form: Form,
    private readonly fill?: Fill<Form>,
    private readonly kept: KeptFields<Form> = {},
  ) {
    this.saved = { ...form };
  }

  fileId(field: PictureField<Form>) {
    return this.form[field] as string;
  }

  /** The state of reading a picture. Undefined after a success. */
  reading(field: PictureField<Form>) {
    return this.readings.get(field);
  }

  /** Whether the field is empty or its value came from a document. */
  private isOpen(field: keyof Form) {
    return this.filledIn.isOpen(field, this.form[field]);
  }

  private isKept(field: keyof Form) {
    const rule: true | AuthFieldName | undefined = this.kept[field];
    return rule === true || !!(rule && AuthFieldSettingStore[rule].isRequired);
  }

  /** Marks the pictures of a record as used, so that they are not deleted. */
  keep(record: unknown) {
    this.named += JSON.stringify(record);
  }

  async put(field: PictureField<Form>, fileId: string, kind?: OcrTyle) {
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
        const isSaved = this.form[name] === this.saved[name];
        if (value === undefined || value === this.form[name]) continue;
        if (this.isOpen(name) || (isSaved && !this.isKept(name))) {
          this.form[name] = this.filledIn.note(name, value);
          this.sources.set(name, field);
        } else if (value && isSaved && !this.isLeft) Toast.info('识别内容与已填内容不同，请核对');
      }
    });
  }

  remove(...fields: PictureField<Form>[]) {
    const fileIds = fields.map(field => this.fileId(field)).filter(Boolean);
    for (const field of fields) this.set(field, '');
    runInAction(() => {
      for (const [name, source] of this.sources) {
        if (!fields.includes(source)) continue;
        if (this.isOpen(name)) this.form[name] = this.saved[name];
        this.filledIn.forget(name);
      }
    });
    this.follow(fileIds, []);
  }

  /** For a list of pictures, which its widget uploads. Takes the file ids before and after a change. */
  follow(before: string[], after: string[]) {
    for (const fileId of [...before, ...after]) this.files.add(fileId);
    const removed = before.filter(fileId => !after.includes(fileId));
    this.drop(removed, true);
  }

  /** Sends the form. After a success, only pictures in `body` and in requests without an answer are still used. */
  async send<Body, Answer>(request: (body: Body) => Promise<Answer>, body: Body) {
    const done = () => {
      this.named = this.unanswered + JSON.stringify(body);
      if (this.isLeft) this.leave();
    };
    this.keep(body);
    try {
      const answer = await request(body);
      done();
      return answer;
    } catch (reason) {
      const refusal = reason as Refusal | undefined;
      if (refusal?.isUnknown) this.unanswered += JSON.stringify(body);
      refusal?.late?.then(done, () => {});
      throw reason;
    }
  }

  /** Called when the form closes. */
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

  private drop(fileIds: string[], showsToast?: boolean) {
    const free = fileIds.filter(fileId => !this.named.includes(fileId));
    for (const fileId of free) this.files.delete(fileId);
    if (free.length) deleteDiskImageFile(free, showsToast);
  }
}
