import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import type { AssignMode } from '../../enums/SharedEnums';
import { Events } from '../../platform/Events';

/** An action of the user on his goods source. Publishing has the name of the mode. */
export type SourceDeed =
  AssignMode | 'withdraw' | 'closeBidding' | 'endBidding' | 'closeScramble' | 'reopenScramble' | 'end';

/** The values that the platform gives a goods source after each action. */
const states: Partial<Record<SourceDeed, Partial<SourceOrderRecord>>> = {
  delegate: { runStatus: 'waitAccept', runStatus_Text: '待受理', isAllowBackout: true },
  // The platform sums up what was dispatched.
  assign: { runStatus: 'toCarrier', runStatus_Text: '已指派', isAllowFinish: true, dispatchQty: undefined },
  driver: { runStatus: 'toDriver', runStatus_Text: '已派车', isAllowFinish: true, dispatchQty: undefined },
  bidding: { runStatus: 'bidding', runStatus_Text: '竞价中', isAllowFinish: true, isAllowBackout: true },
  scramble: { runStatus: 'scramble', runStatus_Text: '抢单中', isAllowFinish: true, isAllowBackout: true },
  withdraw: {
    runStatus: 'unpublished',
    runStatus_Text: '未发布',
    isAllowFinish: false,
    isAllowBackout: false,
    planQty: undefined,
    publishQty: undefined,
    adPrice: undefined,
  },
  closeBidding: { runStatus: 'biddingClose', runStatus_Text: '竞价关闭' },
  endBidding: { runStatus: 'biddingEnd', runStatus_Text: '竞价结束', isAllowBackout: false },
  closeScramble: { runStatus: 'scrambleClose', runStatus_Text: '抢单关闭' },
  reopenScramble: { runStatus: 'scramble', runStatus_Text: '抢单中' },
};

/** Once a load is offered by the car, it counts in cars. Its price keeps its unit. */
export const inCars = {
  unitType: 'cube',
  unitType_Text: '车',
  unitName: '车',
  publishUnitType_Text: '车',
} satisfies Partial<SourceOrderRecord>;

/**
 * Tells the open pages what the user has done. The list shows the new state before it is read again: otherwise the next
 * press could publish the same source again, and the next rows would move later. `end`: the source has left the list.
 */
export function tellSource(id: string, deed: SourceDeed, values?: Partial<SourceOrderRecord>) {
  const isOver = deed === 'end';
  Events.emit('sourceChanged', { id, now: isOver ? 'gone' : { ...states[deed], ...values } });
  if (!isOver) Events.emit('updateSourceDetail');
}
