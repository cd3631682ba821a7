import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import type { RowConfig } from './RowConfig';

/** The length of a label in Chinese characters. A Latin letter counts half, a space a quarter. */
const lengthOf = (label: string) =>
  [...label].reduce((sum, letter) => sum + (letter === ' ' ? 0.25 : letter < '\u2000' ? 0.5 : 1), 0);

/** The width of all labels in a form: that of the longest one. */
export function labelWidthOf(rows: readonly RowConfig[]) {
  const longest = Math.max(
    0,
    ...rows.map(row =>
      'label' in row && !['createGoodsHeader', 'changeUri'].includes(row.rowType)
        ? lengthOf(row.label ?? '')
        : 0,
    ),
  );
  return px2dp(longest > 6 ? 150 : longest > 5 ? 92 : 80);
}
