import { ActivityIndicator, TouchableOpacity, View } from 'react-native';
import { StylesUtil } from './StylesUtil';
import { Text } from './Text';

interface Props {
  status: string;
  onRetry: () => void;
}

/** The line below the rows: the next page is loading, has failed, or does not exist. */
export function ListFooter({ status, onRetry }: Props) {
  if (status === 'failed')
    return (
      <TouchableOpacity accessibilityRole="button" style={styles.footer} onPress={onRetry}>
        <Text style={styles.waiting}>加载失败，点击重试</Text>
      </TouchableOpacity>
    );
  const hasMore = status === 'waiting';
  return (
    <View style={styles.footer}>
      {hasMore && <ActivityIndicator color="#999" />}
      <Text style={hasMore ? styles.waiting : styles.allLoaded}>
        {hasMore ? '正在加载...' : '没有更多数据了~'}
      </Text>
    </View>
  );
}

const styles = StylesUtil.create({
  footer: { height: 55, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  waiting: { marginLeft: 5, fontSize: 14, color: '#666' },
  allLoaded: { color: '#bfbfbf', fontSize: 13 },
});
