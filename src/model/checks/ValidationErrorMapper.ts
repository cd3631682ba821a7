import type { ValidationError } from '../../api/transformResult';
import { Toast } from '../../platform/Toast';

interface FormRow {
  serverName?: string;
  name?: string;
  label?: string;
}
export interface RowServerError {
  serverName: string;
  errMsg: string;
  name?: string;
}

/** Finds the rows of a form that the server's refusal is about. */
export class ValidationErrorMapper {
  /** Answers the marks of rows; what concerns a field inside a record ("truckList.price") is shown as a toast. */
  static dealCatch(errors: unknown, rows: FormRow[]): RowServerError[] {
    let marks: RowServerError[] = [];
    const lines: string[] = [];
    for (const { MemberNames, ErrorMessage } of Array.isArray(errors)
      ? (errors as Partial<ValidationError>[])
      : []) {
      const member = MemberNames?.[0]?.toLowerCase();
      if (!member) continue;
      for (const { serverName = '', name, label = '' } of rows) {
        const field = serverName.toLowerCase();
        const errMsg = (ErrorMessage ?? '').toLowerCase().replace(member, () => label);
        if (field === member) {
          marks.push({ serverName, errMsg, name });
        } else if (field.includes(`.${member}`)) {
          lines.unshift(errMsg);
          marks = marks.filter(mark => mark.serverName !== member);
        }
      }
    }
    Toast.show(lines.join('\n'));
    return marks;
  }
}
