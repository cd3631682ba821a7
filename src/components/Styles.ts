import { StylesUtil } from 'qmt-app-basic-module/src/StylesUtil';
import type { StyleSheet } from 'react-native';
import { BuildConfig } from '../platform/BuildConfig';

/** The main colour in the style sheets. A build may replace it by its own theme colour. */
const PLACEHOLDER = '#FFA632';

function themed<T>(value: T): T {
  if (value === PLACEHOLDER) return (BuildConfig.themeColor || value) as T;
  if (Array.isArray(value)) return value.map(themed) as T;
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, themed(inner)])) as T;
}

/** Creates style sheets that are scaled to the device and use the theme colour of the build. */
export const Styles = {
  create<T extends StyleSheet.NamedStyles<T>>(table: T & StyleSheet.NamedStyles<T>): T {
    return StylesUtil.create<T>(table, themed);
  },
};
