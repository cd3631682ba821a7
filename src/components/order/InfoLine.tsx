import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { BillCardStyles } from './BillCardStyles';

interface Props {
  title: string;
  value?: string | number | null;
  /** What stands in the place of a plain value: a `PhoneNumber`, a link. */
  children?: ReactNode;
}

/** Around the lines beside a longer label, so that all their values stand in one column: of a block or a whole page. */
export const LongLabels = createContext(false);

/** A label and its value. Without a value there is no line. */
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
