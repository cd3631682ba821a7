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
        pagination={false}
        onFetch={async () => ({ items: orders(0, COUNT) })}
        renderItem={order => <Card order={order} />}
      />
    </View>
  );
}

const styles = Styles.create({ page: { flex: 1 } });
