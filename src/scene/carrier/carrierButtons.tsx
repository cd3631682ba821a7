import type { CarrierOrderRecord } from '../../api/bill/CarrierOrderServiceProxy';
import type { OfferedButton } from '../../components/buttons/PressButton';
import { pressFor } from '../../components/frame/pressFor';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { GetUserAppLimitStore } from '../../store/account/GetUserAppLimitStore';
import { LoginStore } from '../../store/account/LoginStore';
import {
  CarrierOrderStore,
  getFinishPermission,
  getPatternSet,
  type OrderAction,
  type OrderDeed,
} from '../../store/carrier/CarrierOrderStore';
import { CarrierOrderActionDialog } from './CarrierOrderActionDialog';

interface Place {
  /** Shows the reason why something is not allowed. */
  showInfo: (text: string) => void;
  /** Called after each action. While a part of the order is left to dispatch, `deed` is undefined. */
  onDone: (deed?: OrderDeed) => void | Promise<void>;
  /** Opens the next page after an action. */
  leadOn?: (deed: OrderAction) => void;
  /** The order's own page has no button for the reservations. */
  isDetail?: boolean;
}

type Right = keyof typeof GetUserAppLimitStore;

const titles: Record<OrderAction, string> = {
  refuse: '拒绝',
  review: '接受',
  over: '完结',
  public: '公开',
};
const heights: Partial<Record<OrderAction, number>> = { refuse: 300, over: 200 };

/** The buttons for a carrier order. They depend on its state. The main button is the last one. */
export function carrierButtons(
  order: CarrierOrderRecord,
  { showInfo, onDone, leadOn, isDetail }: Place,
): OfferedButton[] {
  const { id, status, publicMode, assignableQty } = order;
  const [isScramble, isAssign] = getPatternSet();
  const isPublished = publicMode === 'share';

  const allow = (right: Right, refusal: string) => {
    const isAllowed = !!GetUserAppLimitStore[right];
    if (!isAllowed) showInfo(refusal);
    return isAllowed;
  };

  /** A press waits for the platform's settings, if they are missing. Afterwards, the button may be gone. */
  const isOffered = async (isKnown: () => boolean, isShown: () => boolean) => {
    if (!isKnown()) await LoginStore.learnPatternSet().finally(Toast.loading('请稍后···'));
    if (!isKnown()) Toast.info('获取配置中，请刷新重试!');
    return isKnown() && isShown();
  };
  const isPatternKnown = () => LoginStore.isPatternSetKnown;

  const button = (
    deed: OrderAction,
    type: OfferedButton['type'],
    isAllowed: () => boolean | Promise<boolean>,
    text = titles[deed],
  ): OfferedButton => ({
    text,
    type,
    subject: `carrierOrder/${id}`,
    async isAllowed() {
      // All orders share one dialog form.
      const mayOpen = pressFor(id);
      if (!(await isAllowed()) || !mayOpen()) return false;
      CarrierOrderStore.setCurInfo(order, deed);
      return true;
    },
    confirmModalConfig: {
      hideTitle: false,
      title: text,
      height: heights[deed] ?? 0,
      content: close => <CarrierOrderActionDialog hideModal={close} />,
      faultOf: CarrierOrderStore.faultOf,
    },
    action: () =>
      CarrierOrderStore.onsubmit(
        () => onDone(deed),
        () => leadOn?.(deed),
      ),
  });

  if (status === 'waitAccept')
    return [
      button('refuse', 'auxiliary', () =>
        allow('BillReviewLimitDisallowCarrierOrder', '你没有拒绝承运订单权限'),
      ),
      button('review', 'main', () => allow('BillReviewLimitAcceptCarrierOrder', '你没有受理承运订单权限')),
    ];
  if (status !== 'accepted' && status !== 'running') return [];

  const buttons: (OfferedButton | false)[] = [
    !isDetail &&
      isPublished &&
      AuthFieldSettingStore.IsOpenAppointment && {
        text: '预约池',
        type: 'auxiliary',
        onClick: () => Router.push('SubscribePool', { data: order, refreshData: () => onDone() }),
      },
    getFinishPermission() &&
      button('over', isScramble || isAssign ? 'auxiliary' : 'main', () =>
        isOffered(() => LoginStore.isRoleLimitKnown, getFinishPermission),
      ),
    isScramble &&
      button(
        'public',
        isAssign ? 'auxiliary' : 'main',
        async () =>
          (await isOffered(isPatternKnown, () => getPatternSet()[0])) &&
          (isPublished
            ? allow('CarrierOrderLimitClosePublicOrder', '你没有关闭订单权限')
            : allow('CarrierOrderLimitPublicOrder', '你没有公开订单权限')),
        isPublished ? '取消公开' : '公开',
      ),
    isAssign &&
      Number(assignableQty) > 0 && {
        text: '调度',
        type: 'main',
        async isAllowed() {
          const mayOpen = pressFor(`dispatch/${id}`);
          return (
            (await isOffered(isPatternKnown, () => getPatternSet()[1])) &&
            allow('CarrierOrderLimitAssignConsignments', '你没有指派司机权限') &&
            mayOpen()
          );
        },
        onClick: () => Router.push('Dispatch', { orderId: id, dispatchCallBack: onDone }),
      },
  ];
  return buttons.filter(each => !!each);
}
