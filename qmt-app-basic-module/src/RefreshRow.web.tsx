import { ActivityIndicator, TouchableOpacity } from 'react-native';
import { StylesUtil } from './StylesUtil';
import { Text } from './Text';

interface Props {
  refreshing: boolean;
  onRefresh: () => void;
}

/** The refresh button above a list. Phones have none: there the user pulls the list down. */
export function RefreshRow({ refreshing, onRefresh }: Props) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-busy={refreshing}
      style={styles.row}
      onPress={onRefresh}
    >
      {refreshing && <ActivityIndicator size="small" color="#999" />}
      <Text style={styles.text}>{refreshing ? '正在刷新' : '刷新'}</Text>
    </TouchableOpacity>
  );
}

const styles = StylesUtil.create({
  row: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    // The card below adds its own gap.
    paddingTop: 4,
  },
  text: { color: '#666', fontSize: 11 },
});
