import WheelPicker, { withVirtualized } from '@quidone/react-native-wheel-picker';
import { px2sp } from 'qmt-app-basic-module/src/Scaling';
import { useMemo } from 'react';
import { WHEEL_ROW, WHEEL_ROWS, type WheelProps } from './WheelProps';

const LongWheelPicker = withVirtualized(WheelPicker);

/** One column of a wheel. */
export function Wheel({ items, selected, onSelect }: WheelProps) {
  const data = useMemo(() => items.map((label, value) => ({ label, value })), [items]);
  return (
    <LongWheelPicker
      data={data}
      value={selected}
      itemHeight={WHEEL_ROW}
      visibleItemCount={WHEEL_ROWS}
      width="100%"
      enableScrollByTapOnItem
      itemTextStyle={{ color: '#333', fontSize: px2sp(16) }}
      renderOverlay={null}
      onValueChanged={({ item }) => onSelect(item.value)}
    />
  );
}
