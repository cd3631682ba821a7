import { View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { DateUtil } from '../../../model/format/DateUtil';
import type { TransportInfo } from '../../../store/bills/TransportInfo';

/** What was recorded of a transport, in short. */
export function RecordedTransport({ info }: { info: TransportInfo }) {
  const nodes = [
    ['到装货点', info.loadable],
    ['装车', info.onRoad],
    ['到站', info.arrived],
    ['签收', info.acceptance],
  ] as const;
  return (
    <View style={styles.lines}>
      {nodes.map(([name, { transportTime, quantity, unit, images, isWeighed }]) => (
        <View key={name} style={styles.line}>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.value}>
            {[
              DateUtil.serviceTimeConvertTimeWithoutSecond(transportTime),
              isWeighed && quantity + unit,
              images.length > 0 && `${images.length}张图片`,
            ]
              .filter(Boolean)
              .join('，')}
          </Text>
        </View>
      ))}
      {!!info.signCode && (
        <View style={styles.line}>
          <Text style={styles.name}>签收单号</Text>
          <Text style={styles.value}>{info.signCode}</Text>
        </View>
      )}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  lines: { width: '100%', gap: 8 },
  line: { flexDirection: 'row' },
  name: { width: 60, color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  value: { flex: 1, color: color.text_routine_color, fontSize: 13, lineHeight: 20 },
});
