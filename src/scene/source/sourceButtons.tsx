import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import type { ButtonActions, OfferedButton } from '../../components/buttons/PressButton';
import { difference } from '../../model/format/arithmetic';
import { priceText, showPriceUnitText, showUnitNameText, whole } from '../../model/format/UnitTexts';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { GetUserAppLimitStore } from '../../store/account/GetUserAppLimitStore';
import { ChoosecarrierStore } from '../../store/source/ChoosecarrierStore';
import { publishRefusal } from '../../store/source/publishRefusal';
import { SourceOrderDetailStore } from '../../store/source/SourceOrderDetailStore';
import { seenSource } from '../../store/source/seenSource';
import { openSourceForm } from './openSourceForm';
import { PublishScrambleForm, type Reopening } from './PublishScrambleForm';

interface Place {
  /** Shows the reason why something is not allowed. */
  showInfo: (text: string) => void;
  /** Only the card in the list has the buttons to finish, withdraw and copy the source. */
  place?: 'card' | 'detail' | 'bids';
}

/** The source was created under a former operator, so it can no longer be changed. */
export const FOREIGN = '企业已切换运营机构无法继续操作';

type Right = keyof typeof GetUserAppLimitStore;

/** Without a type, it is a secondary button. */
type Offered = ButtonActions & { text: string; type?: OfferedButton['type'] };

/** The buttons for a goods source. They depend on its state and mode. The main button is the last one. */
export function sourceButtons(
  source: SourceOrderRecord,
  { showInfo, place = 'card' }: Place,
): OfferedButton[] {
  const { id, runStatus, assignMode, isSameAgency } = source;
  const isIn = (...statuses: (typeof runStatus)[]) => statuses.includes(runStatus);
  const isDraft = isIn('unpublished');
  const isOpen = !isDraft && !isIn('finish');
  const isCard = place === 'card';
  const subject = `source/${id}`;
  const isForeign = isSameAgency === false;
  const main = isForeign ? 'disabled' : 'main';

  const allow = (refusal?: string | false) => {
    if (isForeign) {
      Toast.show(FOREIGN);
      return false;
    }
    if (refusal) showInfo(refusal);
    return !refusal;
  };
  const isAllowed = () => allow();
  const needs = (right: Right, refusal: string) => () => allow(!GetUserAppLimitStore[right] && refusal);
  /** On the card, this right is needed only for a source that goes directly to drivers. */
  const needsForDrivers = (right: Right, refusal: string) =>
    !isCard || source.sourceOrderTrend === 'consignment' ? needs(right, refusal) : isAllowed;

  const chooseCarrier = () => {
    ChoosecarrierStore.setSourceInfo(source);
    Router.push('CarrierUnitList');
  };
  const chooseDriver = () => Router.push('ShiperDispatch', { order: source });
  const publish = () => Router.push('PublicSource', { order: source });
  let reopening: Reopening;

  const buttons: (Offered | false | undefined)[] = [
    isCard &&
      isIn('scramble') &&
      AuthFieldSettingStore.IsOpenAppointment && {
        text: '预约池',
        onClick: () => Router.push('SubscribePool', { data: source }),
      },
    isCard &&
      source.isAllowFinish &&
      isSameAgency && {
        text: '完结',
        confirmModalConfig: { content: '完结后将不能操作该货源，是否继续？' },
        action: () => SourceOrderDetailStore.orderFinish(source),
      },
    isCard &&
      source.isAllowBackout && {
        text: '撤回',
        isAllowed,
        action: () => SourceOrderDetailStore.withdraw(id),
      },
    isDraft && {
      text: '删除',
      isAllowed,
      confirmModalConfig: isCard ? { content: '是否要删除当前草稿货源？' } : undefined,
      input: () => id,
      seen: () => seenSource(source),
      action: () => SourceOrderDetailStore.deleteSource(id, () => Router.close('SourceDetail')),
    },
    isDraft && {
      text: '发布货源',
      type: main,
      isAllowed: () => allow(publishRefusal(assignMode)),
      onClick: assignMode === 'assign' ? chooseCarrier : assignMode === 'driver' ? chooseDriver : publish,
    },
    isCard && !isDraft && { text: '再来一单', type: 'auxiliary', onClick: () => openSourceForm(id, 'new') },

    isIn('bidding') && {
      text: '关闭竞价',
      isAllowed: needs('SourceOrderLimitBiddingClose', '你没有关闭竞价权限'),
      confirmModalConfig: {
        hideTitle: false,
        title: '关闭竞价',
        content: `关闭竞价信息后，承运商不能继续竞价${isCard ? '！' : ''}`,
      },
      action: () => SourceOrderDetailStore.closeBidding(source),
    },
    isIn('biddingClose') && {
      text: '公开竞价',
      isAllowed: needs('SourceOrderLimitBidding', '你没有公开竞价权限'),
      confirmModalConfig: isCard
        ? { hideTitle: false, title: '公开竞价', content: '公开竞价信息后，承运方将继续竞价！' }
        : undefined,
      onClick: publish,
    },
    assignMode === 'bidding' &&
      (isCard ? isIn('bidding', 'biddingClose') : place === 'detail' && !isDraft) && {
        text: '竞价池',
        type: main,
        isAllowed,
        onClick() {
          SourceOrderDetailStore.setOrderId(id);
          Router.push('BiddingList');
        },
      },
    assignMode === 'assign' &&
      isOpen && {
        text: '自选承运商',
        type: main,
        isAllowed: needs('SourceOrderLimitAssign', '你没有权限指派承运方'),
        onClick: chooseCarrier,
      },
    assignMode === 'driver' &&
      isOpen && {
        text: '自选司机',
        type: main,
        isAllowed: needsForDrivers('SourceOrderLimitDispatch', '你没有货源直发权限'),
        onClick: chooseDriver,
      },
    isIn('scramble') &&
      (!isCard || isSameAgency) && {
        text: '关闭抢单',
        type: main,
        isAllowed: needsForDrivers('SourceOrderLimitScrabmleClose', '你没有关闭抢单权限'),
        confirmModalConfig: {
          hideTitle: false,
          title: '关闭抢单',
          height: 140,
          content: whatIsOpen(source, isCard),
        },
        action: () => SourceOrderDetailStore.closeScramble(source),
      },
    isIn('scrambleClose') &&
      (!isCard || isSameAgency) && {
        text: '公开抢单',
        type: main,
        isAllowed: needsForDrivers('SourceOrderLimitScrabmle', '你没有公开抢单权限'),
        confirmModalConfig: {
          hideTitle: false,
          title: '发布抢单',
          height: 200,
          content: (
            <PublishScrambleForm
              currentOrder={source}
              onChange={value => {
                reopening = value;
              }}
            />
          ),
        },
        input: () => id,
        seen: () => seenSource(source),
        action: () => SourceOrderDetailStore.reopenScramble({ sourceOrderId: id, ...reopening }, source),
      },
  ];
  return buttons.flatMap(button =>
    button ? [{ subject, type: isForeign ? 'disabled' : 'auxiliary', ...button }] : [],
  );
}

/** The quantity and price that drivers can no longer take after the source is closed for them. */
function whatIsOpen(source: SourceOrderRecord, isCard: boolean) {
  const unit = showUnitNameText(source, source.unitType_Text);
  const rest = isCard
    ? `${source.scrambleResidueQty ?? 0}${showUnitNameText(source, source.publishUnitType_Text)}`
    : `${difference(source.publishQty ?? 0, source.dispatchQty ?? 0)}${unit}`;
  const price = priceText(source.unitPrice, showPriceUnitText(source, `元/${unit}`));
  return `公开数据：剩余${rest}${whole`，${price}`}\n关闭抢单信息后，司机不能继续抢单`;
}
