import { useRef } from 'react';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { useConfirm } from '../../../components/buttons/useConfirm';
import { BottomBar } from '../../../components/frame/BottomBar';
import { Toast } from '../../../platform/Toast';
import type { ReturnBillReview } from '../../../store/bills/ReturnBillReview';
import { type ReturnBillSide, returnBillSides } from '../../../store/bills/returnBillSides';
import { RecordedTransport } from './RecordedTransport';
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
  /** It was refused or confirmed. */
  onDone: () => void;
}

/** What the side for which a return bill waits can do with it. */
export function ReturnBillButtons({ review, side, subject, blockReason, showInfo, onEdit, onDone }: Props) {
  const reasons = useRef<RefusalReasons>(null);
  const correction = useConfirm({
    hideTitle: false,
    title: '回单信息已变更，是否按以下信息确认？',
    content: () => review.info && <RecordedTransport info={review.info} />,
  });
  const { mayConfirm, mayRefuse } = returnBillSides[side];

  const mayFinish = () => {
    if (blockReason) Toast.show(blockReason);
    return !blockReason;
  };
  /** Whatever stands in the way is told. */
  const mayDo = (text: string | undefined) => {
    if (text) showInfo(text);
    return text === '';
  };

  const confirm = async () => {
    const isCorrected = await review.isCorrected();
    if (isCorrected === undefined) return;
    Toast.hideLoading();
    if (isCorrected && !(await correction.confirmed())) return;
    return review.confirm(side, onDone);
  };
  const refuse = async () => {
    const reason = await reasons.current?.ask();
    return reason ? review.refuse(side, reason, onDone) : undefined;
  };

  return (
    <BottomBar>
      <ActionButton
        text="拒绝"
        showLine
        subject={subject}
        confirmModalConfig={{ content: '是否进行回单拒绝？' }}
        isCanRequest={() =>
          mayDo(mayRefuse() ? '' : '你没有权限拒绝回单') && mayDo(review.refusalOf(side, 'refusal'))
        }
        action={refuse}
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
        isCanRequest={() => mayFinish() && mayDo(mayConfirm() ? '' : '你没有权限确认回单')}
        action={confirm}
      />
      <RefusalReasons ref={reasons} />
      {correction.host}
    </BottomBar>
  );
}
