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
  /** All buttons of this return bill share one lock. */
  subject: string;
  /** The reason why the bill cannot be confirmed yet. */
  blockReason?: string;
  showInfo: (text: string) => void;
  onEdit: () => void;
  onDone: (isRefused?: boolean) => void;
}

/** The buttons for the side that must answer the return bill. */
export function ReturnBillButtons({ review, side, subject, blockReason, showInfo, onEdit, onDone }: Props) {
  const reasons = useRef<RefusalReasons>(null);
  const reason = useRef('');
  const { mayConfirm, mayRefuse } = returnBillSides[side];

  const mayFinish = () => {
    if (blockReason) Toast.show(blockReason);
    return !blockReason;
  };
  /** `text` is the reason for a refusal. Empty: allowed. Undefined: not known yet, so not allowed. */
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
        // The reason is not part of `input`, because the user types it after the press. Nor are the records, which
        // may still be loading.
        input={() => side}
        isCanRequest={() =>
          mayDo(mayRefuse() ? '' : '你没有权限拒绝回单') &&
          mayDo(review.refusalOf(side, 'refusal')) &&
          askReason()
        }
        seen={() => review.info && seenTransport(review.info, '回单信息已变更，是否仍要拒绝？', true)}
        action={() => review.refuse(side, reason.current, () => onDone(true))}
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
        defaults={review.defaults}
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
