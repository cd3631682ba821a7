import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import type { DocumentTile } from '../../../store/bills/OrderCountStore';
import { BillImages } from '../BillImages';

interface Props<Tile> {
  Header: Tile[];
  headerClick: (tile: Tile) => void;
}

/** The tiles with documents that wait for the user. */
export const CarrierHeader = <Tile extends DocumentTile>({ Header, headerClick }: Props<Tile>) => (
  <View style={styles.row}>
    {Header.map(tile => (
      <OnceTouch key={tile.StatusText} style={styles.tile} onPress={() => headerClick(tile)}>
        <Image source={BillImages[tile.image]} style={styles.picture} />
        <Text style={styles.name}>{tile.StatusText}</Text>
        <Text style={styles.count}>{tile.Count}</Text>
      </OnceTouch>
    ))}
  </View>
);

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', marginTop: 8, paddingTop: 16, paddingBottom: 12, backgroundColor: 'white' },
  tile: { flex: 1, alignItems: 'center', paddingBottom: 8 },
  picture: { width: 48, height: 48 },
  name: { marginTop: 8, color: color.text_routine_color, fontSize: 13, lineHeight: 20 },
  count: {
    minHeight: 28,
    color: color.text_routine_color,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
  },
});
