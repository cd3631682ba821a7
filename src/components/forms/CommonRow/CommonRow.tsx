import { runInAction } from 'mobx';
import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { Component, type ContextType, Fragment, type RefObject, startTransition } from 'react';
import { View } from 'react-native';
import { ValidationErrorMapper } from '../../../model/checks/ValidationErrorMapper';
import { Drawing } from '../../../platform/Drawing';
import { Screen } from '../../../platform/Screen';
import { FormScrollContext } from '../FormScroll';
import { CustomRow } from './CustomRow';
import { checkStatus } from './checkStatus';
import { FormRow, type Mark, type RowHandle } from './FormRow';
import { labelWidthOf } from './labelWidthOf';
import type { AnyValues, FieldRow, RowChange, RowConfig } from './RowConfig';
import { RowMemory } from './RowMemory';
import { isTyped, shownValue, textOf } from './rowValue';

export interface CommonRowProps<Values = AnyValues> {
  array?: readonly RowConfig<NoInfer<Values>>[];
  /** The observable values of the form. A row shows and changes the field that its `name` gives. */
  values?: Values;
  /** If false, no row can be edited. */
  editable?: boolean;
  /** Called after every edit, when `values` is already changed. */
  valueChangedHandler?: (...change: RowChange<NoInfer<Values>>) => void;
  /** The button that the return key presses in the last text field. Without it, the key closes the keyboard. */
  submit?: RefObject<{ press(): void } | null>;
  /** The number of rows to draw at once. Set it if other rows above this form already fill the screen. */
  firstRows?: number;
  /** For all rows, scaled to the device. The default fits the longest label. */
  labelWidth?: number;
}

/** The number of rows that fit on the screen. */
const SCREENFUL = Math.ceil((Screen.height - px2dp(90)) / px2dp(46));

interface State {
  /** False for the first drawing: it has only the visible rows, so that the form opens faster. */
  isWhole: boolean;
  /** The row that has failed in `checkParam`. */
  failed?: { key: string; mark: Mark };
  /** The errors from the server, by row. */
  refused: ReadonlyMap<string, Mark>;
  /** Hidden rows with an error from the server. They stay visible. */
  asked: readonly string[];
}

/** A row with its unique key: its name, or its position if it has none. */
interface Entry {
  key: string;
  row: RowConfig;
}

const isField = (row: RowConfig): row is FieldRow =>
  row.rowType !== 'view' && row.rowType !== 'createGoodsHeader' && row.rowType !== 'changeUri';

/**
 * Draws a form with one row for each `RowConfig`. It checks the rows before the form is sent, and shows errors in their
 * rows, also those from the server. The owner of the form stores the values.
 */
export class CommonRow<Values = AnyValues> extends Component<CommonRowProps<Values>, State> {
  static contextType = FormScrollContext;

  state: State = {
    isWhole: (this.props.array ?? []).length <= this.firstRows,
    refused: new Map(),
    asked: [],
  };
  private readonly memory = new RowMemory();
  private readonly handles = new Map<string, RowHandle>();
  private readonly holders = new Map<string, (handle: RowHandle | null) => void>();

  private get firstRows() {
    return this.props.firstRows ?? SCREENFUL;
  }

  async componentDidMount() {
    if (this.state.isWhole) return;
    if (Drawing.end) await Drawing.end;
    startTransition(() => this.setState({ isWhole: true }));
  }

  /** Checks the rows in order and shows the first error. A form without rows fails. */
  checkParam() {
    const { values } = this.props;
    const fields = this.fields();
    for (const { key, row } of fields) {
      const { isPassed, tips } = checkStatus(row, values);
      if (isPassed) continue;
      const mark = { message: tips, value: textOf(shownValue(row, values)) };
      this.setState({ failed: { key, mark } }, () => this.show(key));
      return false;
    }
    this.setState({ failed: undefined });
    return !!this.props.array?.length;
  }

  /** Shows the errors of a refused request in their rows. Answers the texts of errors that belong to no row. */
  takeErrors(errors: unknown) {
    const entries = this.entries().filter((entry): entry is { key: string; row: FieldRow } =>
      isField(entry.row),
    );
    const { marks, others } = ValidationErrorMapper.dealCatch(
      errors,
      entries.map(({ row }) => row),
    );
    const refused = new Map<string, Mark>();
    for (const { key, row } of entries) {
      const message = marks.get(row);
      if (message !== undefined)
        refused.set(key, { message, value: textOf(shownValue(row, this.props.values)) });
    }
    const [first] = refused.keys();
    this.setState(
      ({ asked }) => ({ failed: undefined, refused, asked: [...asked, ...refused.keys()] }),
      () => this.show(first),
    );
    return others;
  }

  /** Scrolls to a row. */
  show(key: string) {
    const view = this.handles.get(key)?.view;
    if (view) (this.context as ContextType<typeof FormScrollContext>)(view);
  }

  private entries(): Entry[] {
    const keys = new Set<string>();
    const { array = [], editable } = this.props;
    return array.map((config, index) => {
      const row = editable === false && isField(config) ? { ...config, editable, placeholder: '' } : config;
      const name = isField(row) ? row.name : undefined;
      const key = name && !keys.has(name) ? name : `#${index}`;
      keys.add(key);
      return { key, row };
    });
  }

  /** The visible rows with a value. */
  private fields() {
    return this.entries().filter(
      (entry): entry is { key: string; row: FieldRow } => isField(entry.row) && this.isInView(entry),
    );
  }

  private isInView({ key, row }: Entry) {
    return !row.hideRow || this.state.asked.includes(key);
  }

  private readonly change = (row: FieldRow, value: unknown, position = 0) =>
    runInAction(() => {
      const { values, valueChangedHandler } = this.props;
      const { name = '', onChange } = row;
      if (values && name) (values as Record<string, unknown>)[name] = value;
      (onChange as ((value: unknown, position: number) => void) | undefined)?.(value, position);
      (valueChangedHandler as ((...change: unknown[]) => void) | undefined)?.(name, value, position);
    });

  private typedKeys() {
    return this.fields()
      .filter(({ row }) => isTyped(row) && row.editable !== false)
      .map(({ key }) => key);
  }

  private readonly goOn = (key: string) => {
    const keys = this.typedKeys();
    const next = keys[keys.indexOf(key) + 1];
    if (next) this.handles.get(next)?.focus();
    else this.props.submit?.current?.press();
  };

  private holderOf(key: string) {
    const holder =
      this.holders.get(key) ??
      ((handle: RowHandle | null) => {
        if (handle) this.handles.set(key, handle);
        else this.handles.delete(key);
      });
    this.holders.set(key, holder);
    return holder;
  }

  render() {
    const { array = [], values, submit, labelWidth = labelWidthOf(array) } = this.props;
    const { isWhole, failed, refused } = this.state;
    const lastTyped = this.typedKeys().at(-1);
    const shown = this.entries().filter(entry => this.isInView(entry));
    const rows = shown.slice(0, isWhole ? undefined : this.firstRows).map(({ key, row }) => {
      if (row.rowType === 'view') return <Fragment key={key}>{row.view}</Fragment>;
      if (!isField(row)) return <CustomRow key={key} rowType={row.rowType} label={row.label} />;
      return (
        <FormRow
          key={key}
          ref={this.holderOf(key)}
          rowKey={key}
          row={this.memory.recall(key, row)}
          values={values}
          labelWidth={labelWidth}
          mark={failed?.key === key ? failed.mark : refused.get(key)}
          returnKey={key !== lastTyped ? 'next' : submit ? 'go' : 'done'}
          onChange={this.change}
          onReturn={this.goOn}
        />
      );
    });
    return <View>{rows}</View>;
  }
}
