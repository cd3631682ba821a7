import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { NavigationBar } from '../components/frame/NavigationBar';
import { Styles } from '../components/Styles';

/** A page of samples below each other. */
export function Page({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.page}>
      <NavigationBar title={title} />
      <ScrollView contentContainerStyle={styles.samples}>{children}</ScrollView>
    </View>
  );
}

const styles = Styles.create({
  page: { flex: 1 },
  samples: { paddingVertical: 12, gap: 16 },
});
