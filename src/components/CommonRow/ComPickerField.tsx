import { TouchableOpacity } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';

interface Props {
  label?: string;
  select?: string;
  placeholder?: string;
  editable?: boolean;
  testID?: string;
  callBack?: () => void;
}

/** Shows the choice; a press runs the form's own chooser. */
export function ComPickerField({ label, select, placeholder, editable = true, testID, callBack }: Props) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      testID={testID}
      disabled={!editable}
      onPress={callBack}
      style={styles.field}
    >
      <Text numberOfLines={1} style={[styles.text, !select && styles.placeholder]}>
        {select || placeholder}
      </Text>
    </TouchableOpacity>
  );
}

const styles = Styles.create({
  field: { flex: 1, minHeight: 30, justifyContent: 'center' },
  text: { fontSize: 13, color: '#333' },
  placeholder: { color: '#ccc' },
});
