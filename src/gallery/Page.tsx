import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FormScroll } from '../components/forms/FormScroll';
import { NavigationBar } from '../components/frame/NavigationBar';
import { Styles } from '../components/Styles';

export function Page({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.page}>
      <NavigationBar title={title} />
      <FormScroll contentContainerStyle={styles.samples}>{children}</FormScroll>
    </View>
  );
}

const styles = Styles.create({
  page: { flex: 1 },
  samples: { paddingVertical: 12, gap: 16 },
});
