import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { type Ref, useCallback, useImperativeHandle, useRef } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { Images } from '../../../model/Images';
import { Styles } from '../../Styles';
import { Text } from '../../Text';
import { ThemeColors } from '../../ThemeColors';
import type { RowWidget } from './ComPickerField';
import type { AnyValues, FieldRow } from './RowConfig';
import { RowContent } from './RowContent';
import { shownValue, textOf } from './rowValue';

const withArrow: string[] = ['picker', 'pickerAddr', 'comPicker', 'bankAddr', 'bankCity'];

/** The error of a row. It disappears when the row no longer has this value. */
export interface Mark {
  message: string;
  value: string;
}

export interface RowHandle extends RowWidget {
  view: View | null;
}

interface Props {
  row: FieldRow;
  rowKey: string;
  values?: AnyValues;
  labelWidth: number;
  mark?: Mark;
  returnKey: 'done' | 'go' | 'next';
  onChange: (row: FieldRow, value: unknown, position?: number) => void;
  onReturn: (rowKey: string) => void;
  ref: Ref<RowHandle>;
}

/** A row with a label and an input. It is redrawn only if something in it has changed. */
export const FormRow = observer(
  ({ row, rowKey, values, labelWidth, mark, returnKey, onChange, onReturn, ref }: Props) => {
    const { label, isStar, editable = true, unit, unitCall, onAdd, addTestID, onRemove, endView } = row;
    const view = useRef<View>(null);
    const widget = useRef<RowWidget>(null);
    const hold = useCallback((next: RowWidget | null) => {
      widget.current = next;
    }, []);
    useImperativeHandle(ref, () => ({ view: view.current, focus: () => widget.current?.focus() }));

    const value = shownValue(row, values);
    const text = textOf(value);
    const isMarked = mark?.value === text;
    const width = { width: labelWidth };
    return (
      <View ref={view} style={styles.row}>
        {isMarked && !!mark.message && (
          <Text accessibilityRole="alert" style={[styles.error, { marginLeft: labelWidth }]}>
            {mark.message}
          </Text>
        )}
        <View
          style={styles.line}
          // A touch anywhere in the row reaches its widget.
          onStartShouldSetResponder={() => editable}
          onResponderRelease={() => widget.current?.focus()}
        >
          {(isStar || !!label) && (
            <Text style={[styles.label, width]}>
              {isStar && <Text style={styles.star}>*</Text>}
              {label}
            </Text>
          )}
          <RowContent
            ref={hold}
            row={row}
            value={value}
            returnKey={returnKey}
            onChange={(value, position) => onChange(row, value, position)}
            onReturn={() => onReturn(rowKey)}
          />
          {withArrow.includes(row.rowType) && editable && (
            <Image source={require('./img/right_arrow.png')} style={styles.arrow} />
          )}
          {!!unit && (
            <OnceTouch
              accessibilityRole={unitCall ? 'button' : 'text'}
              disable={!unitCall}
              onPress={unitCall}
              style={styles.unit}
            >
              <Text style={styles.unitText}>{unit}</Text>
              {unitCall && <Image source={Images.icon_iconfont_down} style={styles.down} />}
            </OnceTouch>
          )}
          {onAdd && (
            <EndIcon
              label={`添加${label}`}
              icon={Images.common.icon_add}
              testID={addTestID}
              onPress={onAdd}
            />
          )}
          {onRemove && !!text && editable && (
            <EndIcon label={`清除${label}`} icon={Images.common.icon_clear} onPress={onRemove} />
          )}
          {endView}
        </View>
        <View style={isMarked ? styles.marked : styles.rule} />
      </View>
    );
  },
);

interface EndIconProps {
  label: string;
  icon: ImageSourcePropType;
  testID?: string;
  onPress: () => void;
}

function EndIcon({ label, icon, ...touch }: EndIconProps) {
  return (
    <OnceTouch accessibilityLabel={label} style={styles.end} {...touch}>
      <Image source={icon} style={styles.icon} />
    </OnceTouch>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: { backgroundColor: color.white_color },
  error: { paddingLeft: 16, paddingTop: 4, fontSize: 11, color: '#f00' },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 46, paddingLeft: 16 },
  rule: { height: -1, marginLeft: 16, backgroundColor: color.row_line },
  marked: { height: -2, marginLeft: 16, backgroundColor: '#f00' },
  star: { color: color.warn_color },
  // With large letters, a label can have two lines.
  label: {
    paddingVertical: 4,
    paddingRight: 4,
    fontSize: 13,
    lineHeight: 20,
    color: color.text_second_auxiliary_color,
  },
  arrow: { width: 7, height: 10, marginLeft: 10, marginRight: 16 },
  unit: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', paddingRight: 16 },
  unitText: { fontSize: 13, lineHeight: 20, color: color.text_four_auxiliary_color },
  down: { width: 10, height: 10, marginLeft: 6 },
  end: { alignSelf: 'stretch', justifyContent: 'center', marginLeft: -8, paddingLeft: 8, paddingRight: 16 },
  icon: { width: 20, height: 20 },
});
