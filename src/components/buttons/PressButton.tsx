import { RowSubject } from 'qmt-app-basic-module/src/RowSubject';
import { useContext, useRef } from 'react';
import { tellFailure } from '../../api/tellFailure';
import { Router } from '../../platform/Router';
import { ButtonFace, type ButtonLook } from './ButtonFace';
import { SubmitButton, type SubmitButtonProps } from './SubmitButton';
import { useConfirm } from './useConfirm';

/** What the buttons with looks of their own have in common: they run a handler, or an action with its request. */
export interface ButtonActions
  extends Partial<Omit<SubmitButtonProps, 'buttonText' | 'children' | 'disable' | keyof ButtonLook>> {
  /** What it answers is waited for, and a failure is told. */
  onClick?: () => unknown;
  testID?: string;
}

/** A button as a record offers it, wherever that is drawn. */
export interface OfferedButton extends ButtonActions {
  text: string;
  type: 'main' | 'disabled' | 'auxiliary';
}

interface Props extends ButtonActions, ButtonLook {
  text: string;
  disable?: boolean;
}

export function PressButton({ onClick, action = () => {}, text, ...props }: Props) {
  const { isAllowed, confirmModalConfig, look, style, reach, textStyle, testID, disable } = props;
  const { confirmed, host } = useConfirm(onClick && confirmModalConfig);
  const record = useContext(RowSubject);
  /** For whom a press still runs: a card of a list may be drawn anew for another record meanwhile. */
  const busyFor = useRef<string>(undefined);
  if (!onClick) return <SubmitButton {...props} action={action} buttonText={text} />;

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
