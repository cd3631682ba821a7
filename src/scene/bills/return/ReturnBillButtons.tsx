import { useRef } from 'react';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { BottomBar } from '../../../components/frame/BottomBar';
import { Toast } from '../../../platform/Toast';
import type { ReturnBillReview } from '../../../store/bills/ReturnBillReview';
import { type ReturnBillSide, returnBillSides } from '../../../store/bills/returnBillSides';
import { CORRECTED, seenTransport } from '../seenTransport';
import { RefusalReasons } from './RefusalReasons';

interface Props {
  review: ReturnBillReview;
  side: ReturnBillSide;
  /** All buttons of one return bill are locked together. */
  subject: string;
  /** Why it cannot be confirmed yet. */
  blockReason?: string;
  showInfo: (text: string) => void;
  onEdit: () => void;
  /** Called when it has been refused or confirmed. */
  onDone: () => void;
}

/** What the side for which a return bill waits can do with it. */
export function ReturnBillButtons({ review, side, subject, blockReason, showInfo, onEdit, onDone }: Props) {
  const reasons = useRef<RefusalReasons>(null);
  const reason = useRef('');
  const { mayConfirm, mayRefuse } = returnBillSides[side];

  const mayFinish = () => {
    if (blockReason) Toast.show(blockReason);
    return !blockReason;
  };
  /** Tells why something cannot be done. Without a text it is not known yet whether it can; an empty one allows it. */
  const mayDo = (text: string | undefined) => {
    if (text) showInfo(text);
    return text === '';
  };
  const askReason = async () => {
    reason.current = (await reasons.current?.ask()) ?? '';
    return !!reason.current;
  };
  return (
    <BottomBar>
      <ActionButton
        text="拒绝"
        showLine
        subject={subject}
        confirmModalConfig={{ content: '是否进行回单拒绝？' }}
        // The reason is asked for while the press runs, and what was recorded may still come.
        input={() => side}
        isCanRequest={() =>
          mayDo(mayRefuse() ? '' : '你没有权限拒绝回单') &&
          mayDo(review.refusalOf(side, 'refusal')) &&
          askReason()
        }
        seen={() => review.info && seenTransport(review.info, '回单信息已变更，是否仍要拒绝？', true)}
        action={() => review.refuse(side, reason.current, onDone)}
      />
      <ActionButton
        text="编辑"
        onClick={() => {
          if (mayFinish() && mayDo(review.refusalOf(side, 'correction'))) onEdit();
        }}
      />
      <ActionButton
        text="确认"
        type="main"
        subject={subject}
        confirmModalConfig={{ content: '是否进行回单确认？' }}
        input={() => review.info?.lines}
        isCanRequest={() =>
          mayFinish() && mayDo(mayConfirm() ? '' : '你没有权限确认回单') && review.isLoaded()
        }
        seen={() => review.info && seenTransport(review.info, CORRECTED)}
        action={() => review.confirm(side, onDone)}
      />
      <RefusalReasons ref={reasons} />
    </BottomBar>
  );
}
