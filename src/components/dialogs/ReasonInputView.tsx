import { useState } from 'react';
import { View } from 'react-native';
import { BaseInputText } from '../forms/CommonRow/BaseInputText';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  title?: string;
  /** The placeholder. */
  content: string;
  /** The text at the start. Later changes of this prop are ignored. */
  reason: string;
  maxLength?: number;
  onChangeText: (text: string) => void;
}

/** The input field for a reason, such as that of a refusal, in a dialog. */
export function ReasonInputView({ title, content, reason, maxLength = 200, onChangeText }: Props) {
  const [text, setText] = useState(reason);
  const change = (next: string) => {
    setText(next);
    onChangeText(next);
  };
  return (
    <View style={styles.box}>
      {!!title && <Text style={styles.title}>{title}:</Text>}
      <View style={[styles.field, !title && styles.low]}>
        <BaseInputText
          accessibilityLabel={title}
          multiline
          isChineseInput
          maxLength={maxLength}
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
  // Without a title, it stands below other choices.
  low: { minHeight: 88 },
  input: { textAlignVertical: 'top', lineHeight: 20 },
});
