import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { Images } from '../../model/Images';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { BillCardStyles } from './BillCardStyles';
import { StatusColor } from './StatusColor';

interface Props {
  code?: string;
  status?: string;
  onPress: () => void;
  /** `InfoLine`s. */
  children: ReactNode;
}

/** An order or a waybill in a list on the detail page of another record. A touch opens its own page. */
export const BillRow = ({ code, status, onPress, children }: Props) => (
  <OnceTouch activeOpacity={0.7} style={styles.row} onPress={onPress}>
    <View style={styles.head}>
      <Text style={[BillCardStyles.infoCardTitle, styles.code]}>{code}</Text>
      <Text style={[styles.status, { color: StatusColor.handleStatusColor(status ?? '') }]}>{status}</Text>
      <Image source={Images.newbroker.waybill_right_arrow} style={styles.arrow} resizeMode="contain" />
    </View>
    {children}
  </OnceTouch>
);

const styles = Styles.create({
  row: { gap: 8, minHeight: 44, paddingVertical: 14, paddingHorizontal: 16, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center' },
  code: { flex: 1, lineHeight: 20 },
  status: { fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
  arrow: { width: 7, height: 12, marginLeft: 12 },
});
