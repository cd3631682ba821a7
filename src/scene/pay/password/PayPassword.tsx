import { useId, useRef, useState } from 'react';
import { View } from 'react-native';
import { ActionLocks } from '../../../components/buttons/ActionLocks';
import type { DealData } from '../../../components/buttons/DealData';
import { type Pressable, SubmitButton } from '../../../components/buttons/SubmitButton';
import { Styles } from '../../../components/Styles';
import { ThemeColors } from '../../../components/ThemeColors';
import { useIsMounted } from '../../../components/useIsMounted';
import { Toast } from '../../../platform/Toast';
import { PASSWORD_LENGTH, PasswordBoxes, type PasswordBoxesProps } from './PasswordBoxes';
import { PayPasswordKeypad } from './PayPasswordKeypad';

interface Props extends Omit<PasswordBoxesProps, 'count'> {
  /** Runs with six digits. No key counts until all that it has started has ended; an answer counts only here. */
  // biome-ignore lint/suspicious/noConfusingVoidType: an action that refuses its inputs may just end
  action: (password: string) => DealData | void;
  /** The sixth digit starts the action; otherwise only "完成" does. */
  isPrompt?: boolean;
}

/** Where a pay password is typed. The digits stay here but for those that the action gets. */
export function PayPassword({ action, isPrompt, ...boxes }: Props) {
  const [password, show] = useState('');
  const typed = useRef('');
  const finish = useRef<Pressable>(null);
  const subject = useId();
  const isMounted = useIsMounted();

  const type = (next: string) => {
    if (ActionLocks.isLocked(subject) || next.length > PASSWORD_LENGTH) return;
    typed.current = next;
    show(next);
    if (isPrompt && next.length === PASSWORD_LENGTH) finish.current?.press();
  };
  const check = () => {
    if (typed.current.length < PASSWORD_LENGTH) return Toast.info('密码错误');
    const data = action(typed.current);
    return (
      data && {
        ...data,
        dealResponse: (answer: unknown) => (isMounted() ? data.dealResponse(answer) : undefined),
      }
    );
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
          action={check}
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
