import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { RowType } from 'qmt-app-basic-module/src/RowType';
import { memo } from 'react';
import { Image, View } from 'react-native';
import { Styles } from '../../Styles';
import { Text } from '../../Text';
import type { RowConfig, RowValue } from './RowConfig';
import { RowContent } from './RowContent';

const withArrow: string[] = [RowType.RowPicker, RowType.RowAddress, RowType.ComPicker];

interface Props {
  row: RowConfig;
  /** The message of a marked row. */
  error?: string;
  onChange: (row: RowConfig, value: RowValue, extra?: number) => void;
}

/** One labelled row. It is drawn again only when something it shows has changed. */
export const FormRow = memo(({ row, error, onChange }: Props) => {
  const { rowType = '', label, labelWidth, isStar, editable, unit, unitCall, endView } = row;
  const isMarked = error !== undefined;
  return (
    <View style={styles.row}>
      <View style={[styles.content, isMarked && styles.marked]}>
        {!!error && (
          <Text
            accessibilityRole="alert"
            style={[styles.error, labelWidth ? { marginLeft: labelWidth } : null]}
          >
            {error}
          </Text>
        )}
        <View style={styles.line}>
          {(isStar || !!label) && (
            <Text style={[styles.label, labelWidth ? { width: labelWidth } : null]}>
              {isStar && <Text style={styles.star}>*</Text>}
              {label}
            </Text>
          )}
          <RowContent row={row} onChange={onChange} />
          {withArrow.includes(rowType) && editable !== false && (
            <Image source={require('./img/right_arrow.png')} style={styles.arrow} />
          )}
          {!!unit && (
            <OnceTouch
              accessibilityRole={unitCall ? 'button' : 'text'}
              disable={!unitCall}
              onPress={unitCall}
            >
              <Text style={styles.unit}>{unit}</Text>
            </OnceTouch>
          )}
          {endView}
        </View>
      </View>
    </View>
  );
});

const styles = Styles.create({
  row: { backgroundColor: '#fff', paddingLeft: 16 },
  content: { minHeight: 47, justifyContent: 'center', borderBottomWidth: 1, borderBottomColor: '#f2f2f2' },
  marked: { borderBottomWidth: 2, borderBottomColor: '#f00' },
  error: { marginLeft: 80, marginTop: 4, fontSize: 8, color: '#f00' },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 30 },
  star: { color: '#ff4340' },
  label: { width: 80, fontSize: 13, color: '#666' },
  arrow: { width: 7, height: 10, marginLeft: 10, marginRight: 16 },
  unit: { fontSize: 13, color: '#999', marginRight: 16 },
});
