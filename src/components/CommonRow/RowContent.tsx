import { RowType } from 'qmt-app-basic-module/src/RowType';
import { BaseInputText } from './BaseInputText';
import { CodeInput } from './CodeInput';
import { ComPickerField } from './ComPickerField';
import { PwdInput } from './PwdInput';
import type { RowConfig, RowValue } from './RowConfig';

interface Props {
  row: RowConfig;
  onChange: (row: RowConfig, value: RowValue, extra?: number) => void;
}

/** The widget that edits the value of a row. */
export function RowContent({ row, onChange }: Props) {
  const text = {
    accessibilityLabel: row.label,
    initValue: row.initValue,
    placeholder: row.placeholder,
    editable: row.editable,
    testID: row.testID,
    keyboardType: row.keyboardType,
    maxLength: row.maxLength,
    multiline: row.multiline,
    secureTextEntry: row.secureTextEntry,
    regular: row.regular,
    limitFactor: row.limitFactor,
    isChineseInput: row.isChineseInput,
    onFocus: row.onFocusText,
    onBlur: row.onBlurText,
    onChangeText: (value: string) => onChange(row, value),
  };

  switch (row.rowType) {
    case RowType.RowInput:
      return <BaseInputText {...text} />;
    case RowType.PwdInput:
      return <PwdInput {...text} />;
    case RowType.InputCode:
      return <CodeInput {...text} shouldStartCountdown={row.shouldStartCountdown} />;
    case RowType.ComPicker:
      return <ComPickerField {...row} select={row.select as string} />;
  }
}
