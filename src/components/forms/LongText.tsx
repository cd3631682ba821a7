import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { BaseInputText } from './CommonRow/BaseInputText';

interface Props {
  text: string;
  placeholder: string;
  maxLength: number;
  onChangeText: (text: string) => void;
  /** Must set the height. */
  style: StyleProp<ViewStyle>;
}

/** A field for a long text. It shows the number of characters. */
export const LongText = ({ text, placeholder, maxLength, onChangeText, style }: Props) => (
  <View style={style}>
    <BaseInputText
      multiline
      isChineseInput
      maxLength={maxLength}
      placeholder={placeholder}
      initValue={text}
      onChangeText={onChangeText}
      customStyle={styles.input}
    />
    <Text style={styles.count}>
      {text.length}/{maxLength}
    </Text>
  </View>
);

const styles = Styles.create({
  input: { flex: 1, textAlignVertical: 'top', lineHeight: 20 },
  count: { textAlign: 'right', color: ThemeColors.color.text_four_auxiliary_color, fontSize: 11 },
});
