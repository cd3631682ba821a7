import { SearchInput } from 'qmt-app-basic-module/src/SearchInput';
import { useState } from 'react';
import { Keyboard, TouchableOpacity, View } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  /** The search text at the start. */
  initialText?: string;
  placeholder?: string;
  maxLength?: number;
  /** Called by the button, by the keyboard's search key, and with an empty text when the field is cleared. */
  search: (text: string) => void;
}

/** A search field with a button, for a list without its own search field. Call `list.current?.search(text)` with it. */
export function SearchHeader({ initialText = '', placeholder, maxLength = 100, search }: Props) {
  const [text, setText] = useState(initialText);
  const press = () => {
    // Otherwise the keyboard would cover the results.
    Keyboard.dismiss();
    search(text.trim());
  };
  return (
    <View style={styles.row}>
      <SearchInput {...{ initialText, placeholder, maxLength, search }} changeText={setText} />
      <TouchableOpacity accessibilityRole="button" style={styles.button} onPress={press}>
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
  button: { alignSelf: 'stretch', justifyContent: 'center', marginVertical: -8, paddingHorizontal: 16 },
  caption: { color: ThemeColors.color.main_color, fontSize: 14, fontWeight: 'bold' },
});
