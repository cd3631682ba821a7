import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useState } from 'react';
import { View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';

const choices = ['满意', '较满意', '一般', '不满意', '非常不满意'];

interface Props {
  isHideTitle?: boolean;
  selectItem: (index: number) => void;
}

export function SatisfactionSelector({ isHideTitle, selectItem }: Props) {
  const [selected, setSelected] = useState(0);
  const choose = (index: number) => {
    setSelected(index);
    selectItem(index);
  };
  return (
    <View>
      {!isHideTitle && <Text style={styles.title}>满意率评价</Text>}
      <View style={styles.choices} accessibilityRole="radiogroup">
        {choices.map((text, index) => {
          const isSelected = index === selected;
          return (
            <OnceTouch
              key={text}
              accessibilityRole="radio"
              aria-checked={isSelected}
              style={[styles.choice, isSelected && styles.selected]}
              onPress={() => choose(index)}
            >
              <Text style={[styles.text, isSelected && styles.selectedText]}>{text}</Text>
            </OnceTouch>
          );
        })}
      </View>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  title: { marginBottom: 12, color: color.text_routine_color, fontSize: 15 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  choice: {
    paddingHorizontal: 16,
    paddingVertical: 7,
    backgroundColor: color.white_color,
    borderWidth: 1,
    borderColor: color.hint,
    borderRadius: 16,
  },
  selected: { backgroundColor: color.main_color, borderColor: color.main_color },
  text: { color: color.text_second_auxiliary_color, fontSize: 13 },
  selectedText: { color: color.white_color },
});
