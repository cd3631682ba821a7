import type { PickerTimeProps } from 'qmt-app-basic-module/src/PickerTime';
import type { RowType } from 'qmt-app-basic-module/src/RowType';
import type { ReactNode } from 'react';
import type { AreaPlace } from './AreaPicker';
import type { BankPlace } from './BankAreaPicker';
import type { BaseInputTextProps } from './BaseInputText';
import type { ContainerLine } from './ContainerItem';
import type { PresetLine } from './ContainerList';
import type { SendCode } from './Countdown';
import type { Choice } from './WheelPickerField';

/** For code that works with every form: the compiler does not check the field names. */
// biome-ignore lint/suspicious/noExplicitAny: it fits the values of every form
export type AnyValues = any;

type Kind<Name extends keyof typeof RowType> = (typeof RowType)[Name];

/** The names of the fields whose type fits the values of a row. */
type FieldFor<Values, Value> = {
  [Field in keyof Values & string]: Value extends Values[Field] ? Field : never;
}[keyof Values & string];

interface Row<Values, Value> {
  /** The field in the form's `values` that the row shows and changes. */
  name?: FieldFor<Values, Value>;
  label?: string;
  isStar?: boolean;
  hideRow?: boolean;
  /** The default of an optional row is "选填". */
  placeholder?: string;
  editable?: boolean;
  testID?: string;
  /** Called after each edit, when `values` is already changed. `position` is that of the chosen text. */
  onChange?: (value: Value, position: number) => void;

  unit?: string;
  unitCall?: () => void;
  /** Shows a "+" button at the end of the row. */
  onAdd?: () => void;
  addTestID?: string;
  /** Shows a "×" button at the end of the row while it has a value. */
  onRemove?: () => void;
  /**
   * Anything else at the end of the row. Use an `observer` component with plain values as props. A new function or
   * child as a prop redraws the row at every keystroke.
   */
  endView?: ReactNode;

  isRequired?: boolean;
  /** Checks the value: a function, a regular expression as text, or the result of a check by the form. */
  submitReg?: ((value: string) => unknown) | string | boolean;
  /** The error message. The default is the placeholder. */
  submitTip?: string | ((value: string) => string);
  /** The server's name of the field, such as "order.weight", to find the row of an error. The default is `name`. */
  serverName?: string;
}

interface TextRow<Values>
  extends Row<Values, string>,
    Pick<
      BaseInputTextProps,
      | 'autoCapitalize'
      | 'autoComplete'
      | 'initValue'
      | 'isChineseInput'
      | 'keyboardType'
      | 'limitFactor'
      | 'maxLength'
      | 'multiline'
      | 'regular'
      | 'secureTextEntry'
    > {
  rowType: Kind<'PwdInput' | 'RowInput'>;
  onFocusText?: () => void;
  onBlurText?: () => void;
}

interface CodeRow<Values> extends Omit<TextRow<Values>, 'rowType'> {
  rowType: Kind<'InputCode'>;
  shouldStartCountdown: SendCode;
}

interface PickerRow<Values> extends Row<Values, string> {
  rowType: Kind<'RowPicker'>;
  /** The text to show, if it is not the field's value. */
  select?: string;
  /** A second text after the choice. */
  select_a?: string;
  selectItem?: readonly Choice[];
  /** Loads the choices if the user touches the row before they are there. */
  loadItems?: () => Promise<readonly Choice[]>;
  /** The position of the chosen text, if several texts may be equal. */
  chosenAt?: number;
  emptyShow?: string;
  isTwo?: boolean;
  /** Called in place of opening the wheel. */
  callBack?: () => void;
}

interface ChooserRow<Values> extends Row<Values, string> {
  rowType: Kind<'ComPicker'>;
  select?: string;
  select_a?: string;
  /** Lets the user choose, for example on another screen. */
  callBack?: () => void;
}

interface AreaRow<Values> extends Row<Values, AreaPlace> {
  rowType: Kind<'RowAddress'>;
  /** The names of the area, if they are not the field's value. */
  select?: string | string[];
}

interface BankAreaRow<Values> extends Row<Values, BankPlace> {
  rowType: Kind<'BankAddress' | 'BankCityAddress'>;
  select?: string | string[];
}

interface DateRow<Values> extends Row<Values, string>, Pick<PickerTimeProps, 'futureTime' | 'showLongTerm'> {
  rowType: Kind<'RowDate'>;
  select?: string;
}

type TimeFields = Pick<PickerTimeProps, 'endTime' | 'length' | 'select' | 'startTime' | 'timeType'>;

interface TimeTextRow<Values> extends Row<Values, string>, TimeFields {
  rowType: Kind<'ComTimesPicker'>;
  /** Such as "YY-MM-DD HH:mm:SS". */
  format: string;
}

interface TimeRow<Values> extends Row<Values, number[]>, TimeFields {
  rowType: Kind<'ComTimesPicker'>;
  format?: undefined;
}

interface ContainerRow<Values> extends Row<Values, ContainerLine[]> {
  rowType: Kind<'Container'>;
  selectItem?: readonly PresetLine[];
  /** Gets a function that replaces all lines by an empty one. */
  onClear?: (reset: () => void) => void;
}

interface LabelRow<Values> extends Omit<Row<Values, never>, 'name'> {
  rowType: Kind<'None'>;
  /** The field that `endView` edits. When it changes, the row's error disappears. */
  name?: keyof Values & string;
}

/** The header of a section, or a small title. */
interface TitleRow {
  rowType: 'createGoodsHeader' | 'changeUri';
  label: string;
  hideRow?: boolean;
}

/** Anything else between the rows, such as pictures or a button. */
interface ViewRow {
  rowType: 'view';
  view: ReactNode;
  hideRow?: boolean;
}

/** A row with a label and a value, which can be checked and can show an error. */
export type FieldRow<Values = AnyValues> =
  | TextRow<Values>
  | CodeRow<Values>
  | PickerRow<Values>
  | ChooserRow<Values>
  | AreaRow<Values>
  | BankAreaRow<Values>
  | DateRow<Values>
  | TimeTextRow<Values>
  | TimeRow<Values>
  | ContainerRow<Values>
  | LabelRow<Values>;

/** One row of a form. A form may create new row objects at each drawing: `RowMemory` keeps that fast. */
export type RowConfig<Values = AnyValues> = FieldRow<Values> | TitleRow | ViewRow;

/** The arguments after an edit. The value has the type of the field. */
export type RowChange<Values> = {
  [Field in keyof Values & string]: [name: Field, value: Values[Field], position: number];
}[keyof Values & string];
