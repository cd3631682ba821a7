import { StyleSheet } from 'react-native';
import { px2dp, px2sp } from './Scaling';

/** Styles whose numbers are not scaled to the device. */
const unscaled = /^(flex|opacity|zIndex|aspectRatio|scale|shadowOpacity)|border/i;

function scaled(key: string, value: unknown): unknown {
  if (Array.isArray(value)) return value.map(entry => scaled('', entry));
  if (value && typeof value === 'object')
    return rounded(
      Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, scaled(name, inner)])),
      value,
    );
  if (typeof value !== 'number') return value;
  if (key === 'fontSize') return px2sp(value);
  if (unscaled.test(key) || value === StyleSheet.hairlineWidth) return value;
  // A negative size means "do not scale": -10 stays 10 on every device.
  if (/^(width|height|padding)/.test(key) && value < 0) return -value;
  return px2dp(value);
}

/** Corner radii are not scaled, except where the design shows a full half circle: it must stay one. */
function rounded(style: Record<string, unknown>, design: { height?: unknown; borderRadius?: unknown }) {
  const half = Number(style.height) / 2;
  const isRound = Number(design.borderRadius) * 2 >= Math.abs(Number(design.height));
  return isRound && half > Number(style.borderRadius) ? { ...style, borderRadius: half } : style;
}

/** Creates style sheets with the sizes of the design, scaled to the device. */
export const StylesUtil = {
  /** Each style is created when it is first used, for a faster start: most screens are never opened. */
  create<T extends StyleSheet.NamedStyles<T>>(
    table: T & StyleSheet.NamedStyles<T>,
    prepare: <V>(style: V) => V = style => style,
  ): T {
    const sheet = {} as T;
    for (const name of Object.keys(table) as (keyof T & string)[]) {
      Object.defineProperty(sheet, name, {
        enumerable: true,
        configurable: true,
        get() {
          const { style } = StyleSheet.create({ style: scaled('', prepare(table[name])) as T[keyof T] });
          Object.defineProperty(sheet, name, { value: style, enumerable: true });
          return style;
        },
      });
    }
    return sheet;
  },
};
