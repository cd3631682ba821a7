import { PickerTime } from 'qmt-app-basic-module/src/PickerTime';
import type { RefCallback } from 'react';
import { pressFor } from '../../frame/pressFor';
import { Styles } from '../../Styles';
import { AreaPicker } from './AreaPicker';
import { BankAreaPicker } from './BankAreaPicker';
import { BaseInputText } from './BaseInputText';
import { CodeInput } from './CodeInput';
import { ComPickerField, type RowWidget } from './ComPickerField';
import { ContainerList } from './ContainerList';
import { PwdInput } from './PwdInput';
import type { FieldRow } from './RowConfig';
import { placeholderOf, textOf } from './rowValue';
import { WheelPickerField } from './WheelPickerField';

interface Props {
  row: FieldRow;
  value: unknown;
  /** "next" moves to the next text field. */
  returnKey: 'done' | 'go' | 'next';
  onChange: (value: unknown, position?: number) => void;
  onReturn: () => void;
  ref: RefCallback<RowWidget>;
}

/** The names of an area. The value may be a text, a list of names, or the record that the area's wheel reports. */
function namesOf(area: unknown) {
  if (Array.isArray(area)) return area.map(String);
  return area && typeof area === 'object' ? Object.values(area).map(textOf) : textOf(area);
}

/** The input of a row. */
export function RowContent({ row, value, returnKey, onChange, onReturn, ref }: Props) {
  const { label, editable, testID } = row;
  const field = { label, editable, testID, placeholder: placeholderOf(row), ref };

  switch (row.rowType) {
    case 'input':
    case 'pwdInput':
    case 'inputCode': {
      const { rowType, keyboardType, maxLength, multiline, secureTextEntry, regular, limitFactor } = row;
      const text = {
        accessibilityLabel: label,
        placeholder: field.placeholder,
        editable,
        testID,
        ref,
        initValue: value === undefined ? undefined : textOf(value),
        keyboardType,
        maxLength,
        multiline,
        secureTextEntry,
        regular,
        limitFactor,
        autoCapitalize: row.autoCapitalize,
        autoComplete: row.autoComplete,
        isChineseInput: row.isChineseInput,
        returnKeyType: returnKey,
        submitBehavior: returnKey === 'next' ? ('submit' as const) : ('blurAndSubmit' as const),
        onFocus() {
          // While the user types, no wheel of another field may open that is still loading.
          pressFor('typing');
          row.onFocusText?.();
        },
        onBlur: row.onBlurText,
        onChangeText: onChange,
        onSubmitEditing: onReturn,
        customStyle: [styles.input, multiline && styles.wrapping],
      };
      if (rowType === 'pwdInput') return <PwdInput {...text} />;
      if (rowType === 'inputCode')
        return <CodeInput {...text} shouldStartCountdown={row.shouldStartCountdown} />;
      return <BaseInputText {...text} />;
    }
    case 'comPicker':
      return (
        <ComPickerField {...field} select={textOf(value)} select_a={row.select_a} callBack={row.callBack} />
      );
    case 'picker':
      return (
        <WheelPickerField
          {...field}
          select={textOf(value)}
          select_a={row.select_a}
          selectItem={row.selectItem}
          loadItems={row.loadItems}
          chosenAt={row.chosenAt}
          emptyShow={row.emptyShow}
          isTwo={row.isTwo}
          callBack={row.callBack}
          onChange={onChange}
        />
      );
    case 'pickerAddr':
      return <AreaPicker {...field} select={namesOf(value)} onChange={onChange} />;
    case 'bankAddr':
    case 'bankCity':
      return <BankAreaPicker {...field} rowType={row.rowType} select={namesOf(value)} onChange={onChange} />;
    case 'date':
    case 'comTime':
      return (
        <PickerTime
          {...row}
          {...field}
          select={value as string | number[]}
          endView={false}
          onChange={onChange}
        />
      );
    case 'container':
      return <ContainerList selectItem={row.selectItem} onClear={row.onClear} onChange={onChange} />;
  }
}

const styles = Styles.create({
  // The field is as high as its row, so that a touch anywhere in it places the cursor.
  input: { alignSelf: 'stretch', minHeight: 46, paddingVertical: 13, marginRight: 16 },
  wrapping: { lineHeight: 20 },
});
