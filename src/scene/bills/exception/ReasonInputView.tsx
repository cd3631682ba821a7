import { useEffect } from 'react';
import { View } from 'react-native';
import { BaseInputText } from '../../../components/forms/CommonRow/BaseInputText';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { ExceptionStore } from '../../../store/bills/ExceptionStore';

interface Props {
  title: string;
  /** Stands in the empty field. */
  content: string;
}

/** Asks in a dialog for the reason of what is about to be done. */
export function ReasonInputView({ title, content }: Props) {
  useEffect(() => ExceptionStore.setExceptionReply(''), []);
  return (
    <View style={styles.box}>
      <Text style={styles.title}>{title}:</Text>
      <View style={styles.field}>
        <BaseInputText
          multiline
          isChineseInput
          maxLength={200}
          placeholder={content}
          onChangeText={ExceptionStore.setExceptionReply}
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
