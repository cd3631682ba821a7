import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Styles } from '../../Styles';
import { Text } from '../../Text';

interface Props {
  label?: string;
  select?: string;
  /** A second text after the choice. */
  select_a?: string;
  placeholder?: string;
  editable?: boolean;
  testID?: string;
  callBack?: () => void;
}

/** Shows the choice; a press runs what does the choosing. */
export function ComPickerField(props: Props) {
  const { label, select, select_a, placeholder, editable = true, testID, callBack } = props;
  return (
    <OnceTouch
      accessibilityLabel={label}
      accessibilityValue={{ text: select }}
      testID={testID}
      disable={!editable}
      onceTouchTime={500}
      onPress={callBack}
      style={styles.field}
    >
      <Text
        numberOfLines={1}
        style={[styles.text, !select && styles.placeholder, !!select_a && styles.beforeSecond]}
      >
        {select || placeholder}
      </Text>
      {!!select_a && <Text style={styles.second}>{select_a}</Text>}
    </OnceTouch>
  );
}

const styles = Styles.create({
  field: { flex: 1, minHeight: 30, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, fontSize: 13, color: '#333' },
  placeholder: { color: '#ccc' },
  beforeSecond: { maxWidth: 90 },
  second: { marginLeft: 4, fontSize: 13, color: '#FFA632', fontWeight: 'bold' },
});
