import { NO_ID } from '../enums/NO_ID';

/**
 * Remembers what a form has filled in by itself. The form may replace only these values: everything else was entered by
 * the user and stays.
 */
export class FilledIn {
  private readonly values = new Map<PropertyKey, unknown>();

  /** Whether the form may fill in this field: it is empty, or still has the value that the form has filled in. */
  isOpen(field: PropertyKey, value: unknown) {
    return !value || value === NO_ID || value === this.values.get(field);
  }

  /** Called with each value that the form fills in. */
  note<Value>(field: PropertyKey, value: Value) {
    this.values.set(field, value);
    return value;
  }

  /** From now on, every value counts as the user's own, also if he enters the one that the form has filled in. */
  forget(field: PropertyKey) {
    this.values.delete(field);
  }
}
