import { StyleSheet } from 'react-native';
import { px2dp, px2sp } from './Scaling';

type Style = StyleSheet.NamedStyles<unknown>[never] | Record<string, unknown>;

function scaled(key: string, value: unknown): unknown {
  if (value && typeof value === 'object') return scaleAll(value as Style);
  if (typeof value !== 'number') return value;
  if (key === 'fontSize') return px2sp(value);
  if (key === 'flex' || key.toLowerCase().includes('border') || value === StyleSheet.hairlineWidth)
    return value;
  // A size that must not be scaled is written below zero.
  if ((key === 'width' || key === 'height') && value < 0) return -value;
  return px2dp(value);
}

function scaleAll<T extends object>(table: T): T {
  if (Array.isArray(table)) return table.map(value => scaled('', value)) as T;
  return Object.fromEntries(Object.entries(table).map(([key, value]) => [key, scaled(key, value)])) as T;
}

/** Style sheets written in the sizes of the design, scaled to the device. */
export const StylesUtil = {
  create<T extends StyleSheet.NamedStyles<T>>(table: T & StyleSheet.NamedStyles<T>): T {
    return StyleSheet.create(scaleAll(table));
  },
};
