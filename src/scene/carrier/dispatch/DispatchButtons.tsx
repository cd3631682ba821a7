import { observer } from 'mobx-react';
import type { RefObject } from 'react';
import { ActionButton } from '../../../components/buttons/ActionButton';
import type { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { BottomBar } from '../../../components/frame/BottomBar';
import { type CallType, DispathStore } from '../../../store/carrier/DispathStore';

interface Props {
  form: RefObject<CommonRow | null>;
  callType: CallType;
  dispatchCallBack?: () => void;
  /** This truck takes the whole remaining quantity, so there is no button for the next one. */
  isLast?: boolean;
}

/** Both buttons send the truck. "提交并再派一单" keeps the form open for the next truck. */
export const DispatchButtons = observer(({ form, callType, dispatchCallBack, isLast }: Props) => {
  const submission = (isPop: boolean) => DispathStore.submission(callType, dispatchCallBack, isPop);
  return (
    <BottomBar>
      {!isLast && <ActionButton text="提交并再派一单" form={form} {...submission(true)} />}
      <ActionButton type="main" text="提交" form={form} {...submission(false)} />
    </BottomBar>
  );
});
