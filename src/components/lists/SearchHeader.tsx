import { SearchInput } from 'qmt-app-basic-module/src/SearchInput';
import { TouchableOpacity, View } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';

interface Props {
  placeholder?: string;
  /** The caller keeps the text. */
  changeText: (text: string) => void;
  clearText: () => void;
  search: () => void;
}

/** A search field with a button beside it. */
export function SearchHeader({ placeholder, changeText, clearText, search }: Props) {
  return (
    <View style={styles.row}>
      <SearchInput
        placeholder={placeholder}
        maxLength={100}
        changeText={changeText}
        search={text => (text ? search() : clearText())}
      />
      <TouchableOpacity accessibilityRole="button" style={styles.button} onPress={search}>
        <Text style={styles.caption}>搜索</Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = Styles.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingVertical: 8,
    backgroundColor: 'white',
  },
  button: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 16 },
  caption: { color: '#FFA632', fontSize: 14, fontWeight: 'bold' },
});
