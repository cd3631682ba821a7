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
  /** This truck takes the whole remaining quantity, so there is no button for the next one. */
  isLast?: boolean;
}

/** Both buttons send the truck. "提交并再派一单" keeps the form open for the next truck. */
export const DispatchButtons = observer(({ form, callType, dispatchCallBack, isLast }: Props) => {
  const sends = (isPop: boolean) => ({
    form,
    subject: DispathStore.subject,
    input: () => dispatchBody(DispathStore, null),
    defaults: DispathStore.defaults,
    once: DispathStore.isPrepaid ? undefined : DispathStore.once,
    isCanRequest: DispathStore.checkDriver,
    // A truck with a prepayment is sent from the payment page, which checks this itself.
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
