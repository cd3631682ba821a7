import { View } from 'react-native';
import type { Goods } from '../../../api/auth/GoodsServiceProxy';
import { DividerLine } from '../../../components/DividerLine';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';

/** Goods with their category and units. */
export const GoodsPickItem = ({ goods }: { goods: Goods }) => (
  <View style={styles.item}>
    <View style={styles.head}>
      <Text numberOfLines={1} style={styles.name}>
        {goods.name}
      </Text>
      <Text style={styles.category}>{goods.goodsCategoryName}</Text>
    </View>
    <DividerLine />
    <Text style={styles.units}>
      {goods.goodsTypeList
        ?.filter(({ unitName }) => unitName)
        .map(({ unitName, proportion }) => unitName + (proportion ? `（约${proportion}吨）;  ` : '  ;  '))
        .join('')}
    </Text>
  </View>
);

const { color, size } = ThemeColors;

const styles = Styles.create({
  item: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, color: color.text_routine_color, fontSize: size.text_title, fontWeight: 'bold' },
  category: { color: color.text_second_auxiliary_color, fontSize: size.text },
  units: { color: color.card_color_unit, fontSize: size.auxiliary, lineHeight: 16 },
});
