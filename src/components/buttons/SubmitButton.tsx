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
import { STILL_RUNNING } from '../../api/Refusal';
import { tellFailure } from '../../api/tellFailure';
import { ActionLocks } from '../../model/actions/ActionLocks';
import { contentsOf } from '../../model/actions/contentsOf';
import type { DealData, Once } from '../../model/actions/DealData';
import { Edits } from '../../model/actions/Edits';
import { type Question, type Seen, stillStands } from '../../model/actions/Seen';
import { endTyping, keepFocus } from '../../platform/Focus';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import type { CommonRow } from '../forms/CommonRow/CommonRow';
import { ScreenUploads } from '../pictures/ScreenUploads';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';
import { ButtonFace, type ButtonLook } from './ButtonFace';
import { ButtonStyles } from './ButtonStyles';
import { type ConfirmConfig, useConfirm } from './useConfirm';

/** An action may go on without a request, but not read anything before one. */
type Action = DealData | null | undefined | void | Promise<void>;

const CHANGED_SINCE = '内容已有变动，请核对后再提交';

export interface Pressable {
  press(): void;
}

interface Button {
  /** The store's action. What it gives is kept until its answer has been handled. */
  action: () => Action;
  /** Tells, before anything is asked, whether the user may do this; says itself why not. */
  isAllowed?: () => boolean;
  /** Asks before the action starts. */
  confirmModalConfig?: ConfirmConfig;
  /** For what else a refused request changes; the user has been told. */
  dealCatch?: (reason: unknown) => void;
}

/** What a press can wait for before its request leaves. */
interface Waits {
  /** The form that is sent: its rows are tested first, and marked where the server refuses them. */
  form?: RefObject<CommonRow | null>;
  /** What the form still fills in by itself, such as the address of a party that was just chosen: it stands there first. */
  defaults?: () => Promise<unknown>;
  /** Tells whether the action may start, once its own question or request has ended. */
  isCanRequest?: () => boolean | Promise<boolean>;
  /**
   * What the user answers with his press: it is read again just before anything is sent, and what others have changed
   * meanwhile is asked about. For money, quantities and somebody else's work, as it costs a request. `isDoubtful` after an
   * attempt without an answer.
   */
  seen?: (isDoubtful: boolean) => Seen | undefined;
}

/** Whoever waits says what he will send: where it has changed since the press, nothing is sent. */
type Waiting =
  | (Waits & { /** All that the request is made of, as plain fields. */ input: () => unknown })
  | ({ [Wait in keyof Waits]?: undefined } & { input?: undefined });

interface Subject {
  /**
   * What is acted on, such as `dispatch/${order.id}`: all buttons of one subject are locked together, wherever they are
   * drawn. Those in a row of a list share the row's record unless told otherwise; any other locks only itself.
   */
  subject?: string;
  once?: undefined;
}

/** For a change that must not be made twice: its subject is found again after a restart. */
interface UniqueSubject {
  subject: string;
  once?: () => Once;
}

/** How an action is run. */
export type Submission = Button & Waiting & (Subject | UniqueSubject);

export type SubmitButtonProps = Submission &
  ButtonLook & {
    disable?: boolean;
    buttonText?: string;
    children?: ReactNode;
    ref?: Ref<Pressable>;
  };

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
    let seen = props.seen?.(ActionLocks.isDoubtful(subject));
    let sent: unknown;
    const isAsSent = (files?: ReadonlySet<string>) =>
      compareStructural(contentsOf(pressed.input?.(), files), contentsOf(sent, files));
    const isWanted = (files?: ReadonlySet<string>) => {
      if (!here.isOpen()) return false;
      const isSame = isAsSent(files);
      if (isSame) sent = contentsOf(pressed.input?.());
      else Toast.info(CHANGED_SINCE);
      return isSame;
    };
    const doubt = async () => {
      const once = pressed.once?.();
      return once && new (await import('../../model/actions/Doubt')).Doubt(subject, once);
    };
    let isAsked = false;
    /**
     * What the news has changed in the form is part of the question. So is the last attempt, where it has got no answer: the
     * news may come of it.
     */
    const ask = async (question: Question) => {
      sent = contentsOf(pressed.input?.());
      if (question.content === '') return true;
      const last = await (await doubt())?.last();
      isAsked = !!last;
      return confirmed(last ? { ...question, content: `${last}。\n${question.content}` } : question);
    };
    const tell = (reason: unknown) => {
      tellFailure(reason, pressed.form?.current);
      pressed.dealCatch?.(reason);
      // What can no longer be done has mostly been done by somebody else: the list and the page still offer it.
      DataChanges.announce();
    };
    ActionLocks.lock(subject);
    try {
      if (pressed.form) await endTyping();
      sent = contentsOf(pressed.input?.());
      if (pressed.isAllowed?.() === false) return;
      if (pressed.defaults) {
        const known = Edits.count;
        await pressed.defaults().finally(Toast.loading('请稍后···'));
        if (!here.isOpen()) return;
        if (Edits.count !== known) return Toast.info(CHANGED_SINCE);
        sent = contentsOf(pressed.input?.());
        seen = pressed.seen?.(ActionLocks.isDoubtful(subject));
      }
      if (uploads.isRunning) {
        Toast.loading('正在上传...');
        const files = await uploads.stored();
        pressed = newest.current;
        if (!files || !isWanted(files)) return;
        Toast.hideLoading();
      }
      if (pressed.form?.current?.checkParam() === false) return;
      if (!(await confirmed())) return;
      if (pressed.isCanRequest && !(await pressed.isCanRequest())) return;
      if (seen && !(await stillStands(seen, ask, isWanted))) return;
      const note = await doubt();
      if (note && !isAsked && !(await note.mayBegin(confirmed))) return;
      if (!isWanted()) return;
      const data = await pressed.action();
      if (data)
        await ActionLocks.send(subject, data, { onLateFailure: tell, here, isWanted, isAsSent, note });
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
