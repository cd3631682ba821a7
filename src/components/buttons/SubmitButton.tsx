import { compareStructural } from 'mobx';
import { observer } from 'mobx-react';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { RowSubject } from 'qmt-app-basic-module/src/RowSubject';
import {
  type ReactNode,
  type Ref,
  type RefObject,
  useContext,
  useEffect,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import { Keyboard } from 'react-native';
import { STILL_RUNNING } from '../../api/Refusal';
import { tellFailure } from '../../api/tellFailure';
import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData } from '../../model/actions/DealData';
import { type Seen, stillStands } from '../../model/actions/Seen';
import { keepFocus } from '../../platform/Focus';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import type { CommonRow } from '../forms/CommonRow/CommonRow';
import { ScreenUploads } from '../pictures/ScreenUploads';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';
import { ButtonFace, type ButtonLook } from './ButtonFace';
import { ButtonStyles } from './ButtonStyles';
import { type ConfirmConfig, useConfirm } from './useConfirm';

// biome-ignore lint/suspicious/noConfusingVoidType: an action that refuses its inputs may just end
type Action = DealData | null | undefined | void;

export interface Pressable {
  press(): void;
}

export interface SubmitButtonProps extends ButtonLook {
  /** The store's action. What it gives is kept until its answer has been handled. */
  action: () => Action | Promise<Action>;
  /**
   * What is acted on, such as `dispatch/${order.id}`: all buttons of one subject are locked together, wherever they are
   * drawn. Those in a row of a list share the row's record unless told otherwise; any other locks only itself.
   */
  subject?: string;
  /** The form that is sent: its rows are tested first, and marked where the server refuses them. */
  form?: RefObject<CommonRow | null>;
  /** What else the user has filled in. A press counts only for what stood there and in the rows when it was made. */
  filledIn?: () => unknown;
  /** Tells, before anything is asked, whether the user may do this; says itself why not. */
  isAllowed?: () => boolean | Promise<boolean>;
  /** Asks before the action starts. */
  confirmModalConfig?: ConfirmConfig;
  /** Tells whether the action may start, once its own question or request has ended. */
  isCanRequest?: () => boolean | Promise<boolean>;
  /**
   * What the user answers with his press: it is read again just before anything is sent, and what others have changed
   * meanwhile is asked about. For money, quantities and somebody else's work, as it costs a request. After an attempt of
   * which nobody knows the end, `isDoubtful`, what it may have left behind is asked about too.
   */
  seen?: (isDoubtful: boolean) => Seen | undefined;
  /** For what else a refused request changes; the user has been told. */
  dealCatch?: (reason: unknown) => void;
  disable?: boolean;
  buttonText?: string;
  children?: ReactNode;
  ref?: Ref<Pressable>;
}

/**
 * Runs an action and its request once per press, and is locked until everything that the press began has ended. Each
 * press ends in a sentence, a mark or a change.
 */
export const SubmitButton = observer((props: SubmitButtonProps) => {
  const {
    confirmModalConfig,
    disable,
    buttonText = '确定',
    look = ButtonStyles.oneCircularButtonMain,
    style,
    reach,
    textStyle,
    testID,
    children,
  } = props;
  const own = useId();
  const row = useContext(RowSubject);
  const subject = props.subject ?? (row || own);
  const isLocked = ActionLocks.isLocked(subject);
  const disabled = disable || isLocked;
  const uploads = useContext(ScreenUploads);
  const { confirmed, host } = useConfirm(confirmModalConfig);

  // An upload that a press waits for changes the form, and with it what the button is given.
  const newest = useRef(props);
  useLayoutEffect(() => {
    newest.current = props;
  });

  const returnFocus = useRef(() => {});
  useEffect(() => {
    if (!isLocked) returnFocus.current();
  }, [isLocked]);

  const press = async () => {
    if (ActionLocks.isLocked(subject)) return;
    if (ActionLocks.isOverdue(subject)) return Toast.info(STILL_RUNNING);
    returnFocus.current = keepFocus();
    // A row of a list may be drawn for another record meanwhile: what counts is what was pressed.
    let pressed = props;
    const here = Router.here();
    const seen = props.seen?.(ActionLocks.isDoubtful(subject));
    const contents = () => [props.form?.current?.contents, props.filledIn?.()];
    let answered = contents();
    const isWanted = () => {
      // Who has left the scene meanwhile wants none of it any more.
      if (!here.isOpen()) return false;
      const isSame = compareStructural(contents(), answered);
      if (!isSame) Toast.info('内容已有变动，请核对后再提交');
      return isSame;
    };
    /** What has come into the form with the news is part of the question. */
    const ask = (question: ConfirmConfig) => {
      answered = contents();
      return confirmed(question);
    };
    const tell = (reason: unknown) => {
      tellFailure(reason, pressed.form?.current);
      pressed.dealCatch?.(reason);
      // What can no longer be done has mostly been done by somebody else: the list and the page still offer it.
      DataChanges.announce();
    };
    ActionLocks.lock(subject);
    try {
      if (pressed.form) Keyboard.dismiss();
      if (pressed.isAllowed && !(await pressed.isAllowed())) return;
      if (uploads.isRunning) {
        Toast.loading('正在上传...');
        if (!(await uploads.stored())) return;
        pressed = newest.current;
      }
      if (pressed.form?.current?.checkParam() === false) return;
      if (!(await confirmed())) return;
      if (pressed.isCanRequest && !(await pressed.isCanRequest())) return;
      if (seen && !(await stillStands(seen, ask, isWanted))) return;
      if (!isWanted()) return;
      const data = await pressed.action();
      if (data) await ActionLocks.send(subject, data, tell, here, isWanted);
    } catch (reason) {
      tell(reason);
    } finally {
      ActionLocks.free(subject);
    }
  };

  useImperativeHandle(props.ref, () => ({ press }));

  return (
    <>
      <ButtonFace
        look={look}
        style={[style, disabled && styles.disabled]}
        reach={reach}
        text={buttonText}
        textStyle={[ButtonStyles.maxMainText, textStyle]}
        testID={testID}
        disable={disabled}
        onceTouchTime={0}
        onPress={press}
      >
        {children}
      </ButtonFace>
      {host}
    </>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  disabled: { backgroundColor: color.off },
});
