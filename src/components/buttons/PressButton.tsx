import { RowSubject } from 'qmt-app-basic-module/src/RowSubject';
import { type Ref, useContext, useRef } from 'react';
import { tellFailure } from '../../api/tellFailure';
import { Router } from '../../platform/Router';
import type { Place } from '../../platform/SceneTable';
import { ButtonFace, type ButtonLook } from './ButtonFace';
import { type Pressable, type Submission, SubmitButton } from './SubmitButton';
import { useConfirm } from './useConfirm';

/** For buttons that open a page or need no request. If `onClick` answers a promise, the button waits for it. */
type Handler = Pick<Submission, 'confirmModalConfig'> & {
  isAllowed?: () => boolean | Promise<boolean>;
  onClick: () => unknown;
  action?: undefined;
};

/** A button has either `onClick`, or an `action` with a request, see `SubmitButton`. */
export type ButtonActions = (Handler | (Submission & { onClick?: undefined })) & {
  ref?: Ref<Pressable>;
  testID?: string;
};

/** A button for a record. It is drawn as a `CardButton` in lists, and as an `ActionButton` on the record's page. */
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
  /**
   * The press that is still running. Another one counts if a list has reused this button for another record meanwhile, or if
   * the user has looked at another page: then the first one opens nothing.
   */
  const running = useRef<{ record?: string; here: Place }>(undefined);

  const press = async () => {
    if (running.current?.record === record && running.current?.here.hasStayed()) return;
    const own = { record, here: Router.here() };
    running.current = own;
    try {
      if (isAllowed && !(await isAllowed())) return false;
      if (!(await confirmed())) return false;
      const opening = own.here.hasStayed() && onClick();
      await opening;
      // A press that had to wait may have opened nothing, as after a failure. So the next one counts at once.
      return !(opening instanceof Promise);
    } catch (reason) {
      tellFailure(reason);
      return false;
    } finally {
      if (running.current === own) running.current = undefined;
    }
  };
  return (
    <>
      <ButtonFace {...{ text, look, style, reach, textStyle, testID, disable }} onPress={press} />
      {host}
    </>
  );
}
