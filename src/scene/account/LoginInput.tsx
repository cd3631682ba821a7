import { type RefObject, useRef } from 'react';
import { View } from 'react-native';
import type { Pressable } from '../../components/buttons/SubmitButton';
import {
  BaseInputText,
  type BaseInputTextHandle,
  type BaseInputTextProps,
} from '../../components/forms/CommonRow/BaseInputText';
import { Countdown, type SendCode } from '../../components/forms/CommonRow/Countdown';
import { Styles } from '../../components/Styles';
import { ThemeColors } from '../../components/ThemeColors';

export interface LoginInputProps
  extends Pick<
    BaseInputTextProps,
    'autoComplete' | 'keyboardType' | 'maxLength' | 'secureTextEntry' | 'testID'
  > {
  placeholder: string;
  value: string;
  onChangeText: (text: string) => void;
  /** At this length the input is complete and loses the focus. */
  secLength?: number;
  /** Adds a button that sends an SMS code. */
  shouldStartCountdown?: SendCode;
  /** The return key presses this button. */
  submit?: RefObject<Pressable | null>;
}

/** A text input of the login and account screens. */
export function LoginInput({
  value,
  secLength,
  shouldStartCountdown,
  maxLength = 11,
  onChangeText,
  submit,
  ...input
}: LoginInputProps) {
  const field = useRef<BaseInputTextHandle>(null);
  const change = (text: string) => {
    onChangeText(text);
    if (text.length === secLength) field.current?.blur();
  };
  return (
    <View style={styles.line}>
      <BaseInputText
        ref={field}
        initValue={value}
        customStyle={styles.input}
        placeholderTextColor={color.text_four_auxiliary_color}
        accessibilityLabel={input.placeholder}
        maxLength={maxLength}
        onChangeText={change}
        returnKeyType={submit && 'go'}
        onSubmitEditing={() => submit?.current?.press()}
        {...input}
      />
      {shouldStartCountdown && (
        <Countdown
          shouldStartCountdown={shouldStartCountdown}
          style={styles.send}
          textStyle={styles.sendText}
          offStyle={styles.sendOff}
        />
      )}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    borderBottomWidth: 1,
    borderBottomColor: '#e7e7e7',
  },
  input: { height: 48, fontSize: 15 },
  send: { alignItems: 'flex-end' },
  sendText: { fontSize: 13 },
  sendOff: { color: color.text_four_auxiliary_color },
});
