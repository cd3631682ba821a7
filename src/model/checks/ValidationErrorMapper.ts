import type { ServerValidationError } from '../../api/Refusal';

interface FormRow {
  serverName?: string;
  name?: string;
  label?: string;
}

const UNNAMED = '呀，出了一点小状况!';

/** Turns "Items[0].Name" into "items.name". */
const pathOf = (member: string) => member.replace(/\[\d*\]/g, '').toLowerCase();

/** Finds the rows for this field. If there are none, also accepts "items.name" for "name", and the other way round. */
function findRows<Row extends FormRow>(path: string, rows: Row[]) {
  const fields = rows
    .map(row => ({ row, field: pathOf(row.serverName ?? row.name ?? '') }))
    .filter(({ field }) => field);
  const same = fields.filter(({ field }) => field === path);
  const related = fields.filter(({ field }) => field.endsWith(`.${path}`) || path.endsWith(`.${field}`));
  return (same.length ? same : related).map(({ row }) => row);
}

/** The server has refused some fields of a form: finds the rows that show them. */
export class ValidationErrorMapper {
  /** Answers the error text for each row, and the texts of errors that belong to no row. */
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
      // An error with neither a field nor a text is one that the user has already seen.
      if (!takers.length) others.push(ErrorMessage || (ErrorMessage === '' && !member ? '' : UNNAMED));
    }
    return { marks, others };
  }
}
