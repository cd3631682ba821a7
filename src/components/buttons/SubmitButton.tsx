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
import { STILL_RUNNING } from '../../api/Refusal';
import { tellFailure } from '../../api/tellFailure';
import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData, Once } from '../../model/actions/DealData';
import { PressedForm } from '../../model/actions/PressedForm';
import { type Question, type Seen, stillStands } from '../../model/actions/Seen';
import { endTyping, keepFocus } from '../../platform/Focus';
import { HoldPage } from '../../platform/HeldPage';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import type { CommonRow } from '../forms/CommonRow/CommonRow';
import { ScreenUploads } from '../pictures/ScreenUploads';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';
import { ButtonFace, type ButtonLook } from './ButtonFace';
import { ButtonStyles } from './ButtonStyles';
import { type ConfirmConfig, useConfirm } from './useConfirm';

/** An action without a request may be async. One with a request must not read anything first: use `isCanRequest`. */
type Action = DealData | undefined | void | Promise<void>;

const loadDoubt = () => import('../../model/actions/Doubt');

export interface Pressable {
  press(): void;
}

interface Button {
  /** The store's action. It runs once per press. */
  action: () => Action;
  /** Called first. If the user may not do this, it shows the reason itself and answers false. */
  isAllowed?: () => boolean | Promise<boolean>;
  /** The question to confirm before the action. */
  confirmModalConfig?: ConfirmConfig;
  /** Called after a failure, which the user has already seen. */
  dealCatch?: (reason: unknown) => void;
}

/** The steps between the press and the request that take time. */
interface Waits {
  /** The form to send. Its rows are checked first. If the server refuses a field, its row shows the error. */
  form?: RefObject<CommonRow | null>;
  /** Waits for values that the form fills in by itself, such as the address of a company that was just chosen. */
  defaults?: () => Promise<unknown>;
  /** A check that needs a question or a request of its own. The action only starts if it answers true. */
  isCanRequest?: () => boolean | Promise<boolean>;
  /**
   * The record on which the user decides. It is read again just before the request. If another user has changed it, the
   * user is asked first. Use it for money, quantities and work of other people, as it costs a request. `isDoubtful` is
   * true if the last attempt got no answer.
   */
  seen?: (isDoubtful: boolean) => Seen | undefined;
}

/** A button with such steps needs `input`: if it has changed since the press, nothing is sent. */
type Waiting =
  | (Waits & {
      /** All values that the request contains. While the button is locked, the page with them stands still. */
      input: () => unknown;
    })
  | ({ [Wait in keyof Waits]?: undefined } & { input?: undefined });

interface Subject {
  /**
   * Names the thing to change, such as `dispatch/${order.id}`. All buttons with the same subject are locked together,
   * on all screens. In a list, the default is the row's record. Elsewhere, a button without a subject locks only
   * itself.
   */
  subject?: string;
  once?: undefined;
}

/** For a change that must not be made twice, such as a payment. Its subject must be the same after a restart. */
interface UniqueSubject {
  subject: string;
  once?: () => Once;
}

/** The props that decide how the action runs. */
export type Submission = Button & Waiting & (Subject | UniqueSubject);

export type SubmitButtonProps = Submission &
  ButtonLook & {
    disable?: boolean;
    buttonText?: string;
    children?: ReactNode;
    ref?: Ref<Pressable>;
  };

/**
 * The button for everything that sends a request. A press runs the checks, the questions, the action and its request,
 * in this order. The button is locked until all of them have ended. Every failure is shown to the user.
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
  // In a list, the next row may only be visible again when nothing will move any more.
  const { confirmed, close, host } = useConfirm(confirmModalConfig, !!row);

  // If a press waits for an upload, the upload changes the form, and so the props.
  const newest = useRef(props);
  useLayoutEffect(() => {
    newest.current = props;
  });

  const isUnique = !!props.once;
  useEffect(() => {
    // Without a network, the press would wait for it, and send much later.
    if (isUnique) loadDoubt().catch(() => {});
  }, [isUnique]);

  const holdPage = useContext(HoldPage);
  // Another page with the same subject, such as the next new load, stays free.
  const isPressed = useRef(false);
  // In a list, the user may go on with the next row. During a long upload, he may remove the picture.
  const isHolding = isLocked && isPressed.current && !!props.input && !row && !uploads.isRunning;
  useLayoutEffect(() => (isHolding ? holdPage() : undefined), [isHolding, holdPage]);

  const returnFocus = useRef(() => {});
  useEffect(() => {
    if (!isLocked) returnFocus.current();
  }, [isLocked]);

  const press = async () => {
    if (ActionLocks.isLocked(subject)) return;
    if (ActionLocks.isOverdue(subject)) return Toast.info(STILL_RUNNING);
    const returnTo = keepFocus();
    // A list may reuse this button for another record meanwhile, so keep the props of the press.
    let pressed = props;
    const here = Router.here();
    const tell = (reason: unknown) => {
      tellFailure(reason, pressed.form?.current);
      pressed.dealCatch?.(reason);
      // Often another user has already done it, and the visible lists and pages do not show that yet.
      DataChanges.refreshSoon();
    };
    // The keyboard closes before the lock. Otherwise a press that is refused at once would say that the page waits.
    const correction = pressed.input && endTyping();
    if (correction) await correction;
    // A second press may have come meanwhile.
    if (ActionLocks.isLocked(subject)) return;
    returnFocus.current = returnTo;
    isPressed.current = true;
    ActionLocks.lock(subject);
    try {
      const form = new PressedForm(() => pressed.input?.(), here);
      if (pressed.isAllowed && !(await pressed.isAllowed())) return;
      if (pressed.defaults) {
        await pressed.defaults();
        if (!form.isWantedWithDefaults()) return;
      }
      const seen = pressed.seen?.(ActionLocks.isDoubtful(subject));
      if (uploads.isRunning) {
        const files = await uploads.stored().finally(Toast.wait('正在上传...'));
        // The user may have gone on typing during the upload.
        await endTyping();
        pressed = newest.current;
        if (!files || !form.isWanted(files)) return;
      }
      if (pressed.form?.current?.checkParam() === false) return;
      if (!(await confirmed())) return;
      if (pressed.isCanRequest && !(await pressed.isCanRequest())) return;

      const doubt = pressed.once && new (await loadDoubt()).Doubt(subject, pressed.once);
      const ask = async (question: Question) => confirmed(doubt ? await doubt.addTo(question) : question);
      const stands = async () => !seen || stillStands(seen, ask, form);
      if (!(await stands())) return;
      if (doubt && !(await doubt.mayBegin(confirmed, stands))) return;
      if (!form.isWanted()) return;
      const data = await pressed.action();
      if (data) await ActionLocks.send(subject, data, { onLateFailure: tell, here, form, doubt });
    } catch (reason) {
      tell(reason);
    } finally {
      close();
      isPressed.current = false;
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
