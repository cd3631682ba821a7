import { useState } from 'react';
import { Image, type ImageSourcePropType, ScrollView, TouchableOpacity, View } from 'react-native';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { getContent } from '../../../model/format/getContent';
import { Images } from '../../../model/Images';

const accounts = [
  '余额',
  '成都银行储蓄卡（6789）',
  '成都银行储蓄卡（6779）',
  '成都银行储蓄卡（6769）',
  '成都银行储蓄卡（6759）',
];

/** The order in which accounts are charged. It is not saved: it is lost when the page closes. */
export function OrderOfPayment() {
  const [order, setOrder] = useState(accounts);
  const [selected, select] = useState<string>();

  const move = (from: number, to: number) =>
    setOrder(order.map((name, at) => (at === from ? order[to] : at === to ? order[from] : name)));
  return (
    <>
      <NavigationBar title="扣款顺序" />
      <View style={styles.row}>
        <Text style={styles.head}>自定义扣款顺序</Text>
        <Text style={styles.column}>向上</Text>
        <Text style={styles.column}>向下</Text>
      </View>
      <ScrollView>
        {order.map((name, at) => (
          <TouchableOpacity
            key={name}
            accessibilityRole="radio"
            aria-checked={name === selected}
            style={[styles.row, styles.account]}
            onPress={() => select(name)}
          >
            <Text style={styles.name}>{getContent(name, 20)}</Text>
            {name === selected && (
              <>
                <Arrow
                  label="向上"
                  icon={Images.icon_iconfont_up}
                  isOff={at === 0}
                  onPress={() => move(at, at - 1)}
                />
                <Arrow
                  label="向下"
                  icon={Images.icon_iconfont_down}
                  isOff={at === order.length - 1}
                  onPress={() => move(at, at + 1)}
                />
              </>
            )}
          </TouchableOpacity>
        ))}
        <Text style={styles.note}>系统将默认以上顺序进行扣款，调整后将同步其他支付场景</Text>
      </ScrollView>
    </>
  );
}

interface ArrowProps {
  label: string;
  icon: ImageSourcePropType;
  isOff: boolean;
  onPress: () => void;
}

const Arrow = ({ label, icon, isOff, onPress }: ArrowProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={isOff}
    style={[styles.arrow, isOff && styles.off]}
    onPress={onPress}
  >
    <Image source={icon} style={styles.icon} />
  </TouchableOpacity>
);

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 47, paddingLeft: 16, paddingRight: 8 },
  head: { flex: 1, color: color.text_routine_color, fontSize: 13, fontWeight: 'bold' },
  column: { width: 44, textAlign: 'center', color: color.text_second_auxiliary_color, fontSize: 13 },
  account: { borderBottomWidth: 1, borderColor: color.row_line, backgroundColor: color.white_color },
  name: { flex: 1, color: color.text_routine_color, fontSize: 13 },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.3 },
  icon: { width: 12, height: 12, resizeMode: 'contain' },
  note: { padding: 16, color: color.text_second_auxiliary_color, fontSize: 11, lineHeight: 16 },
});
