import { useId, useRef, useState } from 'react';
import { View } from 'react-native';
import {
  type Pressable,
  SubmitButton,
  type SubmitButtonProps,
} from '../../../components/buttons/SubmitButton';
import { Styles } from '../../../components/Styles';
import { ThemeColors } from '../../../components/ThemeColors';
import { useIsMounted } from '../../../components/useIsMounted';
import { ActionLocks } from '../../../model/actions/ActionLocks';
import { Toast } from '../../../platform/Toast';
import { PASSWORD_LENGTH, PasswordBoxes, type PasswordBoxesProps } from './PasswordBoxes';
import { PayPasswordKeypad } from './PayPasswordKeypad';

interface Props extends Omit<PasswordBoxesProps, 'count'> {
  /** Tells whether the six digits are right; says itself when they are not. */
  check?: (password: string) => Promise<boolean>;
  /** Runs with six digits, while they are still before the user. Until all has ended no key counts. */
  action: (password: string) => ReturnType<SubmitButtonProps['action']>;
  /** The sixth digit starts both; otherwise only "完成" does. */
  isPrompt?: boolean;
  /** What the action changes, as for buttons. */
  subject?: string;
}

/** Where a pay password is typed. The digits stay here but for those that `check` and `action` get. */
export function PayPassword({ check, action, isPrompt, subject: changed, ...boxes }: Props) {
  const [password, show] = useState('');
  const typed = useRef('');
  const finish = useRef<Pressable>(null);
  const own = useId();
  const subject = changed ?? own;
  const isMounted = useIsMounted();

  const type = (next: string) => {
    if (ActionLocks.isLocked(subject) || next.length > PASSWORD_LENGTH) return;
    typed.current = next;
    show(next);
    if (isPrompt && next.length === PASSWORD_LENGTH) finish.current?.press();
  };
  const isComplete = () => {
    const hasAll = typed.current.length === PASSWORD_LENGTH;
    if (!hasAll) Toast.info('密码错误');
    return hasAll;
  };

  return (
    <View style={styles.place}>
      <PasswordBoxes {...boxes} count={password.length} />
      <PayPasswordKeypad
        onDigit={digit => type(typed.current + digit)}
        onDelete={() => type(typed.current.slice(0, -1))}
      >
        <SubmitButton
          ref={finish}
          subject={subject}
          isAllowed={isComplete}
          input={() => typed.current}
          isCanRequest={check && (() => check(typed.current))}
          action={() => (isMounted() ? action(typed.current) : undefined)}
          buttonText="完成"
          look={styles.finish}
          textStyle={styles.finishText}
        />
      </PayPasswordKeypad>
    </View>
  );
}

const styles = Styles.create({
  place: { flex: 1, justifyContent: 'space-between' },
  finish: { flex: 1, height: 54, alignItems: 'center', justifyContent: 'center' },
  finishText: { color: ThemeColors.color.card_color_unit, fontSize: 15 },
});
