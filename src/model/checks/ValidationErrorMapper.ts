import type { ServerValidationError } from '../../api/Refusal';

interface FormRow {
  serverName?: string;
  name?: string;
  label?: string;
}

const UNNAMED = '呀，出了一点小状况!';

/** A field is the same in every record of a list: "Items[0].Name" is "items.name". */
const pathOf = (member: string) => member.replace(/\[\d*\]/g, '').toLowerCase();

/** The rows of just this field; else those that name it with or without the record around it. */
function findRows<Row extends FormRow>(path: string, rows: Row[]) {
  const fields = rows
    .map(row => ({ row, field: pathOf(row.serverName ?? row.name ?? '') }))
    .filter(({ field }) => field);
  const same = fields.filter(({ field }) => field === path);
  const related = fields.filter(({ field }) => field.endsWith(`.${path}`) || path.endsWith(`.${field}`));
  return (same.length ? same : related).map(({ row }) => row);
}

/** Finds the rows of a form that the server's refusal is about. */
export class ValidationErrorMapper {
  /** Answers what to write on which row, and the texts of the faults that no row stands for. */
  static dealCatch<Row extends FormRow>(errors: unknown, rows: Row[]) {
    const marks = new Map<Row, string>();
    const others: string[] = [];
    for (const { MemberNames, ErrorMessage } of Array.isArray(errors)
      ? (errors as Partial<ServerValidationError>[])
      : []) {
      const member = (MemberNames?.[0] ?? '').toLowerCase();
      const message = (ErrorMessage ?? '').toLowerCase();
      const named = [member, member.split('.').at(-1) ?? ''].find(name => message.includes(name)) ?? member;
      const takers = member ? findRows(pathOf(member), rows) : [];
      for (const row of takers)
        marks.set(
          row,
          message.replace(named, () => row.label ?? ''),
        );
      // A fault without a field and a text has been told already.
      if (!takers.length) others.push(ErrorMessage || (ErrorMessage === '' && !member ? '' : UNNAMED));
    }
    return { marks, others };
  }
}
