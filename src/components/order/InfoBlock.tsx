import type { ReactNode } from 'react';
import { View } from 'react-native';
import { DividerLine } from '../DividerLine';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { BillCardStyles } from './BillCardStyles';

interface Props {
  /** Without a title, there is no gap to the block above. */
  title?: ReactNode;
  /** Shows a line below the title. */
  isDivided?: boolean;
  /** `InfoLine`s. Leave them out if a form follows. */
  children: ReactNode;
}

/** A white block on a detail page. */
export const InfoBlock = ({ title, isDivided, children }: Props) => (
  <View style={[styles.block, !!title && styles.apart, !children && styles.head]}>
    {!!title && (
      <Text accessibilityRole="header" style={[BillCardStyles.infoCardTitle, styles.title]}>
        {title}
      </Text>
    )}
    {isDivided && <DividerLine style={styles.line} />}
    <View style={styles.lines}>{children}</View>
  </View>
);

const styles = Styles.create({
  block: { paddingTop: 8, paddingBottom: 12, paddingHorizontal: 16, backgroundColor: 'white' },
  head: { paddingBottom: 6 },
  apart: { marginTop: 8 },
  title: { marginVertical: 8 },
  line: { marginBottom: 12 },
  lines: { gap: 12 },
});
