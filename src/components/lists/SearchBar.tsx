import { SearchInput, type SearchInputProps } from 'qmt-app-basic-module/src/SearchInput';
import { View } from 'react-native';
import { Styles } from '../Styles';

/** A search field on a white bar. */
export const SearchBar = (props: SearchInputProps) => (
  <View style={styles.row}>
    <SearchInput {...props} />
  </View>
);

const styles = Styles.create({
  row: { flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 8, backgroundColor: 'white' },
});
