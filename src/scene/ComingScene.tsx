import { View } from 'react-native';
import { NavigationBar } from '../components/frame/NavigationBar';
import { Styles } from '../components/Styles';
import { Text } from '../components/Text';

/** Stands for a scene that is not built yet. As a tab of the main screen it has nothing to go back to. */
export function ComingScene({ title, isTab }: { title: string; isTab?: boolean }) {
  return (
    <View style={styles.scene}>
      <NavigationBar title={title} showGoBack={!isTab} />
      <View style={styles.middle}>
        <Text style={styles.text}>该功能即将开放</Text>
      </View>
    </View>
  );
}

const styles = Styles.create({
  scene: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 15, color: '#999' },
});
