import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { keepFocus } from '../../platform/Focus';
import { Toast } from '../../platform/Toast';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ButtonStyles } from './ButtonStyles';
import type { DealData } from './DealData';
import { type ConfirmConfig, useConfirm } from './useConfirm';

// biome-ignore lint/suspicious/noConfusingVoidType: an action that refuses its inputs may just end
type Action = DealData | null | undefined | void;

export interface SubmitButtonProps {
  /** The store's action. What it gives is kept until its answer has been handled. */
  action: () => Action | Promise<Action>;
  /** Tells whether the action may start, once its own question or request has ended. */
  isCanRequest?: () => boolean | Promise<boolean>;
  /** Asks before anything else happens. */
  confirmModalConfig?: ConfirmConfig;
  /** Gets the reason of a refused request; the user has been told already, but of faults in single fields. */
  dealCatch?: (reason: unknown) => void;
  buttonText?: string;
  /** The look that `style` is laid over. */
  look?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Lays a larger target around a face that is too small for a finger. */
  reach?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
  children?: ReactNode;
}

/** Runs an action and its request once per press. It is locked until everything that the press began has ended. */
export function SubmitButton({
  action,
  isCanRequest,
  confirmModalConfig,
  dealCatch,
  buttonText = '确定',
  look = ButtonStyles.oneCircularButtonMain,
  style,
  reach,
  textStyle,
  testID,
  children,
}: SubmitButtonProps) {
  const { confirmed, host } = useConfirm(confirmModalConfig);
  // The drawn state follows a moment later; a second press may come before.
  const locked = useRef(false);
  const [disabled, setDisabled] = useState(false);

  const returnFocus = useRef(() => {});
  useEffect(() => {
    if (!disabled) returnFocus.current();
  }, [disabled]);

  const lock = (on: boolean) => {
    locked.current = on;
    setDisabled(on);
  };

  const press = async () => {
    if (locked.current) return;
    returnFocus.current = keepFocus();
    lock(true);
    try {
      if (!(await confirmed())) return;
      if (isCanRequest && !(await isCanRequest())) return;
      const data = await action();
      const request = data?.requestPromise();
      if (data && request) await data.dealResponse(await request);
    } catch (reason) {
      Toast.hideLoading();
      if (reason instanceof Error) BugsnagHelper.notify(reason);
      dealCatch?.(reason);
    } finally {
      lock(false);
    }
  };

  const face = [look, style, disabled && styles.disabled];
  const caption = children ?? <Text style={[ButtonStyles.maxMainText, textStyle]}>{buttonText}</Text>;
  return (
    <View style={ButtonStyles.row}>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.7}
        disabled={disabled}
        style={reach ?? face}
        testID={testID}
        onPress={press}
      >
        {reach ? <View style={face}>{caption}</View> : caption}
      </TouchableOpacity>
      {host}
    </View>
  );
}

const styles = Styles.create({
  disabled: { backgroundColor: '#E1E1E1' },
});
