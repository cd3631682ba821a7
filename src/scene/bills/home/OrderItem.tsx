import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import type { DocumentTile } from '../../../store/bills/OrderCountStore';
import { BillImages } from '../BillImages';

interface Props<Tile> {
  title: string;
  item: Tile[];
  itemClick: (tile: Tile) => void;
}

/** The tiles for one kind of document. There are three in a row. */
export function OrderItem<Tile extends DocumentTile>({ title, item, itemClick }: Props<Tile>) {
  const shown = item.filter(({ hideItem }) => !hideItem);
  return (
    <View style={styles.block}>
      <View style={styles.title}>
        <View style={styles.mark} />
        <Text accessibilityRole="header" style={styles.titleText}>
          {title}
        </Text>
      </View>
      {[shown.slice(0, 3), shown.slice(3)].map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a row is its position
        <View key={index}>
          {index > 0 && row.length > 0 && <View style={styles.line} />}
          <View style={styles.row}>
            {row.map(tile => (
              <OnceTouch
                key={tile.StatusText}
                testID={tile.testID}
                style={styles.tile}
                onPress={() => itemClick(tile)}
              >
                <Image source={BillImages[tile.image]} style={styles.picture} />
                <Text style={styles.name}>{tile.StatusText}</Text>
                <Text style={styles.count}>{tile.Count ? `${tile.Count}单` : ''}</Text>
              </OnceTouch>
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  block: { marginTop: 8, paddingTop: 16, paddingBottom: 12, backgroundColor: 'white' },
  title: { flexDirection: 'row', alignItems: 'center', marginBottom: 16, paddingHorizontal: 16 },
  mark: { width: 3, height: 14, marginRight: 8, borderRadius: 2, backgroundColor: color.main_color },
  titleText: { color: color.text_routine_color, fontSize: 15, fontWeight: 'bold' },
  line: { height: 1, marginTop: 4, marginBottom: 12, marginHorizontal: 16, backgroundColor: color.row_line },
  row: { flexDirection: 'row' },
  tile: { width: '33.33%', alignItems: 'center', paddingBottom: 8 },
  picture: { width: 32, height: 32 },
  name: { marginTop: 4, color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  count: {
    minHeight: 20,
    color: color.text_routine_color,
    fontSize: 13,
    lineHeight: 20,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
  },
});
