import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import type { RowConfig } from './RowConfig';

/** Characters of a label, where blanks count a quarter and Latin letters a half. */
const lengthOf = (label: string) =>
  [...label].reduce((sum, letter) => sum + (letter === ' ' ? 0.25 : letter < '\u2000' ? 0.5 : 1), 0);

/** All rows of a form have labels of one width, that of the longest. */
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
