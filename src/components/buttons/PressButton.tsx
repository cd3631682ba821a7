import { RowSubject } from 'qmt-app-basic-module/src/RowSubject';
import { type Ref, useContext, useRef } from 'react';
import { tellFailure } from '../../api/tellFailure';
import { Router } from '../../platform/Router';
import { ButtonFace, type ButtonLook } from './ButtonFace';
import { type Pressable, type Submission, SubmitButton } from './SubmitButton';
import { useConfirm } from './useConfirm';

/** Leads somewhere, or does what needs no request. What the handler answers is waited for, and a failure is told. */
type Handler = Pick<Submission, 'confirmModalConfig' | 'isAllowed'> & {
  onClick: () => unknown;
  action?: undefined;
};

/** What the buttons with looks of their own have in common: they run a handler, or an action with its request. */
export type ButtonActions = (Handler | (Submission & { onClick?: undefined })) & {
  ref?: Ref<Pressable>;
  testID?: string;
};

/** A button as a record offers it, wherever that is drawn. */
export type OfferedButton = ButtonActions & {
  text: string;
  type: 'main' | 'disabled' | 'auxiliary';
};

type Props = ButtonActions & ButtonLook & { text: string; disable?: boolean };

export function PressButton({ text, ...props }: Props) {
  if (props.onClick) return <HandlerButton {...props} text={text} />;
  return <SubmitButton {...props} buttonText={text} />;
}

function HandlerButton({
  text,
  onClick,
  ...props
}: Handler & ButtonLook & { text: string; disable?: boolean }) {
  const { isAllowed, confirmModalConfig, look, style, reach, textStyle, testID, disable } = props;
  const { confirmed, host } = useConfirm(confirmModalConfig);
  const record = useContext(RowSubject);
  /** For whom a press still runs: a card of a list may be drawn anew for another record meanwhile. */
  const busyFor = useRef<string>(undefined);

  const press = async () => {
    if (busyFor.current === record) return;
    busyFor.current = record;
    const here = Router.here();
    try {
      if (isAllowed && !(await isAllowed())) return false;
      if (!(await confirmed())) return false;
      // Who has gone on meanwhile is not led away from there.
      if (here.isOnTop()) await onClick();
    } catch (reason) {
      tellFailure(reason);
    } finally {
      if (busyFor.current === record) busyFor.current = undefined;
    }
  };
  return (
    <>
      <ButtonFace {...{ text, look, style, reach, textStyle, testID, disable }} onPress={press} />
      {host}
    </>
  );
}
