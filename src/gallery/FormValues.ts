import { makeAutoObservable } from 'mobx';
import type { RowValue } from '../components/forms/CommonRow/RowConfig';

/** The store of a sample form: what its rows have reported. */
export class FormValues {
  values: Record<string, RowValue> = {};

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  set(name: string, value: RowValue) {
    this.values[name] = value;
  }

  text(name: string) {
    return (this.values[name] ?? '') as string;
  }
}
