import { RowType } from 'qmt-app-basic-module/src/RowType';
import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { Component, createRef } from 'react';
import { Keyboard, View } from 'react-native';
import { type RowServerError, ValidationErrorMapper } from '../../../model/checks/ValidationErrorMapper';
import { showFirstAlert } from '../../../platform/showFirstAlert';
import { CustomRow } from './CustomRow';
import { checkStatus } from './checkStatus';
import { FormRow } from './FormRow';
import type { RowConfig, RowValue } from './RowConfig';
import { RowMemory } from './RowMemory';

const standard = new Set<string | undefined>(Object.values(RowType));

interface Props {
  array?: RowConfig[];
  valueChangedHandler?(name: string, value: RowValue, extra: number): void;
}

interface State {
  /** What the server refused. */
  errors: RowServerError[];
  /** The rows edited since; they stay in view but are no longer marked by the server. */
  edited: string[];
  /** Whether the rows show the server's marks alone or those of the form check too. */
  isServerMode: boolean;
}

/**
 * The form of the app: draws one row per descriptor, reports every edit, tests the rows before the form is sent
 * and marks those that fail or that the server refuses. The values stay with the form.
 */
export class CommonRow extends Component<Props, State> {
  state: State = { errors: [], edited: [], isServerMode: false };
  private readonly memory = new RowMemory();
  private readonly view = createRef<View>();

  /** A wheel that a row has opened closes with the form. */
  componentWillUnmount() {
    WheelPicker.close();
  }

  /** Tests the rows in order and marks the first that fails. */
  checkParam() {
    const { array = [] } = this.props;
    this.setState({ isServerMode: false }, this.showMarks);
    for (const row of array) {
      if (this.isHidden(row) || !standard.has(row.rowType)) continue;
      const { isPassed, tips } = checkStatus(row);
      if (isPassed) continue;
      row.errorTip = tips;
      return false;
    }
    return array.length > 0;
  }

  showServerState(errors: RowServerError[]) {
    this.setState({ errors, edited: [], isServerMode: true }, this.showMarks);
  }

  /** Marks the rows that a refused request is about; answers the texts of the faults that no row stands for. */
  takeErrors(errors: unknown) {
    const rows = this.props.array?.filter(row => standard.has(row.rowType)) ?? [];
    const { marks, others } = ValidationErrorMapper.dealCatch(errors, rows);
    this.showServerState(marks);
    return others;
  }

  /** Closes the keyboard before the form is sent. */
  inputTextBlur() {
    Keyboard.dismiss();
  }

  private readonly showMarks = () => showFirstAlert(this.view.current);

  /** Takes an edit of a row; a form calls it for what was entered outside the row's own widget. */
  readonly onChange = ({ name = '' }: RowConfig, value: RowValue, extra = 0) => {
    this.props.valueChangedHandler?.(name, value, extra);
    const { errors, edited } = this.state;
    if (errors.length && !edited.includes(name)) this.setState({ edited: [...edited, name] });
  };

  private errorsOf({ serverName }: RowConfig) {
    return serverName ? this.state.errors.filter(error => error.serverName === serverName) : [];
  }

  private isHidden(row: RowConfig) {
    return !!row.hideRow && !this.errorsOf(row).length;
  }

  private markOf(row: RowConfig) {
    const isEdited = this.state.edited.includes(row.name ?? '');
    const refusal = isEdited ? undefined : this.errorsOf(row).at(-1)?.errMsg;
    return this.state.isServerMode ? refusal : refusal || row.errorTip || undefined;
  }

  render() {
    const keys = new Set<string>();
    const rows = this.props.array?.map((row, index) => {
      const key = row.name && !keys.has(row.name) ? row.name : `#${index}`;
      keys.add(key);
      if (this.isHidden(row)) return null;
      if (!standard.has(row.rowType)) return <CustomRow key={key} rowType={row.rowType} label={row.label} />;
      return (
        <FormRow
          key={key}
          row={this.memory.recall(key, row)}
          error={this.markOf(row)}
          onChange={this.onChange}
        />
      );
    });
    return <View ref={this.view}>{rows}</View>;
  }
}
