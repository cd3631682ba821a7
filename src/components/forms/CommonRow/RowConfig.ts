import type { PickerTimeProps } from 'qmt-app-basic-module/src/PickerTime';
import type { ReactNode } from 'react';
import type { BaseInputTextProps } from './BaseInputText';

/** The fields that only the widget of the row reads. */
interface WidgetFields
  extends Pick<
      BaseInputTextProps,
      | 'editable'
      | 'initValue'
      | 'isChineseInput'
      | 'keyboardType'
      | 'limitFactor'
      | 'maxLength'
      | 'multiline'
      | 'placeholder'
      | 'regular'
      | 'secureTextEntry'
      | 'testID'
    >,
    Pick<
      PickerTimeProps,
      'endTime' | 'format' | 'futureTime' | 'length' | 'showLongTerm' | 'startTime' | 'timeType'
    > {
  /** The current choice; an area is the list of its names. */
  select?: string | string[];
  select_a?: string;
  /** What a picker offers: texts or records; the preset lines of a container row. */
  selectItem?: readonly unknown[];
  emptyShow?: string;
  isTwo?: boolean;
  /** Opens the form's own chooser in place of the wheel. */
  callBack?: () => void;
  /** Receives the function that brings the container lines back to one empty line. */
  onClear?: (reset: () => void) => void;
  shouldStartCountdown?: () => unknown;
}

/** One row of a form. The form builds its rows anew from its store each time it draws. */
export interface RowConfig extends WidgetFields {
  /** A `RowType`, or the custom kinds "createGoodsHeader" and "changeUri". */
  rowType?: string;
  name?: string;
  label?: string;
  /** In layout units. */
  labelWidth?: number;
  isStar?: boolean;
  hideRow?: boolean;
  unit?: string;
  unitCall?: () => void;
  /**
   * Best an observer with plain properties: it is drawn again only when they change, while an action or a child
   * that is made anew draws the whole row again at every keystroke.
   */
  endView?: ReactNode;
  onFocusText?: () => void;
  onBlurText?: () => void;

  isRequired?: boolean;
  /** What the value must pass: a check, a pattern text, or the outcome of a check the form has made itself. */
  submitReg?: ((value: string) => unknown) | string | boolean;
  submitTip?: string;
  /** The server's name of the field; a dotted path for a nested one. */
  serverName?: string;

  /** Written by the form check: why the row failed. */
  errorTip?: string;
}

/** What a row reports: a text or choice, the parts of a time, a place, or the lines of a container row. */
export type RowValue = string | object;
