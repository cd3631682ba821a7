import { StylesUtil } from 'qmt-app-basic-module/src/StylesUtil';
import type { StyleSheet } from 'react-native';
import { BuildConfig } from '../platform/BuildConfig';

/** Style sheets write this colour where the build's theme colour belongs. */
const PLACEHOLDER = '#FFA632';

function themed<T>(value: T): T {
  if (value === PLACEHOLDER) return (BuildConfig.themeColor || value) as T;
  if (Array.isArray(value)) return value.map(themed) as T;
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, themed(inner)])) as T;
}

/** The app's style sheets: design sizes scaled to the device, in the theme colour of the build. */
export const Styles = {
  create<T extends StyleSheet.NamedStyles<T>>(table: T & StyleSheet.NamedStyles<T>): T {
    return StylesUtil.create<T>(table, themed);
  },
};
