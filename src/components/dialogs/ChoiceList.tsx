import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { View } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  title: string;
  choices: [text: string, choose: () => void][];
}

/** A list of choices in a dialog, one on each line. */
export const ChoiceList = ({ title, choices }: Props) => (
  <View style={styles.list}>
    <View style={styles.row}>
      <Text style={styles.title}>{title}</Text>
    </View>
    {choices.map(([text, choose]) => (
      <OnceTouch key={text} style={[styles.row, styles.line]} onPress={choose}>
        <Text style={styles.choice}>{text}</Text>
      </OnceTouch>
    ))}
  </View>
);

const { color } = ThemeColors;

const styles = Styles.create({
  list: { width: '100%' },
  row: { height: 46, alignItems: 'center', justifyContent: 'center' },
  line: { borderTopWidth: 1, borderColor: color.bg_line_color },
  title: { color: color.text_four_auxiliary_color, fontSize: 13 },
  choice: { color: color.text_routine_color, fontSize: 15 },
});
