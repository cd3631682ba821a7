/*
 * Generates sample orders and draws one of them as a card. The orders are computed from their
 * index alone, without randomness or stored state, so equal arguments give equal rows and a list
 * can ask for any stretch separately.
 */
import { View } from 'react-native';
import { CardButton } from '../components/buttons/CardButton';
import { Styles } from '../components/Styles';
import { Text } from '../components/Text';
import { Toast } from '../platform/Toast';

export interface Order {
  id: number;
  code: string;
  from: string;
  to: string;
  goods: string;
  status: string;
}

const places = ['天津港北疆港区', '唐山市曹妃甸区', '石家庄市藁城区', '郑州市中原区', '太原市清徐县'];
const goods = ['水泥熟料 33 吨', '钢卷 28.5 吨', '玉米 31 吨', '矿石 35 吨'];
const statuses = ['进行中', '已完成', '已拒绝'];

/**
 * Each field cycles through its table by remainder, so everything but id and code repeats after 60
 * orders. For n = 6 the code is YD2024000007, from is places[1], to is places[19 % 5] = places[4],
 * goods is goods[2] and status is statuses[0]. The start must not be negative, or the lookups give
 * undefined.
 */
export const orders = (from: number, count: number): Order[] =>
  Array.from({ length: count }, (_, i) => {
    const n = from + i;
    return {
      id: n,
      code: `YD2024${String(n + 1).padStart(6, '0')}`,
      from: places[n % places.length],
      to: places[(n * 3 + 1) % places.length],
      goods: goods[n % goods.length],
      status: statuses[n % statuses.length],
    };
  });

/** A sample of a card in a list. */
export function Card({ order, onDone }: { order: Order; onDone?: () => void }) {
  // Without onDone the button still reacts, by showing the order's code.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text style={styles.title}>{order.code}</Text>
        <Text style={styles.status}>{order.status}</Text>
      </View>
      <Text style={styles.line}>
        {order.from} → {order.to}
      </Text>
      <View style={styles.row}>
        <Text style={styles.line}>{order.goods}</Text>
        <CardButton text="查看" onClick={onDone ?? (() => Toast.show(order.code))} />
      </View>
    </View>
  );
}

const styles = Styles.create({
  card: { paddingHorizontal: 16, paddingVertical: 12, gap: 6, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { color: '#333', fontSize: 15, fontWeight: 'bold' },
  status: { color: '#FFA632', fontSize: 13 },
  line: { color: '#666', fontSize: 13 },
});
