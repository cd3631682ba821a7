import type { SourceOrderForm } from '../../../api/bill/SourceOrderServiceProxy';
import type { ServerValidationError } from '../../../api/Refusal';
import type { FieldRow } from '../../../components/forms/CommonRow/RowConfig';
import { shownValue, textOf } from '../../../components/forms/CommonRow/rowValue';
import { CreateSourceStore } from '../../../store/source/CreateSourceStore';
import { isStoredAlike } from '../../../store/source/copiedSource';
import { sourceFormRows } from './SourceFormRows';

/** The visible texts of the form, by the server's names of the rows. */
function textsOf(form: CreateSourceStore) {
  const rows = sourceFormRows(form).filter(row => 'serverName' in row) as FieldRow[];
  const texts = rows.map(row => [
    row.serverName,
    textOf(shownValue(row, form)) + ('select_a' in row ? row.select_a : ''),
  ]);
  return Object.fromEntries([
    ...texts,
    ['orderDetails.lossRate', Number(form.lossRate) ? Number(form.lossRate) + form.lossUnit : ''],
    ['附件合同', form.file.name],
  ]) as Record<string, string>;
}

/** The changes by colleagues since the form was opened. The form marks their rows. */
export function draftChanges(
  before: SourceOrderForm,
  now: SourceOrderForm,
  form: CreateSourceStore,
): ServerValidationError[] {
  const [old, own, sent] = [new CreateSourceStore(before), form, form.sent ?? form].map(textsOf);
  return Object.entries(textsOf(new CreateSourceStore(now)))
    .filter(([field, text]) => ![old, own, sent].some(texts => isStoredAlike(texts[field], text)))
    .map(([field]) => {
      const isTyped = own[field] && own[field] !== old[field];
      const rest = isTyped ? `您填的是“${own[field]}”` : '请核对';
      return { MemberNames: [field], ErrorMessage: `刚被他人修改，${rest}` };
    });
}
