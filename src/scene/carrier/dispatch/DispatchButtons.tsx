import { observer } from 'mobx-react';
import type { RefObject } from 'react';
import { ActionButton } from '../../../components/buttons/ActionButton';
import type { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { BottomBar } from '../../../components/frame/BottomBar';
import { type CallType, DispathStore } from '../../../store/carrier/DispathStore';
import { dispatchBody } from '../../../store/carrier/dispatchBody';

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
    input: () => dispatchBody(DispathStore, null),
    defaults: DispathStore.defaults,
    once: DispathStore.isPrepaid ? undefined : DispathStore.once,
    isCanRequest: DispathStore.checkDriver,
    // A prepaid truck is sent from the next page, which looks again.
    seen: (isDoubtful: boolean) => (DispathStore.isPrepaid ? undefined : DispathStore.seen(isDoubtful)),
    action: () => DispathStore.submitActionHandler(callType, dispatchCallBack, isPop),
  });
  return (
    <BottomBar>
      {!isLast && <ActionButton text="提交并再派一单" {...sends(true)} />}
      <ActionButton type="main" text="提交" {...sends(false)} />
    </BottomBar>
  );
});
