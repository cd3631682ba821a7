import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { type Ref, useImperativeHandle } from 'react';
import { Styles } from '../../Styles';
import { Text } from '../../Text';
import { ThemeColors } from '../../ThemeColors';

/** The handle of a row's widget. `focus` is called when the user touches the row beside it. */
export interface RowWidget {
  focus(): void;
}

export interface ComPickerFieldProps {
  label?: string;
  select?: string;
  /** A second text after the choice. */
  select_a?: string;
  placeholder?: string;
  editable?: boolean;
  testID?: string;
  callBack?: () => void;
  ref?: Ref<RowWidget>;
}

/** Shows the chosen text. A press calls `callBack`, which lets the user choose another. */
export function ComPickerField(props: ComPickerFieldProps) {
  const { label, select, select_a, placeholder, editable = true, testID, callBack, ref } = props;
  useImperativeHandle(ref, () => ({ focus: () => callBack?.() }));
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
        numberOfLines={select_a ? 1 : undefined}
        style={[
          styles.text,
          !select && styles.placeholder,
          Number(select?.length) > LONG && styles.long,
          !!select_a && styles.beforeSecond,
        ]}
      >
        {select || placeholder}
      </Text>
      {!!select_a && <Text style={styles.second}>{select_a}</Text>}
    </OnceTouch>
  );
}

/** More letters than this, such as those of a long address, need three lines. */
const LONG = 30;

const { color } = ThemeColors;

const styles = Styles.create({
  // A text with two lines, or three small ones, is as high as an empty field. So the rows below stay where they are when
  // it comes late.
  field: { flex: 1, minHeight: 46, paddingVertical: 3, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 20, color: color.text_routine_color },
  placeholder: { color: color.hint },
  long: { fontSize: 11, lineHeight: 13 },
  beforeSecond: { maxWidth: 90 },
  second: { marginLeft: 4, fontSize: 13, lineHeight: 20, color: color.main_color, fontWeight: 'bold' },
});
