import { View } from 'react-native';
import { BaseInputText } from '../../../components/forms/CommonRow/BaseInputText';
import { InfoBlock } from '../../../components/order/InfoBlock';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';

const LONGEST = 150;

interface Props {
  text: string;
  onChangeText: (text: string) => void;
}

/** What else there is to say. */
export const OpinionField = ({ text, onChangeText }: Props) => (
  <InfoBlock title="其他意见">
    <View style={styles.field}>
      <BaseInputText
        multiline
        isChineseInput
        maxLength={LONGEST}
        placeholder="您可以在此处填写其他意见"
        initValue={text}
        onChangeText={onChangeText}
        customStyle={styles.input}
      />
      <Text style={styles.count}>
        {text.length}/{LONGEST}
      </Text>
    </View>
  </InfoBlock>
);

const { color } = ThemeColors;

const styles = Styles.create({
  field: { height: 120, marginBottom: 8, padding: 8, borderRadius: 4, backgroundColor: color.bg_line_color },
  input: { flex: 1, textAlignVertical: 'top', lineHeight: 20 },
  count: { textAlign: 'right', color: color.text_four_auxiliary_color, fontSize: 11 },
});
