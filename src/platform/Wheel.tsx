import WheelPicker, { withVirtualized } from '@quidone/react-native-wheel-picker';
import { StylesUtil } from 'qmt-app-basic-module/src/StylesUtil';
import { Text } from 'qmt-app-basic-module/src/Text';
import { useMemo } from 'react';
import { View } from 'react-native';
import { WHEEL_ROW, WHEEL_ROWS, type WheelProps } from './WheelProps';

const LongWheelPicker = withVirtualized(WheelPicker);

/** One column of a wheel. */
export function Wheel({ items, selected, onSelect, onPass }: WheelProps) {
  // With another list, all rows are drawn again, which takes a phone long. So a list with the same texts stays the same.
  const texts = items.join('\0');
  // An empty column, such as the districts of a city that has none, gets one row. Without it, the app would end.
  const data = useMemo(() => texts.split('\0').map((label, value) => ({ label, value })), [texts]);
  return (
    <LongWheelPicker
      data={data}
      value={selected}
      itemHeight={WHEEL_ROW}
      visibleItemCount={WHEEL_ROWS}
      width="100%"
      // On iPhones, the texts that are scrolled out of sight would catch the touches for the buttons above the wheel.
      style={styles.column}
      enableScrollByTapOnItem
      renderItem={renderRow}
      renderOverlay={null}
      onValueChanging={({ index }) => onPass(index)}
      onValueChanged={({ index }) => onSelect(index)}
    />
  );
}

/**
 * The package's own rows stand beside their place if the phone's owner has set larger letters, and the second line of a
 * long text would cover the next choice. Addresses of one company often differ only at their end. Short texts shrink:
 * with large letters, "2026年" has no room beside five other columns.
 */
const renderRow = ({ item }: { item: { label: string } }) => (
  <View style={styles.row}>
    <Text
      numberOfLines={1}
      ellipsizeMode="middle"
      adjustsFontSizeToFit={item.label.length <= 12}
      style={styles.label}
    >
      {item.label}
    </Text>
  </View>
);

const styles = StylesUtil.create({
  column: { overflow: 'hidden' },
  row: { flex: 1, justifyContent: 'center' },
  label: { textAlign: 'center', color: '#333', fontSize: 16 },
});
