import { PickerTime } from 'qmt-app-basic-module/src/PickerTime';
import { RowType } from 'qmt-app-basic-module/src/RowType';
import { Styles } from '../../Styles';
import { AreaPicker } from './AreaPicker';
import { BankAreaPicker } from './BankAreaPicker';
import { BaseInputText } from './BaseInputText';
import { CodeInput } from './CodeInput';
import { ComPickerField } from './ComPickerField';
import { ContainerList, type PresetLine } from './ContainerList';
import { PwdInput } from './PwdInput';
import type { RowConfig, RowValue } from './RowConfig';
import { type Choice, WheelPickerField } from './WheelPickerField';

interface Props {
  row: RowConfig;
  onChange: (row: RowConfig, value: RowValue, extra?: number) => void;
}

/** The widget that edits the value of a row. */
export function RowContent({ row, onChange }: Props) {
  const { label, placeholder, editable, testID } = row;
  const change = (value: RowValue, extra?: number) => onChange(row, value, extra);
  const field = { label, placeholder, editable, testID };
  const choice = { ...field, select: row.select as string | undefined };
  const text = {
    accessibilityLabel: label,
    placeholder,
    editable,
    testID,
    initValue: row.initValue,
    keyboardType: row.keyboardType,
    maxLength: row.maxLength,
    multiline: row.multiline,
    secureTextEntry: row.secureTextEntry,
    regular: row.regular,
    limitFactor: row.limitFactor,
    isChineseInput: row.isChineseInput,
    onFocus: row.onFocusText,
    onBlur: row.onBlurText,
    onChangeText: (value: string) => change(value),
  };

  switch (row.rowType) {
    case RowType.RowInput:
      return <BaseInputText {...text} customStyle={styles.input} />;
    case RowType.PwdInput:
      return <PwdInput {...text} />;
    case RowType.InputCode:
      return <CodeInput {...text} shouldStartCountdown={row.shouldStartCountdown} />;
    case RowType.ComPicker:
      return <ComPickerField {...choice} callBack={row.callBack} />;
    case RowType.RowPicker:
      return (
        <WheelPickerField
          {...choice}
          select_a={row.select_a}
          selectItem={row.selectItem as Choice[]}
          emptyShow={row.emptyShow}
          isTwo={row.isTwo}
          callBack={row.callBack}
          onChange={change}
        />
      );
    case RowType.RowAddress:
      return <AreaPicker {...field} select={row.select} onChange={change} />;
    case RowType.BankAddress:
    case RowType.BankCityAddress:
      return <BankAreaPicker {...field} rowType={row.rowType} select={row.select} onChange={change} />;
    case RowType.RowDate:
    case RowType.ComTimesPicker:
      return <PickerTime {...row} rowType={row.rowType} endView={row.endView === true} onChange={change} />;
    case RowType.Container:
      return (
        <ContainerList selectItem={row.selectItem as PresetLine[]} onClear={row.onClear} onChange={change} />
      );
  }
}

const styles = Styles.create({ input: { marginVertical: 6, marginRight: 16 } });
