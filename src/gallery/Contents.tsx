import { ScrollView, View } from 'react-native';
import { MenuRow } from '../components/MenuRow';
import { NavigationBar } from '../components/NavigationBar';
import { Styles } from '../components/Styles';
import { Router } from '../platform/Router';
import { pages } from './pages';

export function Contents() {
  return (
    <View style={styles.page}>
      <NavigationBar title="组件陈列" showGoBack={false} />
      <ScrollView>
        {Object.entries(pages).map(([key, { title }]) => (
          <MenuRow key={key} title={title} status={key} onPress={() => Router.push(key)} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = Styles.create({ page: { flex: 1 } });
