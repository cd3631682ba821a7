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

/** The values of a form whose fields are not checked. */
// biome-ignore lint/suspicious/noExplicitAny: it fits the values of every form
export type AnyValues = any;

type Kind<Name extends keyof typeof RowType> = (typeof RowType)[Name];

/** The fields of the form's values that can hold what a row reports. */
type FieldFor<Values, Value> = {
  [Field in keyof Values & string]: Value extends Values[Field] ? Field : never;
}[keyof Values & string];

interface Row<Values, Value> {
  /** The field of the form's `values` that the row shows and edits. */
  name?: FieldFor<Values, Value>;
  label?: string;
  isStar?: boolean;
  hideRow?: boolean;
  /** An optional row without one says "选填". */
  placeholder?: string;
  editable?: boolean;
  testID?: string;
  /** Told of each edit, after `values` has it; a chosen text comes with its position. */
  onChange?: (value: Value, position: number) => void;

  unit?: string;
  unitCall?: () => void;
  /** Draws a "+" at the end of the row. */
  onAdd?: () => void;
  addTestID?: string;
  /** Draws a "×" at the end of the row while it has a value. */
  onRemove?: () => void;
  /**
   * Anything else at the end of the row. Best an observer with plain properties: it is drawn again only when they
   * change, while an action or a child that is made anew draws the whole row again at every keystroke.
   */
  endView?: ReactNode;

  isRequired?: boolean;
  /** What the value must pass: a check, a pattern text, or the outcome of a check the form has made itself. */
  submitReg?: ((value: string) => unknown) | string | boolean;
  /** Says what is wrong with the value; without it the placeholder does. */
  submitTip?: string | ((value: string) => string);
  /** The server's name of the field, a dotted path for a nested one; without it the name is taken. */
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
  /** The text of the choice, where it is not the field's own value. */
  select?: string;
  /** A second text after the choice. */
  select_a?: string;
  selectItem?: readonly Choice[];
  /** Asks for the choices when the row is touched before they have come. */
  loadItems?: () => Promise<readonly Choice[]>;
  /** The position of the choice, where others may read the same. */
  chosenAt?: number;
  emptyShow?: string;
  isTwo?: boolean;
  /** Opens the form's own chooser in place of the wheel. */
  callBack?: () => void;
}

interface ChooserRow<Values> extends Row<Values, string> {
  rowType: Kind<'ComPicker'>;
  select?: string;
  select_a?: string;
  /** Opens what does the choosing. */
  callBack?: () => void;
}

interface AreaRow<Values> extends Row<Values, AreaPlace> {
  rowType: Kind<'RowAddress'>;
  /** The names of the area, where it is not the field's own value. */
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
  /** As "YY-MM-DD HH:mm:SS". */
  format: string;
}

interface TimeRow<Values> extends Row<Values, number[]>, TimeFields {
  rowType: Kind<'ComTimesPicker'>;
  format?: undefined;
}

interface ContainerRow<Values> extends Row<Values, ContainerLine[]> {
  rowType: Kind<'Container'>;
  selectItem?: readonly PresetLine[];
  /** Receives the function that brings the lines back to one empty line. */
  onClear?: (reset: () => void) => void;
}

interface LabelRow<Values> extends Omit<Row<Values, never>, 'name'> {
  rowType: Kind<'None'>;
  /** The field that `endView` edits: a mark goes when it changes. */
  name?: keyof Values & string;
}

/** The header of a section, or a caption. */
interface TitleRow {
  rowType: 'createGoodsHeader' | 'changeUri';
  label: string;
  hideRow?: boolean;
}

/** Anything between the rows: pictures, a notice, a button. */
interface ViewRow {
  rowType: 'view';
  view: ReactNode;
  hideRow?: boolean;
}

/** A row that has a label and a widget, and can be tested and marked. */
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

/** One row of a form, by its kind. The form may build its rows anew each time it draws. */
export type RowConfig<Values = AnyValues> = FieldRow<Values> | TitleRow | ViewRow;

/** What a form hears of an edit: the value has the type of the named field. */
export type RowChange<Values> = {
  [Field in keyof Values & string]: [name: Field, value: Values[Field], position: number];
}[keyof Values & string];
