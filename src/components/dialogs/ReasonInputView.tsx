import { useState } from 'react';
import { View } from 'react-native';
import { BaseInputText } from '../forms/CommonRow/BaseInputText';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  title: string;
  /** Stands in the empty field. */
  content: string;
  /** What the field begins with; it goes on showing what is typed, blanks included. */
  reason: string;
  onChangeText: (text: string) => void;
}

/** Asks in a dialog for the reason of what is about to be done. */
export function ReasonInputView({ title, content, reason, onChangeText }: Props) {
  const [text, setText] = useState(reason);
  const change = (next: string) => {
    setText(next);
    onChangeText(next);
  };
  return (
    <View style={styles.box}>
      <Text style={styles.title}>{title}:</Text>
      <View style={styles.field}>
        <BaseInputText
          accessibilityLabel={title}
          multiline
          isChineseInput
          maxLength={200}
          placeholder={content}
          initValue={text}
          onChangeText={change}
          customStyle={styles.input}
        />
      </View>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  box: { width: '100%', flex: 1 },
  title: { color: color.text_routine_color, fontSize: 13, lineHeight: 22 },
  field: {
    flex: 1,
    minHeight: 110,
    marginTop: 8,
    padding: 8,
    borderRadius: 4,
    backgroundColor: color.bg_line_color,
  },
  input: { textAlignVertical: 'top', lineHeight: 20 },
});
