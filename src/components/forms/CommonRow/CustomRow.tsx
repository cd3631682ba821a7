import { memo } from 'react';
import { View } from 'react-native';
import { Styles } from '../../Styles';
import { Text } from '../../Text';
import { ThemeColors } from '../../ThemeColors';

interface Props {
  rowType: 'createGoodsHeader' | 'changeUri';
  label: string;
}

/** A row without a value: the header of a section, or a small title. */
export const CustomRow = memo(({ rowType, label }: Props) => {
  const isHeader = rowType === 'createGoodsHeader';
  return (
    <View style={isHeader ? styles.header : styles.caption}>
      <Text style={isHeader ? styles.headerText : styles.captionText}>{label}</Text>
    </View>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  header: { padding: 8, paddingLeft: 16, paddingTop: 16, backgroundColor: color.bg_line_color },
  headerText: { fontSize: 13, color: color.text_routine_color },
  caption: { padding: 8, paddingBottom: 0, paddingLeft: 16, backgroundColor: color.white_color },
  captionText: { fontSize: 13, color: color.text_four_auxiliary_color },
});
