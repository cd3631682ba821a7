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
  /** Checks the six digits. If they are wrong, it also tells the user. */
  check?: (password: string) => Promise<boolean>;
  /** Runs with the right password. The keys are locked until it has ended. */
  action: (password: string) => ReturnType<SubmitButtonProps['action']>;
  /** True: the sixth digit starts the check. False: only "完成" does. */
  isPrompt?: boolean;
  /** The subject of the lock, see `SubmitButton`. */
  subject?: string;
}

/** The page or sheet where the user types a pay password. Only `check` and `action` get the digits. */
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
