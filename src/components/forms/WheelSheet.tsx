import { observer } from 'mobx-react';
import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { useRef } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { Screen } from '../../platform/Screen';
import { Toast } from '../../platform/Toast';
import { Wheel } from '../../platform/Wheel';
import { WHEEL_ROW } from '../../platform/WheelProps';
import { Backdrop } from '../dialogs/Backdrop';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

/** The sheet with the columns of the open wheel. */
export const WheelSheet = observer(() => {
  const { wheel, columns, selected } = WheelPicker;
  /** For each running column, the position that it shows. */
  const passing = useRef<number[]>([]).current;
  if (!wheel) return null;

  const turn = (column: number, position: number) => {
    delete passing[column];
    const notice = WheelPicker.turn(column, position);
    if (notice) Toast.info(notice);
  };
  const confirm = () => {
    const texts = columns.map((items, column) => items[passing[column] ?? selected[column]]);
    passing.forEach((position, column) => {
      turn(column, position);
    });
    // Another column may change with it: while a province passes, its cities are not visible yet.
    if (String(texts) === String(WheelPicker.texts)) WheelPicker.confirm();
  };

  return (
    <Backdrop place="bottom" opacity={0.5} onPress={WheelPicker.close}>
      <View style={styles.sheet}>
        <View style={styles.bar}>
          <BarButton text="取消" onPress={WheelPicker.close} />
          <Text style={styles.title}>{wheel.title}</Text>
          <BarButton text="确定" onPress={confirm} main />
        </View>
        <View style={styles.columns}>
          <View style={styles.band} />
          {columns.map((items, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a column has no id
            <View key={column} style={styles.column}>
              <Wheel
                label={columns.length > 1 ? `${wheel.title}，第${column + 1}列` : wheel.title}
                items={items}
                selected={selected[column]}
                onSelect={position => turn(column, position)}
                onPass={position => {
                  if (position === selected[column]) delete passing[column];
                  else passing[column] = position;
                }}
              />
            </View>
          ))}
        </View>
        {wheel.onLongTerm && (
          <TouchableOpacity
            accessibilityRole="button"
            style={styles.longTerm}
            onPress={WheelPicker.chooseLongTerm}
          >
            <Text style={styles.main}>长期</Text>
          </TouchableOpacity>
        )}
      </View>
    </Backdrop>
  );
});

function BarButton({ text, main, onPress }: { text: string; main?: boolean; onPress: () => void }) {
  return (
    <TouchableOpacity accessibilityRole="button" style={styles.button} onPress={onPress}>
      <Text style={main ? styles.main : styles.cancel}>{text}</Text>
    </TouchableOpacity>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  sheet: {
    paddingBottom: -Screen.safetyHeight,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: 'white',
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    borderBottomWidth: 1,
    borderColor: color.bg_line_color,
  },
  button: { height: '100%', paddingHorizontal: 16, justifyContent: 'center' },
  cancel: { color: '#8d8d8d', fontSize: 15 },
  main: { color: color.main_color, fontSize: 15, fontWeight: 'bold' },
  title: { flex: 1, textAlign: 'center', color: color.text_routine_color, fontSize: 15 },
  columns: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, marginVertical: 8 },
  column: { flex: 1 },
  band: {
    position: 'absolute',
    left: 8,
    right: 8,
    height: -WHEEL_ROW,
    borderRadius: 6,
    backgroundColor: color.bg_line_color,
  },
  longTerm: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: color.bg_line_color,
  },
});
