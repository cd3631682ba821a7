import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { View } from 'react-native';
import { NavigationBar } from '../components/frame/NavigationBar';
import { Styles } from '../components/Styles';
import { Card, type Order, orders } from './Card';

const COUNT = 2000;

/** For measuring: a long list whose drawn nodes must stay few. */
export function List2000() {
  return (
    <View style={styles.page}>
      <NavigationBar title="2000 张卡片" />
      <CommonList<Order>
        onFetch={(_, done) => done(orders(0, COUNT), COUNT + 1)}
        renderItem={({ item }) => <Card order={item} />}
      />
    </View>
  );
}

const styles = Styles.create({ page: { flex: 1 } });
