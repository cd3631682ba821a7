import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { BillCardStyles } from './BillCardStyles';

interface Props {
  title: string;
  value?: string | number;
  /** Shown in place of `value`, such as a `PhoneNumber` or a link. */
  children?: ReactNode;
}

/** True if one of the titles in a block or page is long: all lines then leave more space, so that the values align. */
export const LongLabels = createContext(false);

/** A line with title and value. Without a value, it is not shown. */
export function InfoLine({ title, value, children }: Props) {
  const isWide = useContext(LongLabels);
  if (!children && !value && value !== 0) return null;
  return (
    <View style={styles.line}>
      <Text style={[BillCardStyles.infoCardKey, styles.key, isWide && styles.wide]}>{title}</Text>
      {children ? (
        <View style={styles.value}>{children}</View>
      ) : (
        <Text style={[BillCardStyles.infoCardValue, styles.value]}>{value}</Text>
      )}
    </View>
  );
}

const styles = Styles.create({
  line: { flexDirection: 'row' },
  key: { minWidth: 60, lineHeight: 20 },
  wide: { minWidth: 66 },
  value: { flex: 1, minWidth: 0, marginLeft: 8 },
});
