import { ActivityIndicator, View } from 'react-native';
import { StylesUtil } from './StylesUtil';
import { Text } from './Text';

/** Below the rows of a list: that more come, or that there are no more. */
export const ListFooter = ({ hasMore }: { hasMore: boolean }) => (
  <View style={styles.footer}>
    {hasMore && <ActivityIndicator color="#999" />}
    <Text style={hasMore ? styles.waiting : styles.allLoaded}>
      {hasMore ? '正在加载...' : '没有更多数据了~'}
    </Text>
  </View>
);

const styles = StylesUtil.create({
  footer: { height: 55, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  waiting: { marginLeft: 5, fontSize: 14, color: '#666' },
  allLoaded: { color: '#bfbfbf', fontSize: 13 },
});
