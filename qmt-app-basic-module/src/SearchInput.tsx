import { useState } from 'react';
import {
  Image,
  Platform,
  type StyleProp,
  TextInput,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { BasicModuleImages } from './BasicModuleImages';
import { LARGEST_TEXT } from './Scaling';
import { StylesUtil } from './StylesUtil';

export interface SearchInputProps {
  /** Called by the keyboard's search key with the trimmed text, and with an empty text when the field is emptied. */
  search?: (text: string) => void;
  changeText?: (text: string) => void;
  initialText?: string;
  placeholder?: string;
  maxLength?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

export function SearchInput({
  search,
  changeText,
  initialText = '',
  placeholder = '请输入关键词进行搜索',
  maxLength = 20,
  containerStyle,
}: SearchInputProps) {
  const [text, setText] = useState(initialText);

  const change = (value: string) => {
    setText(value);
    changeText?.(value);
    if (!value) search?.('');
  };

  return (
    <View style={[styles.field, containerStyle]}>
      <Image source={BasicModuleImages.icon_search_new} style={styles.magnifier} />
      <TextInput
        accessibilityLabel={placeholder}
        style={[styles.input, ellipsis]}
        value={text}
        placeholder={placeholder}
        placeholderTextColor="#999"
        maxFontSizeMultiplier={LARGEST_TEXT}
        // An iPhone also counts the letters of unfinished pinyin, which would stop in the middle of a company's name.
        maxLength={Platform.OS === 'ios' ? undefined : maxLength}
        returnKeyType="search"
        enterKeyHint="search"
        underlineColorAndroid="transparent"
        onChangeText={change}
        onSubmitEditing={() => search?.(text.trim())}
      />
      {text !== '' && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="清除"
          style={styles.reach}
          onPress={() => change('')}
        >
          <Image source={BasicModuleImages.icon_clear} style={styles.clear} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/** Phones shorten a long placeholder by themselves, browsers need this style. */
const ellipsis = { textOverflow: 'ellipsis' } as object;

const styles = StylesUtil.create({
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 35,
    borderRadius: 20,
    backgroundColor: '#f5f5f5',
  },
  magnifier: { width: 15, height: 15, marginLeft: 10 },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    marginLeft: 10,
    padding: 0,
    borderWidth: 0,
    color: '#333',
    fontSize: 12,
  },
  // The button is higher than the field, so that a finger hits it.
  reach: { marginVertical: -5, paddingVertical: 14.5, paddingLeft: 17, paddingRight: 12 },
  clear: { width: 15, height: 15 },
});
