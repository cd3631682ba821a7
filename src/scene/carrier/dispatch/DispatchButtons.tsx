import { observer } from 'mobx-react';
import type { RefObject } from 'react';
import { ActionButton } from '../../../components/buttons/ActionButton';
import type { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { BottomBar } from '../../../components/frame/BottomBar';
import type { CallType } from '../../../store/carrier/DispatchSending';
import { DispathStore } from '../../../store/carrier/DispathStore';

interface Props {
  form: RefObject<CommonRow | null>;
  callType: CallType;
  dispatchCallBack?: () => void;
  /** No other truck could follow. */
  isLast?: boolean;
}

/** Send the truck: one stays for the next, the other leaves. Only one of them runs at a time. */
export const DispatchButtons = observer(({ form, callType, dispatchCallBack, isLast }: Props) => {
  const sends = (isPop: boolean) => ({
    form,
    subject: DispathStore.subject,
    isCanRequest: DispathStore.checkDriver,
    action: () => DispathStore.submitActionHandler(callType, dispatchCallBack, isPop),
  });
  return (
    <BottomBar>
      {!isLast && <ActionButton text="提交并再派一单" {...sends(true)} />}
      <ActionButton type="main" text="提交" {...sends(false)} />
    </BottomBar>
  );
});
